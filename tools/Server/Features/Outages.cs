using System.Text.RegularExpressions;

namespace Noxa.Server;

/// <summary>Trouble that a developer makes: for a while, calls are refused as by a server that stumbles.</summary>
public sealed class Outages : Feature
{
    private const int Anything = 500, Longest = 24 * 3600;

    public override void Map(Routes routes) => routes.Control("trouble", call => Realm.Ledger.Notes.Put(new Outage
    {
        Path = call["path"] ?? "",
        Status = call["status"] is null ? Anything : call.Int("status", 400, 599),
        Until = Now.AddSeconds(call.Int("seconds", 0, Longest)),
    }));

    internal void Check(Call call)
    {
        var outage = Realm.Ledger.Notes.Of<Outage>();
        if (Now < outage.Until && Regex.IsMatch(call.Path, outage.Path)) throw Refusal.InTrouble(outage.Status);
    }

    public sealed class Outage
    {
        /// <summary>A pattern for what is refused.</summary>
        public string Path { get; init; } = "";

        public int Status { get; init; }

        public DateTime Until { get; init; }
    }
}
