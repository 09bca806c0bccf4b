/*
 * Flattens a canvas's tree into lists that serve both drawing and pointer hits. Draw and Hit first
 * call Refresh, which collects anew when UiChanges.Tree has changed; Draw then mixes the tones and
 * walks the items forwards, while Hit walks them backwards to meet the uppermost first. Items name
 * their group and mask by index, and each of those names its outer one, with -1 for none. These
 * indexes hold only until the lists are rebuilt, which happens to all three together.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// What a canvas draws and where the pointer meets it, in drawing order. The tree is searched only after it changed; fading, masks and
/// places are read afresh each time.
/// </summary>
internal sealed class CanvasContent(Canvas canvas)
{
    private readonly List<Item> items = [];
    private readonly List<Group> groups = [];
    private readonly List<(Mask Item, int Outer)> masks = [];
    /// <summary>
    /// The mixed result for the group at the same index. It may be longer than the groups, and only
    /// Draw brings it up to date.
    /// </summary>
    private (float Alpha, float Grey, float Glow)[] tones = [];
    private int knownTree = -1;

    public void Draw(DrawList list, DrawKey key)
    {
        Refresh();
        MixTones();
        list.Key = key;
        int clip = -1;
        foreach (var item in items)
        {
            if (item.Graphic is not { IsRunning: true } graphic) continue;
            var (alpha, grey, glow) = item.Group < 0 ? (1, 0, 0) : tones[item.Group];
            if (alpha <= 0) continue;
            if (item.Mask != clip)
            {
                // Neighbours under the same mask share the pushed clips; otherwise the old chain
                // comes off whole before the new one goes on.
                PopClips(list, clip);
                PushClips(list, clip = item.Mask);
            }
            var look = new Look(graphic.Color);
            if (graphic.Material is { } material) look = material.Shade(graphic.Color);
            if (alpha < 1) look = look with { Tint = look.Tint.WithAlpha(look.Tint.A * alpha) };
            if (grey > 0) look = look with { Grey = Math.Max(look.Grey, grey) };
            // Glow fades with the item: 0.6 at an alpha of 0.5 gives white at 0.3.
            if (glow > 0) look = look with { Glow = Color.White.WithAlpha(glow * alpha) };
            graphic.Draw(list, look);
        }
        PopClips(list, clip);
    }

    /// <summary>The uppermost component that takes the pointer at a place, or none.</summary>
    public Component? Hit(Vector2 stagePoint)
    {
        Refresh();
        // Without an inverse, the pointer has no place on the canvas, so nothing is hit.
        if (!Matrix3x2.Invert(canvas.ToStage, out var toWorld)) return null;
        var point = Vector2.Transform(stagePoint, toWorld);
        for (int i = items.Count - 1; i >= 0; i--)
        {
            var item = items[i];
            if (item.Area is null || !item.Part.IsRunning || !item.Area.Covers(point)) continue;
            if (IsPassive(item.Group) || IsCutOff(item.Mask, point) || !PassesFilters(item.Part, stagePoint)) continue;
            return item.Part;
        }
        return null;
    }

    private void Refresh()
    {
        if (knownTree == UiChanges.Tree) return;
        knownTree = UiChanges.Tree;
        items.Clear();
        groups.Clear();
        masks.Clear();
        // Starts without a mask, so those above the canvas don't cut it, while fading groups above
        // still count.
        Collect(canvas.Transform, CollectOuterGroups(canvas.Transform.Parent), -1);
    }

    private int CollectOuterGroups(Transform? at)
    {
        if (at is null) return -1;
        // Goes up first, so that outer groups get lower indexes than inner ones; MixTones relies
        // on this to find the outer tone already mixed.
        int outer = CollectOuterGroups(at.Parent);
        // What opens above a control, such as its list, doesn't shine or sink with it.
        return AddGroup(at, outer, withTone: false);
    }

    private int AddGroup(Transform at, int outer, bool withTone = true)
    {
        CanvasGroup? group = null;
        Tone? tone = null;
        foreach (var component in at.SceneObject.ComponentSpan)
        {
            if (!component.IsRunning) continue;
            group ??= component as CanvasGroup;
            if (withTone) tone ??= component as Tone;
        }
        if (group is null && tone is null) return outer;
        groups.Add(new Group(group, tone, outer));
        return groups.Count - 1;
    }

    private void MixTones()
    {
        if (tones.Length < groups.Count) tones = new (float, float, float)[groups.Count * 2];
        for (int i = 0; i < groups.Count; i++)
        {
            var (group, tone, outer) = groups[i];
            var (alpha, grey, glow) = outer < 0 ? (1, 0, 0) : tones[outer];
            // With 0.5 outside and 0.8 here, alpha becomes 0.4, or 0.8 if parents are ignored; a
            // tone of 0.5 then halves it. Grey and glow come through from outside in both cases.
            if (group is not null) alpha = group.Alpha * (group.IgnoreParentGroups ? 1 : alpha);
            if (tone is not null) (alpha, grey, glow) = (alpha * tone.Alpha, Math.Max(grey, tone.Grey), Math.Max(glow, tone.Glow));
            tones[i] = (alpha, grey, glow);
        }
    }

    private void Collect(Transform at, int group, int mask)
    {
        if (!at.SceneObject.ActiveInHierarchy) return;
        group = AddGroup(at, group);
        int inner = mask, first = items.Count;
        foreach (var component in at.SceneObject.ComponentSpan)
        {
            if (component is Graphic or IPointerArea)
            {
                // Carries the mask from outside, not the object's own, which cuts only its
                // children.
                var item = new Item(component, component as Graphic, component as IPointerArea, group, mask);
                // A shadow goes before everything its object has added so far, so it is drawn
                // beneath, wherever it stands among the components.
                if (component is Shadow) items.Insert(first, item);
                else items.Add(item);
            }
            if (component is Mask { IsRunning: true } cut)
            {
                masks.Add((cut, mask));
                inner = masks.Count - 1;
            }
        }
        for (int i = 0; i < at.ChildCount; i++)
        {
            var child = at.GetChild(i);
            // Such a canvas is separate and draws itself; collecting it here would draw it twice.
            if (child.SceneObject.GetComponent<Canvas>() is { IsRunning: true, OverrideSorting: true }) continue;
            Collect(child, group, inner);
        }
    }

    private bool IsPassive(int at)
    {
        while (at >= 0)
        {
            var (group, _, outer) = groups[at];
            if (group is { BlocksRaycasts: false }) return true;
            // A group that ignores its parents ends the walk, so a passive group farther out no
            // longer counts.
            at = group is { IgnoreParentGroups: true } ? -1 : outer;
        }
        return false;
    }

    private bool IsCutOff(int mask, Vector2 point)
    {
        for (; mask >= 0; mask = masks[mask].Outer)
        {
            var cut = masks[mask].Item;
            // The opening is in the mask's own space, so the world point is brought there. Lying
            // outside one mask of the chain is enough.
            if (!cut.Opening.Contains(Vector2.Transform(point, cut.Transform.InverseMatrix))) return true;
        }
        return false;
    }

    /// <summary>Filters count for their own object and for all below it.</summary>
    private bool PassesFilters(Component part, Vector2 stagePoint)
    {
        for (var at = part.Transform; at is not null; at = at.Parent)
        {
            foreach (var component in at.SceneObject.ComponentSpan)
                if (component is IRaycastFilter filter && component.IsRunning
                    && !filter.IsRaycastLocationValid(stagePoint, canvas.WorldCamera))
                    return false;
            // The canvas's own filters still count, those above it don't.
            if (ReferenceEquals(at, canvas.Transform)) break;
        }
        return true;
    }

    private void PushClips(DrawList list, int mask)
    {
        for (; mask >= 0; mask = masks[mask].Outer)
        {
            var cut = masks[mask].Item;
            list.PushClip(cut.Opening.Transform(cut.Transform.WorldMatrix));
        }
    }

    /// <summary>
    /// Takes off one clip for each mask in the chain, so it needs the index that was pushed, and
    /// the masks unchanged since then.
    /// </summary>
    private void PopClips(DrawList list, int mask)
    {
        for (; mask >= 0; mask = masks[mask].Outer) list.PopClip();
    }

    private readonly record struct Item(Component Part, Graphic? Graphic, IPointerArea? Area, int Group, int Mask);

    private readonly record struct Group(CanvasGroup? Fade, Tone? Tone, int Outer);
}
