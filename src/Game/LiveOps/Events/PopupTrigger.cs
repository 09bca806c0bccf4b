/*
 * Events that carry little more than the wish to open a popup. They share the reading and
 * comparing of that wish here, while saving comes from ShowPopupBase; only the push notification
 * event adds data.
 */
namespace Noxa.Backend.Events;

/// <summary>Asks for a popup, unless it says otherwise.</summary>
public abstract class PopupTrigger(EventId id) : ShowPopupBase(id)
{
    /// <summary>
    /// Without "show" the answer is Popup. If the key is there but its text is unknown, it is All,
    /// which includes a popup too.
    /// </summary>
    public override void LoadDataFromJson(JsonNode data) =>
        Show = data.Has(ShowKey) ? StringToShowOn(data[ShowKey].TextOrNone, ShowOn.All) : ShowOn.Popup;

    public override bool IsEqualTo(Event rhs) => rhs is PopupTrigger other && other.Show == Show;
}

public sealed class ShowGoldMinePopupEvent(EventId id) : PopupTrigger(id);

public sealed class ShowMyProfilePopupEvent(EventId id) : PopupTrigger(id);

public sealed class OrvioTeamPromoEvent(EventId id) : PopupTrigger(id);

/// <summary>Asks players in a browser to let the game send them messages.</summary>
public sealed class ShowPushNotificationPopupEvent(EventId id) : PopupTrigger(id)
{
    public string? Url { get; private set; }

    public override void LoadDataFromJson(JsonNode data)
    {
        base.LoadDataFromJson(data);
        Url = data["url"].TextOrNone;
    }

    public override JsonNode SaveDataToJson()
    {
        var data = base.SaveDataToJson();
        // The key is left out when there is no address.
        if (Url is not null) data.Add("url", Url);
        return data;
    }
}
