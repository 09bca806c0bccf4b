using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <param name="element">The element that the booster aims at, if it aims.</param>
public delegate void BoosterAnimationFinished(BoosterType boosterType, Element? element);

/// <summary>Shows boosters at work: while one is aimed, and before it acts on the board.</summary>
public sealed class BoosterUIController : Component
{
    /// <summary>The booster may act on the board now.</summary>
    public event BoosterAnimationFinished? OnBoosterFinishAnimation;

    public bool IsBusy => false;

    /// <summary>Selected or being applied.</summary>
    public BoosterType CurrentActiveBooster { get; private set; }

    /// <summary>Ends a selection; what is being applied goes on.</summary>
    public void ResetController() => CurrentActiveBooster = BoosterType.None;

    public void BoosterUISelection(BoosterHolder booster) => CurrentActiveBooster = booster.BoosterType;

    /// <param name="position">In the board's own space.</param>
    public void BoosterUIActivation(BoosterType type, Element? element, Vector3 position)
    {
        CurrentActiveBooster = BoosterType.None;
        OnBoosterFinishAnimation?.Invoke(type, element);
    }

    /// <summary>Flies to the target first.</summary>
    public void BoosterUIActivationWithMovement(BoosterType type, Element? element, Vector3 position, Vector3 positionOfBooster) =>
        BoosterUIActivation(type, element, position);
}
