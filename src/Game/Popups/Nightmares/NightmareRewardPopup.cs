/*
 * Asks for the nightmare popup; JustGotHat makes NightmareRewardConfigurator celebrate.
 */
namespace Noxa.StateFlow;

public sealed class NightmareRewardPopup : InteractivePopup
{
    public bool JustGotHat;
}
