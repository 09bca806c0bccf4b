/*
 * Holds the input of a single frame, compares it with another and turns it into JSON and back.
 * PlaybackWrapper hands out such frames in place of the devices, while MonkeyWrapper keeps one as
 * its state and writes it over and over. The arrays can be changed in place, and playback empties
 * the presses, releases and touches of a frame once they have counted.
 */
using System.Numerics;

namespace Noxa.Internal;

/// <summary>The input of one frame. Buttons and keys are kept as 0 and 1, and as the key's number.</summary>
public sealed class InputFrame
{
    /// <summary>
    /// Compared with squared distances, so it stands for 0.00001 units: a move of 0.001 gives
    /// 0.000001 and counts as a different place.
    /// </summary>
    private const float SamePlace = 1e-10f;

    /// <summary>Seconds of game time since the recording's time began.</summary>
    public float Time { get; set; }

    public Vector2 Position { get; set; }

    public Vector2 Scroll { get; set; }

    public int[] Buttons { get; init; } = new int[InputState.ButtonCount];

    public int[] ButtonUp { get; init; } = new int[InputState.ButtonCount];

    public int[] ButtonDown { get; init; } = new int[InputState.ButtonCount];

    public TouchFrame[] Touches { get; set; } = [];

    /// <summary>
    /// A single number, so a frame can name just one held key; playback compares it with the key it
    /// is asked about.
    /// </summary>
    public int KeyCode { get; set; }

    public int KeyCodeUp { get; set; }

    public int KeyCodeDown { get; set; }

    /// <summary>Whatever the time. A frame with a touch is like no other.</summary>
    public bool IsSameAs(InputFrame other) =>
        Vector2.DistanceSquared(Position, other.Position) < SamePlace
        && Vector2.DistanceSquared(Scroll, other.Scroll) < SamePlace
        && (KeyCode, KeyCodeUp, KeyCodeDown) == (other.KeyCode, other.KeyCodeUp, other.KeyCodeDown)
        && Buttons.AsSpan().SequenceEqual(other.Buttons) && ButtonUp.AsSpan().SequenceEqual(other.ButtonUp)
        && ButtonDown.AsSpan().SequenceEqual(other.ButtonDown)
        && Touches.Length == 0 && other.Touches.Length == 0;

    /// <summary>
    /// The names must match those in Read, or a saved recording loses the value when it is loaded.
    /// </summary>
    internal JsonNode ToJson()
    {
        var node = JsonNode.NewObject();
        node.Add("dt", Time);
        // Written with a z of 0, which Read passes over; the scroll has x and y only.
        node.Add("pos", Position.ToDeepJson());
        node.Add("scroll", Scroll.ToJson());
        node.Add("buttons", Flags(Buttons));
        node.Add("button_up", Flags(ButtonUp));
        node.Add("button_down", Flags(ButtonDown));
        node.Add("touches", JsonNode.NewArray(Touches.Select(touch => touch.ToJson())));
        node.Add("key_code", KeyCode);
        node.Add("key_code_up", KeyCodeUp);
        node.Add("key_code_down", KeyCodeDown);
        return node;
    }

    internal static InputFrame Read(JsonNode node) => new()
    {
        Time = node["dt"].AsFloat,
        Position = node["pos"].AsVector(),
        Scroll = node["scroll"].AsVector(),
        Buttons = Flags(node["buttons"]),
        ButtonUp = Flags(node["button_up"]),
        ButtonDown = Flags(node["button_down"]),
        Touches = [.. node["touches"].Select(TouchFrame.Read)],
        KeyCode = node["key_code"].AsInt,
        KeyCodeUp = node["key_code_up"].AsInt,
        KeyCodeDown = node["key_code_down"].AsInt,
    };

    private static JsonNode Flags(int[] flags) => JsonNode.NewArray(flags.Select(flag => (JsonNode)flag));

    /// <summary>
    /// Goes by the length of the new array and not by that of the node, so the result fits every
    /// button index and further entries are left out.
    /// </summary>
    private static int[] Flags(JsonNode node)
    {
        var flags = new int[InputState.ButtonCount];
        for (int i = 0; i < flags.Length; i++) flags[i] = node[i].AsInt;
        return flags;
    }
}
