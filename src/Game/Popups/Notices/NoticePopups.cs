/*
 * Builds the panels of the notices, one method for each scene name. Plain notices are complete
 * once built. The others create a configurator, put the widgets it will change into its fields,
 * and pass it to FilledBy, so that its Configure can later fit the panel to the action being
 * shown. Gift and ProposalButton build the parts that messages and proposals need; the class
 * itself keeps no state.
 */
using Noxa.Assets;
using Noxa.Design;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Popups that tell the player one thing.</summary>
public static class NoticePopups
{
    /// <summary>
    /// Each name ties a Build method to its scene through the attribute. Code elsewhere asks for a
    /// popup by the same constant, as TermsPopupConfigurator does with Reading.
    /// </summary>
    public const string Error = "PopupError";
    public const string SaveFailed = "PopupSaveFailed";
    public const string NoInternet = "PopupNoInternet";
    public const string Quit = "PopupQuit";
    public const string LeaveLevel = "PopupQuitLevel";
    public const string Terms = "PopupTerms";
    public const string Reading = "PopupReading";
    public const string Message = "PopupMessage";
    public const string Proposal = "PopupProposal";
    public const string Update = "PopupUpdate";

    [Scene(Error)]
    public static PopupPanel BuildError() =>
        Popup("popup.error.header", Picture(Pictures.Interface.CloudSad, 220), Explain("popup.error.description"), Okay());

    [Scene(SaveFailed)]
    public static PopupPanel BuildSaveFailed() => Popup("popup.save_failed.header",
        Picture(Pictures.Interface.CloudSad, 220), Explain("popup.save_failed.description").Height(192), Okay());

    [Scene(NoInternet)]
    public static PopupPanel BuildNoInternet() =>
        Popup("popup.no_internet.header",
            Picture(Pictures.Interface.SignalOff, 180).Color(Palette.Caption), Explain("popup.no_internet.description"), Okay());

    [Scene(Quit)]
    public static PopupPanel BuildQuit()
    {
        // QuitPopupConfigurator looks up the QuitButtonController on this very button when it
        // awakes, so the two have to stay together.
        var leave = PlainButton("button.yes").Named("Leave").Size(280, 96).With(new QuitButtonController()).With(new OffLimitsToMonkeys());
        return Popup("popup.quit.header",
            Figure(Pictures.Elements.Hamster, 200), Explain("popup.quit.description"),
            Row(16, leave, MainButton("button.no", 40).Named("Stay").Size(280, 96).ClosesPopup()).Align(Align.Center))
            .Closable().FilledBy(new QuitPopupConfigurator { LeaveButton = leave });
    }

    [Scene(LeaveLevel)]
    public static PopupPanel BuildLeaveLevel()
    {
        // The broken heart is the picture for a lost life; the configurator swaps it when leaving
        // is free.
        var (heart, price) = (Picture(Pictures.Interface.HeartBroken, 190), Explain("popup.quit_level.description"));
        // The places sleep until the configurator wakes one for each stake besides a life. Three
        // places mean that a fourth such stake would have no icon.
        var things = Enumerable.Range(0, 3).Select(_ => Make<ItemSpawner>("Thing").Size(104, 104).Asleep()).ToArray();
        // A game that is tried from the editor costs nothing.
        var stakes = Row(12, [heart, .. things]).Align(Align.Center).Height(190).With(new LevelEditorVisibility());
        // Icons and price both carry LevelEditorVisibility, while the buttons and options do not
        // depend on it.
        return Popup("popup.quit_level.header", stakes, price.With(new LevelEditorVisibility()),
            Row(16,
                PlainButton("button.yes").Named("Leave").Size(280, 96).With(new LeaveLevelButton()).ClosesPopup(),
                MainButton("button.no", 40).Named("Stay").Size(280, 96).ClosesPopup()).Align(Align.Center),
            Inset(Row(56, SoundOption(), MusicOption(), FullScreenOption()).Align(Align.Center)).Height(112))
            .Closable()
            .FilledBy(new LeaveLevelPopupConfigurator { Heart = heart, Things = things, Price = price.GetComponent<LocalizedText>()! });
    }

    [Scene(Terms)]
    public static PopupPanel BuildTerms()
    {
        // Created before the panel, because the buttons below are bound to its methods.
        var configurator = new TermsPopupConfigurator();
        var (welcome, changed) = (Explain("popup.terms.description"), Explain("popup.terms.changed"));
        // The two flags stand for frames 1 and 2, the Welcome and Changed of
        // TermsPopupConfigurator: the first text shows only in frame 1, the second only in frame
        // 2. New frames there need a further flag here.
        configurator.Frames =
            new PopupFrameCustomizer { Customs = [new(welcome.SceneObject, true, false), new(changed.SceneObject, false, true)] };
        // Has no close button, and reading the terms does not close it either: the way out is
        // AcceptTerms, which waits for the other consents.
        var panel = Popup("popup.terms.header",
                Figure(Pictures.Characters.Guide, 240), welcome, changed,
                Row(16,
                    PlainButton("popup.terms.use", 30).Named("Use").Height(88).Does(configurator.OpenTermsOfUse),
                    PlainButton("popup.terms.privacy", 30).Named("Privacy").Height(88).Does(configurator.OpenPrivacyPolicy)),
                MainButton("popup.terms.accept", 48).Named("Accept").Size(480, 120).Does(configurator.AcceptTerms))
            .With(configurator.Frames);
        // The title exists only once the panel is built, so it is handed over afterwards.
        configurator.Header = panel.Title;
        return panel.FilledBy(configurator);
    }

