namespace Noxa;

/// <summary>Exempts an object from a check of the screens: its text is the same in every language.</summary>
[MarkerObject]
public sealed class SuppressLocalizationValidation : Component;
