namespace Noxa;

/// <summary>Purchases for gold that the server has not answered, oldest first. One at a time is on its way there.</summary>
public interface IOfflineStore
{
    /// <summary>All calls that the server has yet to answer, purchases among them.</summary>
    CallBook Book { get; }

    void AddBuyForGold(ProductId itemId, int amount, int spentGold);

    bool HasPendingBuyForGold();

    /// <summary>The oldest one, which counts as on its way from now on.</summary>
    OfflineProductForGoldPurchase GetPendingBuyForGold();

    /// <summary>The server has answered: the oldest one is done with.</summary>
    void RemovePendingBuyForGold();

    /// <summary>Nobody has answered: the oldest one waits on.</summary>
    void ResetPendingBuyForGold();

    /// <summary>Gold that the server does not know to be spent. What is on its way may be counted there already.</summary>
    int CalcSpentGold();
}
