namespace Noxa;

/// <summary>The player's login with the account of another system; there is none on this one.</summary>
public interface IAppleSignIn
{
    event FinishedCallback? OnLoggedIn;

    event FinishedCallback? OnLoggedOut;

    bool IsLoggedIn { get; }

    Backend.AppleLoginData? GetLoginData();

    void Logout();

    void Update();
}

public sealed partial class AppleSignIn
{
    public static IAppleSignIn? instance;
}
