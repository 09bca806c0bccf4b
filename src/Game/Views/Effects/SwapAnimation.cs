using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher;

/// <summary>The effect between two pieces that change places.</summary>
public sealed class SwapAnimation : Component
{
    public Puppet Bones = null!;

    private const float QuarterTurn = 90;
    private const float OwnSpeed = -1;

    private PuppetState state = PuppetState.None;

    /// <summary>Makes one in the middle of a swap; it lies along the way.</summary>
    public static SwapAnimation Show(Transform root, Vector3 from, Vector3 to)
    {
        var effect = new SceneObject("SwapAnimation").Add<SwapAnimation>();
        var bones = new SceneObject("Bones") { Active = false };
        bones.Transform.LocalScale = new Vector3(View.ElementLook.Scale, View.ElementLook.Scale, 1);
        effect.Bones = bones.Add<Puppet>(it => (it.Drawing, it.SortingLayer, it.IsLively) = (Pictures.Effects.Swap, Layers.Effects, false));
        effect.SceneObject.Containing(bones);
        effect.Transform.LocalPosition = (from + to) / 2;
        if (Math.Abs(from.Y - to.Y) > Math.Abs(from.X - to.X)) effect.Transform.LocalRotation = QuarterTurn;
        effect.Transform.SetParent(root, keepWorldPlace: false);
        return effect;
    }

    /// <param name="time">How long it lasts; −1 leaves that to the motion.</param>
    public void PlayAnimation(string animation, float time)
    {
        Bones.SceneObject.Active = true;
        state = Bones.Play(animation);
        if (time != OwnSpeed) state.TimeScale = state.Duration / time;
    }
}
