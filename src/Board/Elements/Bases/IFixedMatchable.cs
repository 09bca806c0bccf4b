namespace Noxa.Switcher;

/// <summary>Completes matches as a piece of its colour would, but can't be moved for that.</summary>
public interface IFixedMatchable : IMatchable
{
    bool IMatchable.CanBeSwaped() => false;

    ElementType IMatchable.GetElementType() => ElementType.Pillow;

    bool IMatchable.CanEatOtherPillows() => false;
}
