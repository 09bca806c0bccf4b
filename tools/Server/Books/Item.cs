namespace Noxa.Server;

/// <summary>So many of a product.</summary>
public sealed record Item(int Id, int Amount);
