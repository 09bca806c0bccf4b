/*
 * Takes pictures of team and profile screens, each set up by a named Scene in a table. SavePicture
 * looks the scene up, starts a development server filled by Team and then a game in the sandbox
 * that talks to it. It plays the scene in a fixed order: connecting, Join, the way to the map, the
 * scene's clicks, help from friends, its Then action, the clicks in After and those of the caller.
 * Only then is the picture saved, and the errors the game gathered go to the error stream.
 */
using Noxa.Engine;
using Noxa.Sandbox;
using Noxa.Server;
using Noxa.StateFlow;

namespace Noxa.Gallery;

/// <summary>The screens of the team and of the player's profile, in the sandbox.</summary>
public static class Teammates
{
    /// <summary>
    /// The level of a scene that sets none; TeamLocked goes down to 8 instead.
    /// </summary>
    private const int MemberLevel = 14;

    private static readonly string[] Faces = ["fox", "bear", "rabbit", "frog", "cat", "penguin", "dog", "pig", "panda", "sheep", "mouse"];

    /// <summary>
    /// Must stand above All: the static fields are set in the order of the text, and each Scene
    /// made there reads People.Length for its Friends. The names mix lengths, scripts, markup and a
    /// format placeholder, to try the layout and the escaping.
    /// </summary>
    private static readonly string[] People =
    [
        "Marta Fenn", "Oskar Brook", "Ida", "Christopher-Alexander Jones", "Юлия Соколова", "<b>Pim</b> {0}", "Änne Öhlund", "Theo Quill",
        "Juno Marsh", "WWWWWWWWWWWWWWWWWWWWWWWWWWWW", "Lou Tarn", "Bo Wren", "Edda Moss", "Finn Gale",
    ];

    /// <summary>
    /// Clicks run before Then, and After runs once Then is done. So a scene that opens a popup by
    /// code puts the clicks inside it in After, as ProfilePictures does with Portrait. TeamTutorial
    /// needs Then as well, because Join has marked that tutorial as done and it must be undone
    /// before Team is clicked.
    /// </summary>
    private static readonly Dictionary<string, Scene> All = new()
    {
        ["TeamButton"] = new(IsMember: true),
        ["TeamWeek"] = new(IsMember: true, "Team"),
        ["TeamConnected"] = new(IsMember: true, "Team") { IsConnected = true },
        ["TeamNews"] = new(IsMember: true, "Team", "Tabs/News"),
        ["TeamPrize"] = new(IsMember: true) { Then = game => Occasions.Open(game, Prize()) },
        ["TeamRequests"] = new(IsMember: true, "Team", "Tabs/Requests"),
        ["TeamAsked"] = new(IsMember: true, "Team", "Tabs/Requests", "Ask") { IsHelped = true },
        ["TeamFriends"] = new(IsMember: true, "Team", "Tabs/Friends"),
        ["TeamAlone"] = new(IsMember: true, "Team", "Tabs/Friends") { Friends = 0 },
        ["TeamSuggested"] = new(IsMember: true) { Then = game => Occasions.Open(game, Occasions.Make("TeamAsk")), After = ["Panel/Team"] },
        ["TeamTutorial"] = new(IsMember: true)
        {
            Then = _ => Tutorials.instance!.SetNotDone(OrvioTeam.OrvioTeamConfigurator.FirstLaunchTutorial), After = ["Team"],
        },
        ["TeamLost"] = new(IsMember: true) { Then = game => Occasions.Open(game, Occasions.Make("Lost")) },
        ["TeamLocked"] = new(IsMember: false, "Team") { Level = 8 },
        ["TeamUnlocked"] =
            new(IsMember: true) { Then = game => Occasions.Open(game, ActionTemplates.ShowTeamProgress.ShowOrvioTeamUnlocked!) },
        ["TeamBenefits"] = new(IsMember: false, "Team"),
        ["ProfileName"] = new(IsMember: false, "Team", "Continue"),
        ["ProfileFirst"] = new(IsMember: false, "Team", "Continue", "Close"),
        ["Profile"] = new(IsMember: true) { Then = game => Occasions.Open(game, ActionTemplates.ShowMyProfile) },
        ["ProfileConnected"] = new(IsMember: true, "Team", "Pinned/Row/Avatar", "Portrait") { IsConnected = true },
        ["ProfilePictures"] =
            new(IsMember: true) { Then = game => Occasions.Open(game, ActionTemplates.ShowMyProfile), After = ["Portrait"] },
    };

    /// <summary>
    /// The plus sign marks these names for the caller; SavePicture takes it off again before the
    /// lookup.
    /// </summary>
    public static IEnumerable<string> Names => All.Keys.Select(name => "+" + name);

