/*
 * Lets a field that burns twice change its drawing in between. Furnish prepares two bodies on one
 * view, and BonusArmature, which the base class draws with, points to the one in use. OnInit goes
 * back to the double body; the first trigger that leaves the field standing moves on to the plain
 * one.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Burns twice: after the first time it looks like a plain field.</summary>
[ViewOf(ElementType.DoubleStellarField)]
public sealed class DoubleStellarFieldView : StellarFieldView
{
    public Puppet NormalBonusArmature = null!;

    private Puppet doubleArmature = null!;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        SpawnClip = AudioClip.Named(Sounds.StellarDouble);
        doubleArmature = BonusArmature;
        NormalBonusArmature = ElementLook.AddBody(this, key);
        NormalBonusArmature.Drawing = Pictures.Board.StellarField;
        NormalBonusArmature.Transform.LocalScale = BonusArmature.Transform.LocalScale;
    }

    protected override void OnInit(Element element)
    {
        // Has to precede base.OnInit, which shows BonusArmature, sets its arrows and plays it.
        BonusArmature = doubleArmature;
        NormalBonusArmature.SceneObject.Active = false;
        base.OnInit(element);
    }

    protected override void CustomActionOnTrigger()
    {
        base.CustomActionOnTrigger();
        BonusArmature.SceneObject.Active = false;
        BonusArmature = NormalBonusArmature;
        BonusArmature.SceneObject.Active = true;
        // The arrows are parts of each body, so the plain one needs its own set before it is seen.
        UpdateSlots();
        BonusArmature.Play("active");
    }
}
