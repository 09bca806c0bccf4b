using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A booster that stands on the board until it is matched or set off.</summary>
public class BoosterView : AnimatedElementView
{
    /// <summary>Glitters now and then once it has landed.</summary>
    public BoosterParticles Particles = null!;

    private Vector3 startScale;

    protected override bool LeavesDebris => false;

    /// <summary>First sideways, then down onto its cell.</summary>
    public static Vector3 GetMovementPositionBooster(Vector3 startPos, Vector3 endPos, float progress) =>
        TweenHelper.CurveTowardsMove(endPos.X, endPos.Y, endPos.X, startPos.Y, startPos.X, startPos.Y, progress * progress, startPos.Z);

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        Particles = BoosterParticles.Make();
        SceneObject.Containing(Particles.SceneObject);
        GatherClip = AudioClip.Named(Sounds.BoosterSettles);
    }

    /// <summary>It comes down to its own size on the way.</summary>
    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress)
    {
        Transform.LocalScale = Vector3.Lerp(startScale, Vector3.One, progress * progress);
        return GetMovementPositionBooster(startPos, endPos, progress);
    }

    /// <summary>It goes off.</summary>
    public virtual void OnBoosterActivation()
    {
    }

    protected override void OnMovementStarted()
    {
        MadeVisible();
        startScale = Transform.LocalScale;
    }

    protected override void OnMovementIsFinished()
    {
        RestoreOriginalSortingLayer();
        Transform.LocalScale = Vector3.One;
        PlayAudioClip(GatherClip);
        Particles.Animate();
    }
}
