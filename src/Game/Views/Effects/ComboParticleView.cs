namespace Noxa.Switcher.View;

/// <summary>A shot from one piece at another, in the colour of both.</summary>
[ViewOf(ElementType.ComboParticle)]
public sealed class ComboParticleView : ElementView
{
    public Puppet Bones = null!;

    public override void Furnish(ElementKey key)
    {
        PoolKey = new ElementKey(ElementType.ComboParticle, ElementColor.None);
        Bones = ElementLook.AddPicture(this, key);
    }
}
