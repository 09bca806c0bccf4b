/*
 * Takes components in and out without the caller knowing the list's element type.
 */
namespace Noxa.Engine;

internal interface IActiveList
{
    void Add(Component component);

    void Remove(Component component);

    void Tidy();
}
