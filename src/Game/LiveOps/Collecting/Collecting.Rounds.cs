using Noxa.Backend.Events;

namespace Noxa;

/// <summary>
/// A round is announced as the next one, becomes the current one, and stays that after its end until the player has seen it out.
/// </summary>
public abstract partial class Collecting<TIcon>
{
    private CollectingRound? NextEvent;
    private bool JustAddedStartEvent, JustAddedEndEvent;

    public CollectingRound? CurrentEvent { get; private set; }

    public bool HasCurrentEvent => CurrentEvent is not null;

    public bool HasNext => NextEvent is not null;

    public bool IsExpired => CurrentEvent?.EndTimestamp < Now;

    public bool IsNextExpired => NextEvent?.EndTimestamp < Now;

    public bool IsEndForced => CurrentEvent?.EndTimestamp == CollectingRound.Ended;

    public bool IsExtended => CurrentEvent?.ExtendedTimes > 0;

    public bool ExtraTimeAvailable => !IsEndForced && !HasRewards && PendingGifts > 0;

    public bool ShouldShowPopup => !IsEndForced && CurrentEvent?.News.ShowsPopup() == true;

    public int TimeLeftInSeconds => CurrentEvent is null ? 0 : (int)Math.Clamp(CurrentEvent.EndTimestamp - Now, 0, int.MaxValue);

    /// <summary>A round that is over has a popup of its own, and waits for it.</summary>
    protected abstract bool ShowsItsEnd { get; }

    public void AddStartEvent(CollectingEvent news)
    {
        // The latest news comes first: this is the round that has ended, whatever time is kept with it.
        if ((news.IsKept || news.IsDone) && JustAddedEndEvent) return;
        var round = new CollectingRound(news, FindEnd(news));
        // One that is over keeps none waiting that runs, however much it has brought.
        bool isOver = news.IsDone, isOtherOver = NextEvent?.News.IsDone ?? isOver;
        if (isOver == isOtherOver ? round.RanksAheadOf(NextEvent) : isOtherOver) NextEvent = round;
        JustAddedStartEvent = true;
    }

    public void AddEndEvent(CollectingEvent news)
    {
        var round = new CollectingRound(news, CollectingRound.Ended);
        if (round.RanksAheadOf(CurrentEvent)) MakeCurrent(round);
        JustAddedEndEvent = true;
    }

    public void Update()
    {
        if (IsExtended) CurrentEvent!.EndTimestamp = CollectingRound.Ended;
        if (HasNext && GivesWay()) TakeNext();
        JustAddedStartEvent = JustAddedEndEvent = false;
        if (HasCurrentEvent) ShowEarlyRewards();
        else ReleaseRewards();
        HoldBackCounter();
        if (EventChanged is null) return;
        OnUpdated?.Invoke();
        EventChanged?.Invoke();
    }

    public void TryExtendCurrentEvent()
    {
        if (!IsExpired || !ExtraTimeAvailable) return;
        CurrentEvent!.ExtendedTimes++;
        CurrentEvent.EndTimestamp = Now + TimePeriod.Minute;
    }

    public void ForceEnd() => CurrentEvent?.EndTimestamp = CollectingRound.Ended;

    public void EndCurrentEvent()
    {
        if (!IsExpired) return;
        TakeNext();
        EventChanged?.Invoke();
    }

    public void Leave()
    {
        ReleaseRewards();
        early.Clear();
        (NextEvent, extraAmount, lastCount) = (null, 0, default);
        TakeNext();
        EventChanged?.Invoke();
    }

    protected abstract TIcon IconOf(CollectingEvent news);

    private long FindEnd(CollectingEvent news)
    {
        if (!news.IsDone) return Now + (long)Math.Round(EndTime.Limit(news.TimeLeftInSeconds));
        return ShowsItsEnd ? Now : CollectingRound.Ended;
    }

    private bool GivesWay()
    {
        if (CurrentEvent is null) return true;
        if (!IsExpired) return Now < CurrentEvent.EndTimestamp && Now < NextEvent!.EndTimestamp;
        return (JustAddedStartEvent && !JustAddedEndEvent) || (!ShowsItsEnd && !HasRewards);
    }

    private void TakeNext()
    {
        ClearCounter();
        var next = NextEvent;
        NextEvent = null;
        // While its news waited, the server has counted on.
        if (next?.News.Number <= lastCount.News) next.BackendAmount = Math.Max(next.BackendAmount, lastCount.Amount);
        MakeCurrent(next);
    }

    private void MakeCurrent(CollectingRound? round)
    {
        CurrentEvent = round;
        if (round is not null) CurrentIcon = IconOf(round.News);
        Save();
    }
}