    /// <summary>Each friend has won a level less this week than the one before; three ask for amulets, the others for lives.</summary>
    public static Scenario Team(int friends) => Scenario.Shipped.Only("team", "requests", "invitation").With(
        System.Text.Json.JsonSerializer.Serialize(new
        {
            friends = Enumerable.Range(0, friends).Select(i => new
            {
                id = i + 1, name = i < People.Length ? People[i] : $"Friend {i + 1}", avatar = Faces[i % Faces.Length] + ".png",
                socialId = $"{9001 + i}", level = 50 - i % 40, hats = i == 2
                    ? 5 : 0, winsAWeek = friends - i, asks = new[] { i < 3 ? 4 : 102 },
            }),
        }));

    /// <summary>The player has a name and a picture, and needs nothing explained.</summary>
    public static void Join(Rehearsal game, string name)
    {
        // Tutorials still open would come up over the screens to be pictured, so the three are
        // marked as done before the profile is set.
        foreach (string tutorial in (string[])
                 [QueueOrvioTeamProgressAction.UnlockTutorial, OrvioTeam.OrvioTeamConfigurator.FirstLaunchTutorial,
                     MyProfilePopupConfigurator.SetupTutorial])
            Tutorials.instance!.SetDone(tutorial);
        // ElementAt(2) takes the third picture, so at least three must be known.
        MyProfile.Instance!.SetProfile(name, PlayerAvatars.instance!.AllInGameAvatars.Keys.ElementAt(2), null);
        game.Host.WaitUntil(MyProfile.Instance.IsSetup, 10);
    }

    public static void SavePicture(string name, string file, string language, double wait, (int, int)? size, string? click)
    {
        // A name that isn't in the table throws here, before a server or a game is started.
        var scene = All[name.TrimStart('+')];
        // The server comes first because the game needs its address, and being declared first it
        // is also disposed last, after the game.
        using var server = new DevelopmentServer(new ServerOptions(ContentFolder.Root, Team(scene.Friends)));
        using var game = new Rehearsal(draws: true, size, new RunSetup().InSandbox(server.Url, new Level(scene.Level)));
        game.WaitForRest();
        Language.instance!.CurrentLang = language;
        if (scene.IsConnected)
        {
            game.Host.Click("Network/Connect");
            Company.AnswerSheet(game);
            game.Click("OK");
        }
        // Scenes without membership skip this, so their tutorials stay open and the player has no
        // name yet.
        if (scene.IsMember) Join(game, "Anna Reed");
        game.Click("Play");
        game.Host.Wait(2);
        // Whatever popups have come up on the map by now are closed, since the scene's paths start
        // from the bare map.
        Occasions.CloseAll(game);
        game.Click(scene.Clicks);
        if (scene.IsHelped) AskForMoreAndGetHelp(game, server);
        scene.Then?.Invoke(game);
        // The caller's clicks are split at commas and come last: "Close,Team" gives two clicks
        // after those of the scene. Null adds none.
        game.Click([.. scene.After, .. click?.Split(',') ?? []]);
        game.Host.Wait(wait);
        game.Host.TakePicture().SavePng(file);
        // Errors don't stop the picture, which is already written; they are only reported.
        foreach (string error in game.Errors) Console.Error.WriteLine(error);
    }

    private static void AskForMoreAndGetHelp(Rehearsal game, DevelopmentServer server)
    {
        // The player's own request must have reached the server before friends can answer it,
        // hence the wait. Ids 1 and 2 are the first two friends that Team writes, as ids start at
        // 1. The last call fetches the news, so that the help shows.
        Session.instance!.AskForItem(ProductId.ExtraEnergy, null);
        game.Host.Wait(1);
        server.Control("help", "friend=1");
        server.Control("help", "friend=2");
        Session.instance.RequestCenter(get: false, ProductId.Invalid, 0, null);
    }

    private static ItemPopup Prize()
    {
        // The product and the amount are set on the result of Copy, not on the template directly.
        var prize = DataAsset.Copy(ActionTemplates.ShowTeamReward);
        (prize.Product, prize.Amount) = (ProductId.GoldBar, 10);
        return prize;
    }

    /// <param name="IsMember">The player has chosen a name.</param>
    /// <param name="Clicks">From the map on.</param>
    private sealed record Scene(bool IsMember, params string[] Clicks)
    {
        public int Level { get; init; } = MemberLevel;

        /// <summary>
        /// With the 14 names of People, the first friend has 14 wins this week and the last has 1.
        /// </summary>
        public int Friends { get; init; } = People.Length;

        public bool IsConnected { get; init; }

        public bool IsHelped { get; init; }

        public Action<Rehearsal>? Then { get; init; }

        public string[] After { get; init; } = [];
    }
}
