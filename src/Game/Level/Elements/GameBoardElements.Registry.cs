/*
 * Binds the elements of the board to the pooled views that show them. Add takes a view from
 * ElementsPool, enters it in the maps, prepares its roles, places it or lets it fall in, and gives
 * it the next drawing order; RemovePillow takes the entries out and hands the view back. Lookups
 * go in two steps, from an element's id to a scene object and from there to the view or one of its
 * roles. The other methods pass board events on to the views found this way.
 */
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Who shows which element.</summary>
public sealed partial class GameBoardElements
{
    private const int OrdersPerView = 10;

    /// <summary>
    /// Holds the latest object registered for an id; a newer view with the same id takes the entry
    /// over while the older one stays in the maps below.
    /// </summary>
    private readonly Dictionary<int, SceneObject> ElementIdToSceneObject = [];
    private readonly Dictionary<SceneObject, ElementView> spawnedElementViews = [];
    private readonly Dictionary<SceneObject, PillowView> pillowsElementViews = [];
    private readonly Dictionary<SceneObject, Animator> PillowAnimators = [];
    private readonly Dictionary<SceneObject, Switcher.View.IDependencyKey> dependencyKeyElements = [];
    private readonly Dictionary<SceneObject, Switcher.View.IDependencyLocker> dependencyLockerElements = [];
    private readonly Dictionary<SceneObject, Switcher.View.IPreCollectionMovable> precollectionMovableElements = [];

    public SceneObject? GetPillowForId(int id) => ElementIdToSceneObject.GetValueOrDefault(id);

    /// <summary>−1 for an object that shows no element.</summary>
    public int GetPillowId(SceneObject pillow)
    {
        // Nothing maps objects back to ids, so this walks the entries and compares by reference.
        foreach (var (id, shown) in ElementIdToSceneObject)
            if (ReferenceEquals(shown, pillow)) return id;
        return -1;
    }

    public ElementView? GetElementView(int id) => GetPillowForId(id) is { } pillow ? spawnedElementViews.GetValueOrDefault(pillow) : null;

    /// <summary>The living map of all views.</summary>
    public Dictionary<SceneObject, ElementView> GetElementViews() => spawnedElementViews;

    /// <summary>Shows an element that has come to the board.</summary>
    /// <param name="element">Blanks aren't seen.</param>
    /// <param name="position">Its cell.</param>
    /// <param name="spawnImmediate">Stands there at once; else it falls in from above.</param>
    public void OnPillowAdded(Element element, Position position, bool spawnImmediate) =>
        Add(element, position, spawnImmediate, comesFlying: false);

    /// <summary>The view is gone from every list and back in its pool.</summary>
    public void RemovePillow(SceneObject pillow)
    {
        // This entry marks a living view: a second call for the same object ends here and doesn't
        // hand the view to the pool again.
        if (!spawnedElementViews.Remove(pillow, out var view)) return;
        view.Vanishing();
        if (view is CageElementView cage)
        {
            if (cage.ShouldUncageOnRemoval()) cage.UnSetElementInCage();
            cage.LetGo();
        }
        // A piece that rests in its pool must not go down with a cage that carried it.
        view.Transform.SetParent(RootTransform);
        PillowAnimators.Remove(pillow);
        precollectionMovableElements.Remove(pillow);
        dependencyKeyElements.Remove(pillow);
        dependencyLockerElements.Remove(pillow);
        // KeepWindowsClear reaches only the stars in this map, so one that stands aside must be
        // put back before it is pooled.
        if (bonuses.Remove(pillow, out var bonus)) bonus.StandAside(false);
        windows.Remove(pillow);
        pillowsElementViews.Remove(pillow);
        // If object A showed id 7 and B has since registered for 7, removing A must leave the
        // entry that now leads to B.
        if (ReferenceEquals(GetPillowForId(view.BaseElement.Id), pillow)) ElementIdToSceneObject.Remove(view.BaseElement.Id);
        Deselect(pillow);
        ForgetFalls(pillow);
        ForgetMoves(pillow);
        PillowCounter.DestroyCounter(view.BaseElement.Id);
        // Comes last: the steps above still read the view's element, and from here on the pool may
        // give the view out again.
        ElementsPool.Retrive(view.GetPoolKey(), view);
    }

