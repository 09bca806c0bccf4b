namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private readonly Queue<ElementColor> requestedColors = [];
    private readonly List<ElementColor> currentlyUsedColors = [];

    /// <summary>The next element that changes its colour takes this one.</summary>
    public void RequestColorsChange(ElementColor color) => requestedColors.Enqueue(color);

    /// <summary>Gives an element its next colour when it wants one.</summary>
    public void UpdateColorChangingElement(Element? element, bool beforeGenerators)
    {
        element = element.Innermost();
        if (element is not IColorChange changer || !element.IsPresent() || !changer.CanChangeColor()) return;
        if (requestedColors.TryDequeue(out var requested)) changer.SetColor(ColorMapping[(int)requested]);
        else if (!changer.ShouldBeUniqueOnBoard() || !TryTakeUniqueColor(element.Type, changer)) TakeOtherColor(changer);
    }

    /// <summary>A colour that no other element of the kind has, as long as there are colours enough.</summary>
    private bool TryTakeUniqueColor(ElementType type, IColorChange changer)
    {
        var all = LookFor(type);
        if (all.Count >= maxColors) return false;
        currentlyUsedColors.Clear();
        for (int i = 1; i <= maxColors; i++) currentlyUsedColors.Add(ColorMapping[i]);
        currentlyUsedColors.Remove(changer.GetCurrentColor());
        foreach (var other in all)
        {
            if (currentlyUsedColors.Count == 1) break;
            currentlyUsedColors.Remove(((IColorChange)other).GetCurrentColor());
        }
        changer.SetColor(currentlyUsedColors[random.Next(0, currentlyUsedColors.Count)]);
        return true;
    }

    private void TakeOtherColor(IColorChange changer)
    {
        int index = random.Next(1, maxColors + 1);
        if (ColorMapping[index] == changer.GetCurrentColor()) index = index % maxColors + 1;
        changer.SetColor(ColorMapping[index]);
    }
}
