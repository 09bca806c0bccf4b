using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// What a piece holds for a running event. When it is collected it leaves the hands, shows itself large, and flies to its counter.
/// </summary>
[ViewOf(ElementType.Coin, ElementType.Clover, ElementType.SpecialItem)]
public sealed class CoinView : DiamondView, ISpecialItem
{
    private const float Large = 3;

    private SpecialItems.ItemIcon currentIcon = SpecialItems.ItemIcon.GoldCoin;
    private bool isGathering;
    private bool fliesIn;

    public bool IsCustomIcon() => BaseElement.Type == ElementType.SpecialItem;

    /// <summary>The drawing has a part for each item, named after the item's icon.</summary>
    public void ReplaceIcon(SpecialItems.ItemIcon icon)
    {
        if (PartOf(icon) is not { } wanted)
        {
            Logger.LogWarning("Fallback special item to gold coin in gameplay!", this);
            return;
        }
        PartOf(SpecialItems.ItemIcon.GoldCoin)?.IsVisible = false;
        wanted.IsVisible = true;
        currentIcon = icon;
    }

    public void GatherAnimationFinished() => StartRoutine(Gather());

    /// <summary>Bought with extra moves, it comes from the middle of the board and leaves its piece where that is.</summary>
    public override void GeneratedFromBoard()
    {
        fliesIn = true;
        ComeFromAfar();
        HideHands();
    }

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress)
    {
        if (!fliesIn) return base.GetMovementPosition(startPos, endPos, progress);
        float top = Math.Max(startPos.Y, endPos.Y) + Large * BoardSpace.CellHeight;
        return TweenHelper.CurveTowardsMove(
            endPos.X, endPos.Y, (startPos.X + endPos.X) / 2, top, startPos.X, startPos.Y, TweenHelper.EaseOutCubic(progress), 0);
    }

    protected override bool IsElementReadyToAnimateMovement() => !isGathering && base.IsElementReadyToAnimateMovement();

    protected override void OnMovementIsFinished()
    {
        base.OnMovementIsFinished();
        if (fliesIn) HandsSlot?.Alpha = 1;
        fliesIn = false;
    }

    /// <summary>The counter lets the whole view grow from a third of its size.</summary>
    protected override void OnAwaitingCollection(RemovalType removalType)
    {
        HideHands();
        SortingLayerValue = Layers.UI;
        MadeVisible();
        ShowAlone(Large);
        PlayAnimation("move", animationRepeatCount: 0, applyScale: false);
        if (AnimationController.FindPart("sparks") is { } sparks) sparks.Tint = SpecialItemColorMapping.Shipped.Get(currentIcon);
    }

    private PuppetPart? PartOf(SpecialItems.ItemIcon icon) =>
        AnimationController.FindPart("item-" + Path.GetFileName(InGameIcons.Shipped.GetIcon(icon).Name));

    private IEnumerator Gather()
    {
        isGathering = true;
        yield return Wait.Seconds(PlayAnimation(GetCollectionAnimationName(), ActivationClip, applyScale: false));
        // From here on the flight shrinks it.
        ShowAlone(1);
        Transform.LocalScale = new Vector3(Large, Large, 1);
        isGathering = false;
    }

    /// <summary>Puts the thing itself into the view's middle.</summary>
    private void ShowAlone(float size)
    {
        float scale = size * ElementLook.Scale;
        AnimationController.Transform.LocalScale = new Vector3(scale, scale, 1);
        AnimationController.Transform.LocalPosition = new Vector3(0, HeldBelow * scale, 0);
    }
}
