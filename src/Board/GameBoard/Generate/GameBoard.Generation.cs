/*
 * Runs the generators of a pass. UpdateGenerators walks the grid and offers each generator that is
 * due to the element, tile and bonus updates. UpdateGeneratorElement checks readiness and space,
 * then leaves the work to GenerateAround or Generate. For each new element, Generate finds the
 * candidates, prefers a requested cell to a chosen one, and places the element. Requests wait in
 * generateRequests until a matching generator takes them, and a Generation carries the state of
 * one run between the helpers.
 */
namespace Noxa.Switcher;

/// <summary>Generators put new elements on the board. What each kind makes is its own business; where it lands is decided here.</summary>
public sealed partial class GameBoard
{
    /// <summary>
    /// An amount that stands for no fixed number; Generate turns it into width plus height, so 18
    /// on a board of 9 by 9.
    /// </summary>
    private const int WholeBoard = -1;

    /// <summary>On a small board generators may set each other off for ever. After so many rounds they wait for the next move.</summary>
    private const int MaxRoundsInMove = 100;

    /// <summary>
    /// TakeRequest searches from the front, so of several matching requests the oldest is served
    /// first.
    /// </summary>
    private readonly List<GenerateElementRequest> generateRequests = [];
    /// <summary>
    /// Grows only by passes that generated something; idle passes do not use up the limit.
    /// </summary>
    private int generatingRounds;

    /// <summary>Lets every ready generator of a pass generate, column by column.</summary>
    public bool UpdateGenerators(bool generateBeforeMove, bool afterSwappables)
    {
        // The step record and the possible move are cleared even when the limit then ends the
        // pass.
        StepData.Reset();
        PossibleMove = null;
        if (generatingRounds >= MaxRoundsInMove) return false;
        UpdateAvailablePillows(null, true);
        bool generated = false;
        for (int x = 0; x < boardWidth; x++)
        {
            for (int y = 0; y < boardHeight; y++)
            {
                // What lies in the grid is checked first, then what GetPillowAtPosition gives for
                // the cell. Both need abilities, and a pass-through cover can hold the update
                // back.
                if (gameBoard[x, y] is not { HasAbilities: true } cover || (cover.PassThru is { } passThru && !passThru.AllowUpdate()))
                    continue;
                var cell = new Position(x, y);
                if (GetPillowAtPosition(cell) is not { HasAbilities: true } element || element is not (IGenerator or IBonusGenerator))
                    continue;
                // Both markers must equal the flags, so a generator belongs to exactly one of the
                // four combinations. One without either marker runs only when both flags are
                // false.
                if (element is IGenerateBeforeMovement != generateBeforeMove || element is IGenerateAfterSwappables != afterSwappables)
                    continue;
                // The operator |= does not short-circuit, so the tile and the bonus get their turn
                // even if the element has already generated.
                generated |= UpdateGeneratorElement(element);
                generated |= UpdateGeneratorTile(GetPillowAtPosition(cell, BoardLayer.Tiles));
                generated |= UpdateGeneratorBonus(element);
            }
        }
        if (!generated) return false;
        generatingRounds++;
        state = BoardState.Moving;
        return true;
    }

    /// <summary>
    /// Answers true for a completed run or for a bonus set off ahead. False does not mean that the
    /// board is unchanged, because a run that breaks keeps what it has placed.
    /// </summary>
    public bool UpdateGeneratorElement(Element? e)
    {
        if (e is not IGenerator generator) return false;
        if (generator is IGeneratorWithColorChange) UpdateColorChangingElement(e, false);
        var origin = GetPillowPosition(e.Id);
        // The offset is added only to a real position; otherwise INVALID would turn into some
        // other value and no longer be recognised.
        if (origin != Position.INVALID && e is BigElement big) origin += big.GetStartSpawningPositionOffset();

        bool isReady = generator.IsReadyToGenerate();
        if (isReady && generator is INotifyAboutInsufficientSpace cautious)
        {
            FindCandidates(generator);
            // With 5 to make and 4 candidates the generator is told and makes nothing. WholeBoard
            // is -1 and never exceeds a count, so it passes.
            if (generator.GetGeneratedAmount() > elementsPossibleToGenerateOn.Count)
            {
                cautious.NotifyInsufficientSpace();
                return false;
            }
        }
        if (generator is ILineDependantGenerator lineGenerator) NotifyGeneratorIfLineIsEmptyInDirection(lineGenerator, origin);
        // Readiness is asked anew instead of taken from isReady, so that a change through the line
        // notice counts.
        if (!generator.IsReadyToGenerate() || e.CanBeRemoved()) return false;
        if (generator is IToElementGenerator arm && SetOffBonusAhead(e, arm, origin)) return true;
        return generator is IAroundGenerator around ? GenerateAround(e, around, origin) : Generate(new Generation(e, generator, origin));
    }

