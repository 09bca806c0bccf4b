/*
 * Spawn makes the episode from its template after the picture was asked for, and LayOut hands each
 * named part its piece of the layout. Fields are set before Configure is called, because it works
 * from them. Signs come last, since SpawnMapHints takes its positions from the pins that LayOut
 * has set. If the layout can't be read, the land is shown without them.
 */
namespace Noxa;

/// <summary>How an episode is laid out.</summary>
public sealed partial class MapEpisodeAsyncLoader
{
    private void Spawn(Texture? land)
    {
        // Kept in the field before the layout is read, so that UnloadAsync can also destroy an
        // episode whose layout failed.
        var episode = SpawnedEpisode = (IsCommingSoon ? LastEpisodeTemplate : EpisodeTemplate).Instantiate(Transform);
        episode.Active = true;
        if (IsCommingSoon)
        {
            // The last level may stand in the middle of its land; the next one begins all the same where that ends.
            var next = PartOf(episode, "Background").Transform;
            // PlaceOf counts from the map's origin, so the loader's own height is taken off:
            // episode 3 has its middle at 20.48 * 2.5 = 51.2, and with the loader at 50 the land
            // goes to 1.2.
            float y = EpisodeLayouts.PlaceOf(PicturedEpisode).Y - Transform.LocalPosition.Y;
            next.LocalPosition = next.LocalPosition with { Y = y };
            ShowLand(episode, PicturedEpisode, land);
            return;
        }
        try
        {
            var data = EpisodeData.Deserialize(EpisodeJson);
            LayOut(episode, data, land);
            SpawnMapHints(episode, data.Inhabitants);
        }
        catch (FormatException error)
        {
            // The player must be able to scroll past an episode that has nothing to play.
            Logger.LogError($"The layout of episode {EpisodeId} can't be read: {error.Message}");
            ShowLand(episode, EpisodeId, land);
        }
    }

    internal static void LayOut(SceneObject episode, EpisodeData data, Texture? land)
    {
        var background = PartOf(episode, "Background").Transform;
        (background.LocalPosition, background.LocalScale) = (data.BackgroundPosition, data.BackgroundScale);
        ShowLand(episode, data.Id, land);

        var clouds = PartOf(episode, "Clouds");
        clouds.Transform.LocalPosition = data.CloudsRootPosition;
        if (clouds.GetComponent<EpisodeCloudsConfigurator>() is { } cover)
        {
            (cover.EpisodeId, cover.Clouds) = (data.Id, data.Clouds);
            cover.Configure();
        }

        var pins = PartOf(episode, "LevelPins");
        pins.Transform.LocalPosition = data.PinsRootPosition;
        // A layout without a first level has null for its pins, which becomes an empty array here.
        if (pins.GetComponent<LevelPinSpawner>() is { } pinSpawner)
        {
            (pinSpawner.Positions, pinSpawner.StartingLevel) = ([.. data.PinsPositions ?? []], data.StartingLevel);
            pinSpawner.Configure();
        }

        var gate = PartOf(episode, "EpisodeLock");
        gate.Transform.LocalPosition = data.GatePosition;
        if (gate.GetComponent<LockGateSpawner>() is { } gateSpawner)
        {
            gateSpawner.Level = data.GateLevel;
            gateSpawner.Configure();
        }

        PartOf(episode, "Inhabitants").GetComponent<EpisodeInhabitants>()?.Configure(data.Inhabitants);
    }

    private static void ShowLand(SceneObject episode, int episodeId, Texture? land)
    {
        if (PartOf(episode, "Background").GetComponent<EpisodeBackgroundConfigurator>() is not { } background) return;
        background.EpisodeId = episodeId;
        // A null picture leaves the quad as it was, but Configure still decides about the haze.
        background.SetTexture(land);
        background.Configure();
    }

    /// <summary>
    /// Parts are found by name, so renaming one in a template breaks the layout. Spawn catches only
    /// FormatException, so this exception passes through it.
    /// </summary>
    private static SceneObject PartOf(SceneObject episode, string name) =>
        episode.Find(name) ?? throw new InvalidOperationException($"The episode's template has no {name}.");
}
