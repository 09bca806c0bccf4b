/*
 * Four element types whose views differ in how they leave the board. Cookies keep the inherited
 * behaviour, the cow and the planet play "gather" whatever the removal type, and the books play
 * "crush" only when a special element collects them.
 */
namespace Noxa.Switcher.View;

[ViewOf(ElementType.Cookies)]
public sealed class CookiesView : AnimatedElementView;

/// <summary>Rises into whoever hovers above it.</summary>
public abstract class TakenUpView : AnimatedElementView
{
    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        MadeVisible();
        PlayAnimation("gather");
    }
}

[ViewOf(ElementType.Cow)]
public sealed class CowView : TakenUpView;

[ViewOf(ElementType.Planet)]
public sealed class PlanetView : TakenUpView;

/// <summary>It is stamped flat by whoever lands on it.</summary>
[ViewOf(ElementType.PileOfBooks)]
public sealed class PileOfBooksView : AnimatedElementView
{
    /// <summary>
    /// Follows the removal on record: true for Destroy, false for a pile that was crushed.
    /// </summary>
    protected override bool LeavesDebris => RemovedBy == RemovalType.Destroy;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.CollectedToSpecialElement) PlayAnimation("crush");
    }
}
