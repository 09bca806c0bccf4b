namespace Noxa.Server;

/// <summary>Who a player is at a service that vouches for them. All devices that show the same one share an account.</summary>
public sealed record Identity(string Service, string Id, string? Name = null)
{
    public const string SocialNetwork = "social";
    public const string SecondSignIn = "signIn";
}
