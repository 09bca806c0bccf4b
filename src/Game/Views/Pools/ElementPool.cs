/*
 * Makes ahead the views that the level's preload list names; without a list it makes none.
 */
namespace Noxa;

/// <summary>The views of the pieces layer.</summary>
public sealed class ElementPool : ViewPool
{
    public ElementPool(GameBoardElementTemplateMap elements, PreloadPoolData? preload, Transform root) : base(elements, root)
    {
        foreach (var (type, color, amount) in preload?.Preload ?? []) Preload(new ElementKey(type, color), amount);
    }
}
