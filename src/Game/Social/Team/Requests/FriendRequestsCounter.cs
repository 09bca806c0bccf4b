namespace Noxa;

/// <summary>How many friends ask for one product, and of how many the player has known.</summary>
public sealed class FriendRequestsCounter
{
    public int Previous;
    public int Current;

    public int New => Current - Previous;

    public void Decrement() => (Current, Previous) = (Math.Max(0, Current - 1), Math.Max(0, Previous - 1));
}
