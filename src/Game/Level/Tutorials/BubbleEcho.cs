using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>
/// Stays for a moment where the owl has asked for a click, and takes what is pressed there: who clicks once too often doesn't mean what
/// lies below.
/// </summary>
public sealed class BubbleEcho : Component
{
    private const float Seconds = 0.6f;

    private float time;

    /// <param name="speech">The owl and its bubble.</param>
    public static void Leave(Transform speech)
    {
        Rect[] parts = [.. speech.Children.OfType<RectTransform>().Select(UiSpace.OnStage)];
        var place = Rect.FromEdges(
            parts.Min(part => part.X), parts.Min(part => part.Y), parts.Max(part => part.Right), parts.Max(part => part.Top));
        var area = Area(Color.Clear).Size(place.Width, place.Height).At(Corner.Middle);
        area.RaycastTarget = true;
        var sheet = Canvas("BubbleEcho", area).With(new BubbleEcho());
        sheet.SortingLayer = speech.GetComponentInParent<Canvas>()!.SortingLayer;
        sheet.SceneObject.Enter();
        area.RectTransform.AnchoredPosition += place.Center - UiSpace.OnStage(area.RectTransform).Center;
    }

    protected override void Update()
    {
        time += Time.UnscaledDeltaTime;
        if (time > Seconds) SceneObject.Destroy();
    }
}
