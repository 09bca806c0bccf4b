/*
 * Decides when ABTestProcessor handles a test: Game at level start, others when new tests come.
 */
namespace Noxa.Backend.Internal;

public enum ABTestCategory
{
    Unknown = 0,
    Event = 1,
    Game = 2,
}
