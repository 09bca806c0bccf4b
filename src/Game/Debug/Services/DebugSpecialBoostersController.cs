/*
 * Sets up the special boosters' machine from the values in the fields, as an event would, and then
 * runs it for some minutes or clears it. UpdateData comes first, as GetTimeBM refuses while the
 * machine is off. Both take the duration from the same field through Seconds.
 */
using Noxa.Backend.Events;
using Noxa.Ui;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugSpecialBoostersController : Component, IDebugSection
{
    private readonly InputField TargetAmount = Entry("4000"), RechargeAmount = Entry("1000"), RechargeTime = Entry("600");
    private readonly InputField StartPrice = Entry("20"), Duration = Entry("30");
    private readonly Dropdown State = Pick(Enum.GetNames<SpecialBoostersState>());
    private readonly Toggle Restorable = Widgets.Switch(true), RestorableTimeBM = Widgets.Switch(true);

    /// <summary>
    /// Looked up at each use, so the panel can be shown without the service and only the buttons
    /// need it.
    /// </summary>
    private static ISpecialBoostersState BoosterMachine => Need(SpecialBoosters.instance);

    /// <summary>
    /// 30 minutes give 1800 seconds. An entry above 35791394 overflows and throws instead of
    /// wrapping round to a wrong duration.
    /// </summary>
    private int Seconds => checked(Number(Duration) * 60);

    public Node[] Furnish() =>
    [
        Labelled("Diamonds to start", TargetAmount), Labelled("Diamonds a period", RechargeAmount),
        Labelled("Seconds a period", RechargeTime),
        Labelled("Price to start", StartPrice), Labelled("Minutes it runs", Duration), Labelled("State", State),
        Flag("Restorable", Restorable), Flag("Restorable when timed", RestorableTimeBM),
        Deeds(Deed("Set it up", UpdateData), Deed("Run it for the minutes", GetTimeBM), Deed("Clear", () => BoosterMachine.Clear())),
    ];

    public void UpdateData()
    {
        BoosterMachine.UpdateData(new SpecialBoostersEvent(EventId.SpecialBoosters)
        {
            Target = Number(TargetAmount),
            RechargeAmount = Number(RechargeAmount),
            RechargeTime = Number(RechargeTime),
            StartPrice = Number(StartPrice),
            TimeBmDuration = Seconds,
            Restorable = Restorable.IsOn,
            RestorableTimeBM = RestorableTimeBM.IsOn,
            State = Enum.Parse<SpecialBoostersState>(State.Options[State.Value]),
        });
        Report(BoosterMachine.IsEnabled ? "The machine is on." : "The machine is off.");
    }

    public void GetTimeBM()
    {
        if (!BoosterMachine.IsEnabled) throw new DebugRefusal("The machine is off: set it up first.");
        BoosterMachine.SetupTimeBM(Seconds);
        // Reports the time the machine itself gives, not the entry.
        Report($"It runs for {BoosterMachine.SecondsToEndOfBM} seconds.");
    }
}
