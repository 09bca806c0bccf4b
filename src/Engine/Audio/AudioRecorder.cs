/*
 * Turns each frame's seconds into a count of moments and appends that much sound to one growing
 * list. The voices handed over by Open are mixed, then limited, then put through the curtain that
 * Pause moves.
 */
using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>Keeps in memory what would be heard, frame for frame with the game's clock.</summary>
public sealed class AudioRecorder : AudioOutput
{
    private readonly List<float> samples = [];
    private readonly Limiter limiter = new();
    private readonly Curtain curtain = new();
    private IReadOnlyList<Voice> voices = [];
    /// <summary>
    /// Part of a moment not yet recorded, carried over so that rounding down never adds up to
    /// drift: 800.6 gives 800 now and 0.6 next time.
    /// </summary>
    private double left;

    /// <summary>Left and right by turns, at <see cref="SoundData.Rate"/>.</summary>
    public ReadOnlySpan<float> Samples => CollectionsMarshal.AsSpan(samples);

    public override void Dispose()
    {
    }

    internal override void Open(IReadOnlyList<Voice> voices) => this.voices = voices;

    internal override void Advance(double seconds)
    {
        left += seconds * SoundData.Rate;
        int count = (int)left;
        left -= count;
        int start = samples.Count;
        CollectionsMarshal.SetCount(samples, start + count * SoundData.Channels);
        var target = CollectionsMarshal.AsSpan(samples)[start..];
        // SetCount doesn't clear what it adds, and a lowered curtain leaves this stretch as it is:
        // silence of the right length.
        target.Clear();
        if (curtain.IsDown) return;
        foreach (var voice in voices)
        {
            voice.WaitForSamples();
            voice.Mix(target);
        }
        limiter.Apply(target, SoundData.Channels);
        curtain.Apply(target, SoundData.Channels);
    }

    internal override void Pause(bool paused)
    {
        if (paused) curtain.Fall();
        else curtain.Rise();
    }
}
