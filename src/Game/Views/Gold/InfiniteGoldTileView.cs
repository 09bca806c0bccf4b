/*
 * Ties the infinite gold tile to the common animated view, without any behaviour of its own.
 */
namespace Noxa.Switcher.View;

[ViewOf(ElementType.InfiniteGoldTile)]
public sealed class InfiniteGoldTileView : AnimatedElementView;
