namespace Noxa;

/// <summary>The places where ads may be shown.</summary>
public partial interface IAds
{
    void ClearEnabled();
}
