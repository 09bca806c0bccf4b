/*
 * Lets callers read a level's progress and outcome through getters only.
 */
namespace Noxa.Switcher;

public interface IGameState
{
    int Moves { get; }

    int Score { get; }

    int Coins { get; }

    IReadOnlyList<Requirement> Requirements { get; }

    bool IsWon();

    bool IsLost();
}
