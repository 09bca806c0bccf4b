using System.Collections;

namespace Noxa;

public enum AppleAuthResult
{
    Failed = 0,
    Cancelled = 1,
    Success = 2,
}

public delegate void AppleLoginCallback(AppleAuthResult result);

/// <summary>The player's login with the account of their device's system.</summary>
public interface IAppleSignIn
{
    event FinishedCallback? OnLoggedIn;

    event FinishedCallback? OnLoggedOut;

    bool IsSupported { get; }

    bool IsLoggedIn { get; }

    /// <summary>A stepped routine; run it once before any login.</summary>
    IEnumerator Init();

    void Login(AppleLoginCallback callback);

    /// <summary>Called every frame.</summary>
    void Update();

    /// <summary>The server has used the login's code, which works only once.</summary>
    void ResetAuthCode();

    void Logout();

    Backend.AppleLoginData? GetLoginData();
}
