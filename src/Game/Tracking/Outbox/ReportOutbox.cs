namespace Noxa.Tracking;

/// <summary>
/// Stands in place of all outside services that count and watch: what they would be told lies here as records, which go in batches to one
/// address. Without an address nothing is kept and nothing sent. It never throws: a level's end is reported before it is saved.
/// Until the player agrees nothing leaves the device. What waits outlives the run, as those who report only once do not ask again.
/// </summary>
/// <param name="hasAgreed">The player has accepted the terms.</param>
public sealed class ReportOutbox(Func<bool> hasAgreed)
{
    public const string UrlKey = "reports.url";
    public const string CacheName = "Noxa.Reports.dat";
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
    private IStatePersistence? persistence;
    private bool isKept, hasNews;

    /// <summary>Records are wanted. The first ones come before anybody has read the settings, and wait for that.</summary>
    public bool IsOpen => address != "";

    public bool IsAgreed => hasAgreed();

    public IReadOnlyList<JsonNode> Waiting => waiting;

    public void SendTo(string url)
    {
        address = Uri.TryCreate(url, UriKind.Absolute, out var known) && known.Scheme is "http" or "https" ? url : "";
        if (IsOpen) return;
        waiting.Clear();
        hasNews = false;
    }

    /// <summary>Takes up what an earlier run has left.</summary>
    public void KeepIn(IStatePersistence place)
    {
        persistence = place;
        isKept = place.Exists(CacheName);
        if (!IsOpen) Forget();
        if (!isKept) return;
        waiting.InsertRange(0, new StateDocument(CacheName, place).Load("The reports of an earlier run are no JSON."));
        waiting.RemoveRange(0, Math.Max(0, waiting.Count - MostWaiting));
    }

    public void Add(string service, string call, string? name = null, params ReadOnlySpan<ReportField> values)
    {
        if (!IsOpen) return;
        if (waiting.Count == MostWaiting)
        {
            waiting.RemoveAt(0);
            underWay = Math.Max(0, underWay - 1);
        }
        waiting.Add(JsonNode.NewObject(
            ("service", service), ("call", call), ("name", name), ("values", ReportFields.ToJson(values)),
            ("time", new TimeProvider().UnixTimestampMiliseconds)));
        hasNews = true;
    }

    /// <summary>What waits goes soon, unless the address has just failed.</summary>
    public void Hurry()
    {
        if (!hasFailed) nextBatch = Math.Min(nextBatch, Time.UnscaledNow + SecondsOfHurry);
    }

    public void Update()
    {
        if (!IsAgreed)
        {
            Keep();
            return;
        }
        if (request is { IsDone: true }) TakeAnswer(request);
        if (request is not null || waiting.Count == 0 || address is null || Time.UnscaledNow < nextBatch) return;
        nextBatch = Time.UnscaledNow + SecondsBetweenBatches;
        underWay = Math.Min(waiting.Count, MostInBatch);
        byte[] body = System.Text.Encoding.UTF8.GetBytes(JsonNode.NewArray(waiting[..underWay]).ToString());
        request = new WebRequest(address, "POST", body, "application/json") { TimeoutSeconds = TimeoutSeconds };
        request.Send();
    }

    /// <summary>Leaves to the next run what has no answer yet: nobody knows whether it has arrived.</summary>
    public void Close()
    {
        if (request is { } last)
        {
            last.Abort();
            TakeAnswer(last);
        }
        Keep();
    }

    private void Keep()
    {
        if (!hasNews || persistence is null) return;
        persistence.Jot(CacheName, JsonNode.NewArray(waiting).ToString());
        (isKept, hasNews) = (true, false);
    }

    private void Forget()
    {
        if (isKept) persistence?.Remove(CacheName);
        isKept = false;
    }

    /// <summary>A batch that is refused would be refused again, and hold up all others.</summary>
    private void TakeAnswer(WebRequest done)
    {
        hasFailed = done.ResponseCode is < 200 or >= 500;
        if (hasFailed) nextBatch = Time.UnscaledNow + SecondsAfterFailure;
        else
        {
            waiting.RemoveRange(0, underWay);
            Forget();
            hasNews = waiting.Count > 0;
        }
        if (waiting.Count >= MostInBatch) Hurry();
        done.Dispose();
        (request, underWay) = (null, 0);
    }
}
