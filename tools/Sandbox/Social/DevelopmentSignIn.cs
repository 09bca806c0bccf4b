using System.Text;

namespace Noxa.Sandbox;

/// <summary>Stands in for the sign-in of a device's system.</summary>
internal sealed class DevelopmentSignIn(NetworkWire wire) : IAppleAuthManager
{
    private readonly Queue<Action> answers = [];

    /// <summary>The server can't call the game: a withdrawn sign-in is noticed at the next start.</summary>
    public event Action? OnCredentialsRevoked
    {
        add { }
        remove { }
    }

    public bool IsSupported => true;

    public void Login(Action<AppleCredential?> onCredential, Action<AuthorizationErrorCode> onError)
    {
        wire.ChooseAccount("Sign in with a test account:", account =>
            wire.Call(GraphMethod.POST, "signin", Deliver, ("account", account)), Deliver);

        void Deliver(SocialAnswer answer) => answers.Enqueue(() =>
        {
            if (answer.IsDone) onCredential(Read(answer.Json));
            else onError(answer.Cancelled ? AuthorizationErrorCode.Canceled : AuthorizationErrorCode.Failed);
        });
    }

    public void GetCredentialState(string userId, Action<CredentialState> onState) => wire.Call(GraphMethod.GET, "signin/state", answer =>
    {
        if (Enum.TryParse(answer.Json["state"].AsText, out CredentialState state)) answers.Enqueue(() => onState(state));
    }, ("user", userId));

    public void Update()
    {
        while (answers.TryDequeue(out var answer)) answer();
    }

    private static AppleCredential Read(JsonNode person)
    {
        string[] name = person["name"].AsText.Split(' ', 2);
        return new AppleCredential
        {
            UserId = person["user"].AsText,
            Email = person["email"].AsText,
            FullName = new PersonName(GivenName: name[0], FamilyName: name.ElementAtOrDefault(1)),
            IdentityToken = Encoding.UTF8.GetBytes(person["token"].AsText),
            AuthorizationCode = Encoding.UTF8.GetBytes(person["code"].AsText),
        };
    }
}
