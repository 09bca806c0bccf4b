using Noxa.Switcher;

namespace Noxa;

/// <summary>The views that every level needs many of, and the sounds that it needs soon.</summary>
internal static class BoardPreload
{
    private const int PiecesOfAColor = 24;
    private const int FeatherBursts = 16;
    private const int Shots = 8;

    /// <summary>The sounds of matches, gold, bonuses and goals, which are heard in nearly every level.</summary>
    private static readonly string[] CommonSounds =
    [
        "match-*", "piece-*", "gold-tile*", "swap*", "collect-?", "star-?", "goal*", "move*", "bonus*", "stellar*", "fire-*", "feather*",
        "meteor*",
    ];

    public static PreloadPoolData Make()
    {
        Switcher.View.Voices.Prepare();
        Task.Run(PrefetchSounds);
        var data = new PreloadPoolData();
        for (var color = ElementColor.Blue; color <= ElementColor.Purple; color++)
            data.Preload.Add(new PoolData(ElementType.Pillow, color, PiecesOfAColor));
        data.Preload.Add(new PoolData(ElementType.PillowFeather, ElementColor.None, FeatherBursts));
        data.Preload.Add(new PoolData(ElementType.ComboParticle, ElementColor.None, Shots));
        return data;
    }

    private static void PrefetchSounds()
    {
        foreach (string pattern in CommonSounds.Select(ContentFolder.Sound))
            foreach (string file in Directory.EnumerateFiles(Path.GetDirectoryName(pattern)!, Path.GetFileName(pattern)))
                AudioClip.Named(Path.GetFileNameWithoutExtension(file)).Prefetch();
    }
}
