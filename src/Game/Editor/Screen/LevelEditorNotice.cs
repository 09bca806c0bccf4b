using Noxa.Ui;

namespace Noxa;

/// <summary>The editor's answer to what the designer has just done. It stays until the level changes.</summary>
public sealed class LevelEditorNotice : Component
{
    public Image Plate = null!;
    public Text Text = null!;

    public void Warn(string text) => Show(text, Palette.Alarm);

    public void Tell(string text) => Show(text, Palette.Cell);

    public void Hide() => SceneObject.Active = false;

    private void Show(string text, Color color) => (Text.Value, Plate.Color, SceneObject.Active) = (text, color, true);
}
