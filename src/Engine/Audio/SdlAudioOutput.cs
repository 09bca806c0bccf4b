/*
 * Plays the voices through SDL. Find opens the default playback device, falls back to the dummy
 * driver, and then to SilentOutput. Open gives each voice a stream that calls Feed for more
 * samples; after SDL has added the streams up, Finish runs the limiter and the curtain over the
 * sum.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>The sound card. Each voice has a stream of its own, and the device adds them up.</summary>
public sealed unsafe class SdlAudioOutput : AudioOutput
{
    /// <summary>About a hundredth of a second: a touch is answered at once.</summary>
    private const string DeviceBuffer = "512";

    /// <summary>
    /// Five times the .02 seconds that the curtain takes from full gain to none.
    /// </summary>
    private static readonly TimeSpan LongestFall = TimeSpan.FromMilliseconds(100);

    private readonly SDL_AudioDeviceID device;
    private readonly Limiter limiter = new();
    private readonly Curtain curtain = new();
    private readonly List<GCHandle> handles = [];
    private readonly List<nint> streams = [];

    private SdlAudioOutput(SDL_AudioDeviceID device) => this.device = device;

    /// <summary>Without a sound card its silent driver keeps the time.</summary>
    internal static AudioOutput Find()
    {
        AlsaMessages.Silence();
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, DeviceBuffer);
        if (OpenDevice() is { } found) return found;
        Logger.Log($"No sound: {SDL_GetError()}");
        // The driver has to be chosen anew: it was found, only its device wasn't.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        return OpenDevice() ?? (AudioOutput)new SilentOutput();
    }

    public override void Dispose()
    {
        // The curtain can only come down while the device still runs, so this goes first. The
        // handles are freed last, since until then a callback may look up its target through one.
        FallSilent();
        SDL_CloseAudioDevice(device);
        foreach (nint stream in streams) SDL_DestroyAudioStream((SDL_AudioStream*)stream);
        foreach (var handle in handles) handle.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    internal override void Open(IReadOnlyList<Voice> voices)
    {
        var format = Format();
        foreach (var voice in voices)
        {
            var stream = SDL_CreateAudioStream(&format, &format);
            SDL_SetAudioStreamGetCallback(stream, &Feed, Handle(voice));
            SDL_BindAudioStream(device, stream);
            streams.Add((nint)stream);
        }
        // The limiter needs the sum: voices that each stay below its ceiling can pass it together.
        SDL_SetAudioPostmixCallback(device, &Finish, Handle(this));
    }

    internal override void Pause(bool paused)
    {
        if (paused)
        {
            FallSilent();
            SDL_PauseAudioDevice(device);
            return;
        }
        // Raised before the device runs again, so that its first buffer already glides up from
        // silence.
        curtain.Rise();
        SDL_ResumeAudioDevice(device);
    }

    private static SdlAudioOutput? OpenDevice()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return null;
        var format = Format();
        var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format);
        return device == 0 ? null : new SdlAudioOutput(device);
    }

    /// <summary>A device that asks for nothing more doesn't hold the game up.</summary>
    private void FallSilent()
    {
        curtain.Fall();
        // The gain moves only in Finish, on the device's thread; this thread just watches it.
        SpinWait.SpinUntil(() => curtain.IsDown, LongestFall);
    }

    private static SDL_AudioSpec Format() =>
        new() { format = SDL_AUDIO_F32, channels = SoundData.Channels, freq = SoundData.Rate };

    private nint Handle(object target)
    {
        // A native callback can carry only a pointer. The handle provides one and keeps the target
        // from being collected while SDL holds it.
        var handle = GCHandle.Alloc(target);
        handles.Add(handle);
        return GCHandle.ToIntPtr(handle);
    }

    /// <summary>The device wants more of a voice. Runs on the device's thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint voice, SDL_AudioStream* stream, int wantedBytes, int allBytes)
    {
        const int Most = 1024;
        var playing = (Voice)GCHandle.FromIntPtr(voice).Target!;
        float* buffer = stackalloc float[Most];
        // The request counts bytes over both channels: 8192 bytes are 2048 floats, or two rounds
        // of 1024. Most is even, so that no round parts left from right.
        for (int left = wantedBytes / sizeof(float); left > 0 && !playing.IsFree; left -= Most)
        {
            var target = new Span<float>(buffer, Math.Min(left, Most));
            // Mix adds to what is there and may stop early, at the sound's end or while a tune is
            // still being unpacked; the rest must then be zeros.
            target.Clear();
            playing.Mix(target);
            SDL_PutAudioStreamData(stream, (nint)buffer, target.Length * sizeof(float));
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Finish(nint output, SDL_AudioSpec* format, float* samples, int bytes)
    {
        var playing = (SdlAudioOutput)GCHandle.FromIntPtr(output).Target!;
        var all = new Span<float>(samples, bytes / sizeof(float));
        playing.limiter.Apply(all, format->channels);
        playing.curtain.Apply(all, format->channels);
    }
}
