/*
 * Shows covers that open and close as the rules flip their GroupSwitcher. Each update compares the
 * element's IsActive with the state last shown, and on a difference switches the parts and plays
 * motion and sound. Subclasses only say, in ShowClosed, which way their parts turn. Tips use the
 * same ShowClosed, but leave the remembered state alone.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Closes its cell and opens it again in turn with its group.</summary>
public abstract class GroupSwitcherView : CoverView
{
    /// <summary>
    /// The state last shown, which may lag behind the property of the same name that reads the
    /// rules.
    /// </summary>
    private bool isActive;

    private bool IsActive => ((GroupSwitcher)BaseElement).IsActive;

    public override bool IsTransparent() => !IsActive;

    public override void SetupForTip() => ShowClosed(true);

    public override void ActivateByTip()
    {
        ShowClosed(false);
        PlayAnimation("active2");
    }

    public override void ResetActivationByTip()
    {
        ShowClosed(true);
        PlayAnimation("active1");
    }

    protected abstract void ShowClosed(bool isClosed);

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        ShowClosed(isActive = IsActive);
    }

    /// <summary>A board may have dozens of them, and they switch with every move: nobody waits for that.</summary>
    protected override void OnUpdate(bool isOnBoard)
    {
        // A flip during collection is not lost: isActive keeps its old value, so the first update
        // after it still sees the difference.
        if (IsActive != isActive && !IsCurrentlyCollected)
        {
            ShowClosed(isActive = IsActive);
            PlayAnimation(isActive ? "active1" : "active2", AudioClip.Named(BaseElement is Climber ? Sounds.Climb : Sounds.Switch));
        }
        base.OnUpdate(isOnBoard);
    }
}

[ViewOf(ElementType.Climber)]
public sealed class ClimberView : GroupSwitcherView
{
    protected override void ShowClosed(bool isClosed) => Parts.Switch(isOn: isClosed);
}

[ViewOf(ElementType.MetalHead)]
public sealed class MetalHeadView : GroupSwitcherView
{
    public override bool ShouldOverflowZMask() => true;

    /// <summary>
    /// Here the part is on while the cell is open, the reverse of the climber.
    /// </summary>
    protected override void ShowClosed(bool isClosed) => Parts.Switch(isOn: !isClosed);
}
