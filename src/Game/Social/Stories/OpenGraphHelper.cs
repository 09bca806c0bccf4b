/*
 * Turns a kind of story and its numbers into a call with one form field. Friend stories send the
 * friend's number itself, the others the address of a page that holds the number and the world.
 * Kind and argument count choose the case together, and an unlisted pair throws.
 */
namespace Noxa;

public enum GameplayType
{
    Normal = 1,
    Nightmare = 2,
}

/// <summary>Puts each kind of story into the network's words.</summary>
public static class OpenGraphHelper
{
    /// <summary>Serves the pages that stories are about.</summary>
    public static string OGUri => Config.instance?.GetString("facebook.opengraph_host").TrimEnd('/') ?? "";

    /// <summary>
    /// LEVEL_COMPLETED with 12 and 2 gives the action "complete" and a "level" field ending in
    /// /fb/og/level?number=12&amp;world_id=2. A second argument other than 1 also means world 2.
    /// </summary>
    public static IOpenGraphCall GraphCallFactory(OG.Type type, params ReadOnlySpan<long> args) => (type, args.Length) switch
    {
        (OG.Type.LAND_COMPLETED, 1) => About("complete", "land", args[0]),
        (OG.Type.LAND_ENTERED, 1) => About("enter", "land", args[0]),
        (OG.Type.FRIEND_BEATEN, 1) => Call("beat", "profile", $"{args[0]}"),
        (OG.Type.FRIEND_PASSED, 1) => Call("pass", "profile", $"{args[0]}"),
        (OG.Type.LEVEL_COMPLETED, 1) => About("complete", "level", args[0]),
        (OG.Type.LEVEL_COMPLETED, 2) => About("complete", "level", args[0], args[1] == (long)GameplayType.Normal ? 1 : 2),
        (OG.Type.NIGHTMARE_REACHED, 1) => About("reach", "nightmare", args[0]),
        _ => throw new NotImplementedException($"There is no story {type} with {args.Length} arguments."),
    };

    public static string GetImageUri(string folder, long number, int worldId) =>
        $"{OGUri}/fb/og/{folder}?number={number}&world_id={worldId}";

    /// <summary>
    /// The thing names both the form field and the folder in the address.
    /// </summary>
    private static OpenGraphCall About(string action, string thing, long number, int worldId = 1) =>
        Call(action, thing, GetImageUri(thing, number, worldId));

    private static OpenGraphCall Call(string action, string field, string value) =>
        new(action, new Dictionary<string, string> { [field] = value });
}
