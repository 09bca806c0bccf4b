/*
 * Fills the amount into the tooltip's text, even an inactive one, before the base class configures
 * it; a missing tooltip object is only logged.
 */
namespace Noxa.Design.Tooltip;

/// <summary>Says how many moves the player's amulet gives.</summary>
public sealed class AmuletTooltipController : TooltipController
{
    protected override void SelfConfigureTooltip()
    {
        if (TooltipObject.IsAlive())
            AmuletTextConfigurator.WriteAmount(TooltipObject.GetComponentInChildren<LocalizedText>(includeInactive: true));
        else Logger.LogWarning($"Missing tooltip object in {Name}");
        base.SelfConfigureTooltip();
    }
}
