using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A flower of feathers, one for each colour. They leave while it still scatters.</summary>
[ViewOf(ElementType.ColorFeathers)]
public sealed class ColorFeathersView : FlyingBonusView
{
    protected override float SpentAt => 0.5f;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        StirClip = AudioClip.Named(Sounds.FeathersFlutter);
        ActivationClip = AudioClip.Named(Sounds.Feathers);
    }
}
