using System.Numerics;
using Noxa.LevelEditor;
using Noxa.Switcher;
using Noxa.Switcher.View;
using static Noxa.LevelEditorMetadata;

namespace Noxa;

/// <summary>
/// Shows the elements of some categories with the game's own views. Those of cells that have not changed stay as they are, so the rest of
/// the board keeps calm under the pointer.
/// </summary>
public sealed class GameBoardElementPreview : Component
{
    private const int OrdersPerView = 10;

    public LevelEditorGameBoard Editor = null!;
    public ElementCategory ShownCategories;

    /// <summary>Also the pieces that the board deals into free cells.</summary>
    public bool ShowPillows;

    /// <summary>Of what shares a cell: a cover and its content stand side by side, so that both are seen.</summary>
    public float ElementScale = 1;

    private readonly Dictionary<int, ElementView> fresh = [];
    private Dictionary<Look, ElementView> shown = [], former = [];
    private ElementPool pool = null!;
    private int width, height;

    public void Watch(GameBoard board)
    {
        board.OnInitialized += OnGameBoardInitialized;
        board.OnPillowAdded += (element, position, _) => Show(element, position);
        board.OnTileCreated += (element, position, _) => Show(element, position);
        board.OnBonusSpawned += (element, position, _, _) => Show(element, position);
    }

    /// <summary>The board has told of all its elements.</summary>
    public void Finish()
    {
        foreach (var view in former.Values) view.SceneObject.Destroy();
        former.Clear();
        foreach (var view in fresh.Values) view.UpdateElement(true);
    }

    protected override void Awake() => pool = new ElementPool(new GameBoardElementTemplateMap(), null, Transform);

    private void OnGameBoardInitialized(int columns, int rows)
    {
        (width, height) = (columns, rows);
        foreach (var view in former.Values) view.SceneObject.Destroy();
        (former, shown) = (shown, []);
        fresh.Clear();
    }

    private void Show(Element element, Position position)
    {
        var category = GetElementCategory(element.Type);
        if (element.Type == ElementType.None || (ShownCategories & category) == 0) return;
        bool isDealt = element.Type == ElementType.Pillow && !Editor.IsElementPreset(position, category);
        if (isDealt && !ShowPillows) return;

        var look = new Look(position, element.Type, category == ElementCategory.Tile ? "" : Describe(position));
        if (shown.ContainsKey(look)) return;
        // What reaches into other cells depends on more than its own.
        if (element is not (ChainElement or IProceduralChain) && former.Remove(look, out var kept))
        {
            shown[look] = kept;
            return;
        }
        if (pool.Get(new ElementKey(element.Type, element.Color)) is not { } view) return;
        shown[look] = fresh[element.Id] = view;
        view.Transform.SetParent(Transform, keepWorldPlace: false);
        view.Transform.LocalPosition =
            BoardSpace.ToPoint(position, width, height) + GameBoardElements.CalculateBigElementOffset(element as BigElement);
        (element as DynamicSwitcher)?.SetElementActivationOnInitialization(true);
        view.SetElement(element);
        (view as IBoardSizeRequester)?.BoardSize(width, height);
        (view as ChainElementView)?.Connect(fresh.GetValueOrDefault);
        view.SetElementOrder((position.y * width + position.x) * OrdersPerView);
        if (!isDealt && ElementScale < 1 && element is not (BigElement or ChainElement) && IsShared(position)) StepAside(view, element);
    }

    private bool IsShared(Position position)
    {
        ElementCategory[] depths = [ElementCategory.Switcher, ElementCategory.Cage, LevelEditorGameBoard.Pieces];
        return depths.Count(depth => Editor.IsElementPreset(position, depth)) > 1;
    }

    private void StepAside(ElementView view, Element element)
    {
        var corner = element is DynamicSwitcher ? new Vector2(-1, 1) : new Vector2(element is CageElement ? -1 : 1, -1);
        var room = EditorCell.Size * (1 - ElementScale) / 2;
        view.Transform.LocalPosition += new Vector3(corner * room, 0);
        view.Transform.LocalScale = new Vector3(ElementScale, ElementScale, 1);
    }

    private string Describe(Position p) => $"{Editor.GetBonusPreset(p)?.Axis} {IsShared(p)} " + string.Concat(
        Editor.GetPresetsAt(p, ElementCategory.AllEditable)
            .Select(it => (it.Type, it.Color, it.AdditionalParam, it.Direction, it.DynamicElementType, it.DynamicElementColor)));

    /// <summary>A view with an equal one shows the same.</summary>
    private readonly record struct Look(Position Position, ElementType Type, string Cell);
}
