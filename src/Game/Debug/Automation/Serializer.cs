/*
 * Turns the live scene into JSON for a test driver. SerializeScene starts from the active roots,
 * and SerializeObject walks down the children, describing components through SerializeComponent.
 * The UpdatePrecision is passed down unchanged and decides whether components, their fields and
 * children are included. The overload without a precision stands apart: it gives a few values by
 * component type, for callers that look at a single object.
 */
using System.Globalization;
using System.Numerics;

namespace Noxa.TestTool.Helper;

/// <summary>Describes what is on the screen for a driver.</summary>
public static class Serializer
{
    public static string SerializeScene(UpdatePrecision precision) => JsonNode.NewObject(
        ("sceneName", World.Current.Scenes.Active.Name), ("deviceWidth", $"{Screen.Width}"), ("deviceHeight", $"{Screen.Height}"),
        ("objects", JsonNode.NewArray(EngineHelper.GetRoots().Select(root => SerializeObject(root, precision))))).ToString();

    public static JsonNode SerializeObject(SceneObject thing, UpdatePrecision precision)
    {
        // An inactive child still leaves an empty object, so the places in "children" match those
        // in the scene.
        if (!thing.ActiveInHierarchy) return JsonNode.NewObject();
        var place = GetScreenPosition(thing);
        // Name leaves out components but still goes down to the children; NoChildAndComponent
        // leaves out both.
        bool hasComponents = precision is not (UpdatePrecision.Name or UpdatePrecision.NoChildAndComponent);
        var node = JsonNode.NewObject(
            ("name", thing.Name), ("isActive", true), ("isVisible", EngineHelper.IsVisible(thing)), ("instanceID", $"{thing.InstanceId}"),
            ("screenPosition",
                string.Create(CultureInfo.InvariantCulture, $"({place.X:F2}, {place.Y:F2}, {thing.Transform.Position.Z:F2})")),
            ("components",
                hasComponents ? JsonNode.NewArray(thing.Components.Select(part => SerializeComponent(part, precision))) : LeftOut()));
        // "children" has three forms: the LeftOut mark if the precision excludes them, no key if
        // there are none, otherwise the list.
        if (precision is UpdatePrecision.Single or UpdatePrecision.NoChild or UpdatePrecision.NoChildAndComponent)
            node.Add("children", LeftOut());
        else if (thing.Transform.ChildCount > 0)
            node.Add("children",
                JsonNode.NewArray(thing.Transform.Children.Select(child => SerializeObject(child.SceneObject, precision))));
        return node;
    }

    public static JsonNode SerializeComponent(Component component, UpdatePrecision precision)
    {
        if (precision == UpdatePrecision.Name) return JsonNode.NewObject();
        var fields = JsonNode.NewObject();
        // Only texts have a field to show; for other components "serializedField" stays empty.
        if (precision is UpdatePrecision.Full or UpdatePrecision.Field && component is Text text)
            fields.Add(typeof(Text).FullName!, text.Value);
        return JsonNode.NewObject(("type", component.GetType().FullName), ("serializedField", fields));
    }

    /// <summary>What a driver may want to check of a component.</summary>
    public static Dictionary<string, string> SerializeComponent(this Component? component) => component switch
    {
        SpriteRenderer picture => new() { ["imageName"] = picture.Sprite?.Name ?? "" },
        Button button => new() { ["interactable"] = $"{button.Interactable}" },
        Text text => new() { ["m_Text"] = text.Value },
        Animator animator => new() { ["currentAnimation"] = animator.CurrentState?.Name ?? "" },
        _ => [],
    };

    /// <summary>
    /// Interface elements give the centre of their rectangle on the stage, others their position as
    /// the main camera projects it. Without a main camera that is (0, 0).
    /// </summary>
    private static Vector2 GetScreenPosition(SceneObject thing) => thing.Transform is RectTransform rect
        ? UiSpace.OnStage(rect).Center
        : Camera.Main?.WorldToScreen(thing.Transform.Position) ?? Vector2.Zero;

    /// <summary>
    /// One empty object in an array, which a reader can tell from an empty array, meaning that
    /// there are none.
    /// </summary>
    private static JsonNode LeftOut() => JsonNode.NewArray([JsonNode.NewObject()]);
}
