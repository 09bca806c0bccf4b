using Noxa.Ui;

namespace Noxa;

/// <summary>Lets the game fill the display, or only its window again.</summary>
public sealed class FullScreenOptionButton : Button
{
    public override void OnPointerDown(PointerEventData eventData)
    {
        base.OnPointerDown(eventData);
        if (IsPressed) Toggle();
    }

    /// <summary>Sounds as if it were clicked: the window's new size mostly takes it out of the hand before.</summary>
    public override void OnPointerUp(PointerEventData eventData)
    {
        bool wasPressed = IsPressed;
        base.OnPointerUp(eventData);
        if (wasPressed) Click();
    }

    public override void OnPointerClick(PointerEventData eventData)
    {
    }

    public override void OnSubmit()
    {
        base.OnSubmit();
        Toggle();
    }

    private static void Toggle() => DisplaySettings.IsFullScreen = !DisplaySettings.IsFullScreen;
}
