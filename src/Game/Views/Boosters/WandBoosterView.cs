/*
 * Draws a wand as a cage around the piece that holds it. While it is away from a piece it flies
 * like other boosters, on BoosterView's curve, and grows or shrinks to full size.
 * OnSetElementInCage puts it into the hands, small and in the piece's colour; OnUnsetElementInCage
 * hides it in a puff. Whether it was there at the start decides if its arrival is celebrated.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A piece holds it in its hands until that is matched. It comes and goes in a puff.</summary>
[ViewOf(ElementType.WandBooster, ElementType.TrippleWandBooster)]
public sealed class WandBoosterView : CageElementView
{
    /// <summary>The piece's colour has to be seen around it.</summary>
    private const float HeldSize = 0.66f;

    private static readonly Vector3 InHands = new(0.09f, -0.09f, 0);

    private BoosterParticles particles = null!;
    private Vector3 startScale;

    protected override Holding Holds => new() { Carries = true };

    protected override bool LeavesDebris => false;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        particles = BoosterParticles.Make();
        SceneObject.Containing(particles.SceneObject);
    }

    public override bool IsTransparent() => true;

    public override bool ShouldCageOnSpawn() => !((WandBooster)BaseElement).WasSpawnedOnStart;

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress)
    {
        // A wand that is held moves along with its piece by the base's rules; only a free one
        // takes the curve and changes its size.
        if (!IsAway) return base.GetMovementPosition(startPos, endPos, progress);
        Transform.LocalScale = Vector3.Lerp(startScale, Vector3.One, progress * progress);
        return BoosterView.GetMovementPositionBooster(startPos, endPos, progress);
    }

    /// <summary>
    /// GetMovementPosition blends from this scale to one, so it has to be noted before the first
    /// step.
    /// </summary>
    protected override void OnMovementStarted() => startScale = Transform.LocalScale;

    protected override void OnSetElementInCage(ElementView elementView)
    {
        var (body, hands) = (Body!, Body!.FindPart("hands")!);
        // Stands before the check for the hands, so the colour follows the piece even when the
        // wand is already held.
        body.Colour = ElementLook.NameOf(elementView.GetPoolKey().Color);
        // Visible hands mean that it has been taken before. Pose, sound and puff then aren't
        // repeated.
        if (hands.IsVisible == true) return;
        hands.IsVisible = true;
        (body.Transform.LocalScale, body.Transform.LocalPosition) = (new Vector3(new Vector2(HeldSize * ElementLook.Scale), 1), InHands);
        // The same flag makes ShouldCageOnSpawn false. Other wands are caged as they spawn and
        // take their pose without sound, puff or glitter.
        if (!((WandBooster)BaseElement).WasSpawnedOnStart) return;
        PlayAudioClip(AudioClip.Named(Sounds.BoosterSettles));
        Puff();
        particles.Animate();
    }

    protected override void OnUnsetElementInCage(ElementView? elementView)
    {
        // A hidden body has already had its puff, so a second call does nothing.
        if (!Body!.SceneObject.Active) return;
        Puff();
        Body.SceneObject.Active = particles.SceneObject.Active = false;
    }

    /// <summary>
    /// Bursts in the parent's space at the wand's place, so the stars aren't tied to the view's own
    /// scale.
    /// </summary>
    private void Puff() => Showers.Stars.Burst(Transform.Parent!, Transform.LocalPosition);
}
