/*
 * Fills the list of amounts with the level's possible goals, whose numbers are read from and
 * written to the board's requirements. Pillows get a row for each of their colours, other types a
 * single row without colour. A row shows its number anew when the requirements change.
 */
using Noxa.Switcher;

namespace Noxa;

/// <summary>The level's goals: a row for all that has a picture and can be one.</summary>
public sealed class LevelEditorGatherers : LevelEditorAmounts
{
    protected override IEnumerable<ElementKey> Kinds =>
        LevelEditorMetadata.GetColors(ElementType.Pillow).Select(color => new ElementKey(ElementType.Pillow, color))
            .Concat(Enum.GetValues<ElementType>().Where(CanBeGoal).Select(type => new ElementKey(type, ElementColor.None)));

    protected override Row MakeRow() => new LevelEditorGatherer();

    /// <summary>
    /// Pillow is left out because its coloured rows are added separately. The cheap comparison
    /// comes first, so the parser and the search for a picture are not asked about None.
    /// </summary>
    private static bool CanBeGoal(ElementType type) =>
        type is not (ElementType.Pillow or ElementType.None)
        && RequirementsParser.CanBeGoal(type)
        && RequirementContainer.Find(new Requirement(type, ElementColor.None, 1)) is not null;

    private sealed class LevelEditorGatherer : Row
    {
        public override int Amount => Editor.GetRequirementAmount(ElementType, ElementColor);

        protected override void Set(int amount) => Editor.SetRequirementAmount(ElementType, ElementColor, amount);

        protected override void Listen(Action listener)
        {
            Editor.OnRequirementsChanged += listener;
            UntilDisabled(() => Editor.OnRequirementsChanged -= listener);
        }
    }
}
