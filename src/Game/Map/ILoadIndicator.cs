namespace Noxa;

/// <summary>Something that the map may have to wait for.</summary>
public interface ILoadIndicator
{
    /// <summary>Nobody has to wait for it any more.</summary>
    bool IsLoaded { get; }
}
