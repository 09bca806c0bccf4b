namespace Noxa.Switcher.View;

/// <summary>Swings back, whirls to what it works on, and strikes; only then has it arrived.</summary>
public abstract class ThrownToolView : MoverView
{
    private bool isThrown, hasStruck;

    /// <summary>Whether it strikes to the left; asked as it sets off.</summary>
    protected abstract bool StrikesLeft { get; }

    protected float FlightSeconds { get; private set; }

    public override float GetCollectTimeNeeded(float distance) =>
        FlightSeconds = Gait.IsInOwnTime ? Traveller.TravelTime : base.GetCollectTimeNeeded(distance);

    public override bool IsReadyToFinishMovement()
    {
        if (isThrown && !hasStruck) Traveller.Land();
        hasStruck = true;
        return Traveller.HasLanded;
    }

    protected override void OnAwaitingCollection(RemovalType removalType)
    {
        if (removalType != RemovalType.CollectedToCollector) return;
        SoundHit();
        Traveller.TakeOff();
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        base.OnWillBeRemoved(removalType);
        isThrown = removalType == RemovalType.CollectedToCollector;
        if (!isThrown) return;
        Body!.FlipX = StrikesLeft;
        Traveller.Travel(FlightSeconds);
    }
}
