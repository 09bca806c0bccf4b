/*
 * Runs the command that lets an author hear and check sounds. Run picks the sources by name,
 * renders them in parallel, saves each as a WAV file and prints its measures and faults. The exit
 * code is 2 without a folder, 1 if some sound has a fault, and otherwise 0, even when no name
 * matched.
 */
using System.Text;

namespace Noxa.Content.Sound;

/// <summary>For who writes sounds: renders some to WAV files, and tells how each measures.</summary>
internal static class Listening
{
    /// <param name="args">A folder, then names; "match-*" for several, none for all.</param>
    public static int Run(string[] args)
    {
        if (args.Length == 0)
        {
            Console.Error.WriteLine("listen OUT_FOLDER [NAME…]   (\"match-*\" for several)");
            return 2;
        }
        Directory.CreateDirectory(args[0]);
        var wanted = SoundSource.FindAll().Where(source => IsWanted(source.Name, args[1..]));
        bool hasFaults = false;
        // Only rendering and saving run in parallel. AsOrdered keeps the report in the order of
        // the sources, and this loop alone prints and sets hasFaults, so neither needs a lock.
        foreach (var (name, report) in wanted.AsParallel().AsOrdered().Select(source => (source.Name, Render(source, args[0]))))
        {
            Console.WriteLine($"{name,-26} {report.Measures}");
            foreach (var fault in report.Faults) Console.WriteLine($"    FAULT: {fault}");
            hasFaults |= report.Faults.Count > 0;
        }
        return hasFaults ? 1 : 0;
    }

    private static bool IsWanted(string name, string[] wanted) =>
        wanted.Length == 0 || wanted.Any(pattern => pattern.EndsWith('*') ? name.StartsWith(pattern[..^1]) : name == pattern);

    private static Report Render(SoundSource source, string folder)
    {
        var (sound, report) = source.Render();
        Save(sound, Path.Combine(folder, source.Name + ".wav"));
        return report;
    }

    private static void Save(Recording sound, string path)
    {
        // HeaderLength counts the header bytes after the first size field; with "RIFF" and that
        // field the header takes 44.
        const short PlainSamples = 1, Channels = 2, Bits = 16;
        const int BytesPerMoment = Channels * Bits / 8, HeaderLength = 36;
        using var writer = new BinaryWriter(File.Create(path), Encoding.ASCII);
        var samples = sound.ToSamples();
        writer.Write("RIFF"u8);
        writer.Write(HeaderLength + samples.Length * sizeof(short));
        writer.Write("WAVEfmt "u8);
        // This is the length of the format chunk, a 32-bit 16 written as two shorts. It merely
        // equals Bits, and must stay 16 if the sample size changes.
        writer.Write(Bits);
        writer.Write((short)0);
        writer.Write(PlainSamples);
        writer.Write(Channels);
        writer.Write(Recording.Rate);
        writer.Write(Recording.Rate * BytesPerMoment);
        writer.Write((short)BytesPerMoment);
        writer.Write(Bits);
        writer.Write("data"u8);
        writer.Write(samples.Length * sizeof(short));
        foreach (short sample in samples) writer.Write(sample);
    }
}
