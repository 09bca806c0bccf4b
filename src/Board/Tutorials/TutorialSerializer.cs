/*
 * Turns a tutorial script into a Tutorial and back. Load and Save walk the same tree from the top:
 * the tutorial's own settings, then its steps, then the arrows and positions within a step. The
 * key names and the numbers behind the enums are the stored format, so a change to one must be
 * made on the reading and the writing side alike, and scripts saved before it no longer match.
 */
namespace Noxa.Switcher;

/// <summary>Reads and writes tutorials as JSON. What a text leaves out reads as nothing: a 0, an empty list, no text.</summary>
public static class TutorialSerializer
{
    /// <summary>
    /// The frame switcher is not part of the text, so the caller hands it in on loading. A script
    /// without CanBeSkipped can be skipped, hence the separate test for the key: read plainly, an
    /// absent one would give 0 and so false.
    /// </summary>
    public static Tutorial Load(string data, IFrameSwitcher? frameSwitcher = null)
    {
        var script = JsonNode.Parse(data);
        return new Tutorial
        {
            OverlaySceneName = script["OverlaySceneName"].TextOrNone,
            OneTimeIdentifier = script["OneTimeIdentifier"].TextOrNone,
            SerializedUIData = script["SerializedUIData"].TextOrNone,
            CanBeSkipped = !script.Has("CanBeSkipped") || script["CanBeSkipped"].AsInt == 1,
            Steps = [.. script["Steps"].Items.Select(LoadStep)],
            FrameSwitcher = frameSwitcher,
        };
    }

    public static string Save(Tutorial tutorial) => JsonNode.NewObject(
        ("OverlaySceneName", tutorial.OverlaySceneName),
        ("OneTimeIdentifier", tutorial.OneTimeIdentifier),
        ("SerializedUIData", tutorial.SerializedUIData),
        ("CanBeSkipped", tutorial.CanBeSkipped ? 1 : 0),
        ("Steps", JsonNode.NewArray(tutorial.Steps.Select(SaveStep)))).ToString();

    /// <summary>
    /// The enum casts take any number, declared or not. An absent or empty mask becomes null; in a
    /// filled one each number but 0 is an open cell, so 1, 0, 1 gives true, false, true.
    /// </summary>
    private static TutorialStep LoadStep(JsonNode step) => new((TutorialStepType)step["Type"].AsInt)
    {
        FrameIndex = step["FrameIndex"].AsInt,
        Move = new Move(LoadPosition(step["Move"]["From"]), LoadPosition(step["Move"]["To"])),
        Mask = step["Mask"] is { Count: > 0 } mask ? [.. mask.Items.Select(cell => cell.AsInt != 0)] : null,
        Arrows = [.. step["Arrows"].Items.Where(arrow => arrow.IsObject).Select(LoadArrow)],
        Booster = (BoosterType)step["Booster"].AsInt,
        MovesLeft = step["MovesLeft"].AsInt,
        Element = (ElementType)step["Element"].AsInt,
        Position = LoadPosition(step["Position"]),
        Product = step["Product"].AsInt,
        HideFrame = step["HideFrame"].AsBool,
    };

    /// <summary>
    /// An empty mask is written as null, just like a missing one, so it comes back as null and not
    /// as an empty array.
    /// </summary>
    private static JsonNode SaveStep(TutorialStep step) => JsonNode.NewObject(
        ("Type", (int)step.Type),
        ("FrameIndex", step.FrameIndex),
        ("Move", JsonNode.NewObject(("From", SavePosition(step.Move.From)), ("To", SavePosition(step.Move.To)))),
        ("Mask", step.Mask is { Length: > 0 } mask ? JsonNode.NewArray(mask.Select(isOpen => (JsonNode)(isOpen ? 1 : 0))) : JsonNode.Null),
        ("Arrows", step.Arrows.Count > 0 ? JsonNode.NewArray(step.Arrows.Select(SaveArrow)) : JsonNode.Null),
        ("Booster", (int)step.Booster),
        ("MovesLeft", step.MovesLeft),
        ("Element", (int)step.Element),
        ("Position", SavePosition(step.Position)),
        ("Product", step.Product),
        ("HideFrame", step.HideFrame));

    /// <summary>
    /// The coordinates lie in the arrow's own object beside its type, so the arrow itself is passed
    /// on as the place.
    /// </summary>
    private static TutorialArrow LoadArrow(JsonNode arrow) => new(
        LoadPosition(arrow), (TutorialArrowType)arrow["type"].AsInt, (TutorialArrowPlatform)arrow["platform"].AsInt, arrow["length"].AsInt);

    private static JsonNode SaveArrow(TutorialArrow arrow) => JsonNode.NewObject(
        ("x", arrow.Position.x),
        ("y", arrow.Position.y),
        ("type", (int)arrow.Type),
        ("platform", (int)arrow.Platform),
        ("length", arrow.LengthInFields));

    private static Position LoadPosition(JsonNode place) => new(place["x"].AsInt, place["y"].AsInt);

    private static JsonNode SavePosition(Position place) => JsonNode.NewObject(("x", place.x), ("y", place.y));
}
