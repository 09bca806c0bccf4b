namespace Noxa.Backend;

/// <summary>What the social network says of the player at a login; empty when they are not logged in there.</summary>
public readonly record struct FacebookLoginData(string? ClassicToken, string? LimitedToken);

public readonly record struct AppleLoginData(string? IdentityToken, string? AuthorizationCode, string? Name);
