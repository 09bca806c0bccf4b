namespace Noxa;

public partial interface IAds
{
    /// <summary>Counts an offer of a place.</summary>
    void Offered(string place);

    /// <summary>Brings a place that waits for so many chances one of them nearer.</summary>
    void Countdown(string place);
}
