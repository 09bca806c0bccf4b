namespace Noxa.Backend.Internal;

/// <summary>
/// Finds the sections of an answer. A missing member is nothing; a section that is no list, or whose entries are no objects, is a fault.
/// </summary>
public static class DtoParser
{
    /// <summary>The game calls some boosters otherwise than the server.</summary>
    private static readonly Dictionary<string, string> OwnNames = new()
    {
        ["pillowGrabber"] = "magicWand",
        ["shuffle"] = "magicTornado",
        ["goldTiles"] = "starBall",
    };

    /// <summary>The answer, or a node without anything in it.</summary>
    public static JsonNode TryParseResponse(string? text)
    {
        if (string.IsNullOrEmpty(text)) return JsonNode.Null;
        if (!JsonNode.TryParse(text, out var answer)) Logger.LogError("Can't parse response: " + text);
        return answer;
    }

    public static T[]? ReadArray<T>(JsonNode answer, string key, Func<JsonNode, T> read)
    {
        var section = answer[key];
        if (section.IsNothing) return null;
        if (!section.IsArray || section.Items.Any(item => !item.IsObject)) throw new FormatException($"'{key}' is no list of objects.");
        return [.. section.Items.Select(read)];
    }

    public static Level ReadPlace(JsonNode json) => new(json["levelId"].AsInt, json["episodeId"].AsInt, json["worldId"].AsInt);

    /// <summary>Levels are numbered by their places in the lists: worlds, their episodes, their levels.</summary>
    public static LevelDefinitionDto[] ReadUniverse(JsonNode answer)
    {
        var levels = new List<LevelDefinitionDto>();
        var worlds = answer["universe"];
        for (int world = 0; world < worlds.Count; world++)
            for (int episode = 0; episode < worlds[world].Count; episode++)
                for (int level = 0; level < worlds[world][episode].Count; level++)
                {
                    var definition = worlds[world][episode][level];
                    if (!definition.IsObject) throw new FormatException("The universe holds a level that is no object.");
                    levels.Add(new LevelDefinitionDto(
                        new Level(level + 1, episode + 1, world + 1), definition["type"].AsInt, definition["timeLock"].AsInt,
                        [.. definition["scores"].Items.Select(score => score.AsInt)]));
                }
        return [.. levels];
    }

    public static Product ReadProduct(JsonNode json)
    {
        string name = json["name"].AsText;
        return new Product(
            new ProductId(json["id"].AsInt), (ProductCategory)json["category"].AsInt, OwnNames.GetValueOrDefault(name, name),
            json["price"].AsInt, json["amount"].AsInt, new Level(json["levelId"].AsInt, json["episodeId"].AsInt, 1));
    }

    public static GoldProduct ReadGoldProduct(JsonNode json) => new()
    {
        Id = new GoldProductId(json["id"].AsInt),
        Name = json["gpsName"].AsText,
        Currency = json["currency"].AsText,
        Price = json["price"].AsText,
        OldPrice = json["oldPrice"].AsText,
        Price2 = (decimal)json["price2"].AsDouble,
        Discount = json["discount"].AsInt,
        Amounts = json["amount"].IsArray ? [.. json["amount"].Items.Select(amount => amount.AsInt)] : [json["amount"].AsInt],
        MostPopular = json["mostPopular"].AsBool,
        BestOffer = json["bestOffer"].AsBool,
        ItemsDiscount = (decimal)json["itemsDiscount"].AsDouble,
        Items = ReadItems(json["items"]),
    };

    public static InventoryItem ReadInventoryItem(JsonNode json) => new(new ProductId(json["id"].AsInt), json["amount"].AsInt);

    /// <summary>An event that nobody can read is left out: it must not cost the player the others, and their gifts.</summary>
    public static Events.Event[]? ReadEvents(JsonNode answer)
    {
        var section = answer["events"];
        if (section.IsNothing) return null;
        if (!section.IsArray) throw new FormatException("'events' is no list.");
        return [.. section.Items.Select(ReadEvent).OfType<Events.Event>()];
    }

    public static Events.Event? ReadEvent(JsonNode json)
    {
        try
        {
            if (json.IsObject) return Events.Event.Create((EventId)json["id"].AsInt, json["data"]);
            Logger.LogError($"No event, and left out: {json}");
        }
        catch (Exception error)
        {
            Logger.LogError($"The event {json["id"]} is left out: {error}");
        }
        return null;
    }

    public static JsonNode ExportEvent(EventId id, JsonNode data) => JsonNode.NewObject(("id", (int)id), ("data", data));

    /// <summary>A test that nobody can read is left out; the others count.</summary>
    public static IReadOnlyDictionary<string, ABTest>? ReadABTests(JsonNode answer)
    {
        var section = answer["abtests"];
        if (!section.IsObject) return null;
        var tests = new Dictionary<string, ABTest>();
        foreach (var (name, test) in section.Members)
            if (test.IsObject) tests[name] = ABTest.FromJson(test);
        return tests;
    }

    /// <summary>One row of items, or rows of them.</summary>
    private static GoldProductItem[][]? ReadItems(JsonNode items)
    {
        if (items.Count == 0) return null;
        return items[0].IsArray ? [.. items.Items.Select(ReadRow)] : [ReadRow(items)];
    }

    private static GoldProductItem[] ReadRow(JsonNode row) =>
        [.. row.Items.Select(item => new GoldProductItem(new ProductId(item["id"].AsInt), item["amount"].AsInt))];
}
