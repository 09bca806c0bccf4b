using System.Numerics;

namespace Noxa.Design;

/// <summary>A balloon that the game itself moves, shows and hides, perhaps over a veil with a window.</summary>
public sealed class ToggleableTooltipController : Component
{
    public SceneObject? TooltipObject;
    public SceneObject? BgObject;

    private PopupMasks? BgMasks;

    public void ToggleTooltip(bool flag)
    {
        if (TooltipObject.IsAlive()) TooltipObject.Active = flag;
    }

    public void ToggleBackground(bool flag)
    {
        if (BgObject.IsAlive()) BgObject.Active = flag;
    }

    /// <param name="position">In the world; the balloon keeps its depth.</param>
    public void SetTooltipPosition(Vector3 position)
    {
        if (TooltipObject.IsAlive()) TooltipObject.Transform.Position = position with { Z = TooltipObject.Transform.Position.Z };
    }

    /// <summary>Leaves a part of the world uncovered.</summary>
    public void SetupBackground(Vector3 position, Vector2 size)
    {
        if (!BgMasks.IsAlive()) return;
        BgMasks.Clear();
        BgMasks.GenerateFromWorld(position, size);
    }

    protected override void OnEnable()
    {
        ToggleTooltip(false);
        ToggleBackground(false);
    }

    protected override void Start()
    {
        if (!TooltipObject.IsAlive()) Logger.LogWarning("Missing tooltip on: /" + SceneObjectUtil.GetFullPath(SceneObject));
        if (BgObject.IsAlive()) BgMasks = BgObject.GetComponentInChildren<PopupMasks>(includeInactive: true);
        else Logger.LogWarning("Missing bg on: /" + SceneObjectUtil.GetFullPath(SceneObject));
    }
}
