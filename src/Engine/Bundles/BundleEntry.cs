namespace Noxa.Engine;

/// <summary>One asset of a bundle.</summary>
/// <param name="Kind">A word that <see cref="BundleKinds"/> knows.</param>
/// <param name="Source">The id that finds the asset in the baked content; for texts the text itself.</param>
public sealed record BundleEntry(string Name, string Kind, string Source);
