using System.Numerics;
using Noxa.Ui;

namespace Noxa;

/// <summary>Lets the owl explain something on a popup, as soon as what it points at has come to rest.</summary>
public sealed class PopupLesson : Component
{
    /// <summary>From the screen's lower edge to the panel's, so that the owl doesn't cover the panel's last button.</summary>
    private const float RoomForOwl = 244;

    /// <summary>More would push the ribbon off the screen.</summary>
    private const float MostLift = 80;

    private GameBoardTutorialController? controller;
    private float lifted;

    public bool IsActive => controller is { IsActive: true };

    /// <returns>False when the player has seen it before, and nothing else is being explained.</returns>
    public bool Begin(string script)
    {
        controller ??= SceneObject.Add(new GameBoardTutorialController { SpeaksOverPopups = true });
        return controller.TutorialExistForName(script);
    }

    /// <summary>From the first frame on, so that nothing jumps when the owl comes.</summary>
    protected override void LateUpdate()
    {
        if (!IsActive || Transform.Parent is not RectTransform screen) return;
        var panel = (RectTransform)Transform;
        float below = panel.LocalPosition.Y + panel.Rect.Y - lifted - screen.Rect.Y;
        float step = Math.Clamp(RoomForOwl - below, 0, MostLift) - lifted;
        if (Math.Abs(step) < 0.5f) return;
        lifted += step;
        panel.AnchoredPosition += new Vector2(0, step);
    }

    protected override void Update()
    {
        if (!IsActive || GetComponentInParent<PopupMotion>() is { IsShown: false }) return;
        controller!.AdvanceOverPopup(GetComponentInParent<PopupIdentifier>()?.Popup is { IsOpen: true });
    }
}