    [Scene(Reading)]
    public static PopupPanel BuildReading()
    {
        // These terms are just the words to start with; a ReadTextPopup replaces both header and
        // text, which is how the privacy policy uses the same panel.
        var text = Say("terms.use.text", Lettering.Label with { Size = 28 }).Wrap().Left().FillWidth();
        var panel = Popup("terms.use.header", Scrolling(0, text).Height(640), Okay()).Closable();
        return panel.FilledBy(new ReadTextConfigurator { Header = panel.Title, Text = text.GetComponent<LocalizedText>() });
    }

    [Scene(Message)]
    public static PopupPanel BuildMessage()
    {
        var configurator = new MessageToTheUserPopupConfigurator();
        var (guide, reward) = (Figure(Pictures.Characters.Guide, 240), Gift(configurator));
        // Empty, since the message always brings its own description.
        var text = Explain("").Height(144);
        // A click both opens the message's link and closes the popup.
        var okay = MainButton("button.ok", 40).Named("OK").Size(448, 112).Does(configurator.OpenUrlIfNotNull).ClosesPopup();
        var panel = Popup("popup.message.header", guide, reward, text, okay).Closable();
        (configurator.HeaderText, configurator.DescriptionText) = (panel.Title, text.GetComponent<LocalizedText>());
        // The label is made inside MainButton, so it has to be looked up among the button's
        // children.
        configurator.ButtonText = okay.SceneObject.GetComponentInChildren<LocalizedText>();
        configurator.MascotArmature = guide.SceneObject;
        return panel.FilledBy(configurator);
    }

    [Scene(Proposal)]
    public static PopupPanel BuildProposal()
    {
        var configurator = new ContentSuggestionPopupConfigurator();
        var (guide, reward) = (Figure(Pictures.Characters.Guide, 200), Gift(configurator));
        var picture = Area(Color.White).Named("Picture");
        picture.PreserveAspect = true;
        // Keeps its place out of the layout until the picture has been fetched; Show in the
        // configurator wakes it.
        picture.FillWidth().Height(280).Asleep();
        var text = Explain("").Height(144);
        var buttons = Column(16).Named("Buttons");
        // Holder is the column itself, which SpawnButtons empties before filling, so nothing else
        // should be put into it.
        configurator.ButtonSpawner = buttons.SceneObject.Add<ContentSuggestionButtonSpawner>(it =>
        {
            it.Holder = buttons.Transform;
            it.NormalButtonTemplate = ProposalButton("Open", () => BlueButton(Say("button.ok", Lettering.OnBlue with { Size = 40 })));
            it.MessengerButtonTemplate = ProposalButton("Send", () => PlainButton("button.ok", 40));
        });
        // There is no fixed button here, and the configurator's ButtonText stays unset: the
        // spawned buttons have labels of their own.
        var panel = Popup("popup.message.header", guide, reward, picture, text, buttons).Closable();
        (configurator.HeaderText, configurator.DescriptionText) = (panel.Title, text.GetComponent<LocalizedText>());
        (configurator.MascotArmature, configurator.ImageHolder) = (guide.SceneObject, picture);
        return panel.FilledBy(configurator);
    }

    [Scene(Update)]
    public static PopupPanel BuildUpdate()
    {
        var configurator = new AppUpdateConfigurator();
        var get = MainButton("popup.update.get", 40).Named("Get").Size(448, 112).Does(configurator.Click);
        // Closable has to come before panel.Close is read below. The configurator hides that
        // button when the update is forced and can be fetched.
        var panel = Popup("popup.update.header", Figure(Pictures.Characters.Guide, 240), Explain("popup.update.description"), get)
            .Closable();
        (configurator.CloseButton, configurator.GetButton) = (panel.Close!.SceneObject, get.SceneObject);
        return panel.FilledBy(configurator);
    }

    /// <summary>
    /// Sets the three reward fields of the configurator as well, so a caller only has to place the
    /// returned frame. Configure shows it only for a message with a product.
    /// </summary>
    private static RectTransform Gift(MessageToTheUserPopupConfigurator configurator)
    {
        var (icon, amount) = (Make<ProductIcon>("Gift").Size(180, 180).At(Corner.Middle), PrizeAmount().At(Corner.Middle, 156, 40));
        var frame = RewardPopups.Shine(icon, amount);
        (configurator.RewardFrame, configurator.RewardIcon, configurator.RewardAmountText) = (frame.SceneObject, icon, amount);
        return frame;
    }

    /// <summary>
    /// Takes a function instead of a button, so that the template makes a new one when it is run.
    /// </summary>
    private static Template ProposalButton(string name, Func<Button> make) => new(name, () =>
    {
        var button = make().Named(name).Size(448, 104);
        // Searches inactive objects too, so the label is found even if the button is not awake
        // yet.
        var words = button.SceneObject.GetComponentInChildren<LocalizedText>(includeInactive: true);
        return button.With(new ContentSuggestionButtonConfigurator { ButtonText = words }).ClosesPopup().SceneObject;
    });
}
