namespace Noxa;

public static class LevelTileParser
{
    public static int[] ParseTiles(string text) => ParseTiles(JsonNode.Parse(text));

    /// <summary>The floor of a level, row by row; a tile with details of its own reads as 0.</summary>
    public static int[] ParseTiles(JsonNode level) => [.. level["tiles"].Items.Select(tile => tile.IsArray ? 0 : tile.AsInt)];
}
