/*
 * BuyProductButton hands this to its popup; OnlineAndOffline is the default.
 */
namespace Noxa;

public enum BuyMode
{
    OnlineAndOffline,
    OnlineOnly,
}
