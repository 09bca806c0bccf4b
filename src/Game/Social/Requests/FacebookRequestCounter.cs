/*
 * Redraws the count whenever the inbox reports a change, but listens only while enabled.
 */
namespace Noxa;

/// <summary>Shows how much waits in the inbox.</summary>
public sealed class FacebookRequestCounter : Component
{
    public SceneObject? CounterHolder;
    public Text? CounterText;

    protected override void OnEnable()
    {
        Requests.instance?.OnChanged += Refresh;
        // Changes made while this was disabled went unheard, so the count is read afresh.
        Refresh();
    }

    protected override void OnDisable() => Requests.instance?.OnChanged -= Refresh;

    private void Refresh()
    {
        int count = Requests.instance?.Count ?? 0;
        // At 0 the holder is hidden, though the text is still set.
        if (CounterHolder.IsAlive()) CounterHolder.Active = count > 0;
        if (CounterText.IsAlive()) CounterText.Value = $"{count}";
    }
}