    /// <summary>
    /// Throws for an object that isn't registered. A big element of 2 by 2 cells is set half a cell
    /// right of and half a cell below its upper left cell.
    /// </summary>
    public void SetPillowPosition(SceneObject pillow, Position position) => pillow.Transform.LocalPosition =
        BoardCoordinateTo3DPosition(position) + CalculateBigElementOffset(spawnedElementViews[pillow].BaseElement as BigElement);

    /// <summary>Draws the head of each chain above its links, and each link above the next.</summary>
    public void UpdateChainOrdering()
    {
        foreach (var view in spawnedElementViews.Values)
        {
            if (view is not ChainElementView head || !head.ShouldReorderAfterSpawn()
                || view.BaseElement is not ChainElement { ChainRoot: { } root } part || !part.IsHead())
                continue;
            // With an OrderingLayer of 50 and a Length of 3 the head gets 80, the first link 70
            // and the second 60.
            int top = head.OrderingLayer + root.Length * OrdersPerView, order = top;
            // Ends where no link follows or where a closed chain is back at its head. A link
            // without a view uses up no order, since ?. skips the subtraction too.
            for (var next = root.GetNext(part); next is not null && next != part; next = root.GetNext(next))
                GetElementView(next.Id)?.SetElementOrder(order -= OrdersPerView);
            head.SetElementOrder(top);
        }
    }

    /// <summary>Tells the locks of every key that has been turned.</summary>
    public void UpdateDependencyElements()
    {
        foreach (var key in dependencyKeyElements.Values)
        {
            if (key.WasNotified() || !key.IsUnlocked()) continue;
            key.Notify();
            // KeyCollected must not add a key or locker view: a dictionary that gains an entry
            // while it is walked throws at the next step.
            foreach (var locker in dependencyLockerElements.Values) locker.KeyCollected(key);
        }
    }

    public void OnElementTargetLock(Element element, Element targetElement, Position from, Position to, int totalTargets, bool overrideLock)
    {
        if (GetElementView(element.Id) is Switcher.View.ITargetLock view)
            view.LockTarget(GetElementView(targetElement.Id), totalTargets, overrideLock);
    }

    public void OnElementCloned(Element source, Element clone)
    {
        // Needs both views, so the clone must have been added before this call; otherwise nothing
        // happens.
        if (GetElementView(clone.Id) is { } view) GetElementView(source.Id)?.Cloned(view);
    }

    public void OnGoldTileSpawned(Position position, int elementId)
    {
        if (!activatedGoldElementsByWand.Contains(elementId)) GetElementView(elementId)?.GoldTileCreated();
    }

    public void OnGoldTileSpawnedFromDirection(Position position, int elementId) =>
        GetElementView(elementId)?.GoldTileCreatedFromDirection();

    /// <param name="comesFlying">A cage takes hold of what it will cover only when it has landed.</param>
    private void Add(Element element, Position position, bool spawnImmediate, bool comesFlying)
    {
        if (element.Type == ElementType.None) return;
        if (ElementsPool.Get(new ElementKey(element.Type, element.Color)) is not { } view)
        {
            Logger.Log($"Nothing shows {element}.");
            return;
        }
        var pillow = view.SceneObject;
        view.Transform.SetParent(RootTransform, keepWorldPlace: false);
        view.SetElement(element);
        // Has to precede the placing, because SetPillowPosition looks the view up in
        // spawnedElementViews.
        Register(element, view);
        PrepareRoles(element, view);
        if (spawnImmediate) SetPillowPosition(pillow, position);
        else DropIn(element, pillow, position);
        if (comesFlying) (view as CageElementView)?.ComeFromAfar();
        if (element is CageElement { ElementInCage: { } content }) PutIntoCage(view, content, position, spawnImmediate);
        view.SetElementOrder(spawningOrder);
        // Row 0 is the top row. Both ways of placing write Z, so this lift has to follow them.
        if (view.ShouldOverflowZMask() && position.y == 0)
            view.Transform.LocalPosition = view.Transform.LocalPosition with { Z = GetZInFrontOfMask() };
        // Reached only when a view was found, so skipped elements leave no gap: starting from 0,
        // three views get 0, 10 and 20.
        spawningOrder += OrdersPerView;
    }

