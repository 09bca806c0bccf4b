/*
 * Tells the kinds of network apart; PlainApplication reports NotReachable unless overridden.
 */
namespace Noxa;

public enum NetworkReachability
{
    NotReachable = 0,
    ReachableViaCarrierDataNetwork = 1,
    ReachableViaLocalAreaNetwork = 2,
}
