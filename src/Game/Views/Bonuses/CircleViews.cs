using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Spins from the moment in which it is placed.</summary>
/// <param name="sound">Heard when it is woken and when it fires.</param>
public abstract class CircleView(string sound) : FlyingBonusView
{
    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        ActivationClip = AudioClip.Named(sound);
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Rest();
    }
}

/// <summary>A ring of stars that will fly to the four quarters of the board.</summary>
[ViewOf(ElementType.StellarCircle)]
public sealed class StellarCircleView() : CircleView(Sounds.StellarCircle);

/// <summary>A portal for meteors.</summary>
[ViewOf(ElementType.MeteorCircle)]
public sealed class MeteorCircleView() : CircleView(Sounds.MeteorFalls);
