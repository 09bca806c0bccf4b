namespace Noxa;

/// <summary>Reports carry these names.</summary>
public enum ConsentStatus
{
    Unknown,
    NotRequired,
    Required,
    Obtained,
}

public enum PrivacyOptionsStatus
{
    Unknown,
    NotRequired,
    Required,
}

public sealed record FormError(int Code, string Message);

/// <summary>Shows the forms that the law asks for, and keeps the answers. Each call answers once, with null when all went well.</summary>
public interface IConsentService
{
    ConsentStatus Status { get; }

    PrivacyOptionsStatus PrivacyOptions { get; }

    bool CanRequestAds { get; }

    /// <summary>A '1' or a '0' for each purpose, the first one first; empty before any answer.</summary>
    string PurposeConsents { get; }

    /// <summary>Finds out whether this player has to be asked.</summary>
    void Update(Action<FormError?> done);

    void ShowFormIfRequired(Action<FormError?> dismissed);

    /// <summary>Lets the player change their answer.</summary>
    void ShowPrivacyOptions(Action<FormError?> dismissed);
}

/// <summary>A host that has ads fills the slot before the game starts.</summary>
public static class ConsentService
{
    public static IConsentService? instance;
}
