namespace Noxa;

/// <summary>The one ad that a place may have loaded.</summary>
public interface IAdWrapper
{
    event AdPlaceCallback? OnLoadFailed;

    /// <summary>False for a while after an ad has failed: the next may come from another network, or after a tunnel.</summary>
    bool IsAvailable { get; }

    /// <summary>Who has served the ad.</summary>
    string? Network { get; }

    bool IsLoading { get; }

    bool NeedsConfirmation { get; }

    bool IsLoaded();

    void Load(string id, string network);

    void Show(Action<AdResult> result);

    AdType GetAdType();

    /// <summary>Throws an ad away that has not opened yet. Should it be seen all the same, its result counts.</summary>
    /// <returns>Whether there was one.</returns>
    bool Withdraw();

    /// <summary>Ends it: whatever the network says later is ignored.</summary>
    void Clear();
}
