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

    private static readonly RewardItem[] Gifts = [new(ProductId.GoldBar, 10), new(ProductId.Immortality, 30)];

    private static readonly Dictionary<string, Action<Rehearsal, DevelopmentServer>> All = new()
    {
        ["Map"] = (_, _) => { },
        ["Play"] = Opens(() => Occasions.Make("Play")),
        ["Won"] = Opens(() => Occasions.Make("Won")),
        ["WonCoins"] = Opens(() => Occasions.Make("WonCoins")),
        ["Lost"] = Opens(() => Occasions.Make("Lost")),
        ["EpisodeDone"] = Opens(() => Occasions.Make("EpisodeDone")),
        ["Lives"] = Opens(() => ActionTemplates.ShowNoLives),
        ["Settings"] = Opens(() => ActionTemplates.ShowSettings),
        ["Account"] = Opens(() => ActionTemplates.ShowAccount),
        ["Connected"] = Opens(() => ActionTemplates.Connect.OnSuccess!),
        ["NotConnected"] = Opens(() => ActionTemplates.Connect.OnFailure!),
        ["LoggedOut"] = Opens(() => ActionTemplates.Disconnect),
        ["SignedOut"] = Opens(() => ActionTemplates.SignOut),
        ["EmptyInbox"] = Opens(() => ActionTemplates.ShowInbox),
        ["Inbox"] = (game, server) =>
        {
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
            server.Use(realm => realm.Account(Player.instance!.Id.Id).Scores[PlayerLevel - 4] = 98_760);
            Synchronization.instance!.Synchronize(allEvents: true, force: true);
            Toplists.instance!.DebugResetLocal();
            Toplists.instance.GetForLevel(new Level(PlayerLevel - 4));
            game.Host.Wait(1);
            Occasions.Open(game, Overtaken(FriendPopups.Beaten));
        },
        ["Passed"] = Opens(() => Overtaken(FriendPopups.Passed)),
        ["Collection"] = Opens(() =>
        {
            foreach (long friend in (long[])[4, 5, 6]) ((IPlayerProfilesState)PlayerProfiles.instance!).Remove(new PlayerId(friend));
            return new InteractivePopup { Popup = FriendPopups.Collection };
        }),
        ["Invite"] = Opens(() => new ShowInvitePopup { Popup = InvitePopups.Invite, Rewards = [.. Gifts] }),
        ["InviteReward"] = Opens(() => new ShowInvitePopup { Popup = InvitePopups.Reward, Rewards = [.. Gifts] }),
        ["LinkCopied"] = Opens(() => ActionTemplates.ShowLinkCopied),
        ["Fanpage"] = Opens(() => ActionTemplates.SuggestFanpage),
        ["Like"] = Opens(() => new InteractivePopup { Popup = CommunityPopups.Like }),
        ["Group"] = Opens(() => new UrlImagePopup { Popup = CommunityPopups.Group, Url = "https://example.org" }),
        ["ChatBot"] = Opens(() => new UrlImagePopup { Popup = CommunityPopups.ChatBot, Url = "https://example.org" }),
    };

    /// <summary>These are what a player sees who has not logged in.</summary>
    private static readonly Dictionary<string, Action<Rehearsal, DevelopmentServer>> Alone = new()
    {
        ["Start"] = (game, _) =>
        {
            Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ToStartScreen));
            game.WaitForRest();
        },
        ["PlayAlone"] = Opens(() => Occasions.Make("Play")),
        ["PlayWithFriends"] = Opens(() => ActionTemplates.SuggestConnecting),
        ["SettingsAlone"] = Opens(() => ActionTemplates.ShowSettings),
    };

    public static IEnumerable<string> Names => All.Keys.Concat(Alone.Keys).Select(name => "+" + name);

    /// <summary>Answers the network's sheet, as soon as it is there.</summary>
    public static void AnswerSheet(Rehearsal game, string button = "Confirm", string? account = null)
    {
        game.Host.Wait(1);
        if (account is not null)
        {
            game.Host.Click("Accounts");
            game.Host.Click(account);
        }
        game.Host.Click(button);
        game.WaitForRest();
    }

    public static void SavePicture(string name, string file, string language, double wait, (int, int)? size, string? click)
    {
        name = name.TrimStart('+');
        using var server = new DevelopmentServer(new ServerOptions(ContentFolder.Root, Scenario.Shipped.Only("friends", "welcomeGold")));
        using var game = new Rehearsal(draws: true, size, new RunSetup().InSandbox(server.Url, new Level(PlayerLevel)));
        game.WaitForRest();
        Language.instance!.CurrentLang = language;
        if (All.ContainsKey(name))
        {
            game.Host.Click("Logins/Connect");
            AnswerSheet(game);
            game.Click("OK");
        }
        game.Click("Play");
        game.Host.Wait(2);
        Occasions.CloseAll(game);
        (All.GetValueOrDefault(name) ?? Alone[name])(game, server);
        game.Host.Wait(wait);
        if (click is not null)
        {
            game.Host.Click(click);
            game.Host.Wait(wait);
        }
        game.Host.TakePicture().SavePng(file);
        foreach (string error in game.Errors) Console.Error.WriteLine(error);
    }

    private static Action<Rehearsal, DevelopmentServer> Opens(Func<FlowAction> make) => (game, _) => Occasions.Open(game, make());

    private static FriendBeaten Overtaken(string popup)
    {
        LastPlayedLevel.instance!.Level = new Level(PlayerLevel - 4);
        return new FriendBeaten { Popup = popup, FriendIds = [new PlayerId(4)] };
    }
}
