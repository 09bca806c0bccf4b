namespace Noxa.Engine;

/// <summary>A named animation, fitted to the parts of one drawing and shared by all puppets that show it.</summary>
public sealed class Motion
{
    private readonly MotionTrack[] tracks;
    private readonly (float From, float To)[] changes;

    internal Motion(string name, float duration, MotionTrack[] tracks, MotionCue[] cues)
    {
        (Name, Duration, Cues) = (name, duration, cues);
        this.tracks = tracks;
        changes = FindChanges(tracks);
    }

    public string Name { get; }

    /// <summary>Length of one round in seconds.</summary>
    public float Duration { get; }

    /// <summary>How often it is played when the caller names no number; 0 is without end.</summary>
    public int Times { get; init; } = 1;

    /// <summary>Seconds in which the pose before it gives way.</summary>
    public float Blend { get; init; } = DefaultBlend;

    /// <summary>Nobody wrote it for this drawing, nor for a part that the drawing has: any other would do the same.</summary>
    public bool IsGeneral { get; internal set; }

    public const float DefaultBlend = 0.09f;

    /// <summary>In the order of their times.</summary>
    public MotionCue[] Cues { get; }

    /// <summary>Whether both times show the same pose, and all between them.</summary>
    public bool IsStill(float from, float to)
    {
        if (to < from) (from, to) = (to, from);
        foreach (var change in changes)
            if (from < change.To && to > change.From) return false;
        return true;
    }

    internal void Apply(Span<PartPose> pose, float time, float weight)
    {
        foreach (var track in tracks) track.Apply(pose, time, weight);
    }

    /// <summary>The times at which anything moves, joined where they overlap.</summary>
    private static (float, float)[] FindChanges(MotionTrack[] tracks)
    {
        var spans = new List<(float From, float To)>();
        foreach (var track in tracks)
            for (int i = 1; i < track.Keys.Length; i++)
                if (track.Keys[i].Value != track.Keys[i - 1].Value) spans.Add((track.Keys[i - 1].Time, track.Keys[i].Time));
        spans.Sort();
        var joined = new List<(float From, float To)>();
        foreach (var span in spans)
        {
            if (joined.Count > 0 && span.From <= joined[^1].To) joined[^1] = (joined[^1].From, Math.Max(joined[^1].To, span.To));
            else joined.Add(span);
        }
        return [.. joined];
    }
}
