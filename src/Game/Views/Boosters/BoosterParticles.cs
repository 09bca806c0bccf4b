/*
 * Runs an endless loop that shows a small star animation, hides it and pauses. Make builds it
 * hidden, Animate starts the loop, and disabling the component resets it so that Animate can be
 * used again.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>The glitter of a booster: once as it lands, then every few seconds.</summary>
public sealed class BoosterParticles : AnimatedElementView
{
    public Puppet Bones = null!;

    private const float Pause = 6;
    private const float Size = 0.42f;

    private static readonly Vector3 UpperRight = new(0.2f, 0.2f, 0);

    /// <summary>
    /// True from Animate until OnDisable; keeps a second loop from running beside the first and
    /// switching the same bones.
    /// </summary>
    private bool isAnimating;

    public static BoosterParticles Make()
    {
        var particles = new SceneObject("Particles").Add<BoosterParticles>();
        var bones = new SceneObject("Bones") { Active = false };
        (bones.Transform.LocalPosition, bones.Transform.LocalScale) = (UpperRight, new Vector3(Size, Size, 1));
        particles.Bones = bones.Add<Puppet>(
            it => (it.Drawing, it.SortingLayer, it.IsLively) = (Pictures.Elements.StarsParticle, Layers.Effects, false));
        particles.SceneObject.Containing(bones);
        return particles;
    }

    /// <summary>Further calls change nothing.</summary>
    public void Animate()
    {
        if (isAnimating) return;
        isAnimating = true;
        StartRoutine(Glitter());
    }

    /// <summary>Whoever sleeps glitters no more.</summary>
    protected override void OnDisable() => isAnimating = Bones.SceneObject.Active = false;

    private IEnumerator Glitter()
    {
        while (true)
        {
            Bones.SceneObject.Active = true;
            // The bones stay visible for as long as the animation takes at its scaled speed. If
            // that is 1.5 seconds, the glitter begins anew every 7.5.
            yield return Wait.Seconds(ScaledTotalTime(PlayAnimation(Bones, "active", 1)));
            Bones.SceneObject.Active = false;
            yield return Wait.Seconds(Pause);
        }
    }
}
