using System.Collections;
using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>New elements come out of generators, cages and nightmare balls.</summary>
public sealed partial class GameBoardElements
{
    private readonly HashSet<MoveData> elementsToGenerate = [];
    private readonly HashSet<SceneObject> elementsToGenerateObjects = [];

    public void OnElementGenerated(Position from, Position to, Element generator, Element generated, Element? landed, bool destroyBeforeLanding) =>
        ShowAtOnce(generated, to, landed);

    public void OnBigElementGenerated(Position from, Position to, Element generator, BigElement generated, List<Element> landed, bool destroyBeforeLanding)
    {
        foreach (var covered in landed) elementsToDestroyAfterMovement.Add(covered);
        ShowAtOnce(generated, to, null);
    }

    public void OnElementGeneratedByMove(Position from, Position moveTo, Element generator, Element generated, Element? generatorLanded)
    {
        ShowAtOnce(generated, from, generatorLanded);
        if (GetPillowForId(generator.Id) is { } moved) SetPillowPosition(moved, moveTo);
    }

    public void OnElementsGenerated(Position from, List<Position> positions, List<Element> elements, List<Element> landingElements, Element generator)
    {
        for (int i = 0; i < elements.Count; i++) ShowAtOnce(elements[i], positions[i], landingElements[i]);
    }

    public void OnPillowGeneratedInCage(Element newElement, Element? previouslyInCage, CageElement cage, Position position, bool onInit)
    {
        ShowAtOnce(newElement, position, previouslyInCage);
        ViewOfCage(cage)?.SetElementInCage(GetElementView(newElement.Id));
    }

    public void OnNightmareGenerated(Element? element, Position position, Element? landed, Position clearTile, ElementType next)
    {
        if (element is not null && position != Position.INVALID) ShowAtOnce(element, position, landed);
    }

    public void OnMoveCreated(ElementData data, Element element)
    {
        if (GetPillowForId(data.Id) is { } former) RemovePillow(former);
        OnPillowAdded(element, data.Position, spawnImmediate: true);
    }

    private static IEnumerator GenerateElementsRoutine()
    {
        yield break;
    }

    private void ShowAtOnce(Element generated, Position position, Element? landed)
    {
        if (landed is not null && landed != generated && GetPillowForId(landed.Id) is { } covered) RemovePillow(covered);
        OnPillowAdded(generated, position, spawnImmediate: true);
    }
}
