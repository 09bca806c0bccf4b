using Noxa.Ui;

namespace Noxa;

/// <summary>
/// A message that the device shows while the player is away, as content/data/notifications.json has it. A text without translation is
/// left out.
/// </summary>
public sealed class LocalNotification
{
    private const int MillisecondsPerSecond = 1000;

    private readonly JsonNode data;

    private LocalNotification(LocalNotificationType id, JsonNode data) => (Id, this.data) = (id, data);

    /// <summary>What stands in the numbered places of its texts.</summary>
    public string[] Parameters { get; set; } = [];

    /// <summary>All that the game can say.</summary>
    public static IReadOnlyDictionary<LocalNotificationType, LocalNotification> Shipped { get; } = DataFile.Read("notifications").Members
        .Select(member => new LocalNotification(Enum.Parse<LocalNotificationType>(member.Key), member.Value))
        .ToDictionary(notification => notification.Id);

    public LocalNotificationType Id { get; }

    /// <summary>Messages with the same id replace each other.</summary>
    public LocalNotificationType MessageId => data["message"].TextOrNone is { } name ? Enum.Parse<LocalNotificationType>(name) : Id;

    /// <summary>The lowest is shown when only one can be.</summary>
    public int Priority => data["priority"].AsInt;

    public Color Color => data["color"].TextOrNone is { } color ? Color.Parse(color) : Color.White;

    /// <summary>Milliseconds until it is shown.</summary>
    public long Time { get; private set; }

    /// <summary>Name of a picture to go with it.</summary>
    public string? BigPicture { get; set; }

    public string? TrackingData { get; set; }

    public string? TrackingUrl { get; set; }

    /// <summary>Takes the place of the title as it stands.</summary>
    public string? TitleOverride { get; set; }

    public string? BodyOverride { get; set; }

    public string? TickerOverride { get; set; }

    public static string ReplaceResultArguments(string result, string[] parameters)
    {
        for (int i = 0; i < parameters.Length; i++) result = result.Replace($"{{{i}}}", parameters[i]);
        return result;
    }

    public string? GetTitle() => string.IsNullOrEmpty(TitleOverride) ? Say("title") : TitleOverride;

    /// <summary>For a message that the player has unfolded.</summary>
    public string? GetLargeTitle() => Say("largeTitle");

    public string? GetLargeBody() => Say("largeBody");

    public string? GetCustomLayout() => data["layout"].TextOrNone is { Length: > 0 } layout ? layout : null;

    public string? GetSmallIcon() => data["smallIcon"].TextOrNone;

    public string? GetBigIcon() => data["bigIcon"].TextOrNone;

    public string? GetBody() => BodyOverride ?? Say("body");

    /// <summary>In one line, where there is no room for more.</summary>
    public string? GetTicker() => TickerOverride ?? Say("ticker") ?? GetTitle();

    /// <summary>A fresh one of the same kind, to be shown after so many milliseconds.</summary>
    public LocalNotification CopyFor(long delay) => new(Id, data) { Time = delay };

    public void SetTime(int seconds) => Time = (long)seconds * MillisecondsPerSecond;

    private string? Say(string part)
    {
        string key = data[part].AsText;
        string text = Texts.instance?.Get(key) ?? key;
        return text == key ? null : ReplaceResultArguments(text, Parameters);
    }
}
