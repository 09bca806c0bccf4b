namespace Noxa;

public partial interface IReachability
{
    bool InternetReachable { get; }

    /// <summary>Called once a frame.</summary>
    void Update();
}
