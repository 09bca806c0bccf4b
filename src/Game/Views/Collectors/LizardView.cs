/*
 * Keeps the lizard facing its prey and passes aim and gold on to its Tongue.
 * WillCollectElementFrom turns and aims, OnUpdate goes on following the target until it is being
 * collected, and a landed piece reaches Wear through the Taken event.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Gold makes it shoot its tongue at a bow, and it wears the last one that it caught.</summary>
[ViewOf(ElementType.Lizard)]
public sealed class LizardView : CollectorView, ITongueView
{
    public Tongue Tongue { get; private set; } = null!;

    protected override Manners Manners => new() { Closing = "gatherEnd", Eats = true };

    public void WillCollectElementFrom(Vector3 worldPosition)
    {
        TurnTo(worldPosition);
        Tongue.Aim(worldPosition);
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Tongue = new Tongue(this);
        Body!.FindPart("tongue")!.IsVisible = false;
        Collecting.Taken += Wear;
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // Not while it is busy: a new target must not turn it round in the middle of a catch or a
        // meal.
        if (!Collecting.IsBusy && Tongue.Target is { IsCurrentlyCollected: false } bow && bow.IsAlive()) TurnTo(bow.Transform.Position);
        Tongue.Watch();
        base.OnUpdate(isOnBoard);
    }

    protected override void OnGoldTileCreation()
    {
        Tongue.FeelGold();
        // The tongue feels the gold even when the body is too busy to play its motion.
        if (!Collecting.IsBusy) PlayAnimation("active");
    }

    /// <summary>It is drawn looking to the left.</summary>
    private void TurnTo(Vector3 prey) => Body!.FlipX = prey.X > Transform.Position.X;

    private void Wear(SceneObject caught)
    {
        // A piece without a BowView changes nothing; a later bow replaces the colour of the one
        // before.
        if (caught.GetComponent<BowView>() is not { } bow) return;
        Body!.Colour = ElementLook.NameOf(bow.Tint);
        Body.FindPart("bow")!.IsVisible = true;
    }
}
