using Noxa.Switcher;

namespace Noxa;

/// <summary>The views that every level needs many of.</summary>
internal static class BoardPreload
{
    private const int PiecesOfAColor = 24;
    private const int FeatherBursts = 16;

    public static PreloadPoolData Make()
    {
        Switcher.View.Voices.Prepare();
        var data = new PreloadPoolData();
        for (var color = ElementColor.Blue; color <= ElementColor.Purple; color++) data.Preload.Add(new PoolData(ElementType.Pillow, color, PiecesOfAColor));
        data.Preload.Add(new PoolData(ElementType.PillowFeather, ElementColor.None, FeatherBursts));
        return data;
    }
}
