using System.Numerics;

namespace Noxa;

/// <summary>The layouts that the game ships, one for each episode, and what follows from them.</summary>
internal static class EpisodeLayouts
{
    /// <summary>A land, middle to middle of its place.</summary>
    public static readonly Rect Land = Rect.Around(Vector2.Zero, new Vector2(10.24f, 20.48f));

    /// <summary>Where an episode's land has its middle.</summary>
    public static Vector3 PlaceOf(int episode) => new(0, Land.Height * (episode - 0.5f), 0);

    /// <summary>The texts of all layouts, the first episode's first.</summary>
    public static List<string> Read()
    {
        var texts = new List<string>();
        while (Path.Combine(ContentFolder.Root, "Episodes", $"Episode{texts.Count + 1}.json") is var file && File.Exists(file))
            texts.Add(File.ReadAllText(file));
        return texts;
    }

    /// <summary>The pins of all episodes, as the loaders will place them.</summary>
    public static MapLevelPins CollectPins(IReadOnlyList<string> layouts)
    {
        var pins = new Vector3[layouts.Count * Level.LevelsPerEpisode];
        for (int i = 0; i < layouts.Count; i++)
        {
            try
            {
                var data = EpisodeData.Deserialize(layouts[i]);
                if (!data.StartingLevel.IsValid()) continue;
                int first = data.StartingLevel.ToInt() - 1;
                for (int pin = 0; pin < data.PinsPositions?.Count && first + pin < pins.Length; pin++)
                    pins[first + pin] = PlaceOf(i + 1) + data.PinsRootPosition + data.PinsPositions[pin];
            }
            catch (FormatException error)
            {
                Logger.LogError($"The layout of episode {i + 1} can't be read: {error.Message}");
            }
        }
        return new MapLevelPins { PinWorldPositions = pins };
    }
}
