/*
 * Puts the header and text of a ReadTextPopup into the panel; other actions leave the built words
 * standing.
 */
using Noxa.StateFlow;

namespace Noxa;

public sealed class ReadTextConfigurator : PopupConfigurator
{
    public LocalizedText? Header;
    public LocalizedText? Text;

    protected override bool CanConfigure => true;

    protected override void Configure(object? action)
    {
        if (action is not ReadTextPopup reading) return;
        Header.Say(reading.Header);
        Text.Say(reading.Text);
    }
}
