/*
 * Builds the board from a Preset. InitWithPreset creates the grids, puts down what the level asks
 * for, fills the remaining cells with random pieces, adds the floor and lays cages and switchers
 * on top. On the way the Place methods mark cells in isPreset and isPresetCage, which Stabilize
 * reads to learn which pieces it may recolour. Only then are the elements wired up by
 * UpdateAfterLoading, the colours settled and the view told.
 */
namespace Noxa.Switcher;

/// <summary>Turns a level into a board. Every random choice is drawn in this order, so equal seeds give equal boards.</summary>
public sealed partial class GameBoard
{
    private const int MovesLeftForLastDrops = 8;

    /// <param name="editor">The level editor shows the level as it is: matches stay and no move is provided.</param>
    public void InitWithPreset(Preset preset, bool editor)
    {
        // Comes first because everything below relies on the grids, their size and the seed. Both
        // grids are indexed by column, then row.
        UseGrids(
            new Element?[preset.Columns, preset.Rows],
            new Element?[preset.Columns, preset.Rows],
            preset.Seed,
            preset.Colors,
            preset.ColorMapping);
        // The flags are set before the bonuses are spawned below, whose types go through
        // ModifyType.
        foreach (var booster in preset.Boosters) ApplyModifiers(booster);

        // The cells where the level wants a certain element, and those where it wants a cage: settling leaves them alone.
        var isPreset = new bool[boardWidth, boardHeight];
        var isPresetCage = new bool[boardWidth, boardHeight];
        PlaceElements(preset.Elements, isPreset);
        PlaceExperiments(preset.Experiments, isPreset);
        PlaceCollectors(preset.Collectors, isPreset);
        PlaceMilks(preset.Milks, isPreset);
        PlaceChains(preset.Chains, isPreset);
        foreach (var drop in preset.Drops) AddDrop(new DropRandom(random, drop, MovesLeftForLastDrops));
        foreach (var bonus in preset.Bonuses)
            SpawnBonus(
                ModifyType(bonus.BonusType), bonus.Axis, bonus.Position, bonus.PositionDirection, false, BonusCreationData.None, true);
        // Runs after the level's own pieces, since it fills only cells that are still null, and
        // before the cages and switchers, so that these find something to cover.
        FillPiecesAndFloor(preset.Tiles);
        PlaceCages(preset.Cages, isPresetCage);
        PlaceSwitchers(preset.Switchers, isPresetCage);

        // Cages get their content before UpdateAfterLoading, whose passes look inside cages, for
        // example to count a spawner's products.
        UpdateEmptyCages();
        UpdateAfterLoading();
        if (!editor) Stabilize(isPreset, isPresetCage);
        AwaitingSpawnBoosters.AddRange(preset.Boosters);
        // The view is told after Stabilize, so it is shown the final colours and not those that
        // were still being changed.
        UpdateViewOnStart();
        UpdateTargetLocks();
        UpdateTypeChangerElements(true);
        center = CalculateCenter();
    }

    /// <summary>Some boosters make the bonuses of the whole level stronger.</summary>
    public void ApplyModifiers(PresetBooster booster)
    {
        // Flags are only ever switched on here: a booster of another type leaves them as they are.
        spawnDoubleStellarField |= booster.Type == ElementType.DoubleStellarField;
        spawnStrongStellarField |= booster.Type == ElementType.StrongStellarField;
        spawnStellarCircle |= booster.Type == ElementType.StellarCircle;
        spawnMeteorCircle |= booster.Type == ElementType.MeteorCircle;
    }

    /// <summary>
    /// Checked in debug builds only. A Pillow entry must name a colour; Randomized passes, None
    /// does not.
    /// </summary>
    private static void AssertColored(PresetElement entry) =>
        Debug.Assert(entry.Type != ElementType.Pillow || entry.Color != ElementColor.None);

