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

    /// <summary>All that it has taken in and that holds a counter back until it lands.</summary>
    private readonly List<MapReward> owed = [];

    private int gatheredRewards;
    private int currentlyAnimatingRewards;
    private bool backgroundVisible;
    private bool isGathering;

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
        gatheredRewards += rewards.Length;
        owed.AddRange(rewards);
        foreach (var reward in rewards) reward.Transform.SetParent(RootTransform);
        StartRoutine(GatherInTurn(rewards, onFinish, delayBeetwenRewards));
    }

    /// <summary>Shows and hands out what is in the chest.</summary>
    public void AnimateContent() => StartRoutine(ShowContent());

    public bool IsEmpty() => spawnedIcons.Count == 0 && gatheredRewards == 0;

    public bool IsDone() => !backgroundVisible && spawnedIcons.Count == 0 && currentlyAnimatingRewards == 0;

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
        if (owed.Remove(reward)) MapUiController.instance?.RemoveHudModiffier(reward.ProductId);
    }

    private void QueueCollecting()
    {
        if (Flow.instance is { } flow && !flow.HasQueuedAction(typeof(AnimateContainerContent)))
            flow.QueueAction(DataAsset.Copy(CollectRewardAction), toEnd: true);
    }

    private System.Collections.IEnumerator GatherInTurn(MapReward[] rewards, BaseAnimator.AnimationEnd? onFinish, float delay)
    {
        currentlyAnimatingRewards += rewards.Length;
        while (isGathering) yield return null;
        isGathering = true;
        bool isShown = false;
        var chest = GameNotification?.Show(InGameNotification.GameNotification.Reward, () => isShown = true) as RewardGameNotification;
        var caller = rewards[0].Transform.Parent;
        foreach (var reward in rewards)
        {
            if (chest is null)
            {
                // Without a chest they wait unseen.
                Arrive(reward, null);
                continue;
            }
            var sheet = reward.SceneObject.GetComponent<Canvas>() ?? reward.SceneObject.Add<Canvas>();
            (sheet.OverrideSorting, sheet.SortingLayer) = (true, Layers.Tips);
            StartRoutine(chest.OpenChest());
            while (!isShown) yield return null;
            FlyIntoChest(reward, chest);
            yield return delay > 0 ? Wait.Seconds(delay) : null;
        }
        while (currentlyAnimatingRewards > 0) yield return null;
        if (caller.IsAlive()) onFinish?.Invoke(rewards[0].SceneObject);
        GameNotification?.HideCurrent();
        isGathering = false;
    }

    private void FlyIntoChest(MapReward reward, RewardGameNotification chest)
    {
        var root = chest.GetRootTransform();
        reward.Transform.SetParent(root);
        SoundController.Say(Assets.Sounds.RewardFly);
        ScalerUI.Assign(SceneObject).Setup(reward.SceneObject, SmallIcon, 1).Time(GATHER_TIME).StartAnimation();
        var flight = Mover.Assign(SceneObject).Setup(reward.SceneObject, root.Position).XY().Curved().Time(GATHER_TIME);
        flight.OnAnimationEnd += _ => Arrive(reward, chest);
        flight.StartAnimation();
    }

    private void Arrive(MapReward reward, RewardGameNotification? chest)
    {
        if (reward.SceneObject.GetComponent<Canvas>() is { } sheet) reward.SceneObject.Destroy(sheet);
        spawnedIcons.Add(reward);
        reward.SceneObject.Active = false;
        reward.Transform.SetParent(Transform, keepWorldPlace: false);
        currentlyAnimatingRewards--;
        if (chest is not null) chest.IncreaseCounter();
    }
}
