/*
 * Fills the list of amounts with a fixed set of falling types, whose numbers are read from and
 * written to the board's drops. The base list makes and sorts the rows.
 */
using Noxa.Switcher;

namespace Noxa;

/// <summary>What falls in from above. Other drops of a loaded level stay in it without a row.</summary>
public sealed class LevelEditorDrops : LevelEditorAmounts
{
    private static readonly ElementType[] Falling =
    [
        ElementType.Diamond, ElementType.SleepingPillow, ElementType.Nut, ElementType.FallingStar, ElementType.FallingHeart,
        ElementType.SwirlCandy,
    ];

    /// <summary>
    /// Type and colour together are the key by which a row asks the board, so SleepingPillow is
    /// counted under Randomized and the others under None.
    /// </summary>
    protected override IEnumerable<ElementKey> Kinds =>
        Falling.Select(type => new ElementKey(type, type == ElementType.SleepingPillow ? ElementColor.Randomized : ElementColor.None));

    protected override Row MakeRow() => new LevelEditorDrop();

    private sealed class LevelEditorDrop : Row
    {
        public override int Amount => Editor.GetDropAmount(ElementType, ElementColor);

        protected override void Set(int amount) => Editor.SetDropAmount(ElementType, ElementColor, amount);

        /// <summary>
        /// Takes the place of the base's OnLevelChanged, so a row shows its number anew when the
        /// drops change.
        /// </summary>
        protected override void Listen(Action listener)
        {
            Editor.OnDropsChanged += listener;
            UntilDisabled(() => Editor.OnDropsChanged -= listener);
        }
    }
}
