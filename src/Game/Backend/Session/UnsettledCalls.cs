using Noxa.Backend;

namespace Noxa;

/// <summary>
/// Calls that tell the server of coins or special items and have no answer yet. The server adds up what it is told, so those amounts may
/// only ever travel in that very call: it is kept from before it goes out, and sent again until somebody answers.
/// </summary>
internal sealed class UnsettledCalls
{
    private const string CacheName = "Noxa.UnsettledCalls.dat", ListKey = "Calls";

    private readonly StateDocument document;
    private readonly List<Entry> entries;

    public UnsettledCalls(IStatePersistence persistence)
    {
        document = new StateDocument(CacheName, persistence);
        entries = [.. document.Load("Failed to load the unsettled calls.")[ListKey].Items.Select(Read)];
    }

    public int Coins => entries.Sum(entry => entry.Coins);

    public int SpecialItems => entries.Sum(entry => entry.SpecialItems);

    public Entry? FirstLost => entries.Find(entry => !entry.IsUnderWay);

    public Entry Add(SentCall call, PlayerId player, int coins, int specialItems)
    {
        var entry = new Entry(call, player) { Coins = coins, SpecialItems = specialItems, IsUnderWay = true };
        entries.Add(entry);
        Save();
        return entry;
    }

    /// <summary>No answer has come. What the level brought is now among the device's amounts as well.</summary>
    public void Lose(Entry entry, int moreCoins = 0, int moreSpecialItems = 0)
    {
        entry.IsUnderWay = false;
        entry.Coins += moreCoins;
        entry.SpecialItems += moreSpecialItems;
        Save();
    }

    public void Remove(Entry entry)
    {
        entries.Remove(entry);
        Save();
    }

    private static Entry Read(JsonNode json) =>
        new(new SentCall(json["Path"].AsText, json["Hash"].AsText, json["Form"].AsText), new PlayerId(json["Player"].AsLong))
        {
            Coins = json["Coins"].AsInt,
            SpecialItems = json["SpecialItems"].AsInt,
        };

    private void Save() => document.Save(JsonNode.NewObject((ListKey, JsonNode.NewArray(entries.Select(entry => JsonNode.NewObject(
        ("Path", entry.Call.Path), ("Hash", entry.Call.Hash), ("Form", entry.Call.Form), ("Player", entry.Player.Id),
        ("Coins", entry.Coins), ("SpecialItems", entry.SpecialItems)))))));

    /// <summary>A call, and the share of the device's amounts that is in it.</summary>
    public sealed class Entry(SentCall call, PlayerId player)
    {
        public SentCall Call => call;

        public PlayerId Player => player;

        public int Coins { get; set; }

        public int SpecialItems { get; set; }

        public bool IsUnderWay { get; set; }
    }
}
