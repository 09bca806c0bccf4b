using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

internal static class RequestsTab
{
    private const float RowHeight = 128, MiddleWidth = 236, HelperSize = 44;

    private static readonly Template Helper = new("Step", () => Layers(
        Area(Color.White.WithAlpha(0.6f)).Named("Divider").Size(3, 22).At(Corner.Left), Avatar(HelperSize).At(Corner.Middle)).SceneObject);

    private static readonly Template Heart = new("Heart", () =>
    {
        var heart = Make<OrvioTeamHeartElement>("Heart").Size(HelperSize + 4, HelperSize + 4);
        heart.Shadow = Picture(Pictures.Interface.HeartEmpty).Fill().SceneObject;
        heart.Life = Picture(Pictures.Interface.Heart).Fill().SceneObject;
        return heart.Containing(heart.Shadow, heart.Life, heart.Avatar = Avatar(HelperSize).At(Corner.Middle)).FillWidth().SceneObject;
    });

    private static readonly Template ForItem = new("Request", () =>
    {
        var steps = Row().Fill((4, 0));
        var row =
            new OrvioTeamItemRequestEntryConfigurator { Progress = Bar().FillWidth(), StepTemplate = Helper, StepRoot = steps.Transform };
        return Request(row, row.Progress.Containing(steps));
    });

    private static readonly Template ForLives = new("Request", () =>
    {
        var hearts = Row().Height(HelperSize + 4);
        return Request(new OrvioTeamLifeRequestEntryConfigurator { HeartTemplate = Heart, HeartRoot = hearts.Transform }, hearts);
    });

    private static readonly Template ForAll = new("HelpAll", () =>
    {
        var words = Say("popup.orvio_team_request.super_description", Lettering.Label with { Size = 24 }).Left().Wrap().FillWidth()
            .Height(68);
        var row = new OrvioTeamSuperRequestEntryConfigurator
        {
            Description = words.GetComponent<LocalizedText>()!, Avatars = [.. Enumerable.Range(0, 5).Select(_ => Avatar(56))],
        };
        var faces = Row(-12, [.. row.Avatars]).Align(Align.Start);
        return GoldCard(Row(12, row.Item = Item(84), Column(4, faces, words),
            ActionButton(row, "popup.orvio_team_request.super_button", out _)).Fill((12, 0)))
            .Named("HelpAll").Height(160).With(row).SceneObject;
    });

    public static OrvioTeamRequestsConfigurator Build()
    {
        var one = Say("popup.orvio_team_request.ask_one", Lettering.Label with { Size = 28 }, "");
        var several = Say("popup.orvio_team_request.ask", Lettering.Label with { Size = 28 });
        var tab = new OrvioTeamRequestsConfigurator
        {
            RequestTemplate = ForItem, LifeRequestTemplate = ForLives, SuperRequestTemplate = ForAll,
            AskDescription = one.GetComponent<LocalizedText>(),
            ButtonSwitcher = Make<FrameSwitcher>("Asks").FillWidth().Height(160).Containing(Asks(one, 1), Asks(several, 2)),
        };
        var arrow = Picture(Pictures.Interface.Pointer, 88).Turn(180).At(Corner.Middle, 0, 84)
            .With(new Floating { Height = 12, Seconds = 0.9f });
        tab.Arrow = Layers(arrow).Named("Arrow").Size(1, 1).At(Corner.Middle).Asleep().SceneObject;
        Column(16, tab.ButtonSwitcher,
            TeamPopup.List(out tab.ContentHolder, out tab.Empty, Pictures.Interface.Gift, "popup.orvio_team_request.empty"), tab.Arrow)
            .Fill().With(tab);
        return tab;
    }

    private static Stack Asks(Text words, int buttons) =>
        Column(12, words.FillWidth().Height(40), Row(16, [.. Enumerable.Range(0, buttons).Select(_ => (Node)AskButton())])).Fill();

    private static Button AskButton()
    {
        var name = Say("popup.orvio_team_request.ask_button", Lettering.OnBlue with { Size = 26 }, "").FillWidth().Height(36);
        var clock = Write("", Lettering.OnBlue with { Size = 26 }).FillWidth().Height(32);
        var ask = new OrvioTeamAskButtonConfigurator
        {
            AskText = name.GetComponent<LocalizedText>()!, Item = Item(68), Counter = new TimeCountdown { TimeCounter = clock },
            NoInternetConnection = ActionTemplates.ShowNoInternet,
        };
        var (words, busy) = (Column(name, clock.With(ask.Counter)), Busy(64));
        ask.FrameSwitcher = Loads(words, busy);
        return ask.Button = BlueButton(ask.Item, words, busy).Named("Ask").Size(280, 104).With(ask.FrameSwitcher).With(ask)
            .Does(ask.OnClick);
    }

    private static SceneObject Request(OrvioTeamRequestEntryConfigurator row, Node progress)
    {
        row.OnRequestGet = ActionTemplates.TakeFromTeam;
        var name = PersonName(MiddleWidth, out row.RequestDescription, 28).Left();
        var middle = Column(4, name, Row(8, row.Item = Item(60), progress)).Width(MiddleWidth);
        row.Background = PersonRow(row.PlayerAvatar = Avatar(84), middle, ActionButton(row, "", out row.ButtonText)).Height(RowHeight);
        return row.Background.With(row).SceneObject;
    }

    private static Button ActionButton(OrvioTeamRequestEntryBase row, string key, out LocalizedText word)
    {
        var (text, busy) = (Say(key, Lettering.OnGreen with { Size = 28 }), Busy(56));
        (word, row.FrameSwitcher, row.OnNoInternetAction) =
            (text.GetComponent<LocalizedText>()!, Loads(text, busy), ActionTemplates.ShowNoInternet);
        return row.ActionButton = PriceButton(text, busy).Named("Act").Size(144, 80).With(row.FrameSwitcher).Does(row.OnClick);
    }

    private static PopupFrameCustomizer Loads(Component usual, Component busy) =>
        new() { Customs = [new(usual.SceneObject, true, false), new(busy.SceneObject, false, true)] };
}
