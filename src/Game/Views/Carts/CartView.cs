/*
 * Feeds the cart base from a Cart element and plays the queued animations one at a time. The
 * rolling step opens CartReadyToMove and then waits until finished movements have brought ToSwap
 * down to 0.
 */
using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>The plain cart.</summary>
[ViewOf(ElementType.Cart)]
public class CartView : CartBaseView
{
    protected Cart? Cart => BaseElement as Cart;

    protected override int GetCollectingAmount() => Cart?.TotalCollection ?? 0;

    protected override bool CartDoneCollecting() => Cart is { } cart && cart.Collected >= cart.TotalCollection;

    protected override int GetLastSwap() => Cart?.lastSwapCount ?? 0;

    protected override void OnInit(Element element)
    {
        // Set before base.OnInit, which paints the cart with it.
        CollectingColor = Cart?.CollectingColor ?? ElementColor.None;
        base.OnInit(element);
        Badge.Point(Cart?.GetDirection() ?? Direction.None);
    }

    /// <summary>The board moves it while its wheels turn.</summary>
    protected override IEnumerator OnAnimation()
    {
        string name = AnimationsToPlay.Dequeue();
        bool rolls = name == Rolls;
        // Without cells to roll the step is dropped; otherwise the gate would open with no last
        // movement to shut it again.
        if (rolls && ToSwap == 0) yield break;
        float seconds = PlayAnimation(name, GetSoundForAnimation(name), rolls ? 0 : 1);
        if (!rolls)
        {
            yield return Wait.Seconds(seconds);
            yield break;
        }
        CartReadyToMove = true;
        while (ToSwap > 0) yield return null;
    }
}
