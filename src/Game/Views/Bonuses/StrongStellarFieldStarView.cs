/*
 * Swaps a flying star for an explosion: OnInit shows the star, and Activate hides it, plays the
 * flash once and keeps its length as the removal time.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A star that flies out of a strong field onto whatever stands in its way, and bursts there.</summary>
[ViewOf(ElementType.StrongStellarFieldStar)]
public sealed class StrongStellarFieldStarView : ElementView, IBonusOnElement
{
    public SceneObject Star = null!;
    public Puppet Explosion = null!;

    /// <summary>
    /// Zero until Activate has run, and set back to zero by OnInit, so a time from an earlier
    /// explosion isn't reported.
    /// </summary>
    [NotCopied]
    public float RemovalTime { get; private set; }

    public override void Furnish(ElementKey key)
    {
        var star = ElementLook.AddPicture(this, key);
        star.SortingLayer = Layers.Effects;
        Star = star.SceneObject;
        Explosion = ElementLook.AddFlash(this);
    }

    public override float GetRemovalTime() => RemovalTime;

    public void Activate()
    {
        // The explosion is a child of this view and would otherwise take on the scale that the
        // star had when it arrived.
        Transform.LocalScale = Vector3.One;
        Star.Active = false;
        Explosion.SceneObject.Active = true;
        RemovalTime = AnimatedElementView.ScaledTotalTime(AnimatedElementView.PlayAnimation(Explosion, "active", 1));
        PlayAudioClip(AudioClip.Named(Sounds.GoldTileLaid));
    }

    protected override void OnInit(Element element)
    {
        RemovalTime = 0;
        Star.Active = true;
        Explosion.SceneObject.Active = false;
    }
}
