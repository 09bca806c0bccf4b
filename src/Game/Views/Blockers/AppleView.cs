/*
 * Plays one hop for an apple that came from a generator; others never start it. The check runs on
 * each update, and hasHopped keeps the hop from starting again.
 */
using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>Hops up where it is dropped.</summary>
[ViewOf(ElementType.Apple)]
public sealed class AppleView : AnimatedElementView
{
    private bool hasHopped;

    protected override void OnUpdate(bool isOnBoard)
    {
        if (BaseElement.WasCreatedFromGenerator && !hasHopped) StartRoutine(Hop());
        base.OnUpdate(isOnBoard);
    }

    private IEnumerator Hop()
    {
        hasHopped = true;
        MadeVisible();
        yield return Wait.Seconds(PlayAnimation("hop"));
        // An apple that is being collected by now keeps its present layer.
        if (!IsCurrentlyCollected) RestoreOriginalSortingLayer();
    }
}
