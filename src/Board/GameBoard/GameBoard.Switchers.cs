/*
 * Declares the updates of switchers and dynamic cages. ReplaceElementInCage gets its dictionary
 * from the caller, so one dictionary can serve several calls.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void UpdateSwitchers() => throw new NotImplementedException();

    public bool UpdateDynamicCages() => throw new NotImplementedException();

    public bool ReplaceElementInCage(
        CageElement c,
        int id,
        Dictionary<int, Element> replacedElements) => throw new NotImplementedException();

    public List<ElementColor> GetAvailableColorsForDynamicCages() => throw new NotImplementedException();
}
