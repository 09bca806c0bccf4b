/*
 * Runs a button that asks the team for one item. Configure stores the item and sets the countdown;
 * OnClick locks the button, shows the loading frame and sends the request. If that succeeds,
 * FetchRequests gets the new list and tells OrvioTeamManager; the button stays locked until
 * Configure is called again. If it fails, the button is put back at once.
 */
using Noxa.Backend;
using Noxa.Design;

namespace Noxa;

/// <summary>Asks the team for one item, or counts down to the time when that is allowed again.</summary>
public sealed class OrvioTeamAskButtonConfigurator : Component
{
    /// <summary>
    /// Frames of FrameSwitcher.
    /// </summary>
    private const int Usual = 1, Loading = 2;

    public Button Button = null!;

    /// <summary>"{0}" is the item.</summary>
    public LocalizedText AskText = null!;

    public ItemSpawner Item = null!;
    public TimeCountdown Counter = null!;
    public FlowAction? NoInternetConnection;
    public PopupFrameCustomizer FrameSwitcher = null!;

    public RewardItem? RewardItem { get; private set; }

    /// <summary>
    /// Empty if the product is not known.
    /// </summary>
    public static string NameOf(RewardItem item) =>
        Products.instance!.Get(item.Item) is { } product ? Texts.instance!.Get(ProductHelper.NameKey(product)).ToUpperInvariant() : "";

    /// <param name="item">What a click asks for.</param>
    /// <param name="timeleft">In seconds.</param>
    /// <param name="enabled">It may be asked for now.</param>
    public void Configure(RewardItem item, long timeleft, bool enabled)
    {
        FrameSwitcher.Show(Usual);
        Item.Show(RewardItem = item);
        AskText.Say(null, NameOf(item));
        // A negative time counts as zero: -5 ends the countdown now, and the line below hides it.
        Counter.EndAt(Machine.Clock.UtcNow.AddSeconds(Math.Max(0, timeleft)));
        (Counter.SceneObject.Active, Button.Interactable) = (timeleft > 0, enabled);
    }

    public void OnClick()
    {
        if (RewardItem is not { } item) return;
        if (Reachability.instance?.InternetReachable == false)
        {
            this.Run(NoInternetConnection);
            return;
        }
        // Locked before the request goes out, so that a second click cannot send another.
        Button.Interactable = false;
        FrameSwitcher.Show(Loading);
        Session.instance!.AskForItem(item.Item, (_, result) =>
        {
            // Success is followed up even if the button is gone by then; only the repair below
            // needs it alive.
            if (result == Result.Finished) FetchRequests(item);
            else if (this.IsAlive())
            {
                FrameSwitcher.Show(Usual);
                // Asks the manager again, as the item may no longer be allowed when the answer
                // comes.
                Button.Interactable = OrvioTeamManager.instance!.CanRequestItem(item);
            }
        });
    }

    private static void FetchRequests(RewardItem asked)
    {
        TrackingEvents.instance?.OrvioTeamAsksItem(asked.Item);
        Session.instance!.RequestCenter(get: false, ProductId.Invalid, 0, (_, result, _, _) =>
        {
            // The request itself has gone through in both cases. Only when the new list fails to
            // arrive is the manager told which item was asked for.
            if (result == Result.Finished) OrvioTeamManager.instance!.PlayerRequestSent();
            else OrvioTeamManager.instance!.PlayerRequestSent(asked);
        });
    }
}
