/*
 * Binds the booster types to their views; most need nothing beyond BoosterView. Bomb and dynamite
 * share a base that hides picture and glitter on activation and shows them again in OnInit.
 */
namespace Noxa.Switcher.View;

/// <summary>A booster of which nothing is left to be seen once it goes off.</summary>
public abstract class ExplosiveBoosterView : BoosterView
{
    public SceneObject Icon = null!;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        // Body is made by base.Furnish, so this can't come earlier.
        Icon = Body!.SceneObject;
    }

    public override void OnBoosterActivation()
    {
        base.OnBoosterActivation();
        // Switches off the parts and not the view itself, which remains for its removal.
        Icon.Active = Particles.SceneObject.Active = false;
    }

    protected override void OnInit(Element element)
    {
        Icon.Active = Particles.SceneObject.Active = true;
        base.OnInit(element);
    }
}

[ViewOf(ElementType.BombBooster)]
public sealed class BombBoosterView : ExplosiveBoosterView;

[ViewOf(ElementType.DynamiteBooster)]
public sealed class DynamiteBoosterView : ExplosiveBoosterView;

[ViewOf(ElementType.MagicTornadoBooster)]
public sealed class MagicTornadoBoosterView : BoosterView;

[ViewOf(ElementType.StarBallBooster)]
public sealed class StarBallBoosterView : BoosterView;

/// <summary>Fires as it lands and holds nobody up.</summary>
[ViewOf(ElementType.GoldMixtureBooster)]
public sealed class GoldMixtureBoosterView : BoosterView
{
    /// <summary>
    /// Replaces the base's answer, so the removal doesn't wait for any animation of this view.
    /// </summary>
    protected override bool IsElementReadyToRemove() => true;
}
