using Noxa.Assets;

namespace Noxa;

/// <summary>Sounds that belong together: in a row, each a step higher, or one of them by chance.</summary>
public sealed class SoundSeries(params string[] names)
{
    private readonly AudioClip[] clips = [.. names.Select(AudioClip.Named)];
    private readonly Random chance = new();
    private int next;

    /// <summary>The matches of one cascade climb a scale. Call <see cref="StartAgain"/> with every move.</summary>
    public static SoundSeries Matches() => new(
        Sounds.Match1, Sounds.Match2, Sounds.Match3, Sounds.Match4, Sounds.Match5, Sounds.Match6, Sounds.Match7, Sounds.Match8);

    /// <summary>What a piece says as it flies off to be counted.</summary>
    public static SoundSeries Collects() => new(Sounds.Collect1, Sounds.Collect2, Sounds.Collect3);

    /// <summary>The next one; at the end the last one again and again.</summary>
    public AudioClip Next() => clips[Math.Min(next++, clips.Length - 1)];

    public void StartAgain() => next = 0;

    public AudioClip Any() => clips[chance.Next(clips.Length)];
}
