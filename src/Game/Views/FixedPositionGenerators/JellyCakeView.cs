/*
 * Shows a cake whose spawner takes its motion from the number of bites. OnInit makes a new spawner
 * for each element, and while that is busy the view still has more to show.
 */
namespace Noxa.Switcher.View;

/// <summary>Each match beside it takes a ball of jelly off it.</summary>
[ViewOf(ElementType.JellyCake)]
public sealed class JellyCakeView : CoverView, ISpawning
{
    public Spawner Spawner { get; private set; } = null!;

    protected override Holding Holds => new() { Size = Holding.Small, UntilRevealed = true };

    protected override bool BreaksApart => true;

    protected override bool HasMoreToShow => Spawner.IsBusy;

    private ElementTriggerCount Bites => ((JellyCake)BaseElement).TriggerCount;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // Both lambdas read Bites when they are called, not here, so a current count of 3 then
        // picks "active3".
        Spawner = new Spawner(this)
        {
            Opens = () => Spawner.Motion = $"active{(int)Bites.Current}",
            Timing = new MotionStep { Says = Moment.Hit, Share = 0.5f, Gate = () => ShowProgress(Bites) },
        };
    }
}
