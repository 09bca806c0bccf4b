using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A ring of stars that will fly to the four quarters of the board.</summary>
[ViewOf(ElementType.StellarCircle)]
public sealed class StellarCircleView : FlyingBonusView
{
    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        ActivationClip = AudioClip.Named(Sounds.StellarCircle);
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Rest();
    }
}
