/*
 * Makes a switch for each log category but Max, showing whether it is enabled and passing each
 * change straight to the logger.
 */
using Noxa.Ui;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugLogSettingPopulator : Component, IDebugSection
{
    public Node[] Furnish() => [.. Enum.GetValues<Logger.Category>().Where(category => category != Logger.Category.Max).Select(Line)];

    private static Node Line(Logger.Category category) =>
        Flag($"{category}", Widgets.Switch(Logger.GetCategoryEnabled(category)), isOn => Logger.SetCategoryEnabled(category, isOn));
}
