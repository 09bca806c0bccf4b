using Noxa.Backend;

namespace Noxa.StateFlow;

public sealed class AccountsPopup : InteractivePopup
{
    public bool ShowFacebook;
    public bool ShowApple;
}
