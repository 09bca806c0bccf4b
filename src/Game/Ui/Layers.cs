using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Noxa;

/// <summary>The layers of the game's pictures by name; <see cref="Define"/> holds their one order.</summary>
public static class Layers
{
    public const string GameBackgroundTiles = "GameBackgroundTiles";
    public const string Tiles = "Tiles";

    /// <summary>Gold tiles: above the floor, under the pieces.</summary>
    public const string GamePlay = "GamePlay";

    public const string GameGUI = "GameGUI";
    public const string Pillows = "Pillows";
    public const string Entities = "Entities";
    public const string Cages = "Cages";
    public const string Switchers = "Switchers";
    public const string Laser = "Laser";
    public const string AboveGUI = "AboveGUI";
    public const string Effects = "Effects";

    /// <summary>Whatever moves or flies to be counted.</summary>
    public const string Collection = "Collection";

    public const string Counters = "Counters";
    public const string Boosters = "Boosters";
    public const string UI = "UI";
    public const string Mask = "Mask";
    public const string Popups = "Popups";
    public const string Tips = "Tips";

    /// <summary>Lowest first. Some layers go by two names: one of the screens, one of the views.</summary>
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Whatever draws first, the order must stand; nothing else happens here.")]
    internal static void Define() => SortingLayers.Define(
        SortingLayers.Default, GameBackgroundTiles, Tiles, "GameGUI GamePlay", "Pillow Pillows", "Entites Entities", Cages, Switchers,
        Laser, AboveGUI, Effects, Collection, Counters, Boosters, UI, Mask, Popups, Tips);
}
