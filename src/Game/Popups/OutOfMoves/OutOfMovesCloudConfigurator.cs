namespace Noxa;

/// <summary>A thought of what the player would lose by giving up.</summary>
public sealed class OutOfMovesCloudConfigurator : Component
{
    private const int MAX_REMINDERS_SHOWN = 2;

    public Text? Counter;
    public LocalizedText? CloudText;
    public ItemSpawner? LoosableElement;

    /// <summary>What the player was told already; clouds that float together share it.</summary>
    public HashSet<Stake.Kind> Shown = [];

    private int CollectedSpecialItems;

    private Stake? Next => Game.instance?.FindStakes(CollectedSpecialItems).FirstOrDefault(IsNews);

    /// <summary>Nobody wants to hear more than two.</summary>
    public bool HaveSomethingToShow() => Next is not null && Shown.Count < MAX_REMINDERS_SHOWN;

    /// <param name="count">The event's items collected in this level.</param>
    /// <param name="visible">The player sees it: it won't be said again.</param>
    public void Configure(int count, bool visible)
    {
        CollectedSpecialItems = count;
        var stake = Next;
        bool areItems = stake?.What == Stake.Kind.SpecialItems;
        if (Counter.IsAlive())
        {
            Counter.Value = $"x{count}";
            Counter.SceneObject.Active = areItems;
        }
        if (stake is null) return;
        CloudText.Say(stake.Reminder.Key, stake.Reminder.Name);
        if (LoosableElement.IsAlive()) LoosableElement.SpawnIconByName(stake.Icon, areItems ? -1 : stake.Amount);
        if (visible) Shown.Add(stake.What);
    }

    /// <summary>That a lost level costs a life is no news.</summary>
    private bool IsNews(Stake stake) => stake.What != Stake.Kind.Life && !Shown.Contains(stake.What);
}
