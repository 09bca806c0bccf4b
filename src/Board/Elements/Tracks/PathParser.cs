namespace Noxa.Switcher;

/// <summary>Joins the track tiles of the floor to tracks.</summary>
public static class PathParser
{
    public static void ParsePaths(Element?[,] tiles, int rows, int cols) => throw new NotImplementedException();
}
