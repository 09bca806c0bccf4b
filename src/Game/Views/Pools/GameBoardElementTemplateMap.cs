using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>The templates of the element views.</summary>
public class GameBoardElementTemplateMap : DataAsset
{
    /// <summary>Null for a kind that isn't seen.</summary>
    public virtual Template? Get(ElementType type, ElementColor color) => ElementTemplates.Find(new ElementKey(type, color));
}
