/*
 * Turns the shown episode back into its JSON layout, reading positions, scales and settings from
 * the live objects. Write picks a serializing method by the name of each child of Target, and the
 * small helpers at the end supply the fields that several parts share. The same path serves the
 * saved draft and the file of unsaved moves; only the file name differs.
 */
using System.Text;

namespace Noxa;

/// <summary>The document that <see cref="EpisodeData.Deserialize"/> reads.</summary>
public sealed partial class EpisodeSerializer
{
    /// <summary>Writes <see cref="DraftFile"/> from the episode that is shown.</summary>
    public void Serialize()
    {
        // The draft has to be written first: should that fail, the unsaved file is still there.
        Write(DraftFile);
        Forget();
    }

    private void Write(string file)
    {
        // Target must be set by now. Children with other names are left out of the document, so
        // renaming a part in the template drops it from the layout.
        var document = JsonNode.NewObject();
        foreach (var part in Target!.Children)
        {
            switch (part.Name)
            {
                case "Background": document.Add("background", SerializeBackground(part)); break;
                case "LevelPins": document.Add("levels", SerializeLevels(part)); break;
                case "Clouds": document.Add("clouds", SerializeClouds(part)); break;
                case "EpisodeLock": document.Add("gate", SerializeGate(part)); break;
                case "Inhabitants": document.Add("inhabitants", SerializeInhabitants(part)); break;
            }
        }
        // The flags are cleared only after this, so a failed write leaves the episode marked as
        // moved.
        Machine.Disk.Replace(file, Encoding.UTF8.GetBytes(document.ToString()), toDisk: true);
        (isMoved, HidesDraft) = (false, false);
    }

    private static JsonNode SerializeBackground(Transform node) => JsonNode.NewObject(
        [.. Place(node), ("z", Decimal(node.LocalPosition.Z)), .. Scale(node),
            ("eId", node.GetComponent<EpisodeBackgroundConfigurator>()!.EpisodeId)]);

    private static JsonNode SerializeLevels(Transform node) => JsonNode.NewObject(
        ("z", Decimal(node.LocalPosition.Z)),
        ("startingLevel", node.GetComponent<LevelPinSpawner>()!.StartingLevel.ToInt()),
        ("pins", JsonNode.NewArray(node.Children.Select(pin => JsonNode.NewObject(Place(pin))))));

    /// <summary>
    /// Zip pairs clouds with their data by place in the list and stops at the shorter one, so the
    /// children must keep the order of Clouds.
    /// </summary>
    private static JsonNode SerializeClouds(Transform node) => JsonNode.NewObject(
        ("z", Decimal(node.LocalPosition.Z)),
        ("clouds", JsonNode.NewArray(
            node.Children.Zip(node.GetComponent<EpisodeCloudsConfigurator>()!.Clouds, (cloud, data) => Picture(cloud, data.SpriteName)))));

    private static JsonNode SerializeGate(Transform node) => JsonNode.NewObject(
        ("gateLevel", node.GetComponent<LockGateSpawner>()!.Level.ToInt()),
        ("gateX", Decimal(node.LocalPosition.X)), ("gateY", Decimal(node.LocalPosition.Y)), ("gateZ", Decimal(node.LocalPosition.Z)));

    private static JsonNode SerializeInhabitants(Transform node) =>
        JsonNode.NewArray(node.Children.Select(creature => Picture(creature, creature.GetComponent<Puppet>()!.Drawing!)));

    private static JsonNode Picture(Transform node, string drawing) =>
        JsonNode.NewObject([.. Place(node), .. Scale(node), ("rotationZ", Decimal(node.Rotation)), ("sprite", drawing)]);

    private static (string, JsonNode?)[] Place(Transform node) =>
        [("x", Decimal(node.LocalPosition.X)), ("y", Decimal(node.LocalPosition.Y))];

    private static (string, JsonNode?)[] Scale(Transform node) =>
        [("scaleX", Decimal(node.LocalScale.X)), ("scaleY", Decimal(node.LocalScale.Y))];

    /// <summary>
    /// Numbers are stored as text with six decimals, so 0.1234567 is rounded to a fraction of
    /// 123457 millionths.
    /// </summary>
    private static string Decimal(float number) => number.ToString("F6", EpisodeData.CommaDecimals);
}
