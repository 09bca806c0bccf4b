/*
 * Checks a button that starts a flow action once an ad is available for its place. AdNetwork
 * stands in for the network and for its displayers, and the test turns its static flags and raises
 * the closing event by hand. A click is remembered until the ad is ready, then the action becomes
 * the current one. Since the button reacts while frames pass, a change must be followed by Frames
 * before it is checked.
 */
using System.Reflection;
using Noxa.StateFlow;

namespace Noxa.Tests;

public class AdButtonTests : GameTest
{
    private const string Place = "endSwipe1";

    private readonly AdNetwork network;
    private readonly Button button;

    public AdButtonTests()
    {
        // The connection, the network and the button are set up in this order, so that the button
        // finds the first two in place when its frames begin.
        Gallery.Connection.Set(isOnline: true);
        network = (AdNetwork)(Ads.instance = AdNetwork.Of<IAds>());
        button = new SceneObject("Video", new RectTransform()).Enter().Add<Button>();
        button.SceneObject.Add<AdButton>(it => (it.AdPlaceName, it.WatchAdAction, it.Amount) = (Place, new Watch(), 2));
        Frames(2);
    }

    [Fact]
    public void WaitsForItsAdAndOffersTheNextOneUntilThePlaceIsExhausted()
    {
        Assert.True(button.Interactable);
        button.Click();
        Frames(5);
        // The click is pending: no action may start while the displayer isn't ready.
        Assert.Null(Flow.CurrentAction);
        AdNetwork.IsReady = true;
        Frames(3);
        Assert.Equal((Place, 2), Flow.CurrentAction is Watch { } watch ? (watch.Ad, watch.Amount) : default);

        network.Close("elsewhere");
        // The button is switched off by hand so that a refresh becomes visible: closing another
        // place leaves it off, closing its own turns it on.
        button.Interactable = false;
        Frames();
        Assert.False(button.Interactable);
        network.Close(Place);
        Frames();
        Assert.True(button.Interactable);

        button.Click();
        Frames();
        // With no next ad to offer, closing the place must leave the button off.
        AdNetwork.IsExhausted = true;
        network.Close(Place);
        button.Interactable = false;
        Frames();
        Assert.False(button.Interactable);
    }

    private sealed class Watch : FlowAction, IWatchAd
    {
        public string Ad { get; set; } = "";

        public ProductId ProductId { get; set; }

        public int Amount { get; set; }

        public AdPlaceType AdPlaceType { get; set; }

        public ItemPopup? ShowRewardTemplate { get; set; }

        public System.Action? OnWatchSuccess { get; set; }

        /// <summary>
        /// Never done, so the action stays current and can be inspected.
        /// </summary>
        public override bool IsDone => false;

        public override void Start()
        {
        }
    }
}

/// <summary>An ad network and its displayer, under the test's command.</summary>
public class AdNetwork : DispatchProxy
{
    /// <summary>
    /// Filled through the proxied event subscription, and null until somebody subscribes.
    /// </summary>
    private AdPlaceCallback? closed;

    public static bool IsReady { get; set; }

    public static bool IsExhausted { get; set; }

    /// <summary>
    /// Resets the flags, which are static because displayers are separate proxy instances that must
    /// see the same values as the network.
    /// </summary>
    public static T Of<T>() where T : class
    {
        (IsReady, IsExhausted) = (false, false);
        return Create<T, AdNetwork>();
    }

    public void Close(string place) => closed?.Invoke(place);

    /// <summary>
    /// Calls are told apart by method name. An exhausted network refuses a displayer just when both
    /// trailing arguments are false; other bool methods answer false and the rest null.
    /// </summary>
    protected override object? Invoke(MethodInfo? method, object?[]? args) => method!.Name switch
    {
        "add_OnAfterAdClosed" => closed += (AdPlaceCallback)args![0]!,
        nameof(IAds.GetAdDisplayer) => IsExhausted && args is [_, false, false] ? null : Create<IAdDisplayer, AdNetwork>(),
        nameof(IAdDisplayer.IsReady) => IsReady,
        _ => method.ReturnType == typeof(bool) ? false : null,
    };
}
