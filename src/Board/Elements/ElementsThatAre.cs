namespace Noxa.Switcher;

/// <summary>
/// Knows which elements are a <typeparamref name="T"/>. Searches ask this of a whole board many times in a turn, and the runtime's own
/// answer looks through all of an element's base classes and interfaces.
/// </summary>
internal readonly struct ElementsThatAre<T>
{
    private const byte Unknown = 0, Yes = 1, No = 2;

    private static readonly byte[] Table = new byte[ElementClass.TableLength];

    private readonly byte[] known;

    public ElementsThatAre() => known = Table;

    public bool Contain(Element element)
    {
        int number = element.ClassNumber;
        if ((uint)number >= (uint)known.Length) return element is T;
        byte answer = known[number];
        if (answer == Unknown) known[number] = answer = element is T ? Yes : No;
        return answer == Yes;
    }
}
