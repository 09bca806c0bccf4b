using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>The pictures of the goals.</summary>
public static class RequirementContainer
{
    /// <summary>How much of its place the thing itself fills, contour and shadow included.</summary>
    private const float Share = 1;

    private const float MostZoom = 2;
    private const string Hands = "hands";

    /// <summary>On the board they lie over a piece. Here there is none, so these drawings bring one.</summary>
    private static readonly Dictionary<ElementType, string> WithTheirPiece = new()
    {
        [ElementType.SleepingPillow] = Pictures.Interface.GoalSleepingPillow,
        [ElementType.Mummy] = Pictures.Interface.GoalMummy,
        [ElementType.DustBunnyLocker] = Pictures.Interface.GoalDustBunny,
    };

    public static Sprite? Find(Requirement goal)
    {
        if (WithTheirPiece.TryGetValue(goal.Type, out string? whole)) return Drawing.Get(whole).Whole();
        if (ElementLook.DrawingOf(new ElementKey(goal.Type, goal.Color)) is not { } name) return null;
        var drawing = Drawing.Get(name);
        return drawing.Whole(drawing.Data.FindTint(ElementLook.NameOf(goal.Color)));
    }

    /// <summary>Shows all goals equally large: what pieces wear or hold is drawn small and aside, to fit over them.</summary>
    public static void Show(Requirement goal, Image icon)
    {
        icon.Sprite = Find(goal);
        Enlarge(icon);
        if (icon.Sprite is { } shown && Drawing.Get(shown.Name).Data.FindPart(Hands) >= 0) ShowWithoutHands(goal, icon);
    }

    /// <summary>Lets what is drawn fill the picture's place.</summary>
    public static void Enlarge(Image icon)
    {
        if (icon.Sprite is not { Filled: var filled }) return;
        float zoom = Math.Min(MostZoom, Share / Math.Max(filled.Width, filled.Height));
        icon.RectTransform.Pose = new Pose(zoom, (RectTransform.Middle - filled.Center) * icon.RectTransform.Size * zoom);
    }

    /// <summary>Nobody holds it here.</summary>
    private static void ShowWithoutHands(Requirement goal, Image icon)
    {
        var figure = icon.SceneObject.Add<PuppetGraphic>();
        (figure.Puppet.Drawing, figure.Puppet.Colour, figure.Puppet.IsLively) = (icon.Sprite!.Name, ElementLook.NameOf(goal.Color), false);
        if (figure.Puppet.FindPart(Hands) is { } hands) hands.IsVisible = false;
        icon.Enabled = false;
    }
}
