using System.Collections;

namespace Noxa.Switcher;

/// <summary>
/// Matched pieces shoot at those of their colour that stand on gold, and eat them if anybody wants that colour. The gold under the eaten
/// ones goes with them.
/// </summary>
public sealed class PillowsShootingController
{
    private const float ShotsTime = 0.3f;

    private static readonly ElementData Nobody = ElementData.INVALID;

    /// <summary>Whom each shooter will eat.</summary>
    private readonly Dictionary<ElementData, List<Transform>> CollectedTransforms = [];

    private GameBoardElements Elements = null!;
    private GameBoardTiles TilesElements = null!;
    private GameState gameState = null!;

    /// <returns>The first entry with this id and type; one with the id −1 when there is none.</returns>
    public static ElementData FindElementDataWithId(IReadOnlyCollection<ElementData> collection, int id, ElementType type)
    {
        foreach (var element in collection)
            if (element.Id == id && element.Type == type) return element;
        return Nobody;
    }

    public void AttachToBoard(GameBoardElements elements, GameBoardTiles tiles, GameState state) =>
        (Elements, TilesElements, gameState) = (elements, tiles, state);

    /// <summary>Ends when all are eaten and their gold is gone.</summary>
    /// <param name="willBeShooting">Called first, if anybody eats: the gold under the collected pieces is looked after here then.</param>
    public IEnumerator HandleGoldTilesEating(GameBoardStepData stepData, System.Action willBeShooting)
    {
        var gold = stepData.Get(GameBoardStepData.CollectionType.Gold);
        var one = FindShooter(stepData, 0);
        var two = FindShooter(stepData, 1);
        if (IsPresent(one) && one.Color == two.Color) two = Nobody;
        bool isOneRequired = IsPresent(one) && HasRequirement(one.Type, one.Color, stepData);
        bool isTwoRequired = IsPresent(two) && HasRequirement(two.Type, two.Color, stepData);
        if (isOneRequired || isTwoRequired) willBeShooting();

        OpenShootingPillowsMouths(isOneRequired, isTwoRequired, one, two, stepData);
        if (gold.Count > 0 && (IsPresent(one) || IsPresent(two)))
        {
            Shoot(one);
            Shoot(two);
            Elements.StartShootingAnimating();
            yield return Wait.Seconds(ShotsTime);
        }
        while (Elements.IsCurrentlyAnimating) yield return null;

        TilesElements.DeleteAwaiting(swappables: false);
        while (TilesElements.HasSomethingToRemove) yield return null;
        if (gold.Count > 0) SoundController.Say(Assets.Sounds.GoldTileCashed);
        foreach (var element in gold)
        {
            // A wand that went with the gold has fired, and its cell is gilded anew.
            if (stepData.MatchedPosition.Contains(element.Position)
                && GameBoardTiles.Gilds(stepData.CreatedGoldTilesByMatches, element.Position))
                continue;
            TilesElements.DeleteGoldTile(element.Position, 0);
            if (TilesElements.GetTileDataToDelete(element.Position) is { } held) held.WasStarted = false;
        }
        TilesElements.DeleteAwaiting(swappables: false);
        if (!isOneRequired && !isTwoRequired) yield break;

        if (isOneRequired) Eat(one, stepData);
        if (isTwoRequired) Eat(two, stepData);
        StartEating(stepData);
        // Whoever isn't wanted takes its turn when the other one has eaten.
        var other = !isOneRequired ? one : !isTwoRequired ? two : Nobody;
        if (IsPresent(other))
        {
            while (Elements.IsCurrentlyAnimating) yield return null;
            ShootGoldTilesToCollectedElements(other, stepData, CollectedTransforms);
            Elements.StartShootingAnimating();
            while (Elements.IsCurrentlyAnimating) yield return null;
            Eat(other, stepData);
            StartEating(stepData);
        }
        while (Elements.IsCurrentlyAnimating) yield return null;
        // Pieces of a third colour are nobody's food: their gold must not wait for ever.
        foreach (var element in gold) ReleaseGold(element.Position);
        while (TilesElements.HasSomethingToRemove) yield return null;
    }

