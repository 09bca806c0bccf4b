using Noxa.Backend;

namespace Noxa;

/// <summary>Calls that go to the server as they are, or that this device answers itself.</summary>
public sealed partial class LocalSession
{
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
        if (Services.Reachability.InternetReachable) Api.SetTutorial(tutorialName, responseDelegate);
        else Report(responseDelegate, id, Result.Failed);
        return id;
    }

    public long GoldMine(bool collect, ResponseDelegate? responseDelegate) =>
        EnqueueOnline(responseDelegate, () => Api.GoldMine(collect, responseDelegate));

    public long Avatars(ResponseDelegate? responseDelegate) => EnqueueOnline(responseDelegate, () => Api.Avatars(responseDelegate));

    public long InstallSource(string source, ResponseDelegate? responseDelegate) =>
        EnqueueOnline(responseDelegate, () => Api.InstallSource(source, responseDelegate));

    public long Profile(string? name, string? avatar, RequestInfoDelegate? requestInfoDelegate) => EnqueueOnline(
        () => Api.Profile(name, avatar, requestInfoDelegate),
        _ => requestInfoDelegate.Guarded(() => requestInfoDelegate!("", null, 0, 0)));

    public long RequestCenter(bool get, ProductId itemId, int itemAmount, RequestCenterResponseDelegate? responseDelegate)
    {
        void Report(long id, Result result) => responseDelegate.Guarded(() => responseDelegate!(id, result, itemId, itemAmount));

        if (!CanAskServer)
        {
            long failed = NextRequestId--;
            Report(failed, Result.Failed);
            return failed;
        }
        return Enqueue(id => Api.RequestCenter(get, itemId, itemAmount, (_, result, received, amount) =>
        {
            if (result == Result.Finished && get) Grant(received, amount, 1, ProductSource.OrvioTeam);
            Report(id, result);
        }));
    }

    public long AskForItem(ProductId itemId, ResponseDelegate? responseDelegate) =>
        EnqueueOnline(responseDelegate, () => Api.AskForItem(itemId, responseDelegate));

    public long ClaimProduct(int position, ResponseDelegate? responseDelegate) =>
        EnqueueOnline(responseDelegate, () => Api.ClaimProduct(position, responseDelegate));

    public long HelpFriend(ProductId itemId, PlayerId friendId, ResponseDelegate? responseDelegate) =>
        EnqueueOnline(responseDelegate, () => Api.HelpFriend(itemId, friendId, responseDelegate));

    public long Init(ResponseDelegate? responseDelegate) => throw new NotSupportedException("Only the browser build starts this way.");
}
