/*
 * Reports one status word when the popup opens and one for each way out that its buttons offer;
 * without a TrackingEvents instance nothing is sent.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Asks how the player likes the game.</summary>
public sealed class AppRatingPopupConfigurator : PopupConfigurator
{
    protected override bool CanConfigure => true;

    public void TrackGoodRating() => Track("good");

    public void TrackBadRating() => Track("bad");

    public void TrackClose() => Track("close");

    protected override void Configure(object? action) => Track("open");

    private static void Track(string status) => TrackingEvents.instance?.AppRating(status);
}
