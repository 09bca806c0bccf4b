namespace Noxa.Engine;

/// <summary>For hosts without ears: sounds take their time and end, but nothing is read or mixed.</summary>
public sealed class SilentOutput : AudioOutput
{
    private IReadOnlyList<Voice> voices = [];
    private double left;

    internal override bool IsHeard => false;

    public override void Dispose()
    {
    }

    internal override void Open(IReadOnlyList<Voice> voices) => this.voices = voices;

    internal override void Advance(double seconds)
    {
        left += seconds * SoundData.Rate;
        int count = (int)left;
        left -= count;
        for (int i = 0; i < voices.Count; i++) voices[i].Skip(count);
    }
}
