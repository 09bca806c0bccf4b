namespace Noxa;

/// <summary>Tells the player that the game cannot go on.</summary>
public interface IFatalError
{
    void ShowFatalError(string errorMessage);
}
