/*
 * Lists the loaded asset bundles with their sizes, the total first, as they are when the panel is
 * built; without AssetBundles it stays empty.
 */
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

public sealed class DebugLoadedAssetBundlesList : Component, IDebugSection
{
    public Node[] Furnish() => AssetBundles.instance is { } bundles
        ? [Line("Total", bundles.GetLoadedBundlesSize()), .. bundles.BundlesLoaded.Select(name => Line(name, bundles.GetSize(name)))]
        : [];

    /// <summary>
    /// Whole-number division rounds down, so 1536 bytes read as 1 KB.
    /// </summary>
    private static Node Line(string name, ulong bytes) => Row(10, Note(name), Note($"{bytes / 1024:D} KB").Right().Width(160));
}
