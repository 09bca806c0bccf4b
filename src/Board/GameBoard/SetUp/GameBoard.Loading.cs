/*
 * Wires up a freshly filled board before it is settled and shown. UpdateAfterLoading first walks
 * the cells to set up single elements and to fill gaps in the floor, then runs the passes that
 * look across the whole board, such as key counting, generators and random activation. Paths are
 * parsed after those, so carts on tracks get their steps in a second walk. The passes share
 * gameBoard and tiles and leave their results in the elements or in fields such as targetLocks,
 * timedElements and ignoreLockersType. InitWithPreset calls this once pieces, cages and switchers
 * are placed.
 */
namespace Noxa.Switcher;

/// <summary>Connects the elements of a new board with what can only be known once all of them stand.</summary>
public sealed partial class GameBoard
{
    /// <summary>
    /// Meant for one run per loaded level: the switcher ids are queued again by a second call.
    /// </summary>
    internal void UpdateAfterLoading()
    {
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                var position = new Position(x, y);
                if (gameBoard[x, y] is { HasAbilities: true } element)
                {
                    SpawnBigElement(element, position);
                    InitSpawner(element, x);
                    InitProceduralChain(element, position);
                    InitCartCollector(element, position, onTracks: false);
                }
                // Cells for which the level gave no floor get an empty tile, so later passes and
                // the path parser find no null there.
                tiles[x, y] ??= Element.CreateEmpty();
            }
        }
        InitTargetLocks();
        InitCollectors();
        InitSingleActivatedElements();
        InitDependenyElements();
        InitTimedElements();
        InitGeneratorsOnStart();
        NotifyElementsAboutCurrentPosition(true, true);
        InitActivatedByRandomElements();

        PathParser.ParsePaths(tiles, boardHeight, boardWidth);
        UpdateElementsOnTracks();
        // Each cart gets its steps in just one of the two walks: those off the tracks above, those
        // on tracks only here, after the paths have been parsed.
        for (int y = 0; y < boardHeight; y++)
            for (int x = 0; x < boardWidth; x++)
                if (gameBoard[x, y] is { HasAbilities: true } element) InitCartCollector(element, new(x, y), onTracks: true);
        ConnectLocomotives();
        UpdateActivationDependantElements(false, true);
        // Ids start at 1 and include maxSwitcherId: a maximum of 3 queues 1, 2, 3, and a maximum
        // of 0 queues nothing.
        for (int id = 1; id <= maxSwitcherId; id++) switchersIds.Enqueue(id);
        LateUpdateBoard();
        UpdateSwitchers();
    }

    private void InitTargetLocks()
    {
        foreach (var element in GetAllElementsWithBehaviour<ITargetLock>(true)) targetLocks.Add((ITargetLock)element);
    }

    private void InitCollectors()
    {
        foreach (var element in GetAllElementsWithBehaviour<ICollector>(true))
        {
            InitCollector(element);
            InitSelectingCollector(element);
        }
    }

    /// <summary>A spawner learns how many of its products stand in its column already.</summary>
    private void InitSpawner(Element element, int x)
    {
        if (element is not ISpawner spawner) return;
        var type = spawner.GetElementTypeToSpawn();
        int count = 0;
        for (int y = 0; y < boardHeight; y++)
        {
            // Looks through the cages layer by layer. It stops at an element without a cage, at a
            // cage of the wanted type or at one that holds itself, which would loop forever; an
            // empty cage ends in null and is not counted.
            var other = gameBoard[x, y];
            while (other?.Cage is { } cage && cage.Type != type && cage.ElementInCage != cage) other = cage.ElementInCage;
            if (other?.Type == type && other.Color == spawner.GetElementColorToSpawn()) count++;
        }
        // With no product in the column the spawner is not called and keeps the number it has.
        if (count > 0) spawner.SetNumberOfSpawnedElements(count);
    }

    /// <summary>A cart learns how far it can travel.</summary>
    private void InitCartCollector(Element element, Position position, bool onTracks)
    {
        // The type test binds tighter than the comparison, so a cart is let through only when
        // being on a track equals onTracks. Innermost also reaches a cart inside a cage.
        if (element.Innermost() is not ICalculateCollectionSteps cart || cart is IElementOnTrack != onTracks) return;
        int steps = cart is IElementOnTrack onTrack
            ? CalculateFieldsOnTrack(position, onTrack)
            : CalculateFieldsInDirection(position, Direction.Up, true);
        // A cart with no field ahead still gets 1 step, never 0.
        cart.CalculateMovementSteps(cart.GetTotalAmountToCollect(), Math.Max(1, steps));
    }

    private void InitSingleActivatedElements()
    {
        // The list pattern also covers the empty list. Only the first element found is activated,
        // and it is remembered as the current one.
        if (GetAllElementsWithBehaviour<ISingleActivated>(true) is not [ISingleActivated first, ..]) return;
        first.Activate();
        CurrentlyActivatedSingleActivationElement = first;
    }

    /// <summary>Locks learn how many keys they have. Those without any are remembered: they never open by a key.</summary>
    private void InitDependenyElements()
    {
        var lockers = GetAllElementsWithBehaviour<IDependencyLocker>(true);
        foreach (var element in lockers)
        {
            // Lockers whose type and colour are already on record are skipped and get no number.
            if (ignoreLockersType.TryGetValue(element.Type, out var ignored) && ignored.Contains(element.Color)) continue;
            var locker = (IDependencyLocker)element;
            var color = locker.GetDependencyKeyColor();
            int keys = GetAllElementsOfType(locker.GetDependencyKeyType(), true, true, true).Count(key => key.Color == color);
            locker.SetNumberOfDependencyLockers(ShareOf(element, lockers, keys));
            if (keys > 0) continue;
            // The lookup leaves null when the type has no entry yet, so its collection is created
            // with the first colour.
            if (ignored is null) ignoreLockersType[element.Type] = ignored = [];
            ignored.Add(color);
        }
    }

    /// <summary>Those who eat their keys share them; everybody else waits for all.</summary>
    private static int ShareOf(Element locker, List<Element> lockers, int keys)
    {
        if (!EatsItsKeys(locker)) return keys;
        // The locker must be among the lockers and match its own keys, or the division below would
        // meet a count of 0. Distinct keeps an element listed twice from taking two shares.
        var eaters = lockers.Distinct()
            .Where(other => EatsItsKeys(other) && HaveSameKeys((IDependencyLocker)other, (IDependencyLocker)locker)).ToList();
        // The remainder goes to the first eaters: 7 keys for 3 eaters give 3, 2 and 2, which add
        // up to 7 again.
        return keys / eaters.Count + (eaters.IndexOf(locker) < keys % eaters.Count ? 1 : 0);
    }

    internal void InitTimedElements()
    {
        // Starts from an empty list, so a repeated call adds no element a second time; the
        // countdown call below is repeated, though.
        timedElements.Clear();
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                if (gameBoard[x, y] is not { PassThru: null } element || element is not ITimedElement timed) continue;
                timed.CountDownActivated();
                timedElements.Add(timed);
            }
        }
    }

    private void InitGeneratorsOnStart()
    {
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                var position = new Position(x, y);
                if (GetPillowAtPosition(position) is not { HasAbilities: true } element) continue;
                if (element is IDelayedGoldTileGenerator generator && generator.GetAllowedDirections() is { } directions)
                {
                    // Runs backwards because RemoveAt shifts the later entries, which have been
                    // checked by then.
                    for (int i = directions.Count - 1; i >= 0; i--)
                        if (!HasFloorAhead(position, directions[i])) directions.RemoveAt(i);
                    generator.SetAllowedDirections(directions);
                }
                if (element is INotifyGeneratorAboutEmptyLineOnInit lineGenerator)
                {
                    var start = element is BigElement big ? position + big.GetStartSpawningPositionOffset() : position;
                    NotifyGeneratorIfLineIsEmptyInDirection(lineGenerator, start);
                }
            }
        }
    }

    private bool HasFloorAhead(Position position, Direction direction)
    {
        var step = DirectionToPositionDirection(direction);
        // Starts one step away from the position and goes on to the edge; gaps and passing tiles
        // are stepped over, so a single usable cell at any distance is enough.
        for (var cell = position + step; IsOnBoard(cell); cell += step)
            if (gameBoard[cell.x, cell.y] is not null && !IsPassingTile(cell.x, cell.y)) return true;
        return false;
    }

    /// <summary>Of each group that starts with one active member, one is switched on unless the level has chosen it.</summary>
    private void InitActivatedByRandomElements()
    {
        var settled = new List<ElementType>();
        foreach (var element in GetAllElementsWithBehaviour<IActivatedByRandom>(true))
        {
            var member = (IActivatedByRandom)element;
            var type = member.GetTypeToCompare();
            // A member that should not be activated does not settle its type, so a later member of
            // the same type can still start the draw.
            if (settled.Contains(type) || !member.ShouldBeActivated()) continue;
            var group = GetAllElementsOfType(type, true, true, true);
            // Members already in their active form must be in the group too, or a choice made by
            // the level would be missed and a second one switched on.
            group.AddRange(GetAllElementsOfType(member.GetActiveType(), true, true, true));
            if (group.Count == 0) continue;
            if (!group.Exists(other => ((IActivatedByRandom)other).IsActiveOnStart()))
            {
                var chosen = group[random.Next(0, group.Count)];
                ((IActivatedByRandom)chosen).SetActive(true);
                ChangeTypeIfDue(chosen);
            }
            settled.Add(type);
        }
    }
}
