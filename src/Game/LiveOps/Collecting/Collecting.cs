using Noxa.Backend.Events;

namespace Noxa;

/// <summary>
/// All that coins and special items have in common. Only the amount that the server has yet to hear of and the picture outlast a run:
/// rounds and rewards come again with the server's news.
/// </summary>
/// <typeparam name="TIcon">What can be collected.</typeparam>
public abstract partial class Collecting<TIcon> : ICollectingState where TIcon : struct, Enum
{
    private const string AmountKey = "LocalAmount", IconKey = "CurrentIcon";

    private readonly CollectingServices Services;
    private readonly StateDocument Document;
    private readonly Level MinLevel;

    /// <summary>The server's last count, and the latest news that it had told by then.</summary>
    private (int Amount, int News) lastCount;

    protected Collecting(CollectingServices services, string minLevelKey, string cacheName, string complaint)
    {
        (Services, MinLevel) = (services, new Level(services.Config.GetInt(minLevelKey)));
        Document = new StateDocument(cacheName, services.Persistence);
        var kept = Document.Load(complaint);
        LocalAmount = kept[AmountKey].AsInt;
        if (EnumName.TryParse(kept[IconKey].TextOrNone, out TIcon icon)) CurrentIcon = icon;
    }

    public event Action? OnUpdated;

    public event Action? EventChanged;

    public int LocalAmount { get; private set; }

    public int TotalAmount => CurrentEvent is null ? 0 : CurrentEvent.BackendAmount + LocalAmount;

    public bool CanProcess => Services.Progress.CurrentLevel > MinLevel;

    public bool IsEnabled => CanProcess && HasCurrentEvent && Services.Reachability.InternetReachable;

    protected TIcon CurrentIcon { get; private set; }

    private long Now => Services.Time.UnixTimestamp;

    public bool IsActive(Level level, bool isNightmare)
    {
        var progress = Services.Progress;
        if (!IsEnabled || (isNightmare && !HasNoNewLevel(progress))) return false;
        if (level.IsValid() && (isNightmare ? progress.IsLevelWonOnNightmare(level) : progress.IsLevelWon(level))) return false;
        return IsExpired ? HasNext && !IsNextExpired : !IsCompleted;
    }

    public void AddLocal(int amount)
    {
        if (HasCurrentEvent) MigrateLocal(amount);
    }

    public void MigrateLocal(int amount)
    {
        LocalAmount += amount;
        Save();
    }

    public void ClearLocal(int counted)
    {
        counted = Math.Min(counted, LocalAmount);
        LocalAmount -= counted;
        CurrentEvent?.BackendAmount += counted;
        NoteCount(lastCount.Amount + counted);
        Save();
    }

    /// <summary>While a reward or another round waits, the server's count is ahead of what the player has seen.</summary>
    public void UpdateServerAmount(int amount)
    {
        NoteCount(amount);
        if (CurrentEvent is null || HasNext || HasRewards) return;
        ClearCounter();
        CurrentEvent.BackendAmount = amount;
        Save();
    }

    /// <summary>Nightmares count only for those who wait at a gate or have won everything.</summary>
    private static bool HasNoNewLevel(IPlayerProgressState progress) =>
        (progress.CurrentLevel == progress.LastLevel && progress.IsLevelWon(progress.LastLevel))
        || progress.GetSecondsToUnlockNextLevel(progress.CurrentLevel) > 0;

    private void NoteCount(int amount) => lastCount = (amount, CollectingEvent.LatestNumber);

    private void Save()
    {
        Document.Save(JsonNode.NewObject((AmountKey, LocalAmount), (IconKey, CurrentIcon.ToString())));
        OnUpdated?.Invoke();
    }
}
