/*
 * Plays a device's Apple sign-in for the tests: Become stores a token and raises OnLoggedIn, and
 * both IsLoggedIn and GetLoginData go by that token alone. A null token means that nobody is
 * signed in. Login and Logout throw, so the owner changes only through Become, Restart or the
 * Token setter.
 */
using System.Collections;
using Noxa.Backend;

namespace Noxa.Tests.Backend;

/// <summary>The account of a device's system, whose owner the test names.</summary>
internal sealed class SignIn : IAppleSignIn
{
    public event FinishedCallback? OnLoggedIn;

    /// <summary>
    /// Subscribers are dropped, because nothing in this class raises a logout.
    /// </summary>
    public event FinishedCallback? OnLoggedOut
    {
        add { }
        remove { }
    }

    public string? Token { get; set; }

    public bool IsSupported => true;

    public bool IsLoggedIn => Token is not null;

    public void Become(string token)
    {
        Token = token;
        Announce();
    }

    public void Announce() => OnLoggedIn?.Invoke();

    /// <summary>The game that listened is closed.</summary>
    public void Restart(string? token) => (Token, OnLoggedIn) = (token, null);

    public AppleLoginData? GetLoginData() => Token is null ? null : new AppleLoginData(Token, null, null);

    public IEnumerator Init()
    {
        yield break;
    }

    public void Login(AppleLoginCallback callback) => throw new NotSupportedException();

    public void Update()
    {
    }

    public void ResetAuthCode()
    {
    }

    public void Logout() => throw new NotSupportedException();
}
