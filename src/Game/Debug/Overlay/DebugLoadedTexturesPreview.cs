/*
 * Lists the live textures by size in a dropdown and previews the chosen one. The list is taken
 * once, when the tool is created, and its order links each dropdown position to a texture.
 */
using Noxa.Ui;
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Shows any texture in memory; the largest come first.</summary>
public sealed class DebugLoadedTexturesPreview : Component, IDebugSection
{
    private const int Kilo = 1024;

    private readonly Image Preview = Picture((Sprite?)null, 560);
    private readonly Texture[] LoadedTextures = [.. Texture.Live.OrderByDescending(ResourceUtils.CalculateTextureSizeBytes)];

    public Node[] Furnish()
    {
        // Summed as long, since a sum of int throws beyond 2147483647.
        long total = LoadedTextures.Sum(texture => (long)ResourceUtils.CalculateTextureSizeBytes(texture));
        var choice = Pick(LoadedTextures.Select(texture =>
            $"{texture.Name} ({ResourceUtils.CalculateTextureSizeBytes(texture) / Kilo} KB)"));
        choice.OnValueChanged = ChangeTexturePreview;
        // Shows the first texture at once, without waiting for a choice.
        ChangeTexturePreview(0);
        return
        [
            Note($"{LoadedTextures.Length} textures ({total / Kilo / Kilo} MB)"), choice,
            Plate(Palette.Board).Height(580).Containing(Preview.At(Corner.Middle)), Deed("Log all textures", MemoryUtil.LogLoadedTextures),
        ];
    }

    /// <summary>
    /// A texture may have been disposed since the list was taken. That case, like an empty list,
    /// clears the picture.
    /// </summary>
    public void ChangeTexturePreview(int selectedIndex) =>
        Preview.Sprite = LoadedTextures.ElementAtOrDefault(selectedIndex) is { IsDisposed: false } texture ? new Sprite(texture) : null;
}
