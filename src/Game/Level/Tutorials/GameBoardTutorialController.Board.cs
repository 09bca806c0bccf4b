/*
 * Tells the present script the types of elements that the board adds, replaces or generates.
 * Listen ties the handlers to a board or releases them, and each handler picks the new element out
 * of its event's arguments. While there is no script, the news is dropped and not kept for a later
 * one.
 */
using Noxa.Switcher;

namespace Noxa;

/// <summary>Some scripts wait for a kind of element to appear.</summary>
public sealed partial class GameBoardTutorialController
{
    /// <summary>Hears of new elements before these are seen.</summary>
    public void Listen(GameBoard board, bool listens)
    {
        // Releasing comes first so that a second call with listens set doesn't tie the handlers
        // twice and report an element twice. Removing a handler that isn't tied does nothing.
        board.OnPillowAdded -= OnElementCreated;
        board.OnPillowReplaced -= OnElementCreated;
        board.OnPillowGenerated -= OnElementGenerated;
        board.OnBigElementGenerated -= OnBigElementGenerated;
        board.OnPillowGeneratedByMove -= OnElementGeneratedByMove;
        board.OnPillowsGenerated -= OnElementsGenerated;
        board.OnNightmareGenerated -= OnNightmareGenerated;
        if (!listens) return;
        board.OnPillowAdded += OnElementCreated;
        board.OnPillowReplaced += OnElementCreated;
        board.OnPillowGenerated += OnElementGenerated;
        board.OnBigElementGenerated += OnBigElementGenerated;
        board.OnPillowGeneratedByMove += OnElementGeneratedByMove;
        board.OnPillowsGenerated += OnElementsGenerated;
        board.OnNightmareGenerated += OnNightmareGenerated;
    }

    private void OnElementCreated(Element element, Position position, bool onInit) => Tutorial?.ElementSpawned(element.Type);

    /// <summary>
    /// What counts is the element generated, not its generator or the one it lands on.
    /// </summary>
    private void OnElementGenerated(
        Position from, Position to, Element generator, Element generated, Element? landed, bool destroyBeforeLanding) =>
        Tutorial?.ElementSpawned(generated.Type);

    private void OnBigElementGenerated(
        Position from, Position to, Element generator, BigElement generated, List<Element> landed, bool destroyBeforeLanding) =>
        Tutorial?.ElementSpawned(generated.Type);

    private void OnElementGeneratedByMove(Position from, Position moveTo, Element generator, Element generated, Element? generatorLanded) =>
        Tutorial?.ElementSpawned(generated.Type);

    /// <summary>
    /// Reports once for each element, so three of one type are three reports.
    /// </summary>
    private void OnElementsGenerated(
        Position from, List<Position> positions, List<Element> elements, List<Element> landingElements, Element generator)
    {
        foreach (var element in elements) Tutorial?.ElementSpawned(element.Type);
    }

    /// <summary>
    /// Without an element nothing is reported, even when a landed one or a next type is given.
    /// </summary>
    private void OnNightmareGenerated(Element? element, Position position, Element? landed, Position clearTile, ElementType next)
    {
        if (element is not null) Tutorial?.ElementSpawned(element.Type);
    }
}
