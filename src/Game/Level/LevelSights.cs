using System.Numerics;
using Noxa.Ui;

namespace Noxa;

/// <summary>What stands beside the board in a wide window: the tables of content/data/sights.json.</summary>
public static class LevelSights
{
    public const string OfNightmares = "nightmare";

    private static readonly JsonNode Places = DataFile.Read("sights");

    /// <summary>Behind an episode's levels; not every land has some.</summary>
    public static Sight[] Of(int episode) => Of($"{episode}");

    public static Sight[] Of(string place) => Places.Has(place) ? [.. Places[place].Select(Read)] : [];

    private static Sight Read(JsonNode sight)
    {
        string picture = sight["picture"].AsText;
        var foot = new Vector2(sight["x"].AsInt, Screen.Height - sight["y"].AsInt);
        return new(new(() => Art.Find(picture)), foot, sight["width"].AsInt, sight["floats"].AsBool);
    }
}
