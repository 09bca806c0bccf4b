using Noxa.Engine;

namespace Noxa.Content.Sound;

/// <summary>A tune or an effect as written in a file.</summary>
/// <param name="Render">Works out how it sounds; the report says what is wrong with it.</param>
internal sealed record SoundSource(string File, string Name, SoundRole Role, Func<(Recording Sound, Report Report)> Render)
{
    private static readonly string Folder = Path.Combine(Place.Sources, "audio");

    public static readonly string InstrumentFile = Path.Combine(Folder, "instruments.txt");

    private static readonly Lazy<Dictionary<string, Instrument>> Instruments = new(() => Instrument.ReadAll(InstrumentFile));

    public bool IsTune => Role is SoundRole.Music or SoundRole.Jingle;

    /// <summary>Everything that is written. The long tunes come first, so that none is left to a single core at the end.</summary>
    public static IEnumerable<SoundSource> FindAll() => [.. Files("music").Select(Tune), .. Files("effects").SelectMany(Effects)];

    private static SoundSource Tune(string file)
    {
        var score = new Score(file);
        return new SoundSource(file, Path.GetFileNameWithoutExtension(file), score.Once ? SoundRole.Jingle : SoundRole.Music, () =>
        {
            var sound = Sound.Tune.Render(score, Instruments.Value);
            return (sound, Check.Tune(score, sound));
        });
    }

    private static IEnumerable<SoundSource> Effects(string file)
    {
        foreach (var effect in Effect.ReadAll(file))
            yield return new SoundSource(file, effect.Name, effect.Leads ? SoundRole.Accent : SoundRole.Effect, () =>
            {
                var sound = effect.Render(Instruments.Value);
                return (sound, Check.Effect(effect, sound));
            });
    }

    private static string[] Files(string folder) =>
        [.. Directory.GetFiles(Path.Combine(Folder, folder), "*.txt").Order(StringComparer.Ordinal)];
}
