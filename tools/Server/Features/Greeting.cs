/*
 * Answers what a game asks when it starts and notes what it tells. AddInitialData gathers
 * products, tutorials, profiles and test groups, for devices here and for browsers through
 * HostedGame. Tutorials are kept in the account itself, the install source and last error in its
 * notes.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Noxa.Server;

/// <summary>What a game asks at its start, and what it only tells.</summary>
public sealed class Greeting : Feature
{
    public override void Map(Routes routes)
    {
        routes.Get("", _ => Response.Text("The development server of Quillmere Tales."));
        routes.Open("api/appUpdate",
            _ => Response.Json(new { update = Scenario.Read<bool>("update"), forceUpdate = Scenario.Read<bool>("forceUpdate") }));
        routes.Api("api/initialMobileData", AddInitialData);
        routes.Api("api/poll", call => call.AddNews(Occasion.Other));
        routes.Api("api/setTutorial", call => NoteTutorial(call.Account, call.Text("tutorial")));
        routes.Api("tools/resetTutorials", call => call.Account.Tutorials.Clear());
        routes.Api("api/setInstallSource", call => call.Account.Notes.Of<Remarks>().InstallSource = call.Text("source"));
        routes.Api("api/gameErrorLog", call => call.Account.Notes.Of<Remarks>().LastError = call.Text("message"));
    }

    /// <summary>
    /// The names become keys, each with the value 1.
    /// </summary>
    public static void AddTutorials(PlayerCall call) =>
        call.Answer["tutorials"] = call.Account.Tutorials.ToDictionary(name => name, _ => 1);

    public void AddInitialData(PlayerCall call)
    {
        call.Answer["universe"] = Catalogue.InitialData.GetProperty("universe");
        call.Answer["products"] = Catalogue.InitialData.GetProperty("products");
        call.Answer["goldProducts"] = Catalogue.InitialData.GetProperty("goldProducts");
        AddTutorials(call);
        Realm.Feature<Profiles>().AddAll(call);
        if (Scenario.Read<Dictionary<string, JsonElement[]>>("abtests") is { } tests)
            call.Answer["abtests"] = tests.ToDictionary(test => test.Key, test => Assign(call.Account, test.Key, test.Value));
    }

    /// <summary>Some are worth gold, the first time.</summary>
    private void NoteTutorial(Account account, string tutorial)
    {
        // Add is false for a known tutorial, so gold comes once; after tools/resetTutorials has
        // cleared the set, it can be earned again.
        if (!account.Tutorials.Add(tutorial)) return;
        // A missing section or an unlisted tutorial gives 0, and then neither gold nor an event
        // follows.
        int amount = Scenario.Read<Dictionary<string, int>>("tutorialGold")?.GetValueOrDefault(tutorial) ?? 0;
        if (amount == 0) return;
        Realm.Give(account, new Item(ProductId.GoldBar, amount));
        account.Queue(Events.TutorialGold, new { amount });
    }

    /// <summary>A player stays in one group of a test, and is in other company in each test.</summary>
    private static object Assign(Account account, string test, JsonElement[] groups)
    {
        // Nothing is stored: the group follows from the test's name and the account's id. A first
        // byte of 200 with three groups gives 200 % 3 = 2. Changing the name or the number of
        // groups moves players, and a test needs at least one group.
        int group = SHA256.HashData(Encoding.UTF8.GetBytes($"{test}/{account.Id}"))[0] % groups.Length;
        return new { group, data = groups[group] };
    }

    /// <summary>
    /// Each new call replaces the former value, so just the latest error is kept.
    /// </summary>
    public sealed class Remarks
    {
        public string? InstallSource { get; set; }

        public string? LastError { get; set; }
    }
}