    /// <summary>A generator that lies on the floor itself.</summary>
    public bool UpdateGeneratorTile(Element? element)
    {
        // The pattern fails for null as well, so cells without a floor element need no check by
        // the caller.
        if (element is not IFixedPositionGenerator generator || !generator.IsReadyToGenerate()) return false;
        var target = GetPillowPosition(element.Id, BoardLayer.Tiles) + generator.GetPositionOffset();
        if (!IsOnBoard(target)) return false;
        var generated = GetGeneratedElementFromGenerator(generator, 0, Direction.LeftRight, null);
        // A cage goes through SpawnCage; any other element simply takes the place of what the
        // floor cell held.
        if (generated.Cage is { } cage) SpawnCage(cage, target, BoardLayer.Tiles);
        else tiles[target.x, target.y] = generated;
        OnTileCreated?.Invoke(generated, target, false);
        generator.Generated();
        return true;
    }

    /// <param name="previousElement">A random colour becomes the colour of this one, if there is any.</param>
    public Element GetGeneratedElementFromGenerator(
        IGenerator generator, int additionalParam, Direction direction, Element? previousElement)
    {
        var type = generator.GetGeneratedElementType();
        var color = generator.GetGeneratedElementColor();
        if (color == ElementColor.Randomized) color = previousElement.IsPresent() ? previousElement.Color : GetRandomColor();
        return Element.Create(type, color, 0, additionalParam, direction);
    }

    /// <summary>The next element that the generator makes goes to this cell.</summary>
    public void RequestGeneration(Element generator, Position toPosition) =>
        generateRequests.Add(new GenerateElementRequest { Generator = generator, RequestedPosition = toPosition });

    /// <summary>The next element that any generator of the kind makes goes to this cell.</summary>
    public void RequestGeneration(ElementType generatorType, Position toPosition) =>
        generateRequests.Add(new GenerateElementRequest { GeneratorType = generatorType, RequestedPosition = toPosition });

    /// <summary>How many of a kind the goals and the collectors still want.</summary>
    public int GetNeededAmountOfType(ElementType elType, ElementColor elColor)
    {
        int needed = 0;
        // Runs backwards and overwrites, so the first matching goal in the list decides: with 5
        // before 8 the result is 5. Goals must match in type and colour, collectors in type only,
        // and their amounts are added on top.
        for (int i = (Requirements?.Count ?? 0) - 1; i >= 0; i--)
            if (Requirements![i] is var goal && goal.Type == elType && goal.Color == elColor) needed = goal.Amount;
        foreach (var collector in collectors)
            if (collector is ICollectorWithExposedAmount exposed && exposed.GetCollectingType() == elType)
                needed += exposed.GetCollectingAmountLeft();
        FindElementsWithBehaviour<IFakeCollectorWithExposedAmount>(false, searchResult);
        foreach (var element in searchResult)
        {
            var later = (IFakeCollectorWithExposedAmount)element;
            if (later.GetCollectingType() == elType) needed += later.GetCollectingAmountLeft();
        }
        return needed;
    }

