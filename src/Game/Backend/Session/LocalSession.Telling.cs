using Noxa.Backend;

namespace Noxa;

/// <summary>
/// Telling the server what it books. One call at a time goes out, and none before it is written down and all that went out earlier has its
/// answer: what the server says of gold and coins then contains exactly what is no longer in the book.
/// </summary>
public sealed partial class LocalSession
{
    /// <summary>
    /// After so many refusals a call is given up. One proves nothing, because a gateway on the way can refuse it, too, and a server that is
    /// out refuses all calls: only those count that come while it gives others a good answer.
    /// </summary>
    private const int MostRefusals = 10;
    private const int SyncsForOneRefused = 5;

    /// <summary>For this long a player waits for a server that may never answer.</summary>
    private const double LongestWaitSeconds = 5;

    private readonly Queue<Telling> Tellings = new();

    /// <summary>Calls that were refused while the first telling has its turn. Whether that counts shows at its end.</summary>
    private readonly List<OpenCall> refused = [];

    /// <summary>The server has given a good answer in the same turn, so its refusals are meant for the calls themselves.</summary>
    private bool isServerWell;

    private OpenCall? underWay;
    private long idUnderWay;

    public bool HasLostCalls => Book.Own.Any(call => call != underWay);

    private CallBook Book => Services.OfflineStore.Book;

    private bool IsWaiting => Tellings.Count > 0 || HasLostCalls;

    /// <summary>Only then it is known what the server's figures contain.</summary>
    private bool HasAllAnswers => !Book.Own.Any(call => call != underWay && call is { Sent: not null, Refusals: 0 });

    /// <summary>Collected, and in no call yet.</summary>
    private (int Coins, int SpecialItems) Untold => (
        Math.Max(0, Services.Coins.LocalAmount - Book.Own.Sum(call => call.Coins)),
        Math.Max(0, Services.SpecialItems.LocalAmount - Book.Own.Sum(call => call.SpecialItems)));

    /// <param name="send">Makes the call, and says what hangs on its answer.</param>
    /// <param name="conclude">
    /// Hears how it went. Finished: it is answered, and the player has what it brought. NoResponse: it waits in the book and will be
    /// repeated. Failed: it has never gone out, or the server doesn't sell.
    /// </param>
    /// <param name="triesRefused">Also repeats what was refused before, which nobody should have to wait for.</param>
    /// <param name="canWait">Asked after a few seconds: false ends the waiting. Null is for what nobody waits for.</param>
    private void Tell(Func<ResponseDelegate, (long Id, OpenCall Call)> send, Action<Result> conclude, bool triesRefused = false,
        Func<bool>? canWait = null) =>
        Enqueue(new Telling(send, conclude, triesRefused, canWait));

    private void Tell(Func<ResponseDelegate, long> send, Action<Result> conclude, Func<bool>? canWait = null) =>
        Tell(answer => (send(answer), new OpenCall()), conclude, canWait: canWait);

    /// <summary>Asks for goods. Who was told that it failed and asks again gets what the first call may still bring.</summary>
    private void Ask(
        Goods[] goods, Func<ResponseDelegate, long> send, Action<Result, OpenCall> conclude, Func<bool>? canWait = null)
    {
        // What only the server can give is worth waiting for. But a disk that refuses may keep the call back for ever.
        canWait ??= () => !Services.StatePersistence.HasUnsaved;
        if (Book.OwnAndPutOff.FirstOrDefault(call =>
            call != underWay && call is { IsOwed: true, IsAwaited: false } && call.Goods.SequenceEqual(goods)) is { } asked)
        {
            asked.IsAwaited = true;
            AfterOpenCalls(_ =>
            {
                asked.IsAwaited = false;
                conclude(!asked.IsOwed ? Result.Finished : Book.OwnAndPutOff.Contains(asked) ? Result.NoResponse : Result.Failed, asked);
            }, canWait);
            return;
        }
        var call = new OpenCall { Goods = goods, IsOwed = true };
        Tell(answer => (send(answer), call), result => conclude(result, call), canWait: canWait);
    }

    /// <summary>For calls whose answer says how much gold there is, and for logging in as somebody else.</summary>
    private void AfterOpenCalls(Action<Result> next, Func<bool>? canWait = null) =>
        Enqueue(new Telling(null, next, triesRefused: true, canWait));

