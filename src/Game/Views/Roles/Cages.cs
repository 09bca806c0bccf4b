namespace Noxa.Switcher.View;

/// <summary>Jumps from cage to cage.</summary>
public interface ICageJumping
{
    bool IsReadyToAnimateJumpMovement();
}

/// <summary>Shows how its content is exchanged.</summary>
public interface IDynamicCage
{
    void ElementInCageWillBeReplaced();

    void ElementInCageReplaced();

    bool IsReadyToReplaceElementInCage();
}

/// <summary>Held pieces that can be found.</summary>
public interface IDiscoverable
{
    void Discover();
}
