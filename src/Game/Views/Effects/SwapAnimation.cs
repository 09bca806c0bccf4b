using System.Numerics;

namespace Noxa.Switcher;

/// <summary>The effect between two pieces that change places.</summary>
public sealed class SwapAnimation : Component
{
    /// <summary>Null while the game has no such effect.</summary>
    public static SwapAnimation? Show(Transform root, Vector3 from, Vector3 to) => null;

    public void PlayAnimation(string animation, float time)
    {
    }
}
