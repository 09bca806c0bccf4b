namespace Noxa;

/// <summary>An action that shows an ad and gives its reward.</summary>
public interface IWatchAd
{
    string Ad { get; set; }

    ProductId ProductId { get; set; }

    int Amount { get; set; }

    AdPlaceType AdPlaceType { get; set; }

    /// <summary>Shows the reward.</summary>
    StateFlow.ItemPopup? ShowRewardTemplate { get; set; }

    System.Action? OnWatchSuccess { get; set; }
}

/// <summary>A popup that asks once more whether ads may know the player.</summary>
public interface IConsentPopup
{
    string AdPlace { get; set; }
}
