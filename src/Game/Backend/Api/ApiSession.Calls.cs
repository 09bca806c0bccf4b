/*
 * Builds the session's simple server calls: a method hands a path, form fields and a Call to Send,
 * which starts it and gives the number that is returned. The Call carries the caller's delegate
 * and its settings; where it has an OnAnswer, that reads the answer and ends with a Result. The
 * helpers at the end turn flags, levels and items into form fields of text.
 */
using Noxa.Backend.Internal;

namespace Noxa.Backend;

/// <summary>The simple calls, and the words in which all forms are written.</summary>
public sealed partial class ApiSession
{
    public long AppUpdate(AppUpdateResponseDelegate? responseDelegate)
    {
        // Both lambdas share these locals: OnAnswer fills them and the other passes them to the
        // caller, so it must run afterwards. If OnAnswer does not run, both are reported as false.
        bool update = false, force = false;
        return Send("api/appUpdate", [], new Call(responseDelegate, (id, result) => responseDelegate!(id, result, update, force))
        {
            IsBlocking = false,
            OnAnswer = answer =>
            {
                force = answer["forceUpdate"].AsBool;
                // A forced update counts as an update as well: forceUpdate true with update false
                // reports true for both.
                update = force || answer["update"].AsBool;
                return Result.Finished;
            },
        });
    }

    public long Init(ResponseDelegate? responseDelegate) => Send("api/init", [], new Call(responseDelegate));

    /// <summary>
    /// Texts are read only from the answer to api/initialData; the Mobile variant asks another path
    /// and leaves them alone.
    /// </summary>
    public long InitialData(ResponseDelegate? responseDelegate) => Variant == ApiVariant.Mobile
        ? Send("api/initialMobileData", [], new Call(responseDelegate))
        : Send("api/initialData", [], new Call(responseDelegate) { OnAnswer = ReadTexts });

    public long Poll(ResponseDelegate? responseDelegate) => Send("api/poll", [], new Call(responseDelegate) { IsBooked = true });

    public long SetTutorial(string tutorialName, ResponseDelegate? responseDelegate) =>
        Send("api/setTutorial", [("tutorial", tutorialName)], new Call(responseDelegate));

    /// <summary>
    /// Without a delegate nobody hears how the call ended, and its number is dropped.
    /// </summary>
    public void GameErrorLog(string errorLog) => Send("api/gameErrorLog", [("message", errorLog)], new Call(null));

    public long InstallSource(string source, ResponseDelegate? responseDelegate) =>
        Send("api/setInstallSource", [("source", source), ("guid", LocalGuid)],
            new Call(responseDelegate) { IsBlocking = false, HasCommonSections = false });

    public long DebugResetProfile(ResponseDelegate? responseDelegate) =>
        Send("api/profile", [("name", ""), ("avatar", "")], new Call(responseDelegate) { IsBlocking = false, HasCommonSections = false });

    public long DebugResetApple(ResponseDelegate? responseDelegate) => Send("tools/resetApple", [], new Call(responseDelegate));

    public long DebugResetGold(ResponseDelegate? responseDelegate) => Send("tools/resetGold", [], new Call(responseDelegate)
    {
        OnAnswer = answer =>
        {
            // An answer that is no object is passed over, and the call still finishes.
            if (answer.IsObject) Handler.HandleUser(UserDto.FromJson(answer));
            return Result.Finished;
        },
    });

    /// <summary>
    /// Take(2) keeps levelId and episodeId and leaves out worldId, so it relies on the order of
    /// fields in Place.
    /// </summary>
    public long DebugResetProgress(Level level, ResponseDelegate? responseDelegate, bool withRocket) =>
        Send("tools/resetProgress" + (withRocket ? "?rocket=true" : ""), Place(level).Take(2), new Call(responseDelegate));

    /// <summary>
    /// Hats are counted from minLevel on, with the first hat on minLevel itself: hatCount 5 and a
    /// minLevel of number 21 give 5 + 21 - 1 = 25.
    /// </summary>
    public long DebugResetNightmare(int hatCount, Level minLevel, ResponseDelegate? responseDelegate) =>
        Send("tools/resetNightmare", Place(new Level(hatCount + minLevel.ToInt() - 1)).Take(2), new Call(responseDelegate));

    public long DebugRemoveDevice(ResponseDelegate? responseDelegate) =>
        Send("tools/removeDevice", [], new Call(responseDelegate) { HasForm = false, EndsAccount = true });

    public long DebugResetTutorials(ResponseDelegate? responseDelegate) => Send("tools/resetTutorials", [], new Call(responseDelegate));

    public long DebugResetInvites(ResponseDelegate? responseDelegate) => Send("tools/resetInvites", [], new Call(responseDelegate));

    private Result ReadTexts(JsonNode answer)
    {
        // An answer without texts leaves the handler uncalled, so it is not handed an empty set.
        if (answer["texts"].IsObject)
        {
            Handler.HandleTexts(answer["texts"].Members
                .ToDictionary(text => text.Key, text => StringUtil.Shorten3Dots(text.Value.AsText, StringUtil.LongestText)!));
        }
        return Result.Finished;
    }

    /// <summary>
    /// Written out because bool.ToString() would give "True" and "False".
    /// </summary>
    private static string Flag(bool value) => value ? "1" : "0";

    /// <summary>
    /// The order matters to callers that take only the first two fields.
    /// </summary>
    private static (string, string?)[] Place(Level level) =>
        [("levelId", level.LevelId.ToString()), ("episodeId", level.EpisodeId.ToString()), ("worldId", level.WorldId.ToString())];

    private static (string, string?)[] Item(ProductId itemId, int amount) => [("itemId", itemId.ToString()), ("amount", amount.ToString())];

    /// <summary>A field that is left out when there is nothing in it.</summary>
    private static (string, string?)[] Given(string name, string? value) => string.IsNullOrEmpty(value) ? [] : [(name, value)];
}
