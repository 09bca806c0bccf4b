/*
 * Carries a web address and an optional background picture, read from and saved to JSON, and
 * compared by these two values alone.
 */
namespace Noxa.Backend.Events;

/// <summary>Invites to a page in the web.</summary>
public sealed class ImageUrlEvent(EventId id) : Event(id)
{
    public string Url { get; private set; } = "";

    public string? BackgroundImage { get; private set; }

    /// <summary>
    /// An address under "url_mobile" wins over "url". Saving writes whichever was taken as "url",
    /// so a saved event reads back the same.
    /// </summary>
    public override void LoadDataFromJson(JsonNode data) =>
        (Url, BackgroundImage) = (data[data.Has("url_mobile") ? "url_mobile" : "url"].AsText, data["backgroundName"].TextOrNone);

    public override JsonNode SaveDataToJson() => JsonNode.NewObject(("url", Url), ("backgroundName", BackgroundImage));

    public override bool IsEqualTo(Event rhs) => rhs is ImageUrlEvent other && (other.Url, other.BackgroundImage) == (Url, BackgroundImage);
}
