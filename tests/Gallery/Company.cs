/*
 * Takes pictures of the screens that need friends or a login, by running the whole game against a
 * sandbox server. SavePictures looks the asked names up in two tables, All for a player who is
 * connected and Alone for one who is not, and gives each of the two groups one server and one
 * game. An entry is an action that brings its screen up in that running game. Entries of a group
 * share its state and run in the order in which Names lists them, so a later one sees what earlier
 * ones have changed.
 */
using Noxa.Engine;
using Noxa.Sandbox;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;
using FlowAction = Noxa.StateFlow.Action;

namespace Noxa.Gallery;

/// <summary>Screens that need other people: shown in the sandbox, on the map of a player who has logged in at its social network.</summary>
public static class Company
{
    private const int PlayerLevel = 12;

    /// <summary>
    /// The invite popups spread this into collections of their own, so the array itself is not
    /// handed to them.
    /// </summary>
    private static readonly RewardItem[] Gifts = [new(ProductId.GoldBar, 10), new(ProductId.Immortality, 30)];

    private static readonly Dictionary<string, Action<Rehearsal, DevelopmentServer>> All = new()
    {
        ["Map"] = (_, _) => { },
        ["Play"] = Opens(() => Occasions.Make("Play")),
        ["Won"] = (game, _) => OpenWon(game, "Won"),
        ["WonCoins"] = (game, _) => OpenWon(game, "WonCoins"),
        ["Lost"] = Opens(() => Occasions.Make("Lost")),
        ["EpisodeDone"] = Opens(() => Occasions.Make("EpisodeDone")),
        ["Lives"] = Opens(() => ActionTemplates.ShowNoLives),
        ["Settings"] = Opens(() => ActionTemplates.ShowSettings),
        ["Account"] = Opens(() => ActionTemplates.ShowAccount),
        ["Connected"] = Opens(() => ActionTemplates.Connect.OnSuccess!),
        ["NotConnected"] = Opens(() => ActionTemplates.Connect.OnFailure!),
        ["EmptyInbox"] = Opens(() => ActionTemplates.ShowInbox),
        ["Inbox"] = (game, server) =>
        {
            // The index counts from zero, so the first mail is "friend=1&type=ASK" and the last
            // "friend=5&type=GOT". The mails are sent before the inbox is opened, so that it has
            // something to show.
            foreach (string mail in ((string[])["ASK", "GOT", "BACK", "ASK", "GOT"]).Select((type, i) => $"friend={i + 1}&type={type}"))
                server.Control("mail", mail);
            Occasions.Open(game, ActionTemplates.ShowInbox);
        },
        ["NotSent"] = Opens(() => ActionTemplates.SendLife.OnFailure!),
        ["AskForLives"] = Opens(() => ActionTemplates.ShowAskForLives),
        ["SendLives"] = Opens(() => new FacebookSendLives { Popup = FriendListPopups.Send, FriendIds = [new(1), new(4), new(6)] }),
        ["NobodyToSend"] = Opens(() => new FacebookSendLives { Popup = FriendListPopups.Send }),
        ["Beaten"] = (game, server) =>
        {
            // Writes the player's own score for level 8 (12 - 4) straight into the server's data.
            // It is the level that Overtaken sets for the popup, so the two must change together.
            server.Use(realm => realm.Account(Player.instance!.Id.Id).Scores[PlayerLevel - 4] = 98_760);
            Synchronization.instance!.Synchronize(allEvents: true, force: true);
            Toplists.instance!.DebugResetLocal();
            // The result is dropped: the call is made for its effect, after the local toplists
            // were reset, and the wait leaves it a second before the popup opens.
            Toplists.instance.GetForLevel(new Level(PlayerLevel - 4));
            game.Host.Wait(1);
            Occasions.Open(game, Overtaken(FriendPopups.Beaten));
        },
        ["Passed"] = Opens(() => Overtaken(FriendPopups.Passed)),
        ["Invite"] = Opens(() => new ShowInvitePopup { Popup = InvitePopups.Invite, Rewards = [.. Gifts] }),
        ["InviteReward"] = Opens(() => new ShowInvitePopup { Popup = InvitePopups.Reward, Rewards = [.. Gifts] }),
        ["LinkCopied"] = Opens(() => ActionTemplates.ShowLinkCopied),
        ["Fanpage"] = Opens(() => ActionTemplates.SuggestFanpage),
        ["Like"] = Opens(() => new InteractivePopup { Popup = CommunityPopups.Like }),
        ["Group"] = Opens(() => new UrlImagePopup { Popup = CommunityPopups.Group, Url = "https://example.org" }),
        ["ChatBot"] = Opens(() => new UrlImagePopup { Popup = CommunityPopups.ChatBot, Url = "https://example.org" }),
        // After these the player is no longer in the same company.
        ["PassedUnnamed"] = Opens(() =>
        {
            ((IPlayerProfilesState)PlayerProfiles.instance!).Remove(Player.instance!.Id);
            // Opens runs this body only when the entry is shown, so the player's own profile goes
            // just before the popup is made, and not when the table is built.
            return Overtaken(FriendPopups.Passed);
        }),
        ["Collection"] = Opens(() =>
        {
            // Friend 4 is the one whom Overtaken names, so the entries that use it have to stand
            // above this one.
            foreach (long friend in (long[])[4, 5, 6]) ((IPlayerProfilesState)PlayerProfiles.instance!).Remove(new PlayerId(friend));
            return new InteractivePopup { Popup = FriendPopups.Collection };
        }),
        ["LoggedOut"] = Opens(() => ActionTemplates.Disconnect),
        ["SignedOut"] = Opens(() => ActionTemplates.SignOut),
    };