    /// <summary>
    /// The first entry alone decides the kind of root and its parameter. Ostrich, FilmReel and
    /// PumpkinChain get 1 whatever the level says, and types not listed get a plain root.
    /// </summary>
    public static ChainRoot NewRootFor(PresetElement first) => first.Type switch
    {
        ElementType.WoolenSnake or ElementType.CarrotChain or ElementType.JellySnake or ElementType.BuenoChain or ElementType.Dragon
            or ElementType.Quartz or ElementType.Grapes => new TriggerableChainRoot(first.AdditionalParam),
        ElementType.Gingerbread or ElementType.Sandwich => new GingerbreadRoot(first.AdditionalParam),
        ElementType.Ostrich => new TriggerableChainRoot(1) { RemoveHead = true },
        ElementType.FilmReel or ElementType.PumpkinChain => new TriggerableChainRoot(1),
        _ => new ChainRoot(),
    };

    /// <summary>
    /// The element may be null: the cell is then marked but left empty, and FillPiecesAndFloor can
    /// give it a random piece that Stabilize will not recolour.
    /// </summary>
    private void Place(PresetElement entry, Element? element, bool[,] marks)
    {
        gameBoard[entry.Position.x, entry.Position.y] = element;
        marks[entry.Position.x, entry.Position.y] = true;
    }

    private Element Make(PresetElement entry) => Element.Create(entry.Type, entry.Color, currentSeed, entry.AdditionalParam);

    private void PlaceElements(List<PresetElement> entries, bool[,] isPreset)
    {
        foreach (var entry in entries)
        {
            // A locomotive has no colour, but its draw has always been made.
            var color = entry.Color == ElementColor.Randomized ? GetRandomColor() : entry.Color;
            if (entry.Type is ElementType.Locomotive or ElementType.LocomotiveWagon)
            {
                // These entries must be of type PresetChain. They take their layout as parameter
                // in place of AdditionalParam, are spawned without a root and leave isPreset
                // unmarked; FindRecolorable collects only Pillow pieces anyway.
                var link = (PresetChain)entry;
                var wagon = (ChainElement)Element.Create(entry.Type, ElementColor.None, currentSeed, (int)link.Layout);
                SpawnChain(wagon, entry.Position, link.Layout, link.Chain, null);
                continue;
            }
            // An entry with a dynamic element is created with seed 0 and its dynamic colour, one
            // without with the current seed and no dynamic colour.
            int seed = entry.DynamicElementType == ElementType.None ? currentSeed : 0;
            var dynamicColor = entry.DynamicElementType == ElementType.None ? ElementColor.None : entry.DynamicElementColor;
            Place(
                entry,
                Element.Create(entry.Type, color, seed, entry.AdditionalParam, entry.Direction, entry.DynamicElementType, dynamicColor),
                isPreset);
            AssertColored(entry);
        }
    }

    private void PlaceExperiments(List<PresetElement> entries, bool[,] isPreset)
    {
        foreach (var entry in entries)
        {
            if (entry.Type == ElementType.HoneyPot)
            {
                // The pot needs something beneath it. The filler is created as a red Pillow and
                // then set to None, so the cell counts as filled but the piece is not taken for a
                // Pillow when recolouring.
                var filler = Element.Create(ElementType.Pillow, ElementColor.Red);
                filler.Type = ElementType.None;
                Place(entry, filler, isPreset);
                SpawnCage((CageElement)Make(entry), entry.Position);
                continue;
            }
            Place(entry, Make(entry), isPreset);
            AssertColored(entry);
        }
    }

    private void PlaceCollectors(List<PresetElement> entries, bool[,] isPreset)
    {
        foreach (var entry in entries)
        {
            if (entry.Type == ElementType.Rocket) Place(entry, Make(entry), isPreset);
            else SpawnCollector(entry.Type, entry.Position, entry.Color, entry.AdditionalParam, currentSeed, BoardLayer.Pillows);
            // Needed for the collectors from SpawnCollector, which is not given the marks; for a
            // Rocket, Place has done it already.
            isPreset[entry.Position.x, entry.Position.y] = true;
        }
    }

