namespace Noxa;

/// <summary>Agreements beyond the terms of use.</summary>
public interface IUserConsentManager
{
    void OnTermsAccepted();

    bool AdditionalConsentsCompleted { get; }
}

/// <summary>There are none: the terms are all that a player agrees to.</summary>
public sealed class UserConsentManager : IUserConsentManager
{
    public static IUserConsentManager? instance;

    public bool AdditionalConsentsCompleted => true;

    public void OnTermsAccepted()
    {
    }
}
