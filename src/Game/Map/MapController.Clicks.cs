using System.Numerics;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>What a click on the map does.</summary>
public sealed partial class MapController
{
    public delegate void ButtonClickedCallback();

    /// <param name="hit">What was clicked, or nothing.</param>
    public delegate void MapClickedCallback(Transform? hit);

    /// <summary>Shows new players how the journey goes on.</summary>
    public const string JourneyTutorial = "mapContinueJourney";

    private const int TutorialLevel = 2;

    /// <summary>A tutorial waits for these clicks.</summary>
    public static event ButtonClickedCallback? OnUiButtonClicked;

    public static event MapClickedCallback? OnMapClicked;

    public static GameBoardTutorialController? MapTutorialController => Instance?.tutorial;

    /// <returns>Whether the map has a tutorial of that name and began it.</returns>
    public static bool ActivateTutorial(string name) => MapTutorialController?.TutorialExistForName(name) ?? false;

    /// <summary>While a tutorial talks, the map holds still and hears only the click that it wants.</summary>
    private void FollowTutorial(GameBoardTutorialController tutorial)
    {
        tutorial.UpdateState();
        if (!tutorial.WantsUIButtonClick) return;
        // It asks for the button that Enter presses.
        if (Input.GetKeyDown(KeyCode.Return) && Flow.instance?.CurrentAction is not PopupBase && tutorial.CurrentIs(JourneyTutorial))
            PlayOn(GetComponentInChildren<MapPlayBeacon>()!);
        if (Input.GetMouseButton(0)) PrevMousePos = new Vector3(Input.mousePosition, 0);
        if (!Input.GetMouseButtonUp(0) || !IsTracking) return;
        ClickOnMap();
        ResetTracking();
    }

    private void ClickOnMap()
    {
        if (MoveDistanceWhilePressed >= MoveDistanceClickThreshold) return;
        var place = MapCamera.ScreenToWorld(Input.mousePosition);
        var hit = MapTarget.Find(new Vector2(place.X, place.Y));
        OnMapClicked?.Invoke(hit?.Transform);
        if (hit is null) return;

        if (hit.GetComponent<EpisodeLockController>() is { } gate)
        {
            gate.LockClicked();
            return;
        }
        if (hit.GetComponent<LevelPinController>() is { } pin)
        {
            if (pin.GetLevelForPin().ToInt() == TutorialLevel) OnUiButtonClicked?.Invoke();
            pin.PlayLevel();
        }
        if (hit.GetComponent<MapAvatar>() is { } avatar)
        {
            if (avatar.HasHeartAt(place.AsVector2())) avatar.AvatarController.SendLife(avatar);
            else avatar.OnClickAvatar();
        }
        if (hit.GetComponent<MapPlayBeacon>() is { } beacon) PlayOn(beacon);
    }

    private void PlayOn(MapPlayBeacon beacon)
    {
        if (tutorial?.CurrentIs(JourneyTutorial) == true) OnUiButtonClicked?.Invoke();
        beacon.PlayLevel();
    }
}
