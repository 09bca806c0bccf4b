/*
 * Turns the counts of a LaserSwitch into queued steps. OnInit registers one step for each needed
 * hit, and OnUpdate compares the element's counts with those last shown and enqueues the step that
 * fits.
 */
namespace Noxa.Switcher.View;

/// <summary>Each match beside it lights a lamp. With the third the button goes down, and the lamps go out again.</summary>
[ViewOf(ElementType.LaserSwitch)]
public sealed class LaserSwitchView : AnimatedElementView
{
    private int currentTriggerCount, currentResetsCount;

    private ElementTriggerCount Hits => ((LaserSwitch)BaseElement).TriggerCount;

    protected override bool IsElementReadyToAnimateMovement() => !IsAnimating;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        for (int hit = 1; hit <= Hits.Needed; hit++)
        {
            // The lambdas run later and share the loop's own variable, so without this copy they
            // would all see its final value.
            int lamps = hit;
            // With 3 needed, hit 1 ends on 1 % 3 = 1 lamp, while hit 3 lights 3 and ends on 3 % 3
            // = 0.
            Steps[$"active{hit}"] = new()
            {
                Says = Moment.Hit,
                After = SecondsToLeap,
                Gate = () => Parts.ShowThings(lamps),
                Ends = () => Parts.ShowThings(lamps % (int)Hits.Needed),
            };
        }
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // A new reset count means a full press, so the step is named after Needed and not after
        // Current.
        bool wasPressed = Hits.ResetsCount != currentResetsCount;
        if (wasPressed || (int)Hits.Current != currentTriggerCount)
        {
            (currentTriggerCount, currentResetsCount) = ((int)Hits.Current, Hits.ResetsCount);
            ShakeOnce();
            Enqueue($"active{(wasPressed ? (int)Hits.Needed : currentTriggerCount)}");
        }
        base.OnUpdate(isOnBoard);
    }
}
