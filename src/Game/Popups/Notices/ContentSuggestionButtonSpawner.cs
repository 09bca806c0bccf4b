/*
 * Turns the first two actions of a ContentSuggestPopup into buttons under Holder. The position of
 * an action picks its text and link, its kind picks the template.
 */
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Makes a button for each thing that a proposal offers.</summary>
public sealed class ContentSuggestionButtonSpawner : Component
{
    private const int MostButtons = 2;

    public Transform Holder = null!;

    // Both carry a ContentSuggestionButtonConfigurator.
    public Template? NormalButtonTemplate;
    public Template? MessengerButtonTemplate;

    public void SpawnButtons(ContentSuggestPopup data)
    {
        // Configuring the popup again would otherwise add to the old buttons.
        SceneObjectUtil.DestroyAllChildren(Holder);
        foreach (var (index, action) in data.Actions.Take(MostButtons).Index())
        {
            // An unknown kind gives no button, yet still uses up its index.
            var template = action switch
            {
                ContentSuggestAction.Open or ContentSuggestAction.Native => NormalButtonTemplate,
                ContentSuggestAction.Messenger => MessengerButtonTemplate,
                _ => null,
            };
            template?.Instantiate<ContentSuggestionButtonConfigurator>(Holder)
                .Configure(data.GetButtonForAction(index), data.GetUrl(index), action);
        }
    }
}
