using System.Collections;
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>What boosters do to the elements that they hit, and the coins of bought moves.</summary>
public sealed partial class GameBoardElements
{
    private const float StarSecondsPerUnit = 0.2f;

    /// <summary>A star's motion repeats after this time.</summary>
    private const float StarTwinkle = 0.5f;

    private const float CoinSeconds = 0.5f;

    private static readonly ElementKey Star = new(ElementType.StarsParticle, ElementColor.None);

    private readonly OnBoardBoosterCollectionData OnBoardBoostersCollectionData = new();
    private readonly List<StarParticleView> boosterStarParticles = [];

    /// <summary>Elements that a wand has told of their gold tile already.</summary>
    private readonly HashSet<int> activatedGoldElementsByWand = [];

    public void HandleOnBoardBooster(Element? boosterElement, Element? activatedElement, Position position, BoosterType boosterType) =>
        OnBoardBoostersCollectionData.Add(activatedElement, boosterType, position);

    public void HandleBoosters(Element? boosterElement, Element? activatedElement, Position position, BoosterType boosterType)
    {
        switch (boosterType)
        {
            case BoosterType.MagicTornado or BoosterType.Dynamite or BoosterType.Bomb:
                OnBoardBoostersCollectionData.InitialPosition = PlaceOf(activatedElement, position);
                break;
            case BoosterType.StarBall:
                OnBoardBoostersCollectionData.InitialPosition = Transform.Position;
                break;
        }
    }

    /// <summary>A wave of stars from where the booster acted.</summary>
    public IEnumerator SpreadMagicStars()
    {
        var hits = OnBoardBoostersCollectionData;
        float last = 0;
        for (int i = 0; i < hits.Elements.Count; i++)
            if (hits.BoosterTypes[i] != BoosterType.Wand)
                last = Math.Max(last, ShowStar(PlaceOf(hits.Elements[i], hits.Positions[i]), hits.InitialPosition));
        if (boosterStarParticles.Count == 0) yield break;
        // They twinkle in step, and burst together when the outermost has joined in.
        yield return Wait.Seconds(last - last % StarTwinkle + StarTwinkle / 2);
        foreach (var star in boosterStarParticles) star.Stop();
        do yield return null;
        while (boosterStarParticles.Exists(star => star.IsAlive() && star.IsPlaying()));
        foreach (var star in boosterStarParticles)
            if (star.IsAlive()) ElementsPool.Retrive(Star, star);
        boosterStarParticles.Clear();
    }

    /// <summary>The hit elements learn of their gold tiles.</summary>
    public void MagicWandUpdate()
    {
        activatedGoldElementsByWand.Clear();
        foreach (var element in OnBoardBoostersCollectionData.Elements)
        {
            if (element is null or ITileElement || GetElementView(element.Id) is not { } view) continue;
            if (element is IActivatedByGoldTileFromDirection)
            {
                view.GoldTileCreatedFromDirection();
                continue;
            }
            activatedGoldElementsByWand.Add(element.Id);
            view.GoldTileCreated();
        }
        OnBoardBoostersCollectionData.Clear();
    }

    /// <summary>A coin flies into its cell.</summary>
    /// <param name="start">In the board's own space.</param>
    public void CoinSpawn(Element element, Vector3 start, Position position)
    {
        if (GetElementView(element.Id) is not { } view) return;
        view.GeneratedFromBoard();
        var move = new MoveData
        {
            MovingObject = view.SceneObject,
            ElementView = view,
            Type = element.Type,
            Color = element.Color,
            From = start,
            Current = start,
            To = view.Transform.LocalPosition with { Z = start.Z },
            TimeNeeded = CoinSeconds,
        };
        view.Transform.LocalPosition = start;
        QueueMove(move);
    }

    /// <summary>In the world; the cell's, for an element that isn't seen.</summary>
    private Vector3 PlaceOf(Element? element, Position cell) => element is not null && GetPillowForId(element.Id) is { } pillow
        ? pillow.Transform.Position
        : RootTransform.TransformPoint(BoardCoordinateTo3DPosition(cell));

    /// <returns>After how many seconds it is seen.</returns>
    private float ShowStar(Vector3 place, Vector3 origin)
    {
        if (ElementsPool.Get(Star) is not StarParticleView star) return 0;
        star.Transform.SetParent(RootTransform, keepWorldPlace: false);
        star.Transform.Position = place;
        float delay = StarSecondsPerUnit * Vector2.Distance(new Vector2(place.X, place.Y), new Vector2(origin.X, origin.Y));
        star.Play(delay, delay % StarTwinkle);
        boosterStarParticles.Add(star);
        return delay;
    }
}
