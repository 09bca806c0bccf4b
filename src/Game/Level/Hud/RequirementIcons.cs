/*
 * Turns a goal's type and colour into a sprite of the whole drawing in that colour's tint, or null
 * when the pair has no drawing.
 */
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>The pictures of the goals.</summary>
public static class RequirementIcons
{
    public static Sprite? Find(Requirement goal)
    {
        if (ElementLook.DrawingOf(new ElementKey(goal.Type, goal.Color)) is not { } name) return null;
        var drawing = Drawing.Get(name);
        return drawing.Whole(drawing.Data.FindTint(ElementLook.NameOf(goal.Color)));
    }
}
