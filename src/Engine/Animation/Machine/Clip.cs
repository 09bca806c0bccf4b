using System.Numerics;

namespace Noxa.Engine;

/// <summary>A stretch of animation for an <see cref="Animator"/>: tracks of typed properties, and calls on the way.</summary>
public sealed class Clip(string name, float length)
{
    private readonly List<ClipTrack> tracks = [];
    private readonly List<(float Time, Action<Animator> Call)> calls = [];

    public string Name => name;

    /// <summary>In seconds.</summary>
    public float Length => length;

    public bool Loops { get; init; }

    internal IReadOnlyList<ClipTrack> Tracks => tracks;

    /// <summary>Animates a property by keys such as (0.2f, [1.1f, 0.9f], Ease.Out).</summary>
    /// <param name="path">The object, from the animator's own, as in "Panel/Title"; empty for the animator's.</param>
    /// <param name="property">One of <see cref="Animated"/> or your own.</param>
    /// <param name="keys">Time, value and the way to it; the last number of a value stands for those that it leaves out.</param>
    public Clip Animate(string path, IAnimatedProperty property, params ReadOnlySpan<(float Time, float[] Value, Ease Ease)> keys)
    {
        var made = new MotionKey[keys.Length];
        for (int i = 0; i < keys.Length; i++) made[i] = new MotionKey(keys[i].Time, ToVector(keys[i].Value), keys[i].Ease);
        tracks.Add(new ClipTrack(path, property, made));
        return this;
    }

    /// <summary>Calls something when the clip gets there; the first moment is time 0.</summary>
    public Clip At(float time, Action<Animator> call)
    {
        calls.Add((time, call));
        return this;
    }

    /// <summary>Makes the calls that lie after one time, up to another; with those at 0 when the clip begins.</summary>
    internal void Call(Animator animator, float from, float to, bool begins)
    {
        foreach (var (time, call) in calls)
            if (time > from && time <= to || begins && time == 0) call(animator);
    }

    private static Vector4 ToVector(float[] value) =>
        new(value[0], value.Length > 1 ? value[1] : value[^1], value.Length > 2 ? value[2] : 0, value.Length > 3 ? value[3] : 0);
}
