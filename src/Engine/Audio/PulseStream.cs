using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>A way to the sound server of Linux: PulseAudio, or what speaks its language.</summary>
internal sealed unsafe partial class PulseStream : IDisposable
{
    /// <summary>About a hundredth of a second: a touch is answered at once.</summary>
    public const int Moments = 512;

    private const string Library = "libpulse-simple.so.0";
    private const int ToDevice = 1, Floats = 5, NoSuchDevice = 5;
    private const uint AsUsual = uint.MaxValue, BufferBytes = Moments * SoundData.Channels * sizeof(float);

    private readonly nint stream;

    private PulseStream(nint stream) => this.stream = stream;

    public static bool IsInstalled => OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Library, out _);

    /// <summary>None without a device to play on, or without a server. One that hangs may keep the caller for half a minute.</summary>
    public static (PulseStream? Stream, bool HasServer) Open()
    {
        var format = new Format(Floats, SoundData.Rate, SoundData.Channels);
        // Two of them would run dry whenever a busy machine keeps the mixing thread waiting.
        var buffering = new Buffering(AsUsual, 4 * BufferBytes, AsUsual, BufferBytes, AsUsual);
        string name = SDL_GetAppMetadataProperty(SDL_PROP_APP_METADATA_NAME_STRING) ?? "";
        nint stream = pa_simple_new(null, name, ToDevice, null, name, &format, null, &buffering, out int error);
        return stream == 0 ? (null, error == NoSuchDevice) : (new PulseStream(stream), true);
    }

    /// <summary>Waits until there is room. False when the device is gone.</summary>
    public bool Write(ReadOnlySpan<float> samples)
    {
        fixed (float* data = samples) return pa_simple_write(stream, data, (nuint)samples.Length * sizeof(float), out _) >= 0;
    }

    /// <summary>Waits until all that was written has been heard.</summary>
    public void PlayToTheEnd() => _ = pa_simple_drain(stream, out _);

    public void Dispose() => pa_simple_free(stream);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint pa_simple_new(
        string? server, string name, int direction, string? device, string purpose, Format* format, void* places, Buffering* buffering,
        out int error);

    [LibraryImport(Library)]
    private static partial int pa_simple_write(nint stream, void* data, nuint bytes, out int error);

    [LibraryImport(Library)]
    private static partial int pa_simple_drain(nint stream, out int error);

    [LibraryImport(Library)]
    private static partial void pa_simple_free(nint stream);

    private readonly record struct Format(int Kind, uint Rate, byte Channels);

    /// <summary>In bytes.</summary>
    private readonly record struct Buffering(uint Most, uint Wanted, uint BeforeStart, uint LeastRequest, uint Recorded);
}
