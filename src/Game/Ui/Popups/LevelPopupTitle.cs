using Noxa.StateFlow;

namespace Noxa.Ui;

/// <summary>Writes the number of the popup's level into its title.</summary>
public sealed class LevelPopupTitle : PopupConfigurator
{
    protected override bool CanConfigure => true;

    protected override void Configure(object? action)
    {
        if (action is not LevelPopup popup || GetComponent<PopupPanel>()?.Title is not { } title) return;
        title.Parameters = [popup.Level.ToString()];
        title.UpdateText();
    }
}