    /// <summary>Puts a cage over a random piece; on a board without any, over a new one.</summary>
    public void RequestRandomCageSpawn(ElementType type, bool spawnImmediate)
    {
        var candidates = LookFor(ElementType.Pillow, false, false, true);
        // Remembered before the list is replaced, because a blank cell needs a new piece before
        // the cage can go over it.
        bool isBlank = candidates.Count == 0;
        if (isBlank) candidates = LookFor(ElementType.None, false, false, false);
        if (candidates.Count == 0) return;
        var position = GetPillowPosition(candidates[random.Next(0, candidates.Count)].Id);
        if (position == Position.INVALID) return;
        if (isBlank)
        {
            SpawnElement(MakeRandomPillow(), position);
            AnnounceCell();
        }
        SpawnCage((CageElement)Element.Create(type, ElementColor.None), position);
        AnnounceCell();

        // Reads the grid at the time of the call, so the first call announces the new piece and
        // the second what stands there after the cage was spawned.
        void AnnounceCell() => OnPillowAdded?.Invoke(gameBoard[position.x, position.y]!, position, true);
    }

    /// <summary>
    /// The constant false lets Generate tell the generator and give up in one statement.
    /// </summary>
    private static bool Break(IGenerator generator)
    {
        if (generator is INotifyAboutGenerationBroke listener) listener.NotifyGenerationBroke();
        return false;
    }

    /// <summary>Makes the whole amount, one element after the other. Those placed before it breaks stay.</summary>
    private bool Generate(Generation generation)
    {
        var generator = generation.Generator;
        int amount = generator.GetGeneratedAmount();
        if (amount == WholeBoard) amount = boardWidth + boardHeight;
        for (int i = 0; i < amount && !generation.IsLast; i++)
        {
            // Searched again for each element, since the one placed before may have used up a
            // candidate.
            FindCandidates(generator);
            if (!TakeRequest(generation.Element, out var target)) target = ChooseTarget(ref generation);
            // The two ends differ: at the end of the way the run fails without Generated being
            // called, while a filled line leaves the loop and counts as a completed run.
            if (generation.HasReachedEnd) return false;
            if (generation.HasFilledLine) break;
            if (target != Position.INVALID && generation.Element is BigElement big) target += big.GetEndSpawningPositionOffset();
            if (!PlaceGenerated(generation, target)) return Break(generator);
        }
        generator.Generated();
        // Comes after Generated, when the new elements are already on the board and can be
        // counted.
        if (generator is IDestroyableGenerator destroyable) DestroyUnlessNeeded(destroyable);
        return true;
    }

    private void DestroyUnlessNeeded(IDestroyableGenerator generator)
    {
        var type = generator.GetGeneratedElementType();
        int needed = GetNeededAmountOfType(type, generator.GetGeneratedElementColor());
        // With 3 needed and 3 on the board the generator goes. If it does not count the board, it
        // goes only once nothing is needed.
        int onBoard = generator.CountElementsOnBoard() ? LookFor(type).Count : 0;
        if (needed <= onBoard) generator.NotifyDestroy();
    }

    private bool TakeRequest(Element generator, out Position target)
    {
        target = Position.INVALID;
        foreach (var request in generateRequests)
        {
            if (request.Generator != generator && request.GeneratorType != generator.Type) continue;
            target = request.RequestedPosition;
            // Removing inside the foreach works only because the method returns before the loop
            // moves on.
            generateRequests.Remove(request);
            TakePiece(target);
            return true;
        }
        return false;
    }

    /// <summary>One run of a generator.</summary>
    private struct Generation(Element element, IGenerator generator, Position origin)
    {
        /// <summary>
        /// UpdateGeneratorElement passes one object for both fields, once as an element and once as
        /// a generator, which saves casts later.
        /// </summary>
        public readonly Element Element = element;
        public readonly IGenerator Generator = generator;

        /// <summary>Where the new elements fly from.</summary>
        public Position Origin = origin;

        /// <summary>The direction that new elements get.</summary>
        public Direction Direction = Direction.UpDown;

        public bool HasWalked;
        /// <summary>
        /// Ends the loop before another element, but the run still counts as completed.
        /// </summary>
        public bool IsLast;
        public bool HasFilledLine;
        public bool HasReachedEnd;
    }
}
