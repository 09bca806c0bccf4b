/*
 * Lets a tester raise the platform's fatal error or have such errors ignored; the switch shows off
 * while there are no options to read.
 */
using Noxa.Ui;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugFatalErrorTrigger : Component, IDebugSection
{
    public Node[] Furnish() =>
    [
        Flag("Ignore them", Widgets.Switch(Options.instance?.IgnoreFatalErrors == true),
            isOn => Need(Options.instance).IgnoreFatalErrors = isOn),
        Drastic("Raise one", TriggerFatalError),
    ];

    public static void TriggerFatalError() => FatalError.CreateForPlatform().ShowFatalError("This is a fatal error.");
}
