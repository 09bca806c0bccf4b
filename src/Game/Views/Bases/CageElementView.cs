using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// The view of whatever holds another element in its cell. The board decides when something goes in or out, <see cref="Holds"/> how it
/// looks in there.
/// </summary>
public class CageElementView : AnimatedElementView
{
    private const float ResizeSeconds = 0.25f;

    private ElementView? held;
    private int heldIn;

    /// <summary>What was let out last.</summary>
    [NotCopied]
    public SceneObject? PreviouslyInCage { get; private set; }

    /// <summary>Known also after it was let out, until that view is gone or shows another element.</summary>
    public ElementView? ElementInCage => held.IsAlive() && held.Life == heldIn ? held : null;

    protected virtual Holding Holds => default;

    private bool IsCarried => Transform.Parent?.SceneObject.GetComponent<CageElementView>() is not null;

    /// <summary>It is on its way to its cell for the first time.</summary>
    protected bool IsAway { get; private set; }

    /// <summary>Its content has not been revealed since it was taken.</summary>
    protected bool IsConcealing { get; private set; }

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        if (Holds.InFront) Body!.GetComponent<ZOrdering>()!.SortingLayer = Layers.GamePlay;
    }

    public void SetElementInCage(ElementView? elementView)
    {
        // A hatched egg names itself as its content.
        if (elementView == this) return;
        if (elementView != ElementInCage) LetGo();
        (held, heldIn) = (elementView, elementView?.Life ?? 0);
        if (elementView is PillowView && Holds.IsWorn) ElementLook.FitToPiece(Body!, elementView.BaseElement.Color);
        if (elementView is null || IsAway) return;
        Take(elementView);
        OnSetElementInCage(elementView);
    }

    public void UnSetElementInCage()
    {
        if (ElementInCage is { } content) PreviouslyInCage = content.SceneObject;
        PutDown();
        if (!Holds.UntilRevealed) Reveal();
        OnUnsetElementInCage(ElementInCage);
    }

    /// <summary>It is elsewhere until its flight has ended, and takes hold of its content only then.</summary>
    public void ComeFromAfar()
    {
        LetGo();
        IsAway = true;
    }

    /// <returns>Whether it has come from afar.</returns>
    public bool Arrive()
    {
        bool wasAway = IsAway;
        IsAway = false;
        return wasAway;
    }

    /// <summary>Leaves the content as it found it.</summary>
    public void LetGo()
    {
        PutDown();
        Reveal();
    }

    /// <summary>In a tip the content has a place of its own; a cage that wears its colour must still know it.</summary>
    public virtual void ShowColorOf(ElementView content)
    {
    }

    /// <summary>Keeps its content until it leaves the board itself.</summary>
    public virtual bool ShouldUncageOnRemoval() => false;

    /// <summary>Its content sets off only when what drives it out has been seen.</summary>
    public virtual bool IsReadyToLetGo() => true;

    /// <summary>The content is seen through it.</summary>
    public virtual bool IsTransparent() => false;

    public virtual bool IsClosingEyesWhenCollected() => false;

    public virtual bool ShouldSetElementInCageAfterMove() => true;

    public virtual bool ShouldHideElementInCage() => false;

    public virtual bool ShouldUnHideElementInCageOnMoveAwaiting() => false;

    public virtual bool ShouldUnHideElementInCageOnMoveStarted() => false;

    public virtual bool ShouldCageOnSpawn() => true;

    protected override void ShowLag(bool begins)
    {
        base.ShowLag(begins);
        if (ElementInCage is { } content && content.Transform.Parent == Transform) content.LagBehind(Lag);
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        base.OnWillBeRemoved(removalType);
        if (IsClosingEyesWhenCollected()) (ElementInCage as PillowView)?.CloseEyes();
    }

    /// <summary>Shows the content again and lets it grow back.</summary>
    protected void Reveal()
    {
        if (!IsConcealing) return;
        IsConcealing = false;
        if (ElementInCage is not { } content) return;
        if (Holds.Hides) content.SceneObject.Active = true;
        if (Holds.Size is not null) content.UnShrink(ResizeSeconds);
        OnRevealed();
    }

    protected virtual void OnRevealed()
    {
    }

    /// <summary>After it was taken as <see cref="Holds"/> says.</summary>
    protected virtual void OnSetElementInCage(ElementView elementView)
    {
    }

    protected virtual void OnUnsetElementInCage(ElementView? elementView)
    {
    }

    private void Take(ElementView content)
    {
        var holds = Holds;
        IsConcealing = true;
        if (holds.Carries || IsCarried) Hang(content, Transform);
        if (holds.Hides) content.SceneObject.Active = false;
        if (holds.Size is { } size) content.Shrink(new Vector2(size), ResizeSeconds);
    }

    protected void PutDown()
    {
        if (ElementInCage is { } content && content.Transform.Parent == Transform) Hang(content, Transform.Parent);
    }

    /// <summary>It keeps its own size, although the cage may be growing or shrinking just now.</summary>
    private static void Hang(ElementView content, Transform? parent)
    {
        var size = content.Transform.LocalScale;
        content.Transform.SetParent(parent);
        content.Transform.LocalScale = size;
        // Whoever is carried takes along what it sits on.
        if (content is not CageElementView { Holds.Carries: false, ElementInCage: { } inner } cage) return;
        if (cage.IsCarried) Hang(inner, cage.Transform);
        else cage.PutDown();
    }
}
