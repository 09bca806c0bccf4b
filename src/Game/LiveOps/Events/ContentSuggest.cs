/*
 * Adds a picture, a list of button actions and an optional second button with its link to the
 * message of its base class. Loading and saving both call the base first, then handle their own
 * keys in the same JSON object.
 */
namespace Noxa.Backend.Events;

/// <summary>Proposes something outside the game, with a picture and a button or two.</summary>
public sealed class ContentSuggest(EventId id) : MessageToTheUserEvent(id)
{
    public string? ImageUrl { get; private set; }

    /// <summary>What each button does. There is always one.</summary>
    public List<ContentSuggestAction> Actions { get; private set; } = [ContentSuggestAction.Open];

    public string? Button2 { get; private set; }

    public string? URL2 { get; private set; }

    public override void LoadDataFromJson(JsonNode data)
    {
        base.LoadDataFromJson(data);
        ImageUrl = data["img_url"].TextOrNone;
        // Emptied first, since the list starts out with Open, which would otherwise stand before
        // the loaded actions.
        Actions = [];
        foreach (var item in data["actions"].Items)
        {
            string name = item.AsText;
            if (EnumName.TryParse(name, out ContentSuggestAction action)) Actions.Add(action);
            else Logger.LogError($"Can't parse {name} into ContentSuggestAction, error: there is no such action");
        }
        // An empty list, or one of unknown names only, ends up as a single Open; one known and one
        // unknown name leave just the known one.
        if (Actions.Count == 0) Actions.Add(ContentSuggestAction.Open);
        (Button2, URL2) = (data["button2"].TextOrNone, data["url2"].TextOrNone);
    }

    public override JsonNode SaveDataToJson()
    {
        var data = base.SaveDataToJson();
        data["img_url"] = ImageUrl;
        data["actions"] = JsonNode.NewArray([.. Actions.Select(action => (JsonNode)action.ToString().ToLowerInvariant())]);
        if (!string.IsNullOrEmpty(Button2)) data["button2"] = Button2;
        if (!string.IsNullOrEmpty(URL2)) data["url2"] = URL2;
        return data;
    }

    public override bool IsEqualTo(Event rhs) => base.IsEqualTo(rhs) && rhs is ContentSuggest other && other.ImageUrl == ImageUrl;
}
