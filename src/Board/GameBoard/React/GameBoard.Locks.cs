namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>Opens a lock once none of its keys is locked any more.</summary>
    /// <param name="ommitCheck">A lock of the same keys has just opened.</param>
    /// <returns>True when the lock is open.</returns>
    public bool HandleDependencyLocker(IDependencyLocker e, Position pos, bool ommitCheck)
    {
        if (e.WasNotified()) return true;
        if (!ommitCheck && (HasLockedKey(e) || IsIgnored((Element)e))) return false;
        e.DependencyKeyCollected();
        return true;
    }

    private static bool EatsItsKeys(object locker) =>
        locker is IDependencyLocker eater and ICollector collector && collector.GetCollectingType() == eater.GetDependencyKeyType();

    private static bool HaveSameKeys(IDependencyLocker first, IDependencyLocker second) =>
        first.GetDependencyKeyType() == second.GetDependencyKeyType() && first.GetDependencyKeyColor() == second.GetDependencyKeyColor();

    private bool IsIgnored(Element locker) => ignoreLockersType.TryGetValue(locker.Type, out var colors) && colors.Contains(locker.Color);

    /// <summary>Keys that a cage has just released count as well.</summary>
    private bool HasLockedKey(IDependencyLocker locker)
    {
        var type = locker.GetDependencyKeyType();
        var color = locker.GetDependencyKeyColor();
        foreach (var key in LookFor(type))
            if (IsLocked(key)) return true;
        foreach (var released in StepData.ToUncage)
            if (released.Element.Type == type && IsLocked(released.Element)) return true;
        return false;

        bool IsLocked(Element key) => key.Color == color && key is IDependencyKey dependencyKey && !dependencyKey.IsUnlocked();
    }
}
