/*
 * Asks for the open level, reports the start and end of a game, fetches toplists and syncs local
 * progress. Each sending method builds its form fields and a Call and gives both to Send, which
 * returns the id at once; the answer comes later through Complete, which runs OnAnswer, then the
 * common sections, then the callback. EndGame and WritePaidEnd take their fields from End, so a
 * stored end of a game looks like a sent one. Answers to a game's end and to a toplist question
 * both finish in ReadToplist.
 */
using Noxa.Backend.Internal;

namespace Noxa.Backend;

/// <summary>Levels, their results and how far the player has come.</summary>
public sealed partial class ApiSession
{
    private const string EndPath = "api/endGame";

    public long CurrentLevel(string? deviceId, bool immediately, ResponseDelegate? responseDelegate) =>
        Send("api/currentLevel", [("deviceId", deviceId)], new Call(responseDelegate)
        {
            IsBlocking = !immediately,
            IsImmediate = immediately,
            OnAnswer = answer =>
            {
                // A level that is not valid leaves the handler as it was, but the call still
                // counts as finished.
                var level = DtoParser.ReadPlace(answer["level"]);
                if (level.IsValid()) Handler.HandleCurrentLevel(level, answer["level"]["secondsToUnlock"].AsInt);
                return Result.Finished;
            },
        });

    public long StartGame(Level level, bool nightmare, StartGameResponseDelegate? responseDelegate)
    {
        // Both lambdas capture these two. OnAnswer fills them before the callback runs; after a
        // failure, or an empty answer, the caller gets 0 and null.
        int moves = 0;
        string? data = null;
        return Send("api/startGame", [.. Place(level), ("nightmare", Flag(nightmare))], new Call(
            responseDelegate, (id, result) => responseDelegate!(id, result, moves, data, false))
        {
            OnAnswer = answer =>
            {
                if (answer.IsObject) (moves, data) = (answer["moves"].AsInt, answer["data"].AsText);
                return Result.Finished;
            },
        });
    }

    /// <summary>
    /// Booked, so it goes out only once the handler has kept it, and an answer that is no object
    /// makes it fail.
    /// </summary>
    public long EndGame(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        bool skipLocal, bool forceOnline, EndGameResponseDelegate? responseDelegate) =>
        Send(EndPath, End(level, lastLevel, isNightmare, reason, score, coins, specialItems, watchedAd),
            new Call(responseDelegate, (id, result) => responseDelegate!(id, result, false)) { IsBooked = true, OnAnswer = ReadGameEnd });

    /// <summary>
    /// Sends nothing. The form is written with its hash now, for Repeat to send later: always a
    /// success, with no coins or special items and a watched ad.
    /// </summary>
    public SentCall WritePaidEnd(Level level, Level lastLevel, bool isNightmare, int score) =>
        Write(EndPath, End(level, lastLevel, isNightmare, LevelEndReason.Success, score, 0, 0, watchedAd: true));

    public long Toplist(Level level, ResponseDelegate? responseDelegate) => Send("api/toplist", Place(level), new Call(responseDelegate)
    {
        IsBlocking = false,
        OnAnswer = ReadToplist,
    });

    /// <summary>
    /// Has no OnAnswer, since all that the answer tells comes in the common sections. As the call
    /// is booked, a section that can't be read does not turn it into a failure.
    /// </summary>
    public long Sync(
        bool allEvents, Level[] nightmareLevels, IReadOnlyDictionary<Level, int> progress, Level lastLevel, Level currentLevel,
        PlayerId playerId, int goldAmount, int coinsAmount, int specialItemsAmount, int secondsToUnlockNextLevel, string? reward,
        ResponseDelegate? responseDelegate, RequestInfoDelegate? requestInfoDelegate)
    {
        (string, string?)[] fields =
        [
            ("events", Flag(allEvents)),
            ("nightmare", DtoWriter.WriteSyncLevelArray(nightmareLevels)),
            ("progress", DtoWriter.WriteSyncProgress(progress)),
            ("lastLevel", lastLevel.ToString()),
            ("user", DtoWriter.WriteSyncUser(currentLevel.ToInt(), playerId.Id, goldAmount)),
            ("secondsToUnlock", secondsToUnlockNextLevel.ToString()),
            ("coins", coinsAmount.ToString()),
            ("specialItems", specialItemsAmount.ToString()),
            .. Given("reward", reward),
        ];
        return Send("api/sync", fields, new Call(responseDelegate) { IsBooked = true, Info = requestInfoDelegate });
    }

    /// <summary>
    /// The reason goes out as the number behind its enum value, so renumbering LevelEndReason
    /// changes what the server is told.
    /// </summary>
    private static (string, string?)[] End(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd) =>
    [
        ("lastLevel", lastLevel.ToString()), .. Place(level), ("nightmare", Flag(isNightmare)), ("reason", ((int)reason).ToString()),
        ("score", score.ToString()), ("coins", coins.ToString()), ("specialItems", specialItems.ToString()),
        ("watchedAd", Flag(watchedAd)),
    ];

    private Result ReadGameEnd(JsonNode answer)
    {
        // Only the first entry of the list counts as the player's own level.
        var ownLevel = DtoParser.ReadPlace(answer["profile"]["currentLevels"][0]);
        if (ownLevel.IsValid()) Handler.HandleCurrentLevelForPlayerProfile(ownLevel);
        // A win is passed on only together with the level's progress; without that object the
        // member "win" is not even read.
        if (answer["level"].IsObject) Handler.HandleCurrentGameResult(answer["win"].AsBool, LevelProgressDto.FromJson(answer["level"]));
        return ReadToplist(answer);
    }

    private Result ReadToplist(JsonNode answer)
    {
        // Entries without a level could not be assigned to one, so both must be there. A null list
        // is skipped, while an empty one would still reach the handler.
        if (answer["level"].IsObject && DtoParser.ReadArray(answer, "toplist", ToplistEntryDto.FromJson) is { } entries)
            Handler.HandleToplist(DtoParser.ReadPlace(answer["level"]), entries);
        return Result.Finished;
    }
}
