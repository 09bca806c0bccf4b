/*
 * Starts a level by its typed number: PlayLevel checks the number, then closes the panel and
 * queues the level's popup in the flow.
 */
using Noxa.StateFlow;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugEnterLevelByIdController : Component, IDebugSection
{
    private readonly InputField LevelInput = Entry($"{PlayerProgress.instance?.ActualLevel.ToInt()}");

    public Node[] Furnish() => [Labelled("Level number", LevelInput), Deed("Play it", PlayLevel)];

    public void PlayLevel()
    {
        if (!int.TryParse(LevelInput.Value, out int number)) throw new FormatException("Can't parse level number: " + LevelInput.Value);
        // Valid numbers run from 1 up to and including the player's LastLevel.
        if (number < 1 || number > Need(PlayerProgress.instance).LastLevel.ToInt()) throw new DebugRefusal("There is no such level.");
        // The template is shared, so the level is set on a copy.
        var popup = DataAsset.Copy(ActionTemplates.PlayLevel);
        popup.Level = new Level(number);
        this.ClosePanel(popup);
    }
}
