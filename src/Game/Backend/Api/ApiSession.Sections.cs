/*
 * Hands the parts of an answer that are not tied to one call to the handler, in a fixed order.
 * Each goes through Section, which reads, handles and catches on its own, so one broken part only
 * makes the result false. Read then fails the call unless it is booked.
 */
using Noxa.Backend.Internal;

namespace Noxa.Backend;

/// <summary>The sections that any answer may bring, in the order in which they build on each other.</summary>
public sealed partial class ApiSession
{
    /// <param name="isOvertaken">What it tells of the team is no news.</param>
    /// <returns>Whether all of them could be taken over.</returns>
    private bool ProcessCommonResponses(string endpoint, JsonNode answer, bool isOvertaken = false)
    {
        // An empty answer has no sections to lose, so it counts as whole.
        if (!answer.IsObject) return true;
        bool isWhole = true;
        // Comes first so that the handler knows the tests before the other sections; the second
        // half runs after them, and only if this one succeeded.
        var abTests = Section("abtests", () => DtoParser.ReadABTests(answer), tests => Handler.PreHandleABTests(tests));
        // Changes the events inside the answer, so it must run before ReadEvents below. If it
        // throws, the events are still read.
        if (answer.Has("events")) Section("events", () => answer, _ => ResponseManipulator?.ManipulateEvents(answer, endpoint));
        Section("universe", () => NonEmpty(DtoParser.ReadUniverse(answer)), Handler.HandleUniverse);
        Section("progress", () => NonEmpty(DtoParser.ReadArray(answer, "progress", LevelProgressDto.FromJson)), Handler.HandleProgress);
        Section("tutorials", () => Names(answer["tutorials"]), Handler.HandleTutorials);
        Section("profiles", () => DtoParser.ReadArray(answer, "profiles", FriendProfileDto.FromJson), Handler.HandleFriendProfiles);
        Section("inventory", () => DtoParser.ReadArray(answer, "inventory", DtoParser.ReadInventoryItem), Handler.HandleInventory);
        Section("products", () => DtoParser.ReadArray(answer, "products", DtoParser.ReadProduct), Handler.HandleProducts);
        Section("goldProducts", () => DtoParser.ReadArray(answer, "goldProducts", DtoParser.ReadGoldProduct), Handler.HandleGoldProducts);
        Section("user", () => answer["user"].IsObject ? UserDto.FromJson(answer["user"]) : null, Handler.HandleUser);
        Section("events", () => DtoParser.ReadEvents(answer), Handler.HandleEvents);
        // A missing, zero or negative speed leaves the current one alone.
        if (answer["speed"].AsFloat > 0) Handler.HandleSpeed(answer["speed"].AsFloat);
        if (!isOvertaken) Section("requests", () => DtoParser.ReadArray(answer, "requests", RequestDto.FromJson), Handler.HandleRequests);
        if (abTests is { Count: > 0 })
        {
            Tracking.ABTestRawData(answer);
            Section("abtests", () => abTests, _ => Handler.PostHandleABTests());
        }
        return isWhole;

        // A section that nobody can read, or that makes trouble, must not cost the player the others.
        T? Section<T>(string name, Func<T?> read, Action<T> handle) where T : class
        {
            try
            {
                var section = read();
                // Null means that the answer does not bring the section, which is no error.
                if (section is not null) handle(section);
                return section;
            }
            catch (Exception error)
            {
                Logger.LogError($"The section '{name}' of an answer is left out: {error}");
                isWhole = false;
                return null;
            }
        }
    }

    /// <summary>
    /// Makes an empty list count as missing: no universe or progress is handed on then, whereas an
    /// empty inventory would be.
    /// </summary>
    private static T[]? NonEmpty<T>(T[]? list) => list is { Length: > 0 } ? list : null;

    /// <summary>
    /// Only the keys count, not their values: {"a":1,"b":0} gives a and b.
    /// </summary>
    private static string[]? Names(JsonNode section) => section.IsNothing ? null : [.. section.Members.Select(member => member.Key)];
}
