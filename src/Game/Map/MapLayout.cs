namespace Noxa;

/// <summary>What lies over what on the map, and how the design's measures become the map's.</summary>
internal static class MapLayout
{
    public const int Land = 0;
    public const int Sea = 5;
    public const int Inhabitants = 10;
    public const int Pins = 30;
    public const int Hints = 40;
    public const int Clouds = 50;

    /// <summary>Stand before the clouds of the episode behind them.</summary>
    public const int Gates = 55;

    public const int Avatars = 80;

    /// <summary>Stays in sight and within reach where a friend stands close by.</summary>
    public const int Beacon = 90;

    /// <summary>World units for a unit of the stage.</summary>
    public const float Unit = 0.01f;
}
