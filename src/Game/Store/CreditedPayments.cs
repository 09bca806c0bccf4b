namespace Noxa;

/// <summary>
/// The last payments whose goods were handed out. Whoever is killed before such a payment could be confirmed gets it delivered again, and
/// the server's answer is the same.
/// </summary>
internal sealed class CreditedPayments(IStatePersistence persistence)
{
    private const string CacheName = "Noxa.CreditedPayments.dat";
    private const int MostKept = 50;

    private readonly StateDocument document = new(CacheName, persistence);

    /// <returns>False when its goods were handed out before.</returns>
    public bool Add(string? receipt)
    {
        if (string.IsNullOrEmpty(receipt)) return true;
        string digest = CryptoHelper.GetSHA256(receipt);
        string[] known = [.. document.Load("Failed to load the credited payments.").Items.Select(item => item.AsText)];
        if (known.Contains(digest)) return false;
        document.Save(JsonNode.NewArray([.. known.TakeLast(MostKept - 1).Append(digest).Select(item => (JsonNode)item)]));
        return true;
    }
}