    private void Enqueue(Telling telling)
    {
        Tellings.Enqueue(telling);
        if (Tellings.Count == 1) StartTelling();
    }

    /// <summary>What has not gone out yet never will, but keeps its place.</summary>
    private void EndLongWaits()
    {
        foreach (var telling in Tellings)
        {
            if (telling.IsAnswered || telling.WaitsSince + LongestWaitSeconds > Machine.Clock.RealtimeSinceStartup) continue;
            if (telling.CanWait?.Invoke() != false) continue;
            GiveUp(telling);
            return;
        }
    }

    private void GiveUp(Telling telling)
    {
        if (underWay is not null && telling == Tellings.Peek()) Api.GiveUp(idUnderWay);
        else Together(() => telling.Answer(Result.Failed));
    }

    private void StartTelling()
    {
        if (isEnding || !Tellings.TryPeek(out var telling)) return;
        LoginWhenNeeded(NoCall, false, (_, login) =>
        {
            if (login != Result.Finished) Conclude(telling, Result.Failed);
            else RepeatOpenCalls(FindOpenCalls(telling.TriesRefused), isAnswered =>
            {
                isAnswered &= telling is not { Send: not null, TriesRefused: true } || !HoldSyncBack();
                if (isAnswered && telling is { Send: not null, IsAnswered: false }) Send(telling, telling.Send);
                else Conclude(telling, isAnswered ? Result.Finished : Result.Failed);
            });
        });
    }

    /// <summary>
    /// One synchronization that is refused stands for the next ones, which would only lie beside it in the book. Now and then another goes
    /// out all the same: what the server can't take may be in that one alone.
    /// </summary>
    private bool HoldSyncBack() => Book.Own.Contains(lastSync) && ++syncsHeldBack % SyncsForOneRefused != 0;

    private Queue<OpenCall> FindOpenCalls(bool triesRefused) =>
        new(Book.Own.Where(call => call != paidEnd && (triesRefused || call.Refusals == 0)));

    private void Send(Telling telling, Func<ResponseDelegate, (long, OpenCall)> send) => Together(() =>
    {
        (idUnderWay, underWay) = send((_, result) =>
        {
            if (telling.IsOver || underWay is not { } call) return;
            // Of all calls only a purchase can be declined by an answer.
            bool isDeclined = result == Result.Failed && call.IsPurchase;
            isServerWell |= result == Result.Finished || isDeclined;
            if (result == Result.Finished) HandOut(call);
            if (result == Result.Finished || isDeclined) Settle(call, isBooked: !isDeclined);
            Conclude(telling, result == Result.Finished || isDeclined ? result : Result.NoResponse);
        });
        underWay.Sent = Api.Recall(idUnderWay);
        Book.Add(underWay);
    });

    private void Conclude(Telling telling, Result result)
    {
        if (telling.IsOver) return;
        telling.IsOver = true;
        underWay = null;
        CountRefusals();
        try
        {
            telling.Answer(result);
        }
        finally
        {
            Tellings.Dequeue();
            StartTelling();
        }
    }

    /// <summary>Nobody will hear the answers any more. What has gone out stays in the book for the next start.</summary>
    private void ConcludeAll()
    {
        while (Tellings.TryPeek(out var telling)) Conclude(telling, underWay is null ? Result.Failed : Result.NoResponse);
    }

    /// <summary>
    /// Oldest first. Only silence ends the round; what is refused steps aside for the others and is tried again another time.
    /// </summary>
    private void RepeatOpenCalls(Queue<OpenCall> open, Action<bool> conclude)
    {
        if (!open.TryDequeue(out var call))
        {
            conclude(true);
            return;
        }
        if (call.Sent is not { Form: not "" })
        {
            call.Sent = Api.WriteOrder(call.Goods[0].Product, call.Goods[0].Amount, call.Sent?.Hash);
            Book.Save();
        }
        Api.Repeat(call.Sent, (result, answer) =>
        {
            isServerWell |= result == Result.Finished;
            if (result == Result.Finished) TakeLateAnswer(call, answer);
            else if (result == Result.Failed) StepAside(call);
            if (result == Result.NoResponse) conclude(false);
            else RepeatOpenCalls(open, conclude);
        });
    }

