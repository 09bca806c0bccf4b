namespace Noxa;

/// <summary>Exempts an object from a check of the screens: its text may change its size.</summary>
[MarkerObject]
public sealed class SuppressBestFitValidation : Component;
