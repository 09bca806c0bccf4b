/*
 * Lists the drawing layers and turns each into its name. GetSortingLayer returns the member's
 * identifier letter for letter, so renaming a member changes the string that callers get.
 */
namespace Noxa;

/// <summary>The layers in which the game is drawn.</summary>
public static class SortingLayerManager
{
    /// <summary>Lowest first.</summary>
    public enum SortingLayers
    {
        Default,
        GameBackgroundTiles,
        Tiles,
        GameGUI,
        Pillow,
        Entites,
        Cages,
        Switchers,
        Laser,
        Effects,
        Collection,
        Counters,
        Boosters,
        UI,
        Mask,
        Popups,
        Tips,
    }

    public static string GetSortingLayer(SortingLayers layer) => layer.ToString();
}
