using System.Collections;
using System.Numerics;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>What the map shows when the player comes back from a level: who has come further, goes on to the next pin.</summary>
public sealed partial class MapController
{
    public delegate void ProgressAnimation(float progress);

    /// <summary>The player first sees where they were.</summary>
    private const float BreathSeconds = 0.5f;

    /// <summary>The player's level when the map last showed a step.</summary>
    [PerRun] public static Level PlayerPreviousLevel;

    /// <summary>Nothing else is under way: the map may show the step.</summary>
    [PerRun] public static bool AllowProgressAnimation;

    private readonly List<MapProgressMover> movers = [];
    private bool IsUpdateLevelAnimating;

    /// <summary>Told 1 whenever everybody has arrived.</summary>
    public static event ProgressAnimation? OnProgressAnim;

    private static bool AreGainsUnderWay => MapProgressConfigurator.Instance is { IsBusy: true }
        || SpecialItemsProgressConfigurator.instance is { IsBusy: true } || GoldMineProgressConfigurator.instance is { IsBusy: true };

    /// <summary>There is a step, or something won, that the map has not shown.</summary>
    public static bool HasShowAhead => HasGains || PlayerPreviousLevel != PlayerProgress.instance?.CurrentLevel;

    private static bool HasGains => Game.instance is { LastCollectedSpecialItems: > 0 } or { LastCollectedDynamite: true };

    public void AnimateUpdateLevelIfPossible()
    {
        if (!IsUpdateLevelAnimating) StartRoutine(RunUpdateLevelAnimation());
    }

    /// <returns>Whether the player has another level than before.</returns>
    private static bool UpdatePlayerPreviousLevel()
    {
        if (PlayerProgress.instance is not { } progress || PlayerPreviousLevel == progress.CurrentLevel) return false;
        PlayerPreviousLevel = progress.CurrentLevel;
        return true;
    }

    /// <summary>Every save of the progress comes here. A show that runs takes up what is new when it is over.</summary>
    private void OnProgressChanged() => AnimateUpdateLevelIfPossible();

    private void OnOneActionEnds(IActionDescriptor action)
    {
        if (Flow.instance is not { IsBusy: false }) return;
        AllowProgressAnimation = true;
        AnimateUpdateLevelIfPossible();
    }

    private IEnumerator RunUpdateLevelAnimation()
    {
        IsUpdateLevelAnimating = true;
        try
        {
            yield return null;
            while (!AllowProgressAnimation) yield return null;
            for (var before = PlayerPreviousLevel; UpdatePlayerPreviousLevel(); before = PlayerPreviousLevel)
            {
                while (!IsShown) yield return null;
                yield return Wait.Seconds(BreathSeconds);
                LetPinJump(before);
                SendGains(before);
                GetComponent<MapAvatarController>()?.UpdatePlayerAvatar();
                SendMovers();
                BringIntoView(PlayerPreviousLevel);
                do yield return null;
                while (IsAnyoneMoving() || AreGainsUnderWay);
                // The view may have moved on meanwhile.
                foreach (var mover in movers) mover.UpdatePosition();
                LetPinJump(PlayerPreviousLevel);
                SoundController.Say(Assets.Sounds.PinOpens);
                // Another device may have come further meanwhile, and that step brings nothing of this one.
                Game.instance?.ResetLast();
            }
            if (HasGains)
            {
                // A nightmare, or the level before a closed gate, leads to no new pin.
                while (!IsShown) yield return null;
                yield return Wait.Seconds(BreathSeconds);
                SendCollected(PlaceOfPin(PlayerProgress.instance!.ActualLevel));
                while (AreGainsUnderWay) yield return null;
                Game.instance!.ResetLast();
            }
        }
        finally
        {
            // After a failure too: neither the next step nor the popups behind this one may wait for ever.
            IsUpdateLevelAnimating = false;
            OnProgressAnim?.Invoke(1);
        }
    }

    private LevelPinConfigurator? FindPin(Level level) =>
        SceneObject.GetComponentsInChildren<LevelPinConfigurator>().FirstOrDefault(pin => pin.Level.Equals(level));

    private void LetPinJump(Level level) => FindPin(level)?.GetComponent<PinPop>()?.Jump();

    /// <summary>What the level has brought flies from its pin to the widgets that count it.</summary>
    private void SendGains(Level won)
    {
        if (!won.IsValid()) return;
        var pin = PlaceOfPin(won);
        SendCollected(pin);
        if (MapProgressState.Instance is not { } way || MapProgressConfigurator.Instance is not { } widget) return;
        widget.TriggerUpdate(pin, withFeathers: !way.IsOnEnd);
        if (way.HasTutorial) Flow.instance?.QueueAction(DataAsset.Copy(way.Get()!.TutorialAction!));
    }

    private Vector3 PlaceOfPin(Level level) => (FindPin(level)?.Transform ?? MapCamera.Transform).Position;

    private static void SendCollected(Vector3 pin)
    {
        SpecialItemsProgressConfigurator.instance?.TriggerUpdate(pin);
        GoldMineProgressConfigurator.instance?.TriggerUpdate(pin);
    }

    private void SendMovers()
    {
        movers.Clear();
        movers.AddRange(SceneObject.GetComponentsInChildren<MapProgressMover>());
        foreach (var mover in movers)
        {
            mover.UpdateLevel();
            mover.RunAnimProgress();
        }
    }

    private bool IsAnyoneMoving()
    {
        foreach (var mover in movers)
            if (mover.IsAlive() && mover.PendingAnimation) return true;
        return false;
    }
}
