using Noxa.Backend.Events;

namespace Noxa;

/// <summary>A spot of the game that may show ads, and how many of them.</summary>
public record AdPlace(string Name)
{
    /// <summary>Ads within one <see cref="Interval"/>.</summary>
    public int MaxAmount { get; init; }

    /// <summary>Seconds.</summary>
    public int Interval { get; init; }

    /// <summary>A place that is only named has no limits.</summary>
    public static AdPlace Create(JsonNode json)
    {
        const int NoLimit = -1;
        if (!json.IsObject) return new AdPlace(json.AsText) { MaxAmount = NoLimit, Interval = NoLimit };
        var place = json["reward"].IsObject
            ? new RewardAdPlace(json["name"].AsText, RewardItem.FromJson(json["reward"]))
            {
                Show = ShowPopupBase.StringToShowOn(json["show"].TextOrNone, ShowOn.Map),
            }
            : new AdPlace(json["name"].AsText);
        return place with { MaxAmount = json["maxAmount"].AsInt, Interval = json["interval"].AsInt };
    }
}

/// <summary>A place whose ads are rewarded by the server.</summary>
public sealed record RewardAdPlace(string Name, RewardItem Reward) : AdPlace(Name)
{
    public ShowOn Show { get; init; }
}

/// <summary>The ads seen at a place since its interval began.</summary>
/// <param name="Counter">How many.</param>
/// <param name="StartTimestamp">Unix seconds.</param>
public sealed record AdCounter(int Counter, long StartTimestamp);

/// <summary>How many more chances a place lets pass before it shows an ad.</summary>
public sealed record AdCountdown(int Countdown);
