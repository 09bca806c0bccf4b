namespace Noxa.Tracking;

/// <summary>
/// Stands in place of all outside services that count and watch: what they would be told lies here as records, which go in batches to one
/// address. Without an address nothing is kept and nothing sent. It never throws: a level's end is reported before it is saved.
/// </summary>
/// <param name="maySend">The player's answer: without an agreement nothing is kept either. Null while nobody knows it.</param>
public sealed class ReportOutbox(Func<bool?> maySend)
{
    public const string UrlKey = "reports.url";
    public const int MostWaiting = 1000;
    private const int MostInBatch = 100, TimeoutSeconds = 20;
    private const double SecondsBetweenBatches = 5, SecondsAfterFailure = 30, SecondsOfHurry = 0.5;

    public static ReportOutbox? instance;

    private readonly List<JsonNode> waiting = [];
    private string? address;
    private WebRequest? request;
    private int underWay;
    private double nextBatch;
    private bool hasFailed;

    /// <summary>Records are wanted. The first ones come before anybody has read the settings, and wait for that.</summary>
    public bool IsOpen => address != "";

    /// <summary>The player hasn't agreed to reports, or no longer.</summary>
    public bool IsRefused => maySend() == false;

    public bool IsAgreed => maySend() == true;

    public IReadOnlyList<JsonNode> Waiting => waiting;

    public void SendTo(string url)
    {
        address = Uri.TryCreate(url, UriKind.Absolute, out var known) && known.Scheme is "http" or "https" ? url : "";
        if (!IsOpen) waiting.Clear();
    }

    public void Add(string service, string call, string? name = null, params ReadOnlySpan<ReportField> values)
    {
        if (!IsOpen || IsRefused) return;
        if (waiting.Count == MostWaiting)
        {
            waiting.RemoveAt(0);
            underWay = Math.Max(0, underWay - 1);
        }
        waiting.Add(JsonNode.NewObject(
            ("service", service), ("call", call), ("name", name), ("values", ReportFields.ToJson(values)),
            ("time", new TimeProvider().UnixTimestampMiliseconds)));
    }

    /// <summary>What waits goes soon, unless the address has just failed.</summary>
    public void Hurry()
    {
        if (!hasFailed) nextBatch = Math.Min(nextBatch, Time.UnscaledNow + SecondsOfHurry);
    }

    public void Update()
    {
        if (IsRefused)
        {
            Empty();
            return;
        }
        if (request is { IsDone: true }) TakeAnswer(request);
        if (request is not null || waiting.Count == 0 || address is null || Time.UnscaledNow < nextBatch) return;
        nextBatch = Time.UnscaledNow + SecondsBetweenBatches;
        if (maySend() is null) return;
        underWay = Math.Min(waiting.Count, MostInBatch);
        byte[] body = System.Text.Encoding.UTF8.GetBytes(JsonNode.NewArray(waiting[..underWay]).ToString());
        request = new WebRequest(address, "POST", body, "application/json") { TimeoutSeconds = TimeoutSeconds };
        request.Send();
    }

    private void Empty()
    {
        waiting.Clear();
        request?.Dispose();
        (request, underWay) = (null, 0);
    }

    /// <summary>A batch that is refused would be refused again, and hold up all others.</summary>
    private void TakeAnswer(WebRequest done)
    {
        hasFailed = done.ResponseCode is < 200 or >= 500;
        if (hasFailed) nextBatch = Time.UnscaledNow + SecondsAfterFailure;
        else waiting.RemoveRange(0, underWay);
        if (waiting.Count >= MostInBatch) Hurry();
        done.Dispose();
        (request, underWay) = (null, 0);
    }
}
