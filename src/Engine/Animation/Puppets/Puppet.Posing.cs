/*
 * Builds the puppet's pose from everything that plays on it, and only when something has changed.
 * Changes set isPoseStale, and the next call of Pose rebuilds the figure in a fixed order. Each
 * frame StepPose moves the blend, the idle life and the inertia on, after the motion itself has
 * advanced. An overlay has no figure to pose, so it marks and blends its host instead.
 */
using System.Numerics;

namespace Noxa.Engine;

public sealed partial class Puppet
{
    /// <summary>
    /// Seconds in which liveliness goes from 0 to 1 or back.
    /// </summary>
    private const float LifeReturns = 0.3f;

    // Puppets that wake together don't blink together.
    private const float Golden = 0.618034f;
    [PerRun] private static int woken;

    private readonly List<PuppetPart> parts = [];
    private readonly List<(Motion Motion, float Time)> gestures = [];
    private bool isPoseStale = true;
    private bool wasSeen;
    private float blendProgress = 1;
    /// <summary>
    /// Read only while blendProgress is below 1, which BlendInto brings about only for a Blend
    /// above 0; so StepPose never divides by zero.
    /// </summary>
    private float blendSeconds;
    private float liveliness = 1;
    private float lifeTime;
    private Inertia inertia;

    /// <summary>Whether it breathes, blinks and fidgets while it plays nothing.</summary>
    public bool IsLively { get; set; } = true;

    /// <summary>The part of that name, or null.</summary>
    public PuppetPart? FindPart(string id)
    {
        if (Overlay.Length > 0) return Host?.FindPart(id);
        int index = Data?.FindPart(id) ?? -1;
        if (index < 0) return null;
        foreach (var part in parts)
            if (part.Index == index) return part;
        // Made on first request and kept, so the same id gives the same object until another
        // drawing is used.
        var made = new PuppetPart(this, index);
        parts.Add(made);
        return made;
    }

    /// <summary>Shows a motion on top of what it plays, at a time that somebody else counts; at 0 it is taken away.</summary>
    internal void Gesture(string motion, float time)
    {
        int known = IndexOfGesture(motion);
        if (known >= 0 && time > 0) gestures[known] = gestures[known] with { Time = time };
        else if (known >= 0) gestures.RemoveAt(known);
        else if (time > 0 && Find(motion) is { } found) gestures.Add((found, time));
        MarkPose();
    }

    internal float TimeOfGesture(string motion) => IndexOfGesture(motion) is >= 0 and var index ? gestures[index].Time : 0;

    internal void MarkPose() => (Host ?? this).isPoseStale = true;

    /// <summary>Somebody chose the time himself: he sees exactly that pose.</summary>
    internal void ShowAtOnce(PuppetState state)
    {
        // The state of a motion that has been replaced no longer shapes the pose, so it may not
        // cut the blend short.
        if (state != LastState) return;
        (Host ?? this).blendProgress = 1;
        MarkPose();
    }

    private void WakeUp()
    {
        (wasSeen, isPoseStale, blendProgress, liveliness) = (false, true, 1, 1);
        inertia.Forget();
        // Spreads the starting points over the life motion: the first puppet begins at 0.618 of
        // its length, the second at 0.236, the third at 0.854.
        lifeTime = ++woken * Golden % 1 * (Data?.Life?.Duration ?? 0);
    }

    /// <summary>What was seen gives way softly; a puppet that nobody has seen yet just starts.</summary>
    private void BlendInto(Motion motion)
    {
        var shown = Host ?? this;
        if (shown is { wasSeen: true, figure: { } posed } && motion.Blend > 0)
        {
            // Play calls this before it replaces LastState, so the figure still stands as the old
            // motion left it.
            posed.Keep();
            (shown.blendProgress, shown.blendSeconds) = (0, motion.Blend);
        }
        MarkPose();
    }

    private void StepPose(float seconds)
    {
        if (blendProgress < 1)
        {
            blendProgress = Math.Min(1, blendProgress + seconds / blendSeconds);
            isPoseStale = true;
        }
        StepLife(seconds);
        // The position is counted in puppet widths: at x = 3 a puppet 2 wide is at 1.5. The |=
        // matters, as || would skip Follow whenever the pose is already stale, and the spring
        // would miss that frame.
        if (Data?.Rush is not null && Transform is not RectTransform)
            isPoseStale |= inertia.Follow(Transform.Position.X / Math.Max(Transform.WorldScale.X * Data.CanvasSize.X, 0.001f), seconds);
        // Without things to carry, the pose can wait until somebody asks for it. Held things have
        // transforms of their own and must be moved in this frame.
        if (!HoldsThings) return;
        Pose();
        // A puppet that stands still may get another layer all the same.
        foreach (var part in parts) part.StandIn?.Sort(this);
    }

