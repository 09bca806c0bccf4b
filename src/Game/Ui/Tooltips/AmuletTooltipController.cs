/*
 * Writes the amount of the player's best move amulet into the tooltip's text, then lets the base
 * class hide the tooltip.
 */
namespace Noxa.Design.Tooltip;

/// <summary>Says how many moves the player's amulet gives.</summary>
public sealed class AmuletTooltipController : TooltipController
{
    protected override void SelfConfigureTooltip()
    {
        // If any of these is missing, the old words stay.
        if (TooltipObject?.GetComponentInChildren<LocalizedText>(includeInactive: true) is { } text
            && AmuletBoosterManager.Instance is { } amulets
            && amulets.GetBestByType(AmuletBoosterManager.AmuletBoosterType.MoveBooster) is { } best)
            text.Say(null, $"{amulets.GetAmount(best.GetId())}");
        base.SelfConfigureTooltip();
    }
}
