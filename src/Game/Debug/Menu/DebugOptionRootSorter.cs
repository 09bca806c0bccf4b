/*
 * Builds the debug menu with one button for each entry of DebugPanels.All, then sorts the buttons
 * in Start. A click closes the menu and queues the popup of the chosen panel.
 */
using static Noxa.DebugWidgets;

namespace Noxa;

/// <summary>The menu: a button for each panel, by group and then by label.</summary>
public sealed class DebugOptionRootSorter : Component, IDebugSection
{
    private readonly Grid Content = Deeds([.. DebugPanels.All.Select(panel => (Node)Opener(panel))]);

    public Node[] Furnish() => [Content];

    protected override void Start()
    {
        var buttons = Content.GetComponentsInChildren<DebugButton>();
        foreach (var button in buttons.OrderBy(it => it.Group).ThenBy(it => it.GetComponentInChildren<Text>()?.Value, SortUtil.Natural))
        {
            Logger.Log("set:" + button.Name);
            // Moving each button to the end, in sorted order, leaves the whole row sorted. Groups
            // rank by their place in the enum.
            button.Transform.SetAsLastSibling();
        }
    }

    private static Button Opener(DebugPanel panel)
    {
        var look = new DebugButton { Group = panel.Group, DebugAction = DebugPopup.Of(panel.Title) };
        return Key(panel.Title, look).Height(80).Does(look.RunDebugAction);
    }
}
