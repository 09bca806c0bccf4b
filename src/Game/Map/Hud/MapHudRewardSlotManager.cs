namespace Noxa;

/// <summary>Places in the middle of the screen for any number of rewards. Its children are the layouts, theirs are the places.</summary>
public sealed class MapHudRewardSlotManager : Component
{
    private readonly Dictionary<int, Transform[]> countToSlotMap = [];
    private Transform[] maxSlots = [];

    /// <summary>For more rewards than any layout has room for: the largest one.</summary>
    public Transform[] GetSlots(int count) => countToSlotMap.GetValueOrDefault(count) ?? maxSlots;

    public int GetMaxSlots() => maxSlots.Length;

    protected override void Awake()
    {
        foreach (var layout in Transform.Children)
        {
            Transform[] slots = [.. layout.Children];
            countToSlotMap[slots.Length] = slots;
            if (slots.Length > maxSlots.Length) maxSlots = slots;
        }
    }
}
