using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

/// <summary>What the popups of features and events have in common.</summary>
public static partial class Widgets
{
    /// <summary>A clock and the time that is left.</summary>
    public static Stack Countdown(out TimeLeftText time) => Row(12,
        Picture(Pictures.Interface.Clock, 56), Write("", Lettering.Label with { Size = 40 }).With(time = new TimeLeftText()))
        .Named("Countdown").Align(Align.Center).Height(56);

    /// <summary>So many of so many: what is counted, and a bar with the numbers on it.</summary>
    public static Stack Tally(Image counted, out TallyBar tally)
    {
        var (bar, numbers) = (Bar(44), Write("", Lettering.OnBlue with { Size = 30 }).At(Corner.Middle));
        tally = new TallyBar { Bar = bar, Numbers = numbers };
        return Row(16, counted, bar.Containing(numbers).FillWidth()).Named("Tally").Height(80).With(tally);
    }
}
