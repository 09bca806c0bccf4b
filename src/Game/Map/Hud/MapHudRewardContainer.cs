using System.Collections;
using Noxa.Animation;
using Noxa.InGameNotification;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Takes in what the player has won, and hands it to the map's counters when nothing else is going on. Rewards first fly into a chest at
/// the upper edge of the screen; later they burst out of it, show themselves, and fly on.
/// </summary>
public sealed partial class MapHudRewardContainer : Component
{
    private const float GATHER_TIME = 0.6f;
    private const float SmallIcon = 0.6f;

    /// <summary>Holds the icons that are handed over.</summary>
    public RectTransform RootTransform = null!;

    public MapHudRewardSlotManager Slots = null!;

    /// <summary>Where the chest goes when it has much to give.</summary>
    public RectTransform BottomChestSlot = null!;

    /// <summary>Darkens the screen.</summary>
    public Image Background = null!;

    /// <summary>Shines behind an icon.</summary>
    public Template GlowParticle = null!;

    /// <summary>Follows an icon.</summary>
    public Template TrailParticle = null!;

    public AnimateContainerContent CollectRewardAction = null!;

    /// <summary>Those in the chest, in the order of their arrival.</summary>
    private readonly List<MapReward> spawnedIcons = [];

    /// <summary>All that it has taken in and that has not landed yet.</summary>
    private int taken;

    /// <summary>Those of them that still hold a counter back.</summary>
    private readonly List<MapReward> owed = [];

    private readonly Queue<Delivery> deliveries = new();
    private Routine? work;
    private bool isShowWanted;

    /// <summary>A reward on its way to the player.</summary>
    public readonly record struct MapReward(
        MapUiController.HudElementType TargetType, RectTransform Transform, ProductId ProductId, int Amount, float DefaultScale)
    {
        public SceneObject SceneObject => Transform.SceneObject;
    }

    private static IGameNotificationController? GameNotification => GameNotificationController.Instance;

    public void Gather(MapReward reward, BaseAnimator.AnimationEnd? onFinish) => GatherMultiple([reward], onFinish, 0);

    public void GatherMultiple(MapReward[] rewards, BaseAnimator.AnimationEnd? onFinish, float delayBeetwenRewards)
    {
        QueueCollecting();
        taken += rewards.Length;
        owed.AddRange(rewards);
        foreach (var reward in rewards) reward.Transform.SetParent(RootTransform);
        deliveries.Enqueue(new Delivery(rewards, onFinish, delayBeetwenRewards));
        GoOn();
    }

    /// <summary>Shows and hands out what is in the chest, and what comes in until that is over.</summary>
    public void AnimateContent()
    {
        isShowWanted = true;
        GoOn();
    }

    /// <summary>What can be spent counts, though its icons have yet to land.</summary>
    public void Count(MapUiController.HudElementType element) =>
        owed.FindAll(reward => reward.TargetType == element).ForEach(Count);

    public bool IsEmpty() => taken == 0;

    public bool IsDone() => !isShowWanted || work is not { IsDone: false };

    public Transform GetTransform() => RootTransform;

    public float GetMaxHeight() => GameNotification?.GetNotificationHeight(InGameNotification.GameNotification.Reward) ?? 0;

    protected override void OnEnable()
    {
        Background.Color = Background.Color.WithAlpha(0);
        MapUiController.instance?.AddHudContainer(this);
    }

    /// <summary>What is still in the chest when the map goes counts at once, or the counters would stay too low for good.</summary>
    protected override void OnDisable()
    {
        MapUiController.instance?.RemoveHudContainer();
        if (!World.Current.IsEnding) Array.ForEach(owed.ToArray(), Count);
    }

    private void Count(MapReward reward)
    {
        if (owed.Remove(reward)) MapUiController.instance?.Release(new RewardItem(reward.ProductId, reward.Amount));
    }

    private void QueueCollecting()
    {
        if (Flow.instance is { } flow && !flow.HasQueuedAction(typeof(AnimateContainerContent)))
            flow.QueueAction(DataAsset.Copy(CollectRewardAction), toEnd: true);
    }

    private void GoOn()
    {
        if (work is not { IsDone: false }) work = StartRoutine(Work());
    }

    /// <summary>One thing after the other, as there is one chest: nothing here ever waits for what comes behind it.</summary>
    private IEnumerator Work()
    {
        while (true)
        {
            if (deliveries.Count > 0) yield return TakeIn();
            else if (isShowWanted && spawnedIcons.Count > 0) yield return ShowAll();
            else break;
        }
        isShowWanted = false;
    }

    private IEnumerator TakeIn()
    {
        bool isShown = false;
        var chest = GameNotification?.Show(InGameNotification.GameNotification.Reward, () => isShown = true) as RewardGameNotification;
        while (chest is not null && !isShown) yield return null;
        while (deliveries.TryDequeue(out var delivery))
        {
            if (chest is not null) yield return FlyIntoChest(delivery, chest);
            // Without a chest they wait unseen.
            else Array.ForEach(delivery.Rewards, Keep);
            delivery.OnFinish?.Invoke(delivery.Rewards[0].SceneObject);
        }
        GameNotification?.HideCurrent();
    }

    private IEnumerator FlyIntoChest(Delivery delivery, RewardGameNotification chest)
    {
        StartRoutine(chest.OpenChest());
        int flying = delivery.Rewards.Length;
        foreach (var reward in delivery.Rewards)
        {
            FlyIntoChest(reward, chest, () => flying--);
            yield return delivery.SecondsBetween > 0 ? Wait.Seconds(delivery.SecondsBetween) : null;
        }
        while (flying > 0) yield return null;
    }

    private void FlyIntoChest(MapReward reward, RewardGameNotification chest, System.Action whenThere)
    {
        var sheet = reward.SceneObject.GetComponent<Canvas>() ?? reward.SceneObject.Add<Canvas>();
        (sheet.OverrideSorting, sheet.SortingLayer) = (true, Layers.Tips);
        var root = chest.GetRootTransform();
        reward.Transform.SetParent(root);
        SoundController.Say(Assets.Sounds.RewardFly);
        ScalerUI.Assign(SceneObject).Setup(reward.SceneObject, SmallIcon, 1).Time(GATHER_TIME).StartAnimation();
        var flight = Mover.Assign(SceneObject).Setup(reward.SceneObject, root.Position).XY().Curved().Time(GATHER_TIME);
        flight.OnAnimationEnd += _ =>
        {
            reward.SceneObject.Destroy(sheet);
            Keep(reward);
            chest.IncreaseCounter();
            whenThere();
        };
        flight.StartAnimation();
    }

    private void Keep(MapReward reward)
    {
        spawnedIcons.Add(reward);
        reward.SceneObject.Active = false;
        reward.Transform.SetParent(Transform, keepWorldPlace: false);
    }

    /// <summary>What one popup hands over at once.</summary>
    private sealed record Delivery(MapReward[] Rewards, BaseAnimator.AnimationEnd? OnFinish, float SecondsBetween);
}
