/*
 * Gives the shared flying bonus its own activation sound and skips the birth: Rest must follow
 * base.OnInit, which has just cleared IsDoneSpawning.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A portal for meteors.</summary>
[ViewOf(ElementType.MeteorCircle)]
public sealed class MeteorCircleView : FlyingBonusView
{
    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        ActivationClip = AudioClip.Named(Sounds.MeteorFalls);
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Rest();
    }
}
