/*
 * Builds a labelled number row for each kind a subclass names, and orders the rows by moving them
 * among the children of this component's transform. Start makes the rows once and sorts them;
 * afterwards a refresh of the board only sorts them again. The subclass supplies the kinds and the
 * type of row, while the row itself reads and writes its amount.
 */
using Noxa.Switcher;
using static Noxa.Engine.UiBuilder;
using static Noxa.LevelEditor.EditorWidgets;

namespace Noxa;

/// <summary>A list with a row for each of its kinds: first those with an amount, then plain pieces and what lies on the board.</summary>
public abstract class LevelEditorAmounts : Component
{
    private const float IconSize = 52;

    public LevelEditorGameBoard Editor = null!;

    private readonly List<Row> rows = [];

    protected abstract IEnumerable<ElementKey> Kinds { get; }

    protected abstract Row MakeRow();

    protected override void Start()
    {
        foreach (var kind in Kinds) Add(kind);
        Sort();
        Editor.OnRefreshed += Sort;
    }

    private void Add(ElementKey kind)
    {
        // The row needs its editor and kind before it is enabled, since it then reads Amount
        // through them.
        var row = MakeRow();
        (row.Editor, row.ElementType, row.ElementColor) = (Editor, kind.Type, kind.Color);
        var icon = Picture(null, IconSize);
        RequirementContainer.Show(new Requirement(kind.Type, kind.Color, 1), icon);
        string label = kind.Type == ElementType.Pillow ? $"{kind.Color} Pillow" : InWords($"{kind.Type}");
        UiBuilder.Row(10, icon, Write(label, Small).Left().Wrap().FillWidth().Height(60), Field("Amount").Width(84))
            .Named($"{kind.Type}{(kind.Color == ElementColor.None ? "" : kind.Color)}").With(row)
            .Transform.SetParent(Transform, keepWorldPlace: false);
        rows.Add(row);
    }

    private void Sort()
    {
        int place = 0;
        var present = Editor.LevelPreset is { } level ? new LevelSupply(level) : null;
        foreach (var row in rows.OrderByDescending(row => row.Amount).ThenBy(Rank).ThenBy(row => row.Name, StringComparer.Ordinal))
        {
            // Places count from the first child, so the order holds only while the rows are the
            // transform's first children.
            if (Transform.GetChild(place) != row.Transform) row.Transform.SiblingIndex = place;
            place++;
        }

        // Breaks ties between equal amounts. Among rows with 0, pillows come first, then types
        // that the level holds, then the rest, and names settle what is left.
        int Rank(Row row) => row.ElementType == ElementType.Pillow ? 0 : present?.Of(row.ElementType) > 0 ? 1 : 2;
    }

    public abstract class Row : LevelEditorNumberBox
    {
        public ElementType ElementType;
        public ElementColor ElementColor;
    }
}
