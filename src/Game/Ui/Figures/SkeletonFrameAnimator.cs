using System.Collections;

namespace Noxa;

/// <summary>Lets a figure play a list of motions, one after the other.</summary>
public sealed class SkeletonFrameAnimator : Component
{
    /// <param name="AnimationName">The motion.</param>
    /// <param name="PlayTimes">How often; 0 without end, −1 as the motion itself says.</param>
    /// <param name="FlipX">Mirrored.</param>
    public readonly record struct AnimationFrame(string AnimationName, int PlayTimes = -1, bool FlipX = false);

    /// <summary>Made below this object when the figure isn't there yet.</summary>
    public Template? Template;

    /// <summary>Configured again, it plays on the same figure.</summary>
    public bool SpawnOnce;

    public AnimationFrame[] Frames = [];
    public Puppet? Bones;

    private bool Spawned;
    private bool ExplicitlyConfigured;
    private Routine? PlayingRoutine;

    public bool CanSpawn() => !SpawnOnce || !Spawned;

    /// <summary>From now on it doesn't start by itself.</summary>
    public void ConfigureExplicitly()
    {
        ExplicitlyConfigured = true;
        Configure();
    }

    /// <summary>Plays everything from the beginning.</summary>
    public void Configure()
    {
        StopRoutine(PlayingRoutine);
        if (Template is not null && CanSpawn())
        {
            Bones = Template.Instantiate(Transform).GetComponentInChildren<Puppet>();
            Spawned = true;
        }
        if (Bones.IsAlive()) PlayingRoutine = StartRoutine(PlayFrames(Bones));
    }

    protected override void Start()
    {
        if (!ExplicitlyConfigured) Configure();
    }

    private IEnumerator PlayFrames(Puppet figure)
    {
        foreach (var frame in Frames)
        {
            figure.FlipX = frame.FlipX;
            var state = figure.Play(frame.AnimationName, frame.PlayTimes);
            while (figure.IsAlive() && !state.IsCompleted) yield return null;
        }
    }
}
