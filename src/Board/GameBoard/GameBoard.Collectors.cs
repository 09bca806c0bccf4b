/*
 * Declares the calls for setting up, filling, requesting and sorting collectors.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void InitCollector(Element element) => throw new NotImplementedException();

    public void InitSelectingCollector(Element element) => throw new NotImplementedException();

    public bool AddToSelectingCollector(Element e, ISelectingCollector selectingCollector) => throw new NotImplementedException();

    public void RequestCollector(ICollector? collector) => throw new NotImplementedException();

    /// <summary>
    /// Returns void, so a new order can reach the caller only through collectorsToSort itself;
    /// requestedCollectors may be null.
    /// </summary>
    public static void SortCollectors(
        List<ICollector> collectorsToSort,
        List<ICollector>? requestedCollectors) => throw new NotImplementedException();
}
