namespace Noxa;

public enum CredentialState
{
    Revoked,
    Authorized,
    NotFound,
    Transferred,
}

public enum AuthorizationErrorCode
{
    Unknown = 1000,
    Canceled = 1001,
    InvalidResponse = 1002,
    NotHandled = 1003,
    Failed = 1004,
}

/// <summary>What the system tells of the person who has signed in. It tells address and name only when it wants to.</summary>
public sealed class AppleCredential
{
    public required string UserId { get; init; }

    public required byte[] IdentityToken { get; init; }

    public required byte[] AuthorizationCode { get; init; }

    public string? Email { get; init; }

    public PersonName? FullName { get; init; }
}

/// <summary>The system's own sign-in.</summary>
public interface IAppleAuthManager
{
    /// <summary>The player has withdrawn the sign-in in the system's settings.</summary>
    event Action? OnCredentialsRevoked;

    bool IsSupported { get; }

    /// <summary>Asks for the full name and the address. A credential of another kind arrives as none.</summary>
    void Login(Action<AppleCredential?> onCredential, Action<AuthorizationErrorCode> onError);

    /// <summary>Does not answer when it can't find out.</summary>
    void GetCredentialState(string userId, Action<CredentialState> onState);

    /// <summary>Delivers the answers that have come in.</summary>
    void Update();
}
