using Noxa.Animation;

namespace Noxa;

/// <summary>Lets rewards fly from a popup to the map's counters. Where there is no map, the popup goes on at once.</summary>
public static class MapHudGatherHelper
{
    public static void GetRewardByProductId(ProductId productId, int amount, SceneObject source, Transform parent,
        BaseAnimator.AnimationEnd? closePopup) =>
        GetReward(Products.instance?.Get(productId), amount, source, parent, closePopup, defaultScale: 1);

    /// <param name="product">What the player gets.</param>
    /// <param name="amount">How much of it.</param>
    /// <param name="source">Its picture, of which a copy flies.</param>
    /// <param name="parent">Holds the copy, so that it outlives the popup.</param>
    /// <param name="closePopup">Called when it has landed.</param>
    /// <param name="defaultScale">Size of the copy when it sets off.</param>
    public static void GetReward(Product? product, int amount, SceneObject source, Transform parent, BaseAnimator.AnimationEnd? closePopup,
        float defaultScale)
    {
        var copy = Copy(source, parent);
        if (MapUiController.instance?.GatherToContainer(product, amount, copy.Transform, closePopup, defaultScale) == true) return;
        closePopup?.Invoke(source);
        copy.Destroy();
    }

    /// <summary>A reward to be sent off with others.</summary>
    public static MapHudRewardContainer.MapReward CreateMapReward(Product product, int amount, SceneObject source, Transform parent,
        float defaultScale) =>
        new(MapUiController.HudElementType.Invalid, (RectTransform)Copy(source, parent).Transform, product.Id, amount, defaultScale);

    /// <param name="rewards">From <see cref="CreateMapReward"/>.</param>
    /// <param name="source">Told to <paramref name="closePopup"/> when nothing can fly.</param>
    /// <param name="closePopup">Called when all have landed.</param>
    /// <param name="delayBeetwenRewards">Seconds from one start to the next.</param>
    public static void GetRewards(
        MapHudRewardContainer.MapReward[] rewards, SceneObject source, BaseAnimator.AnimationEnd? closePopup, float delayBeetwenRewards)
    {
        if (MapUiController.instance?.GatherMultipleToContainer(rewards, closePopup, delayBeetwenRewards) == true) return;
        closePopup?.Invoke(source);
        foreach (var reward in rewards) reward.SceneObject.Destroy();
    }

    public static bool ContainerAnimationIsDone() => MapUiController.instance?.ContainerAnimationIsDone() ?? true;

    public static bool ContainerHasContent() => MapUiController.instance?.ContainerHasContent() ?? false;

    public static void AnimateElementsFromContainer() => MapUiController.instance?.AnimateContainerContent();

    private static SceneObject Copy(SceneObject source, Transform parent)
    {
        var copy = Template.Of(source).Instantiate(parent);
        if (copy.Transform is RectTransform rect)
        {
            // The copy changes its parent on its way, so its size must not depend on one.
            rect.AnchorMin = rect.AnchorMax = RectTransform.Middle;
            rect.Size = ((RectTransform)source.Transform).Size;
        }
        copy.Transform.Position = source.Transform.Position;
        return copy;
    }
}
