/*
 * Offers one bake job for each tune and effect. Scores and effects are already read while the jobs
 * are being found, but sound is rendered only when a job calls Make.
 */
using Noxa.Engine;

namespace Noxa.Content.Sound;

/// <summary>Renders the scores and effects of content/audio, and measures each: a sound with a fault is not baked.</summary>
internal sealed class SoundStep : IContentStep
{
    public string Name => "sounds";

    public string CodeFolder => "Sound";

    /// <summary>
    /// The instrument file is named as an input beside the source, because every render draws on
    /// both.
    /// </summary>
    public IEnumerable<BakeJob> FindJobs() => SoundSource.FindAll().Select(source =>
        new BakeJob($"{Name}/{source.Name}.sound", [source.File, SoundSource.InstrumentFile], () => Make(source))
        {
            Constant = (source.IsTune ? "Music" : "Sounds", source.Name),
            Settings = SoundData.Version.ToString(),
        });

    public IEnumerable<string> Check() => [];

    private static byte[] Make(SoundSource source)
    {
        try
        {
            var (sound, report) = source.Render();
            // Thrown as a FormatException so that the catch below gives faults and rendering
            // errors, such as a missing instrument, the same file and name.
            if (report.Faults.Count > 0) throw new FormatException(string.Join("; ", report.Faults));
            return (source.IsTune ? TuneEncoder.Encode(sound, source.Role) : Plain(sound, source.Role)).ToBytes();
        }
        catch (FormatException e) { throw new ContentFault(source.File, $"{source.Name}: {e.Message}", e); }
    }

    private static SoundData Plain(Recording sound, SoundRole role) =>
        new() { Role = role, Length = sound.Length, Samples = sound.ToSamples() };
}