    /// <summary>Does a goal or a collector of this step want that kind?</summary>
    public bool HasRequirement(ElementType type, ElementColor color, GameBoardStepData stepData) =>
        gameState.HasRequirement(type, color) || Elements.HasCollectorRequirement(type, color, stepData);

    /// <summary>Lists whom a shooter will eat, nearest first. The step's own list takes that order, too.</summary>
    /// <returns>Whether there is anybody.</returns>
    public bool ShootGoldTilesToCollectedElements(
        ElementData shooter, GameBoardStepData stepData, Dictionary<ElementData, List<Transform>> collectedTransformsByEaterPosition)
    {
        if (!collectedTransformsByEaterPosition.TryGetValue(shooter, out var targets))
            collectedTransformsByEaterPosition[shooter] = targets = [];
        targets.Clear();
        var gold = stepData.GetEditable(GameBoardStepData.CollectionType.Gold);
        SortByDistance(gold, shooter.Position);
        foreach (var element in gold)
            if (element.Color == shooter.Color && element.Id != shooter.Id && Elements.GetElementView(element.Id) is { } view)
                targets.Add(view.Transform);
        return targets.Count > 0;
    }

    /// <summary>Chooses who shoots first: whoever is wanted, else both.</summary>
    public void OpenShootingPillowsMouths(
        bool isOneRequired, bool isTwoRequired, ElementData one, ElementData two, GameBoardStepData stepData)
    {
        if (IsPresent(one) && (isOneRequired || !isTwoRequired))
            ShootGoldTilesToCollectedElements(one, stepData, CollectedTransforms);
        if (IsPresent(two) && (isTwoRequired || !isOneRequired))
            ShootGoldTilesToCollectedElements(two, stepData, CollectedTransforms);
    }

    /// <summary>One that isn't wanted eats nothing: it only sets the gold free.</summary>
    public void EatElementsOnGoldTiles(ElementData eater, List<Transform> elementsToEat, GameBoardStepData stepData)
    {
        if (elementsToEat.Count == 0) return;
        var gold = stepData.Get(GameBoardStepData.CollectionType.Gold);
        if (HasRequirement(eater.Type, eater.Color, stepData))
        {
            Elements.EatPillowsCollectedByGoldTiles(eater, elementsToEat, gold);
            return;
        }
        foreach (var eaten in elementsToEat) ReleaseGoldUnder(eaten.SceneObject, gold);
    }

    private static bool IsPresent(ElementData shooter) => shooter.Id != Nobody.Id;

    private static ElementData FindShooter(GameBoardStepData stepData, int index) => index < stepData.ShootingPillowsIds.Count
        ? FindElementDataWithId(
            stepData.Get(GameBoardStepData.CollectionType.Matched), stepData.ShootingPillowsIds[index], ElementType.Pillow)
        : Nobody;

    private static void SortByDistance(List<ElementData> elements, Position center)
    {
        for (int i = 0; i < elements.Count - 1; i++)
            for (int j = i + 1; j < elements.Count; j++)
                if (Position.Distance(elements[i].Position, center) > Position.Distance(elements[j].Position, center))
                    (elements[i], elements[j]) = (elements[j], elements[i]);
    }

    private void Shoot(ElementData shooter)
    {
        if (CollectedTransforms.TryGetValue(shooter, out var targets) && Elements.GetElementView(shooter.Id) is { } view)
            Elements.AddToShootPillowsCollectedByGoldTiles(view.Transform, targets, shooter.Color);
    }

    private void Eat(ElementData eater, GameBoardStepData stepData) => EatElementsOnGoldTiles(eater, CollectedTransforms[eater], stepData);

    /// <summary>The gold under each piece begins to shrink as the piece sets off.</summary>
    private void StartEating(GameBoardStepData stepData) =>
        Elements.StartEating(move => ReleaseGoldUnder(move.MovingObject!, stepData.Get(GameBoardStepData.CollectionType.Gold)), null);

    private void ReleaseGoldUnder(SceneObject pillow, IReadOnlyCollection<ElementData> gold)
    {
        int id = Elements.GetPillowId(pillow);
        foreach (var element in gold)
            if (element.Id == id) ReleaseGold(element.Position);
    }

    private void ReleaseGold(Position cell)
    {
        if (TilesElements.GetTileDataToDelete(cell) is { } deletion) deletion.WasStarted = true;
    }
}
