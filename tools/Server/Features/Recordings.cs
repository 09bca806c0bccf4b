/*
 * Stores uploaded JSON as text under rising numbers and gives it back by number, keeping the
 * newest twenty.
 */
using System.Text.Json.Nodes;

namespace Noxa.Server;

/// <summary>Recorded input that testers pass to each other by its number.</summary>
public sealed class Recordings : Feature
{
    private const int MostKept = 20;

    private SortedDictionary<int, string> Kept => Realm.Ledger.Notes.Of<Shelf>().Recordings;

    public override void Map(Routes routes)
    {
        routes.Post("recorded_input/upload", call =>
        {
            // Parsed only so that a body that is no JSON object fails before it is stored.
            _ = call.BodyJson<JsonObject>();
            int id = Kept.Keys.LastOrDefault() + 1;
            Kept[id] = call.BodyText;
            // Storing 21 drops 1. The highest number always stays, so none is given twice.
            Kept.Remove(id - MostKept);
            return Response.Text($"{id}");
        });
        routes.Get("recorded_input/download/{id}",
            call => Response.Text(Kept.GetValueOrDefault(call.Int("id")) ?? throw Refusal.Unknown("There is no such recording.")));
    }

    private sealed class Shelf
    {
        public SortedDictionary<int, string> Recordings { get; init; } = [];
    }
}