    private void PlaceMilks(List<PresetElement> entries, bool[,] isPreset)
    {
        foreach (var entry in entries)
        {
            var milk = Make(entry);
            // Only a Bottle stands among the pieces. For other kinds the cell is emptied and
            // marked, so a random piece comes there later and keeps its colour.
            Place(entry, milk.Type == ElementType.Bottle ? milk : null, isPreset);
            Debug.Assert(entry.Type != ElementType.None);
            AssertColored(entry);
        }
    }

    private void PlaceChains(List<List<PresetElement>> chains, bool[,] isPreset)
    {
        foreach (var chain in chains)
        {
            // A chain needs at least one entry. Its links share this one root, which is what joins
            // them.
            var root = NewRootFor(chain[0]);
            foreach (var entry in chain)
            {
                var link = (PresetChain)entry;
                SpawnChain((ChainElement)Make(entry), entry.Position, link.Layout, link.Chain, root);
                isPreset[entry.Position.x, entry.Position.y] = true;
            }
        }
    }

    private void FillPiecesAndFloor(List<PresetTile> floor)
    {
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                // The floor list runs row by row: on a board 9 wide, cell (2, 3) is entry 2 + 3 *
                // 9 = 29.
                var tile = floor[x + y * boardWidth];
                // A colour is drawn only for cells that are still empty, because the right side is
                // not evaluated otherwise. Blocked cells without a piece stay null.
                if (tile.CellState != CellState.Blocked) gameBoard[x, y] ??= MakeRandomPillow();
                // States without a mapping get no floor here; UpdateAfterLoading puts an empty
                // tile there.
                if (!CellStateToElementTypeMapping.TryGetValue(tile.CellState, out var type)) continue;
                var position = new Position(x, y);
                var element = Element.Create(type, ElementColor.None);
                if (type is ElementType.Rail or ElementType.Road or ElementType.MarsRoad)
                {
                    var track = (PresetChainTile)tile;
                    SpawnChainTile(element, position, track.ChainType, track.Layout);
                    continue;
                }
                SpawnTile(element, position);
                // Replaces whatever stands in the cell, including a random piece made just above.
                if (type == ElementType.PassingTile) gameBoard[x, y] = Element.Create(ElementType.PassingElement, ElementColor.None);
            }
        }
    }

    private void PlaceCages(List<PresetElement> entries, bool[,] isPresetCage)
    {
        foreach (var entry in entries)
        {
            var cage = (CageElement)Element.Create(entry.Type, entry.Color, currentSeed, entry.AdditionalParam, entry.Direction);
            // The gold is looked up before the cover is spawned over the cell.
            RemoveGoldUnder(cage, entry.Position);
            SpawnCage(cage, entry.Position);
            MarkCover(entry, isPresetCage);
        }
    }

    private void PlaceSwitchers(List<PresetElement> entries, bool[,] isPresetCage)
    {
        foreach (var entry in entries)
        {
            var switcher = (DynamicSwitcher)Make(entry);
            RemoveGoldUnder(switcher, entry.Position);
            SpawnSwitcher(switcher, entry.Position, BoardLayer.Pillows, entry.AdditionalParam);
            MarkCover(entry, isPresetCage);
        }
    }

    private void RemoveGoldUnder(CageElement cover, Position position)
    {
        // The tile object stays in the grid and only loses its type, so UpdateAfterLoading does
        // not replace it.
        if (!cover.CanHaveTileUnderneath() && GetPillowAtPosition(position, BoardLayer.Tiles) is { Type: ElementType.GoldTile } gold)
            gold.Type = ElementType.None;
    }

    private static void MarkCover(PresetElement entry, bool[,] isPresetCage)
    {
        Debug.Assert(entry.Type != ElementType.None);
        AssertColored(entry);
        // This mark does not protect the piece. It makes FindRecolorable look at the innermost
        // element under the cover, which may still be recoloured unless isPreset is set too.
        isPresetCage[entry.Position.x, entry.Position.y] = true;
    }
}
