/*
 * Repeats a twinkle until it is told to stop, then plays a burst. Furnish makes both puppets, Play
 * hides them and starts the Twinkle routine, and Stop only sets a flag that the routine reads
 * between twinkles. When the burst has ended the routine sets isOver, which IsPlaying reports.
 */
using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A magic star over what a booster has hit: it twinkles, then bursts.</summary>
[ViewOf(ElementType.StarsParticle)]
public sealed class StarParticleView : ElementView
{
    private const float Size = 0.8f;

    public Puppet Bones = null!;
    public Puppet ExplosionBones = null!;

    private bool isStopped;
    private bool isOver;

    public override void Furnish(ElementKey key)
    {
        PoolKey = key;
        Bones = ElementLook.AddPicture(this, key);
        Bones.SortingLayer = Layers.Effects;
        Bones.Transform.LocalScale *= new Vector3(Size, Size, 1);
        Bones.SceneObject.Active = false;
        ExplosionBones = ElementLook.AddFlash(this);
    }

    /// <param name="startDelay">Seconds until it is seen.</param>
    /// <param name="animationStart">Where in its twinkle it begins.</param>
    public void Play(float startDelay, float animationStart)
    {
        (isStopped, isOver) = (false, false);
        Bones.SceneObject.Active = ExplosionBones.SceneObject.Active = false;
        StartRoutine(Twinkle(startDelay, animationStart));
    }

    /// <summary>It bursts after the present twinkle.</summary>
    public void Stop() => isStopped = true;

    /// <summary>
    /// Goes by the flag, not by the puppets, so the start delay counts as playing, and so does the
    /// time before the first Play.
    /// </summary>
    public bool IsPlaying() => !isOver;

    private IEnumerator Twinkle(float startDelay, float animationStart)
    {
        yield return Wait.Seconds(startDelay);
        Bones.SceneObject.Active = true;
        // Runs at least once, even when Stop came during the delay; after that the flag is read
        // only at the end of a twinkle.
        for (bool isFirst = true; isFirst || !isStopped; isFirst = false)
        {
            var state = Bones.Play("active", 1);
            // Only the first twinkle is entered midway; the later ones are left to run from their
            // beginning.
            if (isFirst) state.Time = animationStart;
            while (state.IsPlaying) yield return null;
        }
        Bones.SceneObject.Active = false;
        ExplosionBones.SceneObject.Active = true;
        var burst = AnimatedElementView.PlayAnimation(ExplosionBones, "active", 1);
        while (burst.IsPlaying) yield return null;
        ExplosionBones.SceneObject.Active = false;
        isOver = true;
    }
}
