/*
 * Runs the rocket flight from the player's level to its goal. Configure works out both levels, and
 * the start button or a close button calls StartRocketJourney, which starts the Fly routine. Fly
 * closes the clouds, counts up, moves the map behind them and ends in Finish, which stores the new
 * level, queues what comes next and parts the clouds. The flags hasStarted and hasLanded mark the
 * stages: OnClose chooses by them what closing means, and OnDestroy sees whether the flight was
 * cut off.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Flies the player to the first of the last twenty levels. The event has set their level back for it, so there is no way out but
/// forwards: closing starts the flight, then shortens it, and only then closes.
/// </summary>
public sealed class RocketJourneyConfigurator : PopupConfigurator
{
    /// <summary>
    /// One less than twenty, as the goal counts too: with a last level of 500 the flight ends at
    /// 481, and 481 to 500 are twenty levels.
    /// </summary>
    private const int LevelsLeft = 19;
    /// <summary>
    /// Counting stops at 0.95 of 4.6 seconds, about 4.4, where the curve has covered 0.99995 of the
    /// way and rounding up already gives the goal.
    /// </summary>
    private const float AnimationTime = 4.6f, CloudShowTime = 1.8f, LandingSeconds = 1, LandingShare = 0.95f;

    public Image PlayerAvatar = null!;
    public Button StartButton = null!;
    public SceneObject ContinueButton = null!;
    public SceneObject Arrow = null!;
    public Text Counter = null!;

    /// <summary>"{0}" is the level where the flight ends.</summary>
    public LocalizedText Description = null!;

    public RocketFlight Flight = null!;

    /// <summary>They close over the map while it is moved.</summary>
    public RectTransform LeftClouds = null!, RightClouds = null!;

    public EpisodePopup EpisodeUnlocked = null!;
    public LevelPopup LevelStart = null!;

    private readonly Pace pace = new();
    private Level NextLevel;
    private int firstLevel, shownLevel;
    private bool hasStarted, hasLanded, skipAnimation;
    private Routine? clouds;

    protected override bool CanConfigure => PlayerProgress.instance is not null;

    /// <summary>
    /// Slow at both ends. The halves meet at t = 0.5, where both give 0.5; at 0.25 it has come only
    /// 0.03 of the way.
    /// </summary>
    public static float EaseInOutQuart(float t) => t < 0.5f ? 8 * MathF.Pow(t, 4) : 1 - 8 * MathF.Pow(t - 1, 4);

    public static float EaseOutQuint(float x) => 1 + MathF.Pow(x - 1, 5);

    public void StartRocketJourney()
    {
        // The start button and the close buttons both lead here, so the flag is set before the
        // routine starts and a second call does nothing.
        if (hasStarted || !NextLevel.IsValid()) return;
        (hasStarted, Arrow.Active, StartButton.Interactable) = (true, false, false);
        StartRoutine(Fly());
    }

    protected override void Configure(object? action)
    {
        // The continue button is still asleep at this point and would be passed over without
        // includeInactive.
        ConfigureCloseButtons(OnClose, includeInactive: true);
        var progress = PlayerProgress.instance!;
        Count(firstLevel = progress.CurrentLevel.ToInt());
        // The larger of the two, so that the flight never goes backwards: from 485 with a last
        // level of 500 the goal stays 485, not 481.
        NextLevel = new Level(Math.Max(firstLevel, progress.LastLevel.ToInt() - LevelsLeft));
        Description.Say(null, $"{NextLevel.ToInt()}");
        TrackingEvents.instance?.RocketJourneyPopup(firstLevel, NextLevel.ToInt());
        if (Player.instance is { } player && PlayerAvatars.instance?.Get(player.Id) is { } face) PlayerAvatar.Sprite = face;
    }

    /// <summary>A popup that is taken away must not leave the player at the launch site.</summary>
    protected override void OnDestroy()
    {
        if (!hasLanded) PlayerProgress.instance?.SetLevelSkipping(true);
    }

    private void OnClose()
    {
        // Skipping ends only the counting in Fly. The waits before and after it still run, and
        // Finish is still reached.
        if (hasLanded) Actions.CloseThisPopup();
        else if (hasStarted) skipAnimation = true;
        else StartRocketJourney();
    }

    private void Count(int level)
    {
        // Fly calls this each frame, often with the same level. Only a change writes the text and
        // ticks, and before the start it stays silent.
        if (level == shownLevel) return;
        Counter.Value = $"{shownLevel = level}";
        if (hasStarted) SoundController.Say(Sounds.CounterTick);
    }

    private IEnumerator Fly()
    {
        Flight.IsFlying = true;
        SoundController.Say(Sounds.LiftOff);
        MoveClouds(closing: true);
        // This wait of 0.8 seconds and the one of 1 second before Finish add up to CloudShowTime,
        // so the clouds have time to close even when the counting is skipped at once.
        yield return pace.Over(CloudShowTime - LandingSeconds);
        int way = NextLevel.ToInt() - firstLevel;
        for (float passed = 0; passed < AnimationTime * LandingShare && !skipAnimation; passed += Time.DeltaTime)
        {
            // Rounded up, so the first step shows early: over 100 levels from 30, a quarter of the
            // time gives 3.125, which counts as 4 and shows 34.
            Count(firstLevel + (int)MathF.Ceiling(EaseInOutQuart(passed / AnimationTime) * way));
            yield return null;
        }
        Count(NextLevel.ToInt());
        MapController.Instance?.ScrollToLevelImmediate(NextLevel);
        yield return pace.Over(LandingSeconds);
        Finish();
    }

    private void Finish()
    {
        (hasLanded, Flight.IsFlying) = (true, false);
        (StartButton.SceneObject.Active, ContinueButton.Active, Arrow.Active) = (false, true, true);
        Description.Say("popup.rocket_journey.arrived", $"{NextLevel.ToInt()}");
        SoundController.Say(Sounds.Fanfare);
        StartRoutine(pace.Pop(Counter.Transform, from: 1));

        PlayerProgress.instance!.SetLevelSkipping(true);
        PlayerProgress.instance.ForceCurrentLevel(NextLevel);
        PlayerProgress.ForceProgressEvent();
        // The level is written into copies, as LevelStart may be a template that others use.
        var (episode, level) = (DataAsset.Copy(EpisodeUnlocked), DataAsset.Copy(LevelStart));
        episode.Level = level.Level = NextLevel;
        // Must come before the new actions are queued, or the level popup meant for the goal would
        // be removed as well.
        Actions.RemoveActionsOfType(typeof(LevelPopup));
        // Nor does the player want to play where they stood before.
        Actions.RemoveActionsOfType(typeof(LevelStart));
        Flow.instance!.QueueAction(episode);
        Flow.instance.QueueAction(level, toEnd: true);
        MoveClouds(closing: false);
    }

    private void MoveClouds(bool closing)
    {
        // A closing run that is still going would otherwise go on setting the same poses as the
        // opening one.
        StopRoutine(clouds);
        if (!closing) SoundController.Say(Sounds.CloudsPart);
        clouds = StartRoutine(pace.Over(CloudShowTime, share =>
        {
            // Both move by half their width, the left one to the right and the right one to the
            // left. Opening runs the same curve from the full shift back to zero, so it begins
            // where closing ended.
            float x = LeftClouds.Size.X / 2 * (closing ? EaseOutQuint(share) : 1 - EaseOutQuint(share));
            (LeftClouds.Pose, RightClouds.Pose) = (new Pose(1, new Vector2(x, 0)), new Pose(1, new Vector2(-x, 0)));
        }));
    }
}