    /// <summary>These are what a player sees who has not logged in.</summary>
    private static readonly Dictionary<string, Action<Rehearsal, DevelopmentServer>> Alone = new()
    {
        ["PlayAlone"] = Opens(() => Occasions.Make("Play")),
        ["PlayWithFriends"] = Opens(() => ActionTemplates.SuggestConnecting),
        ["SettingsAlone"] = Opens(() => ActionTemplates.ShowSettings),
        ["Start"] = (game, _) =>
        {
            // Opens no popup but leaves the map for the start screen. It stands last in its table,
            // because the other entries are shown from the map. A copy is queued, not the shared
            // template.
            Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ToStartScreen));
            game.WaitForRest();
        },
    };

    /// <summary>
    /// The plus marks the names of this class: "Inbox" is asked for as "+Inbox", and SavePictures
    /// trims the sign before it looks in the tables.
    /// </summary>
    public static IEnumerable<string> Names => All.Keys.Concat(Alone.Keys).Select(name => "+" + name);

    /// <summary>Answers the network's sheet, as soon as it is there.</summary>
    public static void AnswerSheet(Rehearsal game, string button = "Confirm", string? account = null)
    {
        game.Host.Wait(1);
        // Without an account, the choice that the sheet comes with stands and only the button is
        // clicked.
        if (account is not null)
        {
            game.Host.Click("Accounts");
            game.Host.Click(account);
        }
        game.Host.Click(button);
        game.WaitForRest();
    }

    /// <summary>Those who are logged in share a run of the game, and so do those who are not.</summary>
    public static void SavePictures(
        IEnumerable<string> names, Func<string, string> file, string language, double wait, (int, int)? size, string? click)
    {
        // Intersect drops unknown and repeated names and keeps the order of Names, whatever order
        // was asked for. The key is true for names in All, so "+Inbox" and "+Start" make two
        // visits, and a list without known names starts no game.
        foreach (var visit in Names.Intersect(names).GroupBy(name => All.ContainsKey(name.TrimStart('+'))))
        {
            using var server =
                new DevelopmentServer(new ServerOptions(ContentFolder.Root, Scenario.Shipped.Only("friends", "welcomeGold")));
            // Declared after the server, so it is disposed before it at the end of each visit: the
            // game never outlives the server it talks to.
            using var game = new Rehearsal(draws: true, size, new RunSetup().InSandbox(server.Url, new Level(PlayerLevel)));
            game.WaitForRest();
            Language.instance!.CurrentLang = language;
            if (visit.Key)
            {
                // The login has to be done before "Play" leads on to the map.
                game.Host.Click("Network/Connect");
                AnswerSheet(game);
                game.Click("OK");
            }
            game.Click("Play");
            game.Host.Wait(2);
            foreach (string name in visit)
            {
                Occasions.CloseAll(game);
                (visit.Key ? All : Alone)[name.TrimStart('+')](game, server);
                game.Host.Wait(wait);
                // The first wait lets the screen settle before the click, the second lets the
                // click take effect. There is one picture for each name, taken at the very end.
                if (click is not null)
                {
                    game.Host.Click(click);
                    game.Host.Wait(wait);
                }
                game.Host.TakePicture().SavePng(file(name));
            }
            foreach (string error in game.Errors) Console.Error.WriteLine(error);
        }
    }

    /// <summary>
    /// Takes a function and not a finished action, because the tables are static while makers read
    /// instances that exist only in a running game.
    /// </summary>
    private static Action<Rehearsal, DevelopmentServer> Opens(Func<FlowAction> make) => (game, _) => Occasions.Open(game, make());

    /// <summary>The win counts, or the player would be missing among the scores.</summary>
    private static void OpenWon(Rehearsal game, string name)
    {
        // The popup is made first, so that the level and score reported to the session are the
        // same ones that it shows.
        var (session, popup) = (Session.instance!, (LevelPopup)Occasions.Make(name));
        session.StartGame(popup.Level, false, null);
        game.Host.Wait(1);
        session.EndGame(
            popup.Level, PlayerProgress.instance!.LastLevel, false, LevelEndReason.Success, popup.Score, 0, 0, false, false, false, null);
        game.Host.Wait(2);
        // Such as who was passed on the way.
        Occasions.CloseAll(game);
        Occasions.Open(game, popup);
    }

    private static FriendBeaten Overtaken(string popup)
    {
        // The last played level is set before the popup is made; both say level 8 and friend 4,
        // whichever popup is asked for.
        LastPlayedLevel.instance!.Level = new Level(PlayerLevel - 4);
        return new FriendBeaten { Popup = popup, FriendIds = [new PlayerId(4)] };
    }
}
