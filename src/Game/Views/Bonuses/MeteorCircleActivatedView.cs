/*
 * Follows a meteor from its flight to its end. Both kinds of movement, ordinary and generated,
 * lead to Fly and Land, which switch the animation and the tail. Destroy starts the burning,
 * whether it is called from outside, by the removal, or by Update when the element's removable
 * state changes. It notes when the animation will be over, and the element is held back until
 * then.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A meteor: it falls out of its circle, glows where it has struck, and burns outwards.</summary>
[ViewOf(ElementType.MeteorCircleActivated)]
public sealed class MeteorCircleActivatedView : ElementView
{
    /// <summary>The flight makes the view smaller.</summary>
    private const float Size = 1.4f;

    /// <summary>The board turns the view to where it comes from.</summary>
    private const float TailBehind = -45;

    private static readonly Shower Tail = new(
        new ParticleEffect
        {
            Loops = true,
            Rate = 60,
            Lifetime = new Between(0.2f, 0.5f),
            Radii = new Vector2(0.14f),
            Speed = new Between(0, 0.6f),
            Size = new Between(0.2f, 0.5f),
            Spin = new Between(-200, 200),
            Sizes = [1, 0.7f, 0],
            Colors = [Color.White, Tints.Gold, Tints.Amber, Tints.Ember.WithAlpha(0)],
            StaysBehind = true,
        },
        Pictures.Effects.Spark, Pictures.Effects.Dust);

    public Puppet Bones = null!;

    private ParticleSystem tail = null!;
    /// <summary>
    /// What CanBeRemoved said when last asked. OnInit takes the value at the start, so only a later
    /// change sets the meteor off.
    /// </summary>
    private bool wasRemovable;
    private bool isBurning;
    /// <summary>
    /// Means something only while isBurning is true; IsElementReadyToRemove checks that first.
    /// </summary>
    private double burntOutAt;

    public override void Furnish(ElementKey key)
    {
        Bones = ElementLook.AddPicture(this, key);
        Bones.Transform.LocalScale *= new Vector3(Size, Size, 1);
        // Set on the bones and not on the view, so it adds to whatever turn the board gives the
        // view.
        Bones.Transform.LocalRotation = TailBehind;
        // Above the pieces that wait to be taken.
        Bones.SceneObject.GetComponent<ZOrdering>()!.SortingLayer = Layers.Counters;
        var embers = new SceneObject("Tail");
        tail = Tail.AddTo(embers, plays: false);
        SceneObject.Containing(embers);
    }

    /// <summary>It burns outwards and is gone.</summary>
    public void Destroy()
    {
        // Several ways lead here, often for the same meteor. Without this the animation and sound
        // would start again and burntOutAt would move further away.
        if (isBurning) return;
        isBurning = true;
        // Undoes the turn of the flight, so that the burst stands upright.
        Transform.LocalRotation = 0;
        var state = Bones.Play("destroy");
        state.TimeScale = ViewAnimationScales.MeteorCircleScale;
        // The played time shrinks as the scale grows: an animation of 1 second at scale 2 is over
        // after 0.5.
        burntOutAt = Time.Now + state.Duration / ViewAnimationScales.MeteorCircleScale;
        PlayAudioClip(AudioClip.Named(Sounds.Meteor));
        foreach (var part in (ReadOnlySpan<Shower>)[Showers.Blaze, Showers.Ring, Showers.Embers]) part.Burst(Transform, default);
    }

    public override bool ShouldShowDestroyParticles() => false;

    protected override bool IsElementReadyToRemove() => isBurning && Time.Now >= burntOutAt;

    protected override void OnInit(Element element)
    {
        (wasRemovable, isBurning) = (element.CanBeRemoved(), false);
        Bones.Play("active", 0);
    }

    protected override void OnMovementStarted() => Fly();

    protected override void OnGenerationMovementStarted() => Fly();

    protected override void OnMovementIsFinished() => Land();

    protected override void OnGenerationMovementFinished() => Land();

    protected override void OnWillBeRemoved(RemovalType removalType) => Destroy();

    protected override void Update()
    {
        // Reacts to a change in either direction; the line after it then stores the new state by
        // flipping the old one.
        if (BaseElement.CanBeRemoved() == wasRemovable) return;
        wasRemovable = !wasRemovable;
        Destroy();
    }

    private void Fly()
    {
        Bones.Play("move", 0);
        tail.Play();
    }

    private void Land()
    {
        Bones.Play("active", 0);
        tail.Stop();
        Showers.Embers.Burst(Transform, default);
    }
}
