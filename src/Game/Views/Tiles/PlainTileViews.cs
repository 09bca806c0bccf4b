/*
 * Ties floors that add nothing to AnimatedElementView to classes of their own. The attributes do
 * the work: ViewClasses reads them by reflection, and a kind dropped from them would get no
 * template.
 */
namespace Noxa.Switcher.View;

/// <summary>
/// Two kinds share this class, and each gets its own entry in the table.
/// </summary>
[ViewOf(ElementType.Grass, ElementType.FrozenGrass)]
public sealed class FrozenGrassView : AnimatedElementView;

[ViewOf(ElementType.ChemicalTile)]
public sealed class ChemicalTileView : AnimatedElementView;

[ViewOf(ElementType.ChocolateTile)]
public sealed class ChocolateTileView : AnimatedElementView;

[ViewOf(ElementType.DirtTile, ElementType.PassingTile)]
public sealed class DirtTileView : AnimatedElementView;

[ViewOf(ElementType.PaperTile)]
public sealed class PaperTileView : AnimatedElementView;

[ViewOf(ElementType.RubyTile)]
public sealed class RubyTileView : AnimatedElementView;

[ViewOf(ElementType.SnotTile)]
public sealed class SnotTileView : AnimatedElementView;

[ViewOf(ElementType.WoodenTile)]
public sealed class WoodenTileView : AnimatedElementView;
