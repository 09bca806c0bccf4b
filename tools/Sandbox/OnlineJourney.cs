using System.Collections.Concurrent;
using Noxa.Engine;
using Noxa.Server;
using Noxa.Solver;

namespace Noxa.Sandbox;

/// <summary>One player's way through the shipped scenario, by clicks and keys, who says yes to everything.</summary>
internal sealed class OnlineJourney
{
    private const int LevelsToWin = 8;
    private const float SecondsToUnlock = 4, SecondsToClimb = 8;

    /// <summary>Each feature that needs a server has a call here.</summary>
    private static readonly string[] Expected =
    [
        "api/login", "api/sync", "api/endGame", "api/toplist", "api/avatars", "api/profile", "api/buy", "api/buyItem", "api/claim_reward",
        "api/goldMine", "api/request", "api/requestCenter", "api/setTutorial", "social/login", "social/me/apprequests", "push", "reports",
        "remote_config",
    ];

    private static readonly string[] MapButtons = ["CoinBox", "Gold/Plus"];

    private readonly ConcurrentDictionary<string, bool> answered = [];

    /// <param name="entry">A line of the server's log, such as "200 POST /api/sync".</param>
    public void Hear(string entry)
    {
        if (entry.Split(' ') is ["200", _, var path, ..]) answered[path.Trim('/')] = true;
    }

    public void Go(Rehearsal game, DevelopmentServer server)
    {
        var journey = new Journey(game, new GreedyPlayer().Choose);
        game.Click("Logins/Network/Connect");
        game.Host.PressKey(KeyCode.Return);
        game.WaitForRest();
        server.Control("mail", "friend=1&type=ASK");
        journey.ReturnToMap();
        foreach (string button in MapButtons)
        {
            game.Click(button);
            journey.ReturnToMap();
        }
        game.Click(nameof(EventId.SpecialSaleEvent), "Entry0/Buttons/Claim");
        game.Host.Wait(SecondsToUnlock);
        game.Click("Entry0/Buttons/Buy");
        journey.ReturnToMap();
        game.Click("Team");
        // The list can be touched when the player's row has found its place.
        game.Host.Wait(SecondsToClimb);
        // Only the player's own picture has a pencil.
        game.Host.Click(game.Host.Find<OrvioTeamWeeklyToplistConfigurator>().SceneObject.GetComponentsInChildren<AvatarUI>()
            .First(avatar => avatar.EditProfileImage is { Active: true }).SceneObject);
        game.WaitForRest();
        game.Click("Portrait", "Random", "SavePicture", "Continue");
        journey.ReturnToMap();
        // Last, as chance has a hand in it. The wins dig the mine out, level by level, and its wagon is bought for gold.
        journey.PlayThrough(PlayerProgress.instance!.CurrentLevel.ToInt() + LevelsToWin - 1);
        journey.ReturnToMap();
        foreach (string call in Expected.Where(call => !answered.ContainsKey(call))) Logger.LogError($"The server has not heard {call}.");
    }
}
