/*
 * Gives a view the collector's role by asking its element for type, colour and completion, with
 * None or false where the element lacks the interface.
 */
namespace Noxa.Switcher.View;

/// <summary>Lets any view take elements in as its element does.</summary>
internal sealed class PlainCollector(ElementView view) : ICollector
{
    public ElementType GetElementTypeToCollect() => (view.BaseElement as Switcher.ICollector)?.GetCollectingType() ?? ElementType.None;

    public ElementColor GetElementColorToCollect() => (view.BaseElement as Switcher.ICollector)?.GetCollectingColor() ?? ElementColor.None;

    public void Collected(SceneObject collected)
    {
        if (view is not AnimatedElementView animated) return;
        // Undoes the increment in WillBeCollected. Both skip views that are not animated, so each
        // announced piece has to arrive for the count to return.
        animated.Awaited--;
        animated.PlayAnimation("gather");
        animated.Speak(Moment.Take);
    }

    public bool IsReadyToCollect() => true;

    public bool IsDoneCollecting() => (view.BaseElement as IStrictAmountCollector)?.IsDoneCollecting() ?? false;

    public void WillBeCollected()
    {
        if (view is AnimatedElementView animated) animated.Awaited++;
    }
}
