using System.Collections;
using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>What boosters do to the elements that they hit, and the coins of bought moves.</summary>
public sealed partial class GameBoardElements
{
    /// <summary>Elements that a wand has told of their gold tile already.</summary>
    private readonly HashSet<int> activatedGoldElementsByWand = [];

    public void HandleOnBoardBooster(Element? boosterElement, Element? activatedElement, Position position, BoosterType boosterType)
    {
    }

    public void HandleBoosters(Element? boosterElement, Element? activatedElement, Position position, BoosterType boosterType)
    {
    }

    /// <summary>A wave of stars from where the booster acted.</summary>
    public IEnumerator SpreadMagicStars()
    {
        yield break;
    }

    public void MagicWandUpdate()
    {
    }

    public void CoinSpawn(Element element, Vector3 start, Position position)
    {
    }
}
