using System.Text;
using Noxa.Backend.Internal;

namespace Noxa.Tests.Backend;

/// <summary>
/// A network in the game's own time, which needs none of the machine's. What goes out arrives at once or never; the answers take as long as
/// chance wants, so that the next call's may come first.
/// </summary>
/// <param name="log">Hears of each call.</param>
internal sealed class SlowWire(Func<TestCall, Reply> server, Action<string> log)
{
    private static readonly (int Share, double Seconds)[] Delays = [(55, 0.4), (90, 4), (98, 9), (100, 25)];

    public Random Random { get; set; } = new();

    /// <summary>Else each answer is there in the next frame.</summary>
    public bool IsSlow { get; set; }

    /// <summary>Of a hundred calls so many are lost, half of them with their answers only.</summary>
    public int Lost { get; set; } = 6;

    public IInternalSender Connect(CookieStore cookies) => new Sender(this, cookies);

    private (Reply? Reply, double Seconds) Send(TestCall call)
    {
        if (!IsSlow) return (server(call), 0);
        int luck = Random.Next(100);
        double seconds = Random.NextDouble() * Delays.First(delay => luck < delay.Share).Seconds;
        bool isLost = Random.Next(100) < Lost, arrives = !isLost || Random.Next(2) == 0;
        log($"  {call.Path} {(!arrives ? "is lost" : isLost ? "gets no answer" : $"is answered in {seconds:F1} s")}");
        var reply = arrives ? server(call) : null;
        return (isLost ? null : reply, seconds);
    }

    private sealed class Sender(SlowWire wire, CookieStore cookies) : IInternalSender
    {
        private const string CookieHeader = "Set-Cookie";

        private SendDoneCallback? callback;
        private SendResult result = new();
        private double answeredAt;

        public void SendRequestInternal(
            string url, long id, int attemptId, byte[]? data, string contentType, int timeoutSeconds, SendDoneCallback callback)
        {
            var (reply, seconds) = wire.Send(new TestCall(url, Encoding.UTF8.GetString(data ?? []), cookies.Cookie));
            bool isAnswered = reply is not null && seconds < timeoutSeconds;
            this.callback = callback;
            answeredAt = Machine.Clock.RealtimeSinceStartup + Math.Min(seconds, timeoutSeconds);
            result = new SendResult
            {
                Id = id,
                AttemptId = attemptId,
                IsError = !isAnswered,
                ErrorMessage = isAnswered ? null : "The wire is cut",
                ResponseCode = isAnswered ? reply!.Code : 0,
                Response = isAnswered ? reply!.Body : null,
                ResponseHeaders = isAnswered && reply!.Headers.Split(": ", 2) is [CookieHeader, var cookie]
                    ? new Dictionary<string, string> { [CookieHeader] = cookie.TrimEnd() } : null,
            };
        }

        public void Ignore() => result = result with { ErrorMessage = SendResult.MESSAGE_IGNORED };

        public IInternalSender Clone() => new Sender(wire, cookies);

        public bool IsDone() => callback is not null && Machine.Clock.RealtimeSinceStartup >= answeredAt;

        public void DoCallback() => callback!(result);

        public void Clear() => callback = null;

        public long GetRequestId() => result.Id;

        public ulong GetSenderId() => 0;
    }
}
