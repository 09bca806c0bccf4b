using Noxa.StateFlow;

namespace Noxa.Ui;

/// <summary>Writes the number of the popup's level into its title.</summary>
public sealed class LevelPopupTitle : Component
{
    protected override void Start()
    {
        if (Flow.instance?.CurrentAction is not LevelPopup popup || GetComponent<PopupPanel>()?.Title is not { } title) return;
        title.Parameters = [popup.Level.ToString()];
        title.UpdateText();
    }
}
