namespace Noxa.Backend;

/// <summary>A call to the letter, hash included: the server books it once, however often it comes.</summary>
public sealed record SentCall(string Path, string Hash, string Form);
