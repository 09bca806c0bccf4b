/*
 * Collects posted records in a queue in this object, not in the ledger, and lists them oldest
 * first, one JSON object a line.
 */
using System.Text.Json.Nodes;

namespace Noxa.Server;

/// <summary>Takes what games report about themselves and shows the newest of it; hands out the remote switches.</summary>
public sealed class Reports : Feature
{
    private const int MostKept = 5000;

    private readonly Queue<JsonObject> kept = new();

    public override void Map(Routes routes)
    {
        routes.Post("reports", call =>
        {
            // OfType leaves out null entries, which would fail when the list is filtered or
            // written.
            foreach (var record in call.BodyJson<JsonObject[]>().OfType<JsonObject>()) kept.Enqueue(record);
            while (kept.Count > MostKept) kept.Dequeue();
            return Response.Text("");
        });
        // Without a service in the call, all kept records are listed.
        routes.Get("reports", call => Response.Text(string.Join('\n', kept
            .Where(record => call["service"] is not { } wanted || record["service"]?.ToString() == wanted)
            .Select(record => record.ToJsonString()))));
        routes.Get("remote_config", _ => Response.Json(Realm.Scenario.Read<JsonObject>("remoteConfig") ?? []));
    }
}
