/*
 * Tells whether the levels test is active, and swaps it.
 */
namespace Noxa;

public interface ILevelsAbTest
{
    bool IsActive();

    void SwapActive();
}
