/*
 * Tells AdButton whether to raise OnLoaded at the hand-over: only Standard does.
 */
namespace Noxa;

public enum AdPlaceType
{
    Standard,
    RewardForAd30GB,
}
