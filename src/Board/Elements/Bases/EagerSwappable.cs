namespace Noxa.Switcher;

/// <summary>Advances by a cell when it feels like it. One try satisfies it.</summary>
public interface IEagerSwappable : ISwappable
{
    bool WantsToSwap { get; set; }

    bool ISwappable.ShouldSwap() => WantsToSwap;

    int ISwappable.SwapsCount() => 1;

    void ISwappable.Blocked() => WantsToSwap = false;

    void ISwappable.Swapped() => WantsToSwap = false;

    bool ISwappable.IsDestroyingGoldTileAfterCompletedMovement() => true;
}
