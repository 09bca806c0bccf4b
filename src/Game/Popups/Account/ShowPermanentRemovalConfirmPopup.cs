/*
 * Carries the kind of removal to the popup's configurator, which reads it.
 */
using Noxa.Backend;

namespace Noxa.StateFlow;

public sealed class ShowPermanentRemovalConfirmPopup : InteractivePopup
{
    public AccountRemovalType RemovalType;
}
