/*
 * Holds the credential of the system's sign-in in one state object that is mirrored to a stored
 * document. Login hands a credential to Take, which replaces the state, saves it and raises
 * OnLoggedIn; Logout does the same with an empty state and OnLoggedOut. The identity token decides
 * whether the player counts as logged in, while the authorization code lasts only until
 * ResetAuthCode. A code that is still stored at the next construction causes a logout.
 */
using System.Collections;
using System.Text;
using Noxa.Backend;

namespace Noxa;

/// <summary>Keeps what the system's sign-in has said of the player, for the server's login.</summary>
public sealed class AppleSignIn : IAppleSignIn
{
    private const string CACHE_NAME = "Noxa.AppleSignIn.dat";

    /// <summary>Empty where the system has no sign-in.</summary>
    public static IAppleSignIn? instance;

    /// <summary>A host whose system has one says here, before the game starts, how to reach it.</summary>
    [PerRun] public static Func<IConfig, IAppleAuthManager?>? MakeAuthManager;

    private readonly StateDocument Document;
    private readonly IAppleAuthManager AuthManager;
    private InternalState State;

    public AppleSignIn(IStatePersistence persistence, IAppleAuthManager authManager)
    {
        (Document, AuthManager) = (new StateDocument(CACHE_NAME, persistence), authManager);
        var stored = Document.Load("Can't load Apple Sign In data: the document is no JSON.");
        State = new InternalState
        {
            Email = stored["Email"].TextOrNone,
            AuthorizationCode = stored["AuthorizationCode"].TextOrNone,
            PersonState = stored["PersonState"].IsObject ? PersonName.FromJson(stored["PersonState"]) : null,
            IdentityToken = stored["IdentityToken"].TextOrNone,
            UserId = stored["UserId"].TextOrNone,
        };
        // The code is dropped once the server has it: this sign-in never came to its end.
        if (!string.IsNullOrEmpty(AuthCode)) Logout();
    }

    public event FinishedCallback? OnLoggedIn;

    public event FinishedCallback? OnLoggedOut;

    public bool IsSupported => AuthManager.IsSupported;

    /// <summary>
    /// Rests on the identity token alone, so dropping the authorization code does not log the
    /// player out.
    /// </summary>
    public bool IsLoggedIn => !string.IsNullOrEmpty(AuthIdToken);

    public string? AuthIdToken => State.IdentityToken;

    public string? AuthCode => State.AuthorizationCode;

    /// <summary>
    /// Has a withdrawn credential log the player out, and asks once how a stored one stands. The
    /// question needs a user id, so it is left out without one.
    /// </summary>
    public IEnumerator Init()
    {
        if (IsSupported)
        {
            AuthManager.OnCredentialsRevoked += Logout;
            if (IsLoggedIn && State.UserId is { Length: > 0 } user) AuthManager.GetCredentialState(user, OnCredentialState);
        }
        yield return null;
    }

    /// <summary>
    /// By the time the callback hears of success, the credential is saved and the listeners of
    /// OnLoggedIn have run. An answer without a credential counts as a failure and leaves the
    /// earlier state as it was.
    /// </summary>
    public void Login(AppleLoginCallback callback) => AuthManager.Login(
        credential =>
        {
            if (credential is null) Logger.LogError("Apple Auth no credentials!");
            else Take(credential);
            callback(credential is null ? AppleAuthResult.Failed : AppleAuthResult.Success);
        },
        error =>
        {
            Logger.LogError("Apple Auth error: " + error);
            callback(AppleAuthResult.Failed);
        });

    public void Update()
    {
        if (IsSupported) AuthManager.Update();
    }

    /// <summary>
    /// To be called once the server has taken the code; otherwise the constructor finds it in the
    /// next run and logs the player out.
    /// </summary>
    public void ResetAuthCode()
    {
        State.AuthorizationCode = null;
        Save();
    }

    public void Logout()
    {
        // Emptied and saved before the event, so that listeners already see IsLoggedIn as false.
        State = new InternalState();
        Save();
        OnLoggedOut?.Invoke();
    }

    /// <summary>
    /// Gives an object even when nobody is logged in; its token and code are then null.
    /// </summary>
    public AppleLoginData? GetLoginData() => new AppleLoginData(AuthIdToken, AuthCode, State.PersonState?.ToJson().ToString());

    private void OnCredentialState(CredentialState state)
    {
        // Any other state keeps the login.
        if (state is CredentialState.Revoked or CredentialState.NotFound) Logout();
    }

    /// <summary>
    /// Replaces the whole state, so nothing of an earlier user is left over. Both tokens arrive as
    /// bytes and are kept as UTF-8 text, which the document can hold.
    /// </summary>
    private void Take(AppleCredential credential)
    {
        State = new InternalState
        {
            UserId = credential.UserId,
            Email = credential.Email,
            PersonState = credential.FullName ?? new PersonName(),
            IdentityToken = Encoding.UTF8.GetString(credential.IdentityToken),
            AuthorizationCode = Encoding.UTF8.GetString(credential.AuthorizationCode),
        };
        Save();
        Logger.Log("Apple Auth user id: " + credential.UserId);
        Logger.Log("Apple Auth email: " + credential.Email);
        Logger.Log("Apple Auth full name: " + credential.FullName);
        OnLoggedIn?.Invoke();
    }

    /// <summary>
    /// A missing name is written as an empty PersonName, since ToJson needs an object to work on.
    /// </summary>
    private void Save() => Document.Save(JsonNode.NewObject(
        ("Email", State.Email), ("AuthorizationCode", AuthCode), ("PersonState", (State.PersonState ?? new PersonName()).ToJson()),
        ("IdentityToken", AuthIdToken), ("UserId", State.UserId)));

    private sealed class InternalState
    {
        public string? UserId, Email, IdentityToken, AuthorizationCode;
        public PersonName? PersonState;
    }
}
