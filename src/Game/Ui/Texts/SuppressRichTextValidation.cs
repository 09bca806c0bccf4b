namespace Noxa;

/// <summary>Exempts an object from a check of the screens: its text holds marks that look like formatting.</summary>
[MarkerObject]
public sealed class SuppressRichTextValidation : Component;
