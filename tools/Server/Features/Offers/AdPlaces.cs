using System.Text.Json;

namespace Noxa.Server;

/// <summary>Where the game may show ads. The one after a won level is the only one that the server pays for.</summary>
public sealed class AdPlaces : Feature
{
    private const string Section = "adPlaces";
    private const string PaidPlace = "levelWinRewarded";

    private JsonElement[]? Places => Scenario.Read<JsonElement[]>(Section);

    public override IEnumerable<GameEvent> Report(PlayerCall call, Occasion occasion) =>
        occasion == Occasion.Everything && Places is { } places ? [new GameEvent(Events.AdPlaces, new { places })] : [];

    public override void OnPlayed(PlayerCall call)
    {
        if (!call.Flag("watchedAd") || call.Int("reason") != Progress.Won) return;
        if (Scenario.Read<Place[]>(Section)?.FirstOrDefault(place => place.Name == PaidPlace) is { Reward: { } pay })
            Realm.Give(call.Account, pay);
    }

    private sealed record Place(string Name, Item? Reward = null);
}
