using Noxa.Backend;

namespace Noxa;

/// <summary>Calls that go to the server as they are, or that this device answers itself.</summary>
public sealed partial class LocalSession
{
    /// <summary>The last question of its kind has got no answer, and the player misses what that would bring.</summary>
    private bool lacksMine, lacksRequests;

    /// <summary>Only the answer to the last one is sure to know what has become of all earlier calls.</summary>
    private int listsAskedFor;

    public bool LacksAnswers => lacksMine || lacksRequests;

    public void AskAgain()
    {
        if (lacksMine) GoldMine(false, null);
        if (lacksRequests) AskForRequests(null);
    }

    public long RemoveItems(ProductId itemId, int amount, ResponseDelegate? responseDelegate) => Enqueue(id =>
    {
        Services.Inventory.AddItem(Services.Products.Get(itemId), -amount);
        Report(responseDelegate, id, Result.Finished);
    });

    public long SpecialBoosters(int collected, bool resetNextRecharge, ResponseDelegate? responseDelegate) => Enqueue(id =>
    {
        Services.SpecialBoosters.Collect(collected, resetNextRecharge);
        Report(responseDelegate, id, Result.Finished);
    });

    public long SetTutorial(string tutorialName, ResponseDelegate? responseDelegate)
    {
        long id = NextRequestId--;
        if (!Services.Reachability.InternetReachable)
        {
            Report(responseDelegate, id, Result.Failed);
            return id;
        }
        tutorialsUnderWay.Add(tutorialName);
        Api.SetTutorial(tutorialName, (callId, result) =>
        {
            tutorialsUnderWay.Remove(tutorialName);
            TellNextTutorial();
            Report(responseDelegate, callId, result);
        });
        return id;
    }

    /// <summary>Gifts and messages come with it, each once.</summary>
    public override long Poll(ResponseDelegate? responseDelegate) => TellOnline(responseDelegate, Api.Poll);

    public long GoldMine(bool collect, ResponseDelegate? responseDelegate)
    {
        return collect
            ? TellOnline(responseDelegate, answer => Api.GoldMine(true, answer))
            : EnqueueOnline(Hear, () => Api.GoldMine(false, Hear));

        void Hear(long id, Result result)
        {
            lacksMine = result != Result.Finished;
            Report(responseDelegate, id, result);
        }
    }

    public long Avatars(ResponseDelegate? responseDelegate) => EnqueueOnline(responseDelegate, () => Api.Avatars(responseDelegate));

    public long InstallSource(string source, ResponseDelegate? responseDelegate) =>
        EnqueueOnline(responseDelegate, () => Api.InstallSource(source, responseDelegate));

    public long Profile(string? name, string? avatar, RequestInfoDelegate? requestInfoDelegate) => EnqueueOnline(
        _ => Api.Profile(name, avatar, requestInfoDelegate),
        _ => requestInfoDelegate.Guarded(() => requestInfoDelegate!("", null, 0, 0)));

    public long RequestCenter(bool get, ProductId itemId, int itemAmount, RequestCenterResponseDelegate? responseDelegate)
    {
        return get ? TakeFromTeam(itemId, itemAmount, Report) : AskForRequests(Report);

        void Report(long id, Result result) => responseDelegate.Guarded(() => responseDelegate!(id, result, itemId, itemAmount));
    }

    public long AskForItem(ProductId itemId, ResponseDelegate? responseDelegate) =>
        EnqueueOnline(responseDelegate, () => Api.AskForItem(itemId, responseDelegate));

    public long ClaimProduct(int position, ResponseDelegate? responseDelegate)
    {
        Goods[] goods = [.. SaleGifts.At(position).Select(item => new Goods(item.Id, item.Amount, ProductSource.Event))];
        return EnqueueOnline(id =>
            // Whatever went wrong, the step is still there: without it the player would get the next one's goods for it.
            Ask(goods, answer => Api.ClaimProduct(position, answer), (result, _) =>
                Report(responseDelegate, id, result == Result.Finished ? result : Result.NoResponse)),
            id => Report(responseDelegate, id, Result.Failed));
    }

    public long HelpFriend(ProductId itemId, PlayerId friendId, ResponseDelegate? responseDelegate) => TellOnline((id, result) =>
    {
        // Only the next list says what has become of the friend's request.
        lacksRequests |= result != Result.Finished;
        Report(responseDelegate, id, result);
    }, answer => Api.HelpFriend(itemId, friendId, answer));

    public long Init(ResponseDelegate? responseDelegate) => throw new NotSupportedException("Only the browser build starts this way.");

    /// <summary>What the team asks for, and what it has sent.</summary>
    private long AskForRequests(ResponseDelegate? responseDelegate)
    {
        int list = ++listsAskedFor;
        return EnqueueOnline(Hear, () => Api.RequestCenter(get: false, ProductId.Invalid, 0, (id, result, _, _) => Hear(id, result)));

        void Hear(long id, Result result)
        {
            if (list == listsAskedFor) lacksRequests = result != Result.Finished;
            Report(responseDelegate, id, result);
        }
    }

    private long TakeFromTeam(ProductId itemId, int itemAmount, ResponseDelegate responseDelegate)
    {
        return EnqueueOnline(Take, id => responseDelegate(id, Result.Failed));

        void Take(long id)
        {
            if (lacksRequests)
            {
                // What came with a late answer still waits in the old list, and would be counted again.
                AskForRequests((_, result) =>
                {
                    if (result == Result.Finished) Take(id);
                    else responseDelegate(id, result);
                });
                return;
            }
            bool areLives = ProductHelper.IsLifeProduct(itemId);
            if (areLives && Services.Team.GetPlayerRequest(itemId)?.IsReady() != true)
            {
                // They have come by themselves meanwhile. An order would wait for the next ones, and miscount them.
                responseDelegate(id, Result.Failed);
                return;
            }
            var goods = new Goods(itemId, areLives ? CountLacking(itemId) : itemAmount, ProductSource.OrvioTeam);
            Ask([goods], answer => Api.RequestCenter(get: true, itemId, itemAmount, (callId, result, _, _) => answer(callId, result)),
                (result, _) => responseDelegate(id, result));
        }
    }

    /// <summary>How many friends can still send the player a life.</summary>
    private int CountLacking(ProductId life) =>
        Services.Team.GetPlayerRequest(life) is { } asked ? asked.Required - asked.Received : 0;

    /// <summary>
    /// The server hands over all lives that it has told of by then, also in a list that the player hasn't seen yet: only what their request
    /// lacks afterwards tells how many those are.
    /// </summary>
    /// <param name="lacking">How many it has lacked before.</param>
    /// <param name="lateAnswer">Null when the team has taken up what the answer says.</param>
    private int CountLives(ProductId life, int lacking, JsonNode? lateAnswer)
    {
        int rest = lateAnswer is null ? CountLacking(life) : lateAnswer["requests"].Items
            .Where(asked => asked["userId"].AsLong == Services.Player.Id.Id && asked["itemId"].AsInt == life)
            .Sum(asked => asked["required"].AsInt - asked["received"].AsInt);
        return Math.Max(1, lacking - rest);
    }

    private long TellOnline(ResponseDelegate? callback, Func<ResponseDelegate, long> send) => EnqueueOnline(
        id => Tell(send, result => Report(callback, id, result)), id => Report(callback, id, Result.Failed));
}
