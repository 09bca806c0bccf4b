namespace Noxa.Switcher;

/// <summary>Repaints a piece so that a move exists.</summary>
public interface IMoveCreator
{
    /// <summary>The repainted piece; <see cref="ElementData.INVALID"/> when none could be found.</summary>
    ElementData CreateMove(GameBoard board);
}
