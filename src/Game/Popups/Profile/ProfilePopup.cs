/*
 * Builds the profile popup and ties its widgets to MyProfilePopupConfigurator. The configurator is
 * made first, because Main, NameEntry and Faces each build a page, store widgets in its fields and
 * hook its methods to their buttons. The frame customizer comes after them, as it needs the scene
 * objects of the finished pages. FilledBy then hands the configurator to the popup.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The player's name and picture; a page for writing the one, and a page for choosing the other.</summary>
public static class ProfilePopup
{
    public const string Name = "PopupMyProfile";

    /// <summary>
    /// The configurator's AddChoice makes one of these for each url. The check mark is both stored
    /// as the avatar's Tick and hung in its corner within the same expression.
    /// </summary>
    private static readonly Template Choice = new("Choice", () =>
    {
        var avatar = Avatar(156).Named("Choice");
        avatar.GetComponent<TooltipController>()!.Enabled = false;
        return avatar.Containing(avatar.Tick = Picture(Pictures.Interface.Check, 64).At(Corner.BottomRight, -32, -32).SceneObject)
            .SceneObject;
    });

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var profile = new MyProfilePopupConfigurator
        {
            AvatarTemplate = Choice,
            UpdateMyProfileAction = new UpdateMyProfile { LoadingScene = LoadingPopupScene.Name },
            NotSavedAction = ActionTemplates.ShowNoInternet,
            TutorialController = new GameBoardTutorialController { SpeaksOverPopups = true },
        };
        // Only the main page starts awake; Configure may still switch to the name page.
        var (main, name, faces) = (Main(profile), NameEntry(profile).Asleep(), Faces(profile).Asleep());
        // The place of each true flag is the page's number: main 1, name 2, faces 3. These must
        // agree with the frame constants of the configurator.
        profile.FrameSwitcher = new PopupFrameCustomizer
        {
            TotalFrames = 3,
            Customs = [new(main.SceneObject, true), new(name.SceneObject, false, true), new(faces.SceneObject, false, false, true)],
        };
        return Popup("popup.my_profile.header", main, name, faces).With(profile.FrameSwitcher).With(profile.TutorialController).Closable()
            .FilledBy(profile);
    }

    private static Stack Main(MyProfilePopupConfigurator profile)
    {
        // Must be set before the portrait, which takes it as its child. The picture given here is
        // also what the configurator falls back on when an avatar is missing.
        profile.Avatar = Picture(Pictures.Interface.Person, 202).Named("Face").At(Corner.Middle);
        var portrait = Touchable(Picture(Pictures.Interface.AvatarGold, 240).Named("Portrait")
            .Containing(profile.Avatar, Pencil().At(Corner.BottomRight, -32, -36))).Does(profile.ShowAvatarsList);
        var name = Touchable(Inset(PersonName(420, out profile.NameField, 40).At(Corner.Middle, -24, 0), Pencil().At(Corner.Right, -48))
            .Named("OwnName").Size(576, 96)).Does(profile.SwitchToInputPopup);
        profile.ContinueButton = MainButton("button.continue").Named("Continue").Size(448, 120).Does(profile.CompleteSetup);
        // One chevron serves both arrows, turned by 180 degrees for the way back.
        return Column(24,
            Row(32, Step("Previous", 180).Does(profile.PreviousId), portrait, Step("Next", 0).Does(profile.NextId)).Named("Portraits"),
            name, Say("popup.my_profile.description", Lettering.Caption).Wrap().FillWidth(), profile.ContinueButton);
    }

    private static Stack NameEntry(MyProfilePopupConfigurator profile)
    {
        // The field shares its placeholder key and longest length with IsCorrectNameProvided, so
        // what it allows and what the check accepts don't drift apart.
        profile.NameInputField = Field(MyProfilePopupConfigurator.PlaceHolderKey, MyProfilePopupConfigurator.LongestName);
        profile.NameInputField.OnValueChanged = profile.OnNameInputChanged;
        profile.NameContinueButton = MainButton("button.ok").Named("SaveName").Size(320, 112).Does(profile.CompleteNameInput);
        // The text handed over is ignored, since SubmitName goes by the state of the button.
        profile.NameInputField.OnSubmitted = _ => profile.SubmitName();
        return Column(24,
            Figure(Pictures.Elements.HamsterLarge, 180), Explain("popup.my_profile.ask_name"), profile.NameInputField,
                profile.NameContinueButton);
    }

    private static Stack Faces(MyProfilePopupConfigurator profile)
    {
        // RefreshCurrentPick works out rows from the same constant; another number of columns here
        // would make it scroll to the wrong row.
        var grid = Grid(MyProfilePopupConfigurator.AvatarsInRow, 20);
        // The choices are hung in the grid, while the scroll position is set on the area around
        // it, so the configurator gets both.
        var list = Scrolling(0, grid).Height(620);
        (profile.AvatarsList, profile.AvatarsScrollRect) = (grid.Transform, list.SceneObject.GetComponentInChildren<ScrollArea>(true)!);
        // The random button only moves the tick and the list; nothing becomes the current picture
        // until OK is pressed.
        return Column(24, list, Row(16,
            PictureButton(Pictures.Interface.Retry, "popup.my_profile.random").Named("Random").Size(280, 104).Does(profile.PickRandom),
            MainButton("button.ok", 48).Named("SavePicture").Size(280, 104).Does(() => profile.GoBackToMain(saveAvatar: true))));
    }

    private static Image Pencil() =>
        Picture(Pictures.Interface.Slot, 68).Containing(Picture(Pictures.Interface.Pencil, 40).At(Corner.Middle));

    private static Button Step(string name, float turn) => RoundButton(Picture(Pictures.Interface.Chevron, 44).Turn(turn), 88).Named(name);
}
