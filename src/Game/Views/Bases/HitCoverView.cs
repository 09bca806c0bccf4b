namespace Noxa.Switcher.View;

/// <summary>A cover that shows each hit by a motion and by what stays of it. The last one opens it.</summary>
public abstract class HitCoverView : CoverView
{
    private HitWatch watch = null!;

    /// <summary>As the rules count them.</summary>
    protected virtual int Hits => Count is { } count ? (int)count.Current : BaseElement.CanBeRemoved() ? 1 : 0;

    protected virtual int NeededHits => (int)(Count?.Needed ?? 1);

    protected int ShownHits => watch.Shown;

    protected override bool HasMoreToShow => watch.IsBehind;

    protected virtual bool WaitsForGold => BaseElement.ActivatedByGoldTile();

    /// <summary>Null for what opens at once.</summary>
    private ElementTriggerCount? Count => BaseElement switch
    {
        HitSwitcher cover => cover.TriggerCount,
        Carrier carrier => carrier.TriggerCount,
        Igloo igloo => igloo.TriggerCount,
        GingerHouse house => house.TriggerCount,
        _ => null,
    };

    protected virtual string MotionFor(int hit) => NeededHits > 1 ? $"active{hit}" : "active";

    /// <summary>What stays of the hits so far.</summary>
    /// <param name="after">Seconds until it is seen.</param>
    protected virtual void ShowStage(float after) => ShowProgress(NeededHits - ShownHits, NeededHits, after);

    /// <summary>The motion of its last hit begins.</summary>
    protected virtual void Open() => Uncover();

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        watch = new HitWatch(() => Hits);
        Steps["active"] = new MotionStep { Says = Moment.Hit, Begins = ShowHit };
        ShowStage(0);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (!WaitsForGold || !IsGoldComing) TakeHits();
        base.OnUpdate(isOnBoard);
    }

    protected override void OnGoldTileCreation() => TakeHits();

    /// <summary>What flies to the goals must be known again, however wide it has opened.</summary>
    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType != RemovalType.Destroy) PlayAnimation("idle");
        base.OnWillBeRemoved(removalType);
    }

    private void TakeHits()
    {
        if (watch.CatchUp()) Enqueue(MotionFor(ShownHits));
    }

    private void ShowHit()
    {
        ShowStage(SecondsToLeap);
        if (ShownHits >= NeededHits) Open();
    }
}
