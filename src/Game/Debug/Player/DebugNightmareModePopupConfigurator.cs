/*
 * Switches nightmare mode, opens its levels and sets its hats. The toggles pass each change on to
 * the mode, and Configure goes the other way and shows the mode's state, which
 * SetNightmareAvailability needs after it has switched the mode on itself.
 */
using Noxa.Ui;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugNightmareModePopupConfigurator : PopupConfigurator, IDebugSection
{
    private readonly Toggle SupportedToggle = Widgets.Switch(), EnabledToggle = Widgets.Switch();
    private readonly InputField HatCount = Entry("3");

    protected override bool CanConfigure => true;

    private static NightmareMode Mode => Need(NightmareMode.instance);

    public Node[] Furnish() =>
    [
        Flag("Supported", SupportedToggle, isOn => Mode.SetSupported(isOn)),
        Flag("Active", EnabledToggle, isOn => Mode.DebugSetActive(isOn)),
        Deed("Open all won levels", SetNightmareAvailability), Labelled("Hats", HatCount), Deed("Set the hats", SetHatCount),
    ];

    public void SetNightmareAvailability()
    {
        Need(PlayerProgress.instance).DebugSetNightmareAvailability();
        Mode.DebugSetActive(true);
        Configure(null);
    }

    public void SetHatCount()
    {
        Need(PlayerProgress.instance).DebugSetHatCount(Number(HatCount));
        // The mode is given the state it already has, so setting hats turns it neither on nor off.
        Mode.DebugSetActive(Mode.IsActive());
        Report($"Hats: {Mode.GetUserHats() ?? 0}");
    }

    protected override void Configure(object? action)
    {
        // Set without notice, or showing the state would run the toggles' callbacks and set it
        // again.
        SupportedToggle.SetWithoutNotice(Mode.IsSupported);
        EnabledToggle.SetWithoutNotice(Mode.IsActive());
    }
}
