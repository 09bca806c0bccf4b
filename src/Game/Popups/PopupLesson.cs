using Noxa.Ui;

namespace Noxa;

/// <summary>Lets the owl explain something on a popup, as soon as what it points at has come to rest.</summary>
public sealed class PopupLesson : Component
{
    private GameBoardTutorialController? controller;

    public bool IsActive => controller is { IsActive: true };

    /// <returns>False when the player has seen it before, and nothing else is being explained.</returns>
    public bool Begin(string script)
    {
        controller ??= SceneObject.Add(new GameBoardTutorialController { SpeaksOverPopups = true });
        return controller.TutorialExistForName(script);
    }

    protected override void Update()
    {
        if (!IsActive || GetComponentInParent<PopupMotion>() is { IsShown: false }) return;
        controller!.AdvanceOverPopup(GetComponentInParent<PopupIdentifier>()?.Popup is { IsOpen: true });
    }
}
