/*
 * Tries out rewards from one text field, which is either sent as a code through Synchronization or
 * read as product ids and shown at once, on the map only.
 */
using Noxa.Backend.Events;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class SetRewardButtonController : Component, IDebugSection
{
    private const int Amount = 2;

    private readonly InputField Reward = Entry($"{ProductId.GoldBar.Id}");

    public Node[] Furnish() =>
        [Labelled("A code, or ids: 1,2", Reward), Deeds(Deed("Send as a code", SendCode), Deed("Show as rewards", ShowRewards))];

    public void SendCode()
    {
        Need(Synchronization.instance).SetReward(Reward.Value);
        Report("The code goes to the server with the next synchronization.");
    }

    public void ShowRewards()
    {
        var processor = DebugEventTriggerPopulator.MakeProcessor();
        // All ids are converted before the first is processed. "1,2" makes two events, each with
        // one product and the amount 2.
        foreach (int product in Array.ConvertAll(Reward.Value.Split(','), Number))
            processor.ProcessEvent(new FanpageRewardEvent(EventId.FanpageRewardReceived, [new ProductId(product)], Amount));
        processor.Finish();
        this.ClosePanel();
    }
}
