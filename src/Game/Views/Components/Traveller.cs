using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// Takes a figure from cell to cell: it gathers itself, travels and lands, and looks where it goes. Only the puppet turns, so numbers stay
/// upright. Its answers go by the clock: they come true even if the view is hidden meanwhile. The way itself is told by its <see
/// cref="Gait"/>.
/// </summary>
public sealed class Traveller : Component
{
    public const string TakesOff = "moveStart", Travels = "moveMiddle", Lands = "moveEnd";

    private const double Never = double.PositiveInfinity;

    private AnimatedElementView view = null!;
    private double takesOffAt = Never, readyAt, landedAt, turnBegan, turnEnds;
    private float turnsFrom, turnsTo;
    private bool isTurning;

    /// <summary>Where its next or present move ends, in the board's space.</summary>
    public Vector3 Target { get; set; }

    /// <summary>A swap moves it, and it makes nothing of that.</summary>
    public bool IsPushed { get; set; }

    /// <summary>No take-off holds it back.</summary>
    public bool IsReady => Time.Now >= readyAt;

    /// <summary>No landing is being played.</summary>
    public bool HasLanded => Time.Now >= landedAt;

    public bool IsTurning => Time.Now < turnEnds;

    /// <summary>For those whose way lasts as long as its motion, however far it is.</summary>
    public float TravelTime => view.AnimationDuration(Travels);

    private Puppet Body => view.Body!;

    public static Traveller PutOn(AnimatedElementView view) => view.SceneObject.Add<Traveller>(it => it.view = view);

    /// <param name="gait">Its kind's.</param>
    /// <param name="distance">In hundredths of a board unit.</param>
    /// <param name="usual">What any other move would take.</param>
    public float SecondsFor(Gait gait, float distance, float usual) =>
        IsPushed ? usual : Math.Max(gait.IsInOwnTime ? TravelTime : usual, gait.Way.LeastSeconds(distance));

    /// <summary>Holds the move back until the take-off has played. A hit that is being shown comes to its end first.</summary>
    /// <param name="towards">Where it goes, in the board's space: it turns there meanwhile. Null keeps its heading.</param>
    /// <returns>Seconds until it is ready.</returns>
    public float TakeOff(Vector3? towards = null)
    {
        float wait = Body.LastState is { IsPlaying: true, Times: 1, TimeScale: > 0, Name: not Lands } playing
            ? (playing.Duration - playing.Time) / playing.TimeScale
            : 0;
        float seconds = wait + view.AnimationDuration(TakesOff);
        (takesOffAt, readyAt) = (Time.Now + wait, Time.Now + seconds);
        if (towards is { } target) TurnTowards(target, seconds);
        Update();
        return seconds;
    }

    /// <summary>Goes on until it lands.</summary>
    /// <param name="seconds">Above 0: the motion is played once, in that time.</param>
    public void Travel(float seconds = 0)
    {
        takesOffAt = Never;
        if (seconds > 0) view.PlayAnimation(Travels, duration: seconds, applyScale: false);
        else view.PlayAnimation(Travels, animationRepeatCount: 0);
    }

    public void Land() => landedAt = Time.Now + view.PlayAnimation(Lands);

    public void Face(Direction direction, float seconds = 0) => Face(direction.ToWay(), seconds);

    /// <param name="target">In the board's space.</param>
    public void TurnTowards(Vector3 target, float seconds)
    {
        var way = target - Transform.LocalPosition;
        Face(new Vector2(way.X, way.Y), seconds);
    }

    /// <summary>What is seen from above turns, the short way round; what is seen from the side only looks left or right.</summary>
    public void Face(Vector2 way, float seconds = 0)
    {
        if (way == default || Body.Data?.Drawing.Data.Facing is not { } drawn) return;
        if (drawn != DrawingFacing.Right) TurnTo(way.ToDegrees() - (drawn == DrawingFacing.Up ? 90 : 0), seconds);
        else if (Math.Abs(way.X) > 0.01f) Body.FlipX = way.X < 0;
    }

    /// <param name="degrees">Counter-clockwise from how it is drawn; 0 stands it up again.</param>
    public void TurnTo(float degrees, float seconds = 0)
    {
        turnsFrom = Body.Transform.LocalRotation;
        turnsTo = turnsFrom + MathF.IEEERemainder(degrees - turnsFrom, 360);
        (turnBegan, turnEnds, isTurning) = (Time.Now, Time.Now + seconds, true);
        Turn();
    }

    protected override void Update()
    {
        if (isTurning) Turn();
        if (Time.Now < takesOffAt) return;
        takesOffAt = Never;
        view.PlayAnimation(TakesOff);
    }

    private void Turn()
    {
        isTurning = IsTurning;
        Body.Transform.LocalRotation = isTurning
            ? float.Lerp(turnsFrom, turnsTo, Ease.Smooth.At((float)((Time.Now - turnBegan) / (turnEnds - turnBegan))))
            : MathF.IEEERemainder(turnsTo, 360);
    }
}
