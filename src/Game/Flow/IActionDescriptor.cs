/*
 * Gives an action's name and description as text that can only be read.
 */
namespace Noxa.StateFlow;

public interface IActionDescriptor
{
    string Name { get; }

    string Description { get; }
}
