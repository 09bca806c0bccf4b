/*
 * Starts the motion "temp" at each spawn and lets the view be removed once its puppet no longer
 * plays; Furnish has to come first, since it makes that puppet.
 */
namespace Noxa.Switcher.View;

/// <summary>A puff of stars where a piece appears out of nowhere.</summary>
[ViewOf(ElementType.SpawnParticle)]
public sealed class SpawnParticleView : ElementView
{
    private Puppet Bones = null!;

    public override void Furnish(ElementKey key)
    {
        PoolKey = key;
        Bones = ElementLook.AddPicture(this, key);
        Bones.SortingLayer = Layers.Effects;
    }

    protected override void OnObjectSpawn()
    {
        base.OnObjectSpawn();
        AnimatedElementView.PlayAnimation(Bones, "temp", -1);
    }

    protected override bool IsElementReadyToRemove() => !Bones.IsPlaying;
}
