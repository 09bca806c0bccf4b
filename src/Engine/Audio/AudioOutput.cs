namespace Noxa.Engine;

/// <summary>Where the sound goes. Whoever makes an output hands it to an <see cref="AudioMixer"/>, which closes it.</summary>
public abstract class AudioOutput : IDisposable
{
    /// <summary>False where voices only go on without a sound: nothing is unpacked for them.</summary>
    internal virtual bool IsHeard => true;

    /// <summary>The player's device. Without a sound card the game goes on in silence.</summary>
    public static AudioOutput OpenDefault() => PulseOutput.Find() ?? SdlAudioOutput.Find();

    public abstract void Dispose();

    internal abstract void Open(IReadOnlyList<Voice> voices);

    /// <summary>Called once a frame, for outputs without a clock of their own.</summary>
    internal virtual void Advance(double seconds)
    {
    }

    internal virtual void Pause(bool paused)
    {
    }
}
