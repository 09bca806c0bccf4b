/*
 * Follows the model's trigger count with a HitWatch and queues a numbered motion whenever an
 * update finds hits to catch up on. Stripes and counter are moved by ShowHits, which is tied to
 * the beginning of the "active" step rather than to the change of the count.
 */
namespace Noxa.Switcher.View;

/// <summary>Scuttles off after every move; each match beside it gilds one of its stripes.</summary>
[ViewOf(ElementType.Scarab)]
public sealed class ScarabView : MoverView, IKeyView
{
    private ProgressAnimationController stripes = null!;
    private HitWatch hits = null!;

    public bool IsNotified { get; set; }

    protected override Gait Gait => Gait.Flight;

    private ElementTriggerCount Count => ((Scarab)BaseElement).TriggerCount;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        stripes = ProgressAnimationController.PutOn(Body!);
    }

    public bool IsUnlocked() => BaseElement.CanBeRemoved();

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // Reads the count afresh at each look, through the element the view has now.
        hits = new HitWatch(() => (int)Count.Current);
        Steps["active"] = new MotionStep { Says = Moment.Hit, Begins = ShowHits };
        ShowProgress(Count);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // When Shown is 3, the motion queued is "active3".
        if (hits.CatchUp()) Enqueue($"active{hits.Shown}");
        base.OnUpdate(isOnBoard);
    }

    protected override void OnAwaitingCollection(RemovalType removalType) => Traveller.TurnTo(0, AnimationDuration(Traveller.TakesOff));

    /// <summary>
    /// In a dynamic collector the stripes are set to full, whatever the count.
    /// </summary>
    protected override void OnSetIntoDynamicCollector() => stripes.Set(1);

    private void ShowHits()
    {
        stripes.MoveTo(Count.Progress());
        ShowProgress(Count, SecondsToLeap);
    }
}
