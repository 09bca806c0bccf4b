using Noxa.Switcher;

namespace Noxa;

/// <summary>The piece under the pointer and the selected one.</summary>
public sealed partial class GameBoardElements
{
    private SceneObject SelectionBorder = null!;
    private SceneObject? LastHoveredPillow;

    /// <param name="wantedMove">The only pieces that a tutorial lets the player touch.</param>
    public void UpdateHover(List<SceneObject>? wantedMove, Element? element)
    {
        var hovered = element is null ? null : GetPillowForId(element.Id);
        if (element is null || wantedMove is not null && (hovered is null || !wantedMove.Contains(hovered)))
        {
            ResetHover();
            return;
        }
        if (!ReferenceEquals(LastHoveredPillow, hovered)) ClosePillowEyes(LastHoveredPillow);
        LastHoveredPillow = hovered;
    }

    public SceneObject? GetHoveredElement() => LastHoveredPillow;

    public void ResetHover()
    {
        ClosePillowEyes(LastHoveredPillow);
        LastHoveredPillow = null;
    }

    /// <summary>The frame sits on the piece and follows it.</summary>
    public void SetActiveSelection(SceneObject? pillow)
    {
        SelectionBorder.Active = pillow is not null;
        if (pillow is null) SelectionBorder.Transform.SetParent(RootTransform, keepWorldPlace: false);
        else if (spawnedElementViews.TryGetValue(pillow, out var view))
        {
            SelectionBorder.Transform.SetParent(pillow.Transform, keepWorldPlace: false);
            SelectionFrame.Fit(SelectionBorder, view.BaseElement);
        }
        else SelectionFrame.Refuse(pillow);
    }

    /// <summary>The frame must not fly off with a piece, nor come back with it from the pool.</summary>
    private void Deselect(SceneObject pillow)
    {
        if (ReferenceEquals(SelectionBorder.Transform.Parent, pillow.Transform)) SetActiveSelection(null);
    }

    private void CreateSelectionBorder()
    {
        SelectionBorder = SelectionFrame.Make();
        SelectionBorder.Active = false;
        SelectionBorder.Transform.SetParent(RootTransform, keepWorldPlace: false);
    }
}
