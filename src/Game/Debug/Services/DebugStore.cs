/*
 * Makes purchases fail on request, or takes the player's gold and reports the result with the
 * amount left.
 */
using Noxa.Ui;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugStore : Component, IDebugSection
{
    public Node[] Furnish() =>
    [
        Flag("Every purchase fails", Widgets.Switch(Store.instance?.ForceErrors == true), isOn => Need(Store.instance).ForceErrors = isOn),
        Deed("Take all gold", () => Need(Store.instance).DebugResetGold(result => Report($"Gold: {result}, {Player.instance?.Gold} left"))),
    ];
}
