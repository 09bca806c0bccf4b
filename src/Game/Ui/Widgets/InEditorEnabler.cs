namespace Noxa;

/// <summary>Marks what helps while a screen is designed, and is not for the player's eyes.</summary>
public sealed class InEditorEnabler : DisableOnStart;
