/*
 * Moves the popup between its main, name and picture pages and sends changes to the server.
 * Configure closes the popup if the pictures aren't ready; otherwise it fills the list through
 * HandleAvatars, which ShowMain and UpdateProfile depend on, and opens the main page or, for a
 * newcomer, the name page. Both the name page and the continue button save through UpdateProfile,
 * and the callback given to it decides by the server's answer where the player goes next.
 */
using Noxa.Design;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Lets the player choose a name and a picture. A newcomer begins with the name, and gets one made up rather than none.</summary>
public sealed partial class MyProfilePopupConfigurator : PopupConfigurator
{
    public const string PlaceHolderKey = "popup.my_profile.enter_name1";
    public const string SetupTutorial = "PopupMyProfileSetup", WrongNameTutorial = "PopupMyProfileWrongName";
    public const int LongestName = 63;

    private const int ShortestName = 2;
    /// <summary>
    /// Pages count from 1, in the order of the flags that ProfilePopup gives the frame customizer.
    /// </summary>
    private const int MainFrame = 1, NameFrame = 2, AvatarFrame = 3;

    public GameBoardTutorialController TutorialController = null!;
    public PopupFrameCustomizer FrameSwitcher = null!;
    public Button ContinueButton = null!, NameContinueButton = null!;
    public InputField NameInputField = null!;
    public TextShortener NameField = null!;
    public UpdateMyProfile UpdateMyProfileAction = null!;

    /// <summary>Says why the popup has closed with nothing changed.</summary>
    public FlowAction? NotSavedAction;

    private InteractivePopup? popup;
    private bool showTutorial;
    private bool isShown;

    protected override bool CanConfigure => true;

    private static IMyProfile Profile => MyProfile.Instance!;

    /// <summary>What the server has accepted; never what was merely written.</summary>
    private static string OwnName => Profile.IsSetup() ? Profile.GetName()! : "";

    private static string PlaceHolder => Texts.instance!.Get(PlaceHolderKey);

    /// <summary>
    /// Takes 2 to 63 characters and refuses the placeholder in any casing. Spaces count, so callers
    /// trim first.
    /// </summary>
    public static bool IsCorrectNameProvided(string name) =>
        name.Length is >= ShortestName and <= LongestName && !name.Equals(PlaceHolder, StringComparison.InvariantCultureIgnoreCase);

    public override void OnPopupShowed() => isShown = true;

    public void SwitchToInputPopup()
    {
        FrameSwitcher.Show(NameFrame);
        // The value goes to the field and to the check together; a newcomer's name is empty, so
        // the button starts disabled.
        OnNameInputChanged(NameInputField.Value = OwnName);
        EventSystem.Current?.Select(NameInputField.SceneObject);
    }

    public void OnNameInputChanged(string text) => NameContinueButton.Interactable = IsCorrectNameProvided(text.Trim());

    /// <summary>While the name won't do, the player goes on writing.</summary>
    public void SubmitName()
    {
        if (NameContinueButton.Interactable) NameContinueButton.Click();
        else EventSystem.Current?.Select(NameInputField.SceneObject);
    }

    public void CompleteNameInput()
    {
        string name = NameInputField.Value.Trim();
        if (!Profile.IsSetup())
        {
            // The close button leads here too, with whatever the field holds, so the name is
            // checked again.
            if (!IsCorrectNameProvided(name)) name = NameInputField.Value = RandomNameGenerator.Generate();
            PickRandom();
            // PickRandom moves only the temporary index, while UpdateProfile sends the current
            // one.
            _currentSelectedAvatarIndex = _tempSelectedAvatarIndex;
        }
        // Stops a second press while the answer is awaited; typing or reopening the page sets the
        // button anew.
        NameContinueButton.Interactable = false;
        UpdateProfile(name, result => OnNameUpdated(result, fallback: false));
    }

    public void CompleteSetup()
    {
        ContinueButton.Interactable = false;
        // Only the picture can differ here, so the accepted name is sent along as it is.
        UpdateProfile(OwnName, result =>
        {
            if (result == MyProfileResult.Success) Actions.CloseThisPopup();
            else if (result == MyProfileResult.NameRejected) TutorialController.TutorialExistForName(WrongNameTutorial);
            else GiveUp();
        });
    }

    protected override void Configure(object? action)
    {
        popup = action as InteractivePopup;
        if (PlayerAvatars.instance is not { AllInGameAvatars.Count: > 0 } avatars || !avatars.IsReady() || avatars.HasError())
        {
            Actions.CloseThisPopup();
            return;
        }
        ConfigureCloseButtons(OnClose, includeInactive: true);
        showTutorial = Tutorials.instance?.IsDone(SetupTutorial) == false;
        HandleAvatars(avatars);
        if (Profile.IsSetup()) ShowMain();
        else SwitchToInputPopup();
    }

    protected override void Update()
    {
        if (isShown) TutorialController.AdvanceOverPopup(popup?.IsOpen == true);
    }

    private void ShowMain(bool mayExplain = true)
    {
        FrameSwitcher.Show(MainFrame);
        NameField.SetShortText(Profile.IsSetup() ? OwnName : PlaceHolder);
        ContinueButton.Interactable = Profile.IsSetup();
        LoadAvatar();
        // Stays true until the tutorial has been found, so a later visit to the main page tries
        // again.
        if (showTutorial && mayExplain) showTutorial = !TutorialController.TutorialExistForName(SetupTutorial);
    }

    private void UpdateProfile(string name, Action<MyProfileResult> onResult)
    {
        // Works on a copy, so the name, picture and callback of one request don't stay in the
        // shared action.
        var update = DataAsset.Copy(UpdateMyProfileAction);
        (update.Username, update.Avatar, update.OnResult) = (name, GetSelectedAvatar(), onResult);
        Flow.instance!.StartAction(update);
    }

    /// <param name="result">The server's answer.</param>
    /// <param name="fallback">The name was made up because the player's own had been refused.</param>
    private void OnNameUpdated(MyProfileResult result, bool fallback)
    {
        // A made-up name is tried only once. A newcomer's refused name leads to a generated one
        // with fallback true; if that is refused as well, isRefused is false and the result is no
        // success, so the popup gives up. A player who already has a name keeps it and returns to
        // the main page.
        bool isRefused = result == MyProfileResult.NameRejected && !fallback;
        if (result != MyProfileResult.Success && !isRefused) GiveUp();
        else if (isRefused && !Profile.IsSetup())
            UpdateProfile(RandomNameGenerator.Generate(), next => OnNameUpdated(next, fallback: true));
        else
        {
            ShowMain(mayExplain: !isRefused && !fallback);
            if (isRefused || fallback) TutorialController.TutorialExistForName(WrongNameTutorial);
        }
    }

    private void GiveUp() => Actions.CloseThisPopupAndRunAction(NotSavedAction);

    private void OnClose()
    {
        // Closing means leaving only on the main page. For a newcomer on the name page it counts
        // as finishing the name, and elsewhere it leads back to the main page with nothing saved.
        if (FrameSwitcher.Current == MainFrame) Actions.CloseThisPopup();
        else if (FrameSwitcher.Current == NameFrame && !Profile.IsSetup()) CompleteNameInput();
        else ShowMain();
    }
}
