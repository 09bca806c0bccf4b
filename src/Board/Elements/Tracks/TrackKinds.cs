namespace Noxa.Switcher;

/// <summary>Tracks and what drives on them.</summary>
internal static class TrackKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add([ElementType.Rail, ElementType.Road, ElementType.MarsRoad], _ => new PathTile());
    }
}
