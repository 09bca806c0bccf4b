using System.Collections;

namespace Noxa;

/// <summary>
/// The gate behind an episode's last level. Only the next one on the player's way is seen; when its time has run out it swings open and
/// is gone.
/// </summary>
public sealed class EpisodeLockConfigurator : Component
{
    private const string OpenMotion = "open";
    private const float SignSeconds = 1;

    /// <summary>The level before the gate.</summary>
    public Level Level;

    /// <summary>Shown while the gate's time runs.</summary>
    public SceneObject Arrow = null!;

    public Puppet Gate = null!;
    public SceneObject Padlock = null!;

    private Routine? signing;
    private Routine? opening;
    private bool isSeen;

    public void Configure()
    {
        if (PlayerProgress.instance is not { } progress || Universe.instance is null) return;
        bool notWon = progress.GetScoreForLevel(Level) == 0 && !progress.IsLevelSkipped(Level);
        bool isTimeRunning = progress.GetSecondsToUnlockNextLevel(Level) > 0;
        bool visible = !Level.Equals(progress.LastLevel) && IsNextVisibleLock() && (isTimeRunning || notWon);
        signing?.Stop();
        if (visible)
        {
            SceneObject.Active = true;
            signing = StartRoutine(ShowParticles(isTimeRunning));
        }
        else if (isSeen && SceneObject.ActiveInHierarchy) opening = StartRoutine(OpenAndLeave());
        else if (opening is not { IsDone: false }) SceneObject.Active = false;
        isSeen = visible;
    }

    /// <summary>Further gates would only discourage. A level that the catalogue lacks has none.</summary>
    public bool IsNextVisibleLock()
    {
        if (PlayerProgress.instance is not { } progress) return false;
        for (var level = progress.CurrentLevel; level < Level; level = level.Next())
            if (HasTimeLock(level)) return false;
        return HasTimeLock(Level);
    }

    protected override void Start() => StartRoutine(SetUp());

    private static bool HasTimeLock(Level level) => Universe.instance?.GetLevel(level)?.TimeLock > 0;

    private IEnumerator SetUp()
    {
        while (PlayerProgress.instance is null || Universe.instance is null) yield return null;
        Configure();
    }

    private IEnumerator ShowParticles(bool active)
    {
        yield return Wait.Seconds(SignSeconds);
        Arrow.Active = active;
        if (GetComponentInChildren<ParticleSystem>(includeInactive: true) is not { } particles) yield break;
        if (active && !particles.IsPlaying) particles.Play();
        else if (!active) particles.Stop();
    }

    private IEnumerator OpenAndLeave()
    {
        Arrow.Active = false;
        SoundController.Say(Assets.Sounds.GateOpens);
        Padlock.Active = false;
        var motion = Gate.Play(OpenMotion);
        while (!motion.IsCompleted) yield return null;
        for (float left = 1; left > 0; left -= Time.DeltaTime)
        {
            Gate.Color = Color.White.WithAlpha(left);
            yield return null;
        }
        SceneObject.Active = false;
    }
}
