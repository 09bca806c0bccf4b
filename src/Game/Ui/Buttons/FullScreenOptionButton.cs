namespace Noxa;

/// <summary>Lets the game fill the display, or only its window again.</summary>
public sealed class FullScreenOptionButton : Button
{
    public override void OnPointerDown(PointerEventData eventData)
    {
        base.OnPointerDown(eventData);
        if (IsPressed && GameRun.Current?.Window is { } window) window.IsFullScreen = !window.IsFullScreen;
    }
}
