/*
 * Colours a debug button by its group and can carry a flow action for it to start. OnEnable paints
 * the Image on the same object, which must therefore exist, and hides a button that has no action
 * unless HideOnNoAction is off.
 */
namespace Noxa;

/// <summary>A button of the debug tools, in the colour of its group.</summary>
public sealed class DebugButton : Component
{
    public enum DebugButtonGroup
    {
        DEFAULT,
        INFO,
        DEBUG,
        SOCIAL,
        GOLD,
        SPECIAL,
        INVENTORY,
    }

    private const float Saturation = 0.7f, Brightness = 0.5f;

    public DebugButtonGroup Group;
    public FlowAction? DebugAction;
    public bool HideOnNoAction = true;

    /// <summary>Not for a tour of the tools.</summary>
    public bool IsDrastic;

    /// <summary>
    /// Closes the panel first and then queues the action; without an action it only closes.
    /// </summary>
    public void RunDebugAction() => this.ClosePanel(DebugAction);

    protected override void OnEnable()
    {
        GetComponent<Image>()!.Color = Group switch
        {
            DebugButtonGroup.INFO => FromHue(0.7f),
            DebugButtonGroup.DEBUG => FromHue(0.3f),
            DebugButtonGroup.SOCIAL => FromHue(0.5f),
            DebugButtonGroup.GOLD => FromHue(0.1f),
            DebugButtonGroup.SPECIAL => FromHue(0.9f),
            DebugButtonGroup.INVENTORY => FromHue(1),
            _ => Color.White,
        };
        if (DebugAction is null && HideOnNoAction) SceneObject.Active = false;
    }

    /// <summary>
    /// Converts a hue from 0 to 1 into RGB at fixed saturation and brightness. Hue 1 wraps round to
    /// red: the places are 5, 3 and 1, which give 0.5, 0.15 and 0.15.
    /// </summary>
    private static Color FromHue(float hue)
    {
        return new Color(Channel(5), Channel(3), Channel(1));

        float Channel(int sextant)
        {
            float place = (sextant + hue * 6) % 6;
            return Brightness * (1 - Saturation * Math.Clamp(Math.Min(place, 4 - place), 0, 1));
        }
    }
}
