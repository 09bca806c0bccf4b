namespace Noxa.Backend.Events;

/// <summary>What an event has taken off the map's counters, so that it can give back just that.</summary>
internal sealed class HeldRewards
{
    private RewardItem[] held = [];

    public bool Any => held.Length > 0;

    public void Hold(IEnumerable<RewardItem> rewards)
    {
        if (MapUiController.instance is not { } hud) return;
        held = [.. rewards];
        foreach (var reward in held) hud.HoldBack(reward);
    }

    public void Release()
    {
        foreach (var reward in held) MapUiController.instance?.Release(reward);
        held = [];
    }
}
