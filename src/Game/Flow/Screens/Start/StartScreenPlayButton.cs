using Noxa.Backend;

namespace Noxa;

/// <summary>Reports the first press of the start screen's main button.</summary>
public sealed class StartScreenPlayButton : Component
{
    [PerRun] private static bool ClickTracked;

    public void OnClick()
    {
        if (ClickTracked) return;
        TrackingEvents.instance?.StartScreenPlayClicked();
        ClickTracked = true;
    }

    protected override void Awake()
    {
        if (GetComponent<Button>() is { } button) button.OnClick += OnClick;
    }
}
