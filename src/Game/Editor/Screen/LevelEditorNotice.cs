using Noxa.Ui;

namespace Noxa;

/// <summary>The editor's answer to what the designer has just done. A warning stays until the level changes.</summary>
public sealed class LevelEditorNotice : Component
{
    private const double ReadingSeconds = 6;

    public Image Plate = null!;
    public Text Text = null!;

    private double end;

    public void Warn(string text) => Show(text, Palette.Alarm, double.PositiveInfinity);

    public void Tell(string text) => Show(text, Palette.Cell, ReadingSeconds);

    public void Hide() => SceneObject.Active = false;

    protected override void Update()
    {
        if (Time.UnscaledNow > end) Hide();
    }

    private void Show(string text, Color color, double seconds) =>
        (Text.Value, Plate.Color, end, SceneObject.Active) = (text, color, Time.UnscaledNow + seconds, true);
}
