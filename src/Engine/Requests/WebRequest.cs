using System.Net;
using System.Text;

namespace Noxa.Engine;

/// <summary>
/// Fetches something from the web, and never from this machine's files: strangers name many of the addresses. It works beside the game:
/// send it, let a routine wait for it, then read the outcome. It never throws for what a network does.
/// </summary>
public class WebRequest : IAsyncOperation, IDisposable
{
    /// <summary>Of an answer from the web, unpacked. What is read from it takes many times its size.</summary>
    public const int MostBytes = 4 << 20;

    private static readonly HttpClient Client = CreateClient(null);

    private static readonly SideWork Questions = new();

    private readonly Dictionary<string, string> headers = [];
    private readonly CancellationTokenSource ending = new();
    private WebAnswer? answer;
    private long received;
    private long expected;
    private bool isSent;

    public WebRequest(string url, string method = "GET", byte[]? body = null, string? contentType = null)
    {
        Url = url;
        Method = method;
        Body = body;
        ContentType = contentType;
    }

    public string Url { get; }

    public string Method { get; }

    public byte[]? Body { get; }

    public string? ContentType { get; }

    /// <summary>For the whole request; 0: as long as it takes.</summary>
    public int TimeoutSeconds { get; set; }

    /// <summary>Turns the data into something else, still beside the game. Null or a fault: the data is no such thing.</summary>
    public Func<byte[], object?>? Convert { get; init; }

    /// <summary>None leaves the server's certificate to the system. Set it before sending.</summary>
    public ICertificateHandler? CertificateHandler { get; set; }

    public bool IsDone => Done is not null;

    public WebResult Result => Done?.Result ?? WebResult.InProgress;

    public bool IsConnectionError => Result == WebResult.ConnectionError;

    /// <summary>Null when all went well.</summary>
    public string? Error => Done?.Error;

    /// <summary>The HTTP status; 0 without an answer and for files.</summary>
    public long ResponseCode => Done?.Code ?? 0;

    public IReadOnlyDictionary<string, string>? ResponseHeaders => Done?.Headers;

    public byte[] Data => Done?.Data ?? [];

    public string Text => Encoding.UTF8.GetString(Data).TrimStart('\uFEFF');

    public ulong ReceivedBytes => (ulong)Volatile.Read(ref received);

    /// <summary>From 0 to 1; stays 0 until the end when the server doesn't say how much will come.</summary>
    public float Progress
    {
        get
        {
            if (IsDone) return 1;
            long whole = Volatile.Read(ref expected);
            return whole > 0 ? Math.Min(1, ReceivedBytes / (float)whole) : 0;
        }
    }

    private protected CancellationToken Ending => ending.Token;

    private WebAnswer? Done => Volatile.Read(ref answer);

    /// <summary>What <see cref="Convert"/> made; null after a failure.</summary>
    public T? Content<T>() where T : class => Done?.Content as T;

    public void SetHeader(string name, string value) => headers[name] = value;

    /// <summary>Starts the request; a routine may wait for what this returns.</summary>
    public IAsyncOperation Send()
    {
        if (isSent) throw new InvalidOperationException($"The request for {Url} was sent already.");
        isSent = true;
        if (TimeoutSeconds > 0) ending.CancelAfter(TimeSpan.FromSeconds(TimeoutSeconds));
        Begin();
        return this;
    }

    /// <summary>Ends the request at once, as a connection error.</summary>
    public void Abort()
    {
        End(new WebAnswer(WebResult.ConnectionError, "Request aborted"));
        ending.Cancel();
    }

    public void Dispose()
    {
        Abort();
        GC.SuppressFinalize(this);
    }

    /// <summary>For hosts that run frames faster than the clock. The web may never answer.</summary>
    internal static void WaitForAnswers(TimeSpan patience) => Questions.Wait(patience);

    private protected virtual void Begin() => Questions.Add(() => Run(Ask));

    private protected async Task Run(Func<Task<WebAnswer>> work)
    {
        WebAnswer found;
        try
        {
            found = await work();
            if (found.Result == WebResult.Success && Convert is not null) found = Converted(found);
        }
        catch (OperationCanceledException) { found = new WebAnswer(WebResult.ConnectionError, "Request timeout"); }
        catch (Exception error) { found = new WebAnswer(WebResult.ConnectionError, error.GetBaseException().Message); }
        End(found);
    }

    private protected WebAnswer Received(byte[] data)
    {
        Volatile.Write(ref received, data.Length);
        return new WebAnswer(WebResult.Success) { Data = data };
    }

    private static HttpClient CreateClient(ICertificateHandler? certificates)
    {
        var handler = new SocketsHttpHandler
        {
            AutomaticDecompression = DecompressionMethods.All,
            UseCookies = false,
            PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        };
        if (certificates is not null)
        {
            handler.SslOptions.RemoteCertificateValidationCallback = (_, certificate, chain, _) => certificate is not null
                && certificates.ValidateCertificate(certificate.GetRawCertData(), chain?.ChainPolicy.ExtraStore ?? []);
        }
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    }

    private void End(WebAnswer found) => Interlocked.CompareExchange(ref answer, found, null);

    private async Task<WebAnswer> Ask()
    {
        using var message = new HttpRequestMessage(new HttpMethod(Method), Url);
        if (Body is not null)
        {
            message.Content = new ByteArrayContent(Body);
            if (ContentType is not null) message.Content.Headers.TryAddWithoutValidation("Content-Type", ContentType);
        }
        foreach (var (name, value) in headers) message.Headers.TryAddWithoutValidation(name, value);
        // A shared connection would have been checked by somebody else.
        using var own = CertificateHandler is null ? null : CreateClient(CertificateHandler);
        using var response = await (own ?? Client).SendAsync(message, HttpCompletionOption.ResponseHeadersRead, Ending);
        Volatile.Write(ref expected, response.Content.Headers.ContentLength ?? 0);

        using var data = new MemoryStream();
        await using var stream = await response.Content.ReadAsStreamAsync(Ending);
        var buffer = new byte[16 * 1024];
        for (int count; (count = await stream.ReadAsync(buffer, Ending)) > 0;)
        {
            if (data.Length + count > MostBytes)
                return new WebAnswer(WebResult.DataProcessingError, $"The answer is larger than {MostBytes} bytes");
            data.Write(buffer, 0, count);
            Volatile.Write(ref received, data.Length);
        }

        int code = (int)response.StatusCode;
        bool failed = code >= 400;
        return new WebAnswer(failed ? WebResult.ProtocolError : WebResult.Success, failed ? $"HTTP {code} {response.ReasonPhrase}" : null)
        {
            Code = code,
            Data = data.ToArray(),
            Headers = response.Headers.Concat(response.Content.Headers)
                .ToDictionary(header => header.Key, header => string.Join(",", header.Value), StringComparer.OrdinalIgnoreCase),
        };
    }

    private WebAnswer Converted(WebAnswer found)
    {
        string fault = "The data is not what was asked for";
        try
        {
            if (Convert!(found.Data) is { } content) return found with { Content = content };
        }
        catch (Exception error) { fault = error.Message; }
        return found with { Result = WebResult.DataProcessingError, Error = fault };
    }
}
