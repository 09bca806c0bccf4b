namespace Noxa.Switcher;

/// <summary>Makes the starting board what the player first sees.</summary>
public sealed partial class GameBoard
{
    private const int ColoringPasses = 49;

    /// <summary>Gives the cages that must hold something their content.</summary>
    public void UpdateEmptyCages()
    {
        for (int x = 0; x < boardWidth; x++)
        {
            for (int y = 0; y < boardHeight; y++)
            {
                var element = gameBoard[x, y];
                if (element is DynamicSwitcher { ElementInCage: { } covered }) element = covered;
                if (element?.Cage is not { } cage) continue;
                if (cage is INonEmptyCage && cage.ElementInCage is null) FillCage(cage);
                if (cage is ICageFillableByRandom fillable && fillable.ShouldBeFilled()) FillOneOfKind(cage.Type);
            }
        }
    }

    /// <summary>
    /// Recolours random pieces until no line of three stands and a move exists, as far as a bounded number of tries allows.
    /// </summary>
    /// <param name="isPreset">The cells whose piece the level has chosen.</param>
    /// <param name="isPresetCage">The cells over which the level has put a cage.</param>
    public void Stabilize(bool[,] isPreset, bool[,] isPresetCage)
    {
        if (!moveFinder.HasMove(gameBoard) || MatchExists())
        {
            ColorPieces(FindRecolorable(isPreset, isPresetCage), isPresetCage);
            if (!moveFinder.HasMove(gameBoard)) CreateMove();
        }
        isStable = true;
    }

    /// <summary>
    /// Announces the floor, then the pieces from the inside of their cages outwards, the outermost cages and at last the bonuses.
    /// </summary>
    public void UpdateViewOnStart()
    {
        OnInitialized?.Invoke(boardWidth, boardHeight);
        if (OnTileCreated is not null)
        {
            for (int y = 0; y < boardHeight; y++)
                for (int x = 0; x < boardWidth; x++)
                    if (tiles[x, y] is { } tile) OnTileCreated(tile, new(x, y), true);
        }
        OnGoldTilesCleared?.Invoke(tiles);
        if (OnPillowAdded is null) return;

        var outerCages = new List<Position>();
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                var position = new Position(x, y);
                if (gameBoard[x, y] is not { } element) continue;
                if (element.Cage is null)
                {
                    AnnounceOnStart(element, position);
                    continue;
                }
                if (element.Cage.ElementInCage is { } content && content != element) AnnounceContents(content, position);
                outerCages.Add(position);
            }
        }
        foreach (var position in outerCages) OnPillowAdded(gameBoard[position.x, position.y]!, position, true);
        foreach (var bonus in BonusElementsOnBoard) OnBonusSpawned?.Invoke(bonus, bonus.BoardPosition, true, false);
    }

    /// <summary>
    /// Announces a whole chain when it is given its head; the other parts wait for that. A wagon without a train comes alone.
    /// </summary>
    public void SpawnChain(Element e)
    {
        if (e is not ChainElement head || (head.ChainRoot is not null && !head.IsHead())) return;
        if (head.ChainRoot is not { } root)
        {
            AnnouncePart(head);
            return;
        }
        foreach (var part in root.Chain) AnnouncePart(part);

        void AnnouncePart(ChainElement part)
        {
            var position = GetPillowPositionForSpawn(part.Id);
            if (position != Position.INVALID) OnPillowAdded?.Invoke(part, position, true);
        }
    }

    private static Element FillCage(CageElement cage)
    {
        var content = Element.Create(cage.GetIntakeType(), ElementColor.None);
        cage.SetCageElement(content);
        return content;
    }

    /// <summary>Of all cages of a kind one at least holds what they are made for.</summary>
    private void FillOneOfKind(ElementType kind)
    {
        var all = GetAllElementsOfType(kind, true, true, true);
        if (all.Count == 0) return;
        bool isAnyFilled = false;
        foreach (var element in all)
        {
            if (element.Cage is not { ElementInCage: { } content } cage || content.Type != cage.GetIntakeType()) continue;
            isAnyFilled = true;
            if (content is ICageJumping jumper) jumper.AddedToCage(cage);
        }
        if (isAnyFilled) return;
        var chosen = all[random.Next(0, all.Count)].Cage!;
        if (FillCage(chosen) is ICageJumping newcomer) newcomer.AddedToCage(chosen);
    }

    private bool MatchExists() => matchFinder.FindMatches(gameBoard, false, -1, -1, -1, -1).Count > 0;

    private List<Element> FindRecolorable(bool[,] isPreset, bool[,] isPresetCage)
    {
        var pieces = new List<Element>(boardWidth * boardHeight);
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                if (isPreset[x, y]) continue;
                var element = isPresetCage[x, y] ? gameBoard[x, y].Innermost() : gameBoard[x, y];
                if (element?.Type == ElementType.Pillow) pieces.Add(element);
            }
        }
        return pieces;
    }

    private void ColorPieces(List<Element> pieces, bool[,] isPresetCage)
    {
        // The first four pieces open with A B A A: swapped, the first two complete a line.
        ReadOnlySpan<ElementColor> opening = [ColorMapping[1], ColorMapping[2], ColorMapping[1], ColorMapping[1]];
        var recolorable = new HashSet<Element>(pieces);
        var matched = new List<Position>();
        for (int budget = ColoringPasses; budget > 0; budget--)
        {
            for (int i = 0; i < pieces.Count; i++) pieces[i].Color = i < opening.Length ? opening[i] : GetRandomColor();
            opening = opening[Math.Min(opening.Length, pieces.Count)..];
            if (!moveFinder.HasMove(gameBoard)) continue;

            var matches = matchFinder.FindMatches(gameBoard, true, -1, -1, -1, -1);
            if (matches.Count == 0) return;
            matched.Clear();
            matched.AddRange(matchFinder.GetMatchedElements(matches));
            foreach (var position in matched)
            {
                var piece = gameBoard[position.x, position.y];
                if (isPresetCage[position.x, position.y]) piece = piece.Innermost();
                if (piece is not null && recolorable.Contains(piece)) Unmatch(piece, position);
            }
            if (!MatchExists() && moveFinder.HasMove(gameBoard)) return;
        }
    }

    /// <summary>Tries the other colours in order; the last one has never been among them.</summary>
    private void Unmatch(Element piece, Position position)
    {
        var before = piece.Color;
        for (int i = 1; i < maxColors; i++)
        {
            if (ColorMapping[i] == before) continue;
            piece.Color = ColorMapping[i];
            if (matchFinder.FindMatches(gameBoard, false, position).Count == 0 && moveFinder.HasMove(gameBoard)) return;
        }
        piece.Color = GetRandomColor();
    }

    private void AnnounceContents(Element element, Position position)
    {
        if (element.Cage?.ElementInCage is { } content && content != element) AnnounceContents(content, position);
        AnnounceOnStart(element, position);
    }

    private void AnnounceOnStart(Element element, Position position)
    {
        // A wagon whose locomotive stands in a cage belongs to no train, so no head speaks for it.
        if (element is ChainElement { ChainRoot: not null }) SpawnChain(element);
        else if (element is not BigElement || BigElement.IsAtStartPosition(element, position))
            OnPillowAdded?.Invoke(element, position, true);
    }
}
