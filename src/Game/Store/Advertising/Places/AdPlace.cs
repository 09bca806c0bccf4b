namespace Noxa;

/// <summary>A spot of the game that may show ads, and how many of them. One that is only named has no limits.</summary>
public record AdPlace(string Name)
{
    public const int NoLimit = -1;

    /// <summary>Seconds for which the maxima count.</summary>
    public int Interval { get; init; } = NoLimit;

    /// <summary>Ads that are watched.</summary>
    public int MaxAmount { get; init; } = NoLimit;

    public int MaxOffers { get; init; } = NoLimit;

    public int MaxStarts { get; init; } = NoLimit;

    /// <summary>So many chances pass from one ad to the next.</summary>
    public int Countdown { get; init; } = NoLimit;

    /// <summary>Invalid for a place that is open from the start.</summary>
    public Level MinLevel { get; init; }

    /// <summary>What a place gives tells its kind.</summary>
    public static AdPlace Create(JsonNode json)
    {
        if (!json.IsObject) return new AdPlace(json.AsText);
        string name = json["name"].AsText;
        var place = json["reward"].IsObject ? RewardAdPlace.Read(name, json)
            : json.Has("diamonds") ? new SpecialBoostersAdPlace(name, json["diamonds"].AsInt)
            : json.Has("moves") ? new GameAdPlace(name, json["moves"].AsInt, SpecialBoostersMap.ReadSetup(json["drawSetup"]))
            : new AdPlace(name);
        return place with
        {
            Interval = Limit("interval"),
            MaxAmount = Limit("maxAmount"),
            MaxOffers = Limit("maxOffers"),
            MaxStarts = Limit("maxStarts"),
            Countdown = Limit("countdown"),
            MinLevel = json["minLevel"].AsInt is > 0 and var number ? new Level(number) : Level.Invalid,
        };

        int Limit(string key) => json.Has(key) ? json[key].AsInt : NoLimit;
    }

    public bool ShouldHaveCounter() => Interval > 0 && (MaxAmount > 0 || MaxOffers > 0 || MaxStarts > 0);

    public bool ShouldHaveCountdown() => Countdown > 0;

    public virtual JsonNode SaveDataToJson()
    {
        var json = JsonNode.NewObject(
            ("name", Name), ("interval", Interval), ("maxAmount", MaxAmount), ("maxOffers", MaxOffers), ("maxStarts", MaxStarts));
        if (Countdown >= 0) json.Add("countdown", Countdown);
        if (MinLevel.IsValid()) json.Add("minLevel", MinLevel.ToInt());
        return json;
    }
}
