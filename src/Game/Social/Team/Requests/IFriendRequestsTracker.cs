namespace Noxa;

/// <summary>Remembers from run to run how many requests of friends have been reported, so that none counts as new twice.</summary>
public interface IFriendRequestsTracker
{
    FriendRequestsCounter GetCount(ProductId product);

    void DecrementCounter(ProductId product);

    void Load();

    void Save();
}
