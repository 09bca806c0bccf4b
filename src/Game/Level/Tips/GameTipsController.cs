using System.Numerics;

namespace Noxa.Switcher;

/// <summary>Explains what a special element does.</summary>
public sealed class GameTipsController : Component
{
    public Vector3 ElementsOffset { get; private set; }

    public void SetElementsOffset(Vector3 offset) => ElementsOffset = offset;

    /// <summary>No tip was asked for by a tap.</summary>
    public bool AutoTipEnabled() => true;

    public bool IsQuestionMarkState() => false;

    /// <param name="auto">Only after the pointer has rested on the element.</param>
    public void ShowOn(SceneObject boardElement, Element element, bool auto)
    {
    }

    public void Clear()
    {
    }
}