    private void StepLife(float seconds)
    {
        if (Data?.Life is not { } life) return;
        // Only the puppet's own motion and gestures quiet it; a motion on an overlay lets it
        // breathe on.
        float wanted = IsLively && !IsPlaying && gestures.Count == 0 ? 1 : 0;
        if (liveliness != wanted)
        {
            float step = seconds / LifeReturns;
            liveliness = wanted > liveliness ? Math.Min(wanted, liveliness + step) : Math.Max(wanted, liveliness - step);
            isPoseStale = true;
        }
        // Once faded out, lifeTime stands still, and life later goes on from the same moment.
        if (liveliness == 0) return;
        float before = lifeTime;
        lifeTime = (lifeTime + seconds * Data.Pace) % life.Duration;
        isPoseStale |= !life.IsStill(before, lifeTime);
    }

    /// <summary>The figure as it stands now.</summary>
    private PuppetFigure? Pose()
    {
        if (Data is not { } shown) return null;
        figure ??= new PuppetFigure(shown);
        if (!isPoseStale) return figure;
        // Cleared before the work, so that a call of Pose from within returns the figure instead
        // of starting over.
        isPoseStale = false;
        figure.Rest();
        // Moves and turns add up in any order, but a Show track overwrites and Fill is drawn
        // toward its own value, so there the later motion wins.
        Add(LastState);
        foreach (var overlay in overlays) Add(overlay.LastState);
        foreach (var (motion, time) in gestures) figure.Add(motion, time);
        if (liveliness > 0 && shown.Life is { } life) figure.Add(life, lifeTime, liveliness);
        // Takes the last moment of the motion with a signed weight: a turn of 10 degrees at −0.5
        // becomes −5. FlipX mirrors the finished figure, so the sign is turned over beforehand.
        if (inertia.Rush != 0 && shown.Rush is { } rush) figure.Add(rush, rush.Duration, FlipX ? -inertia.Rush : inertia.Rush);
        foreach (var part in parts) part.Apply(ref figure.Pose[part.Index], shown.Unit);
        figure.Settle(Ease.Smooth.At(blendProgress));
        foreach (var part in parts) Carry(part);
        return figure;
    }

    private void Add(PuppetState state)
    {
        // Doesn't ask whether the motion still runs: one that is stopped or over keeps holding its
        // pose.
        if (state.Motion is { } motion) figure!.Add(motion, state.Time);
    }

    private bool HoldsThings
    {
        get
        {
            foreach (var part in parts)
                if (part.StandIn?.Thing is not null) return true;
            return false;
        }
    }

    private int IndexOfGesture(string motion)
    {
        for (int i = 0; i < gestures.Count; i++)
            if (gestures[i].Motion.Name == motion) return i;
        return -1;
    }

    private void Carry(PuppetPart part)
    {
        if (part.StandIn is not { Thing: { } thing } standIn || !thing.IsAlive()) return;
        standIn.Sort(this);
        var place = figure!.Placed[part.Index].Place;
        var at = Flip(Vector2.Transform(figure.Data.Parts[part.Index].Joint, place));
        // The rows of the matrix are the part's axes: their lengths give the scale, the direction
        // of the first the turn. A first row of (0, 2) means twice as wide, turned by 90 degrees.
        float across = MathF.Sqrt(place.M11 * place.M11 + place.M12 * place.M12);
        float up = MathF.Sqrt(place.M21 * place.M21 + place.M22 * place.M22);
        float turn = float.RadiansToDegrees(MathF.Atan2(place.M12, place.M11));
        var transform = thing.Transform;
        transform.LocalPosition = new Vector3(at, transform.LocalPosition.Z);
        // One flip mirrors the picture and reverses the sense of turning; two together restore it.
        transform.LocalRotation = FlipX != FlipY ? -turn : turn;
        transform.LocalScale = new Vector3(across, up, transform.LocalScale.Z);
    }
}