    /// <summary>
    /// Sorts the view by its types, so one view may stand in several maps. An entry made here needs
    /// its removal in RemovePillow, or a pooled view would still be found in its old role.
    /// </summary>
    private void Register(Element element, ElementView view)
    {
        var pillow = view.SceneObject;
        ElementIdToSceneObject[element.Id] = pillow;
        spawnedElementViews[pillow] = view;
        if (view.GetComponentInChildren<Animator>(view.LookAlsoForInactiveAnimator()) is { } animator)
        {
            PillowAnimators[pillow] = animator;
            // Most pieces rest most of the time: their animators sleep until they fall or are proposed.
            if (element.Type == ElementType.Pillow) animator.Enabled = false;
        }
        if (view is PillowView plain) pillowsElementViews[pillow] = plain;
        if (view is BonusView bonus) bonuses[pillow] = bonus;
        if (view is IWindow) windows.Add(pillow);
        if (view is Switcher.View.IPreCollectionMovable movable) precollectionMovableElements[pillow] = movable;
        if (view is Switcher.View.IDependencyLocker locker) dependencyLockerElements[pillow] = locker;
        if (view is ILockView locked) locked.Keyhole.Watch(element, dependencyKeyElements);
        if (view is Switcher.View.IDependencyKey key) dependencyKeyElements[pillow] = key;
    }

    private void PrepareRoles(Element element, ElementView view)
    {
        if (view is IBoardSizeRequester requester) requester.BoardSize(boardWidth, boardHeight);
        if (view is IDynamicCollector collector) ShowWanted(collector);
        // Passes the lookup itself instead of a view, so that a link can also ask for neighbours
        // registered later.
        if (view is ChainElementView link) link.Connect(GetElementView);
        if (view is ISpecialItem item && item.IsCustomIcon() && Game.instance is { } game) item.ReplaceIcon(game.SpecialItemIcon);
    }

    /// <summary>A picture of what a collector takes, inside of it; no element stands behind it.</summary>
    private void ShowWanted(IDynamicCollector collector)
    {
        // The picture enters none of the maps, so GetElementView doesn't find it and RemovePillow
        // ignores it.
        if (ElementsPool.Get(new ElementKey(collector.GetElementTypeToCollect(), collector.GetElementColorToCollect())) is not { } view)
            return;
        view.SetElementSortingLayer(Layers.Entities);
        // Add hasn't advanced spawningOrder yet: if it is 40, the collector gets 40 and its
        // picture 50.
        view.SetElementOrder(spawningOrder + OrdersPerView);
        view.SetIntoDynamicCollector();
        collector.SetInsideElement(view.SceneObject);
    }

    private void DropIn(Element element, SceneObject pillow, Position position)
    {
        // Rows count downwards, so a view bound for (3, 2) starts at (3, 1), and one for row 0
        // starts outside the board at row −1.
        var above = new Position(position.x, position.y - 1);
        SetPillowPosition(pillow, above);
        pillow.Transform.LocalPosition = pillow.Transform.LocalPosition with { Z = BoardSpace.DepthBehind };
        OnPillowFall(element, above, position, null, null, null, null, false, false);
    }

    private void PutIntoCage(ElementView view, Element content, Position position, bool spawnImmediate)
    {
        // The content's view is looked up and not made here, so the content must have been added
        // before its cage.
        if (content.Type == ElementType.None || view is not CageElementView cage || GetElementView(content.Id) is not { } inside) return;
        // The cage already stands one cell above its goal; its content joins it there before it
        // may be taken in.
        if (!spawnImmediate) inside.Transform.LocalPosition = view.Transform.LocalPosition;
        if (cage.ShouldCageOnSpawn()) cage.SetElementInCage(inside);
        // A cage that doesn't carry its content falls in beside it.
        if (!spawnImmediate && inside.Transform.Parent != view.Transform) DropIn(content, inside.SceneObject, position);
    }
}