    private void TakeLateAnswer(OpenCall call, JsonNode answer)
    {
        bool isDeclined = call.IsPurchase && !answer["status"].AsBool;
        if (isDeclined && !call.IsOwed)
        {
            StepAside(call);
            // Once it knows more of the player's gold it may sell after all, but the answer to this very order will never change.
            call.Sent = null;
            Book.Save();
            return;
        }
        if (!isDeclined && call.IsOwed)
        {
            // The server may have taken the gold long ago, and told so since.
            if (call.HelpsOnlyAtOnce) Poll(null);
            HandOut(call, answer);
            if (call.IsPurchase) Services.Player.AddGold(-PriceOf(call.Goods[0]));
        }
        // From the mine, which nobody has shown the player.
        if (answer["goldCollected"].AsInt is > 0 and var dug) Services.Player.AddGold(dug);
        Settle(call, isBooked: !isDeclined);
        if (!call.IsAwaited) ShowWhatHasCome(call);
        // The list that has come with it is as old as the answer.
        if (call.Goods is not [{ Source: ProductSource.OrvioTeam }, ..]) return;
        lacksRequests = true;
        AskForRequests(null);
    }

    /// <summary>Whoever asks and is answered in time sees to it themselves.</summary>
    private void ShowWhatHasCome(OpenCall call)
    {
        if (call.Goods is [{ Source: ProductSource.Event }, ..]) SaleGifts.TakeStep(call.Goods);
        if (call.Sent!.Path == ApiSession.MinePath || Array.Exists(call.Goods, goods => goods.Product == Services.GoldMine.WagonProductId))
            GoldMine(false, null);
    }

    private void StepAside(OpenCall call)
    {
        Logger.LogWarning($"The server refuses {call.Sent!.Path} ({call.Sent.Hash}).");
        refused.Add(call);
        call.Refusals = Math.Max(call.Refusals, 1);
        Book.Save();
    }

    private void CountRefusals()
    {
        if (isServerWell)
        {
            foreach (var call in refused)
                if (++call.Refusals > MostRefusals || call.IsOfTheMoment) Settle(call, isBooked: false);
            if (refused.Count > 0) Book.Save();
        }
        refused.Clear();
        isServerWell = false;
    }

    private void Settle(OpenCall call, bool isBooked)
    {
        Book.Remove(call);
        // What was never booked goes with the next call.
        if (isBooked) ForgetTold(call);
        Book.CloseRewardCode(call, isBooked);
    }

    private void ForgetTold(OpenCall call)
    {
        // Its answer has told that somebody else plays.
        if (call.Player != Book.Player) return;
        if (call.Coins > 0) Services.Coins.ClearLocal(call.Coins);
        if (call.SpecialItems > 0) Services.SpecialItems.ClearLocal(call.SpecialItems);
        call.Coins = call.SpecialItems = 0;
    }

    private void HandOut(OpenCall call, JsonNode? lateAnswer = null)
    {
        if (!call.IsOwed) return;
        call.IsOwed = false;
        foreach (var (product, amount, source) in call.Goods)
        {
            if (source == ProductSource.ProductPurchase) Grant(product, 0, amount, source);
            else if (source != ProductSource.OrvioTeam) SaleGifts.HandOut(product, amount);
            else Grant(product, ProductHelper.IsLifeProduct(product) ? CountLives(product, amount, lateAnswer) : amount, 1, source);
        }
    }

    /// <summary>Something to tell the server, or to do once nothing is open.</summary>
    private sealed class Telling(
        Func<ResponseDelegate, (long, OpenCall)>? send, Action<Result> conclude, bool triesRefused, Func<bool>? canWait)
    {
        public Func<ResponseDelegate, (long, OpenCall)>? Send => send;

        public bool TriesRefused => triesRefused;

        public Func<bool>? CanWait => canWait;

        public double WaitsSince { get; } = Machine.Clock.RealtimeSinceStartup;

        /// <summary>Whoever told it has heard how it went.</summary>
        public bool IsAnswered { get; private set; }

        /// <summary>It has had its turn.</summary>
        public bool IsOver { get; set; }

        public void Answer(Result result)
        {
            if (IsAnswered) return;
            IsAnswered = true;
            conclude(result);
        }
    }
}
