using Noxa.Assets;
using Noxa.Switcher.View;

namespace Noxa.Switcher;

/// <summary>A feather on its way from the bonus to a piece of its colour.</summary>
public sealed class ColorFeathersParticle : Component
{
    public Puppet Bones = null!;

    public static ColorFeathersParticle Make(ElementColor color)
    {
        var feather = new SceneObject("Feather").Add<ColorFeathersParticle>();
        feather.Bones = feather.SceneObject.Add<Puppet>(it => (it.Drawing, it.SortingLayer) = (Pictures.Board.Feather, Layers.Effects));
        feather.Transform.LocalScale = new System.Numerics.Vector3(ElementLook.Scale, ElementLook.Scale, 1);
        feather.SetColor(color);
        return feather;
    }

    public void SetColor(ElementColor color) => Bones.Colour = ElementLook.NameOf(color);
}
