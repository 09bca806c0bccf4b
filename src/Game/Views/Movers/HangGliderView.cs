namespace Noxa.Switcher.View;

/// <summary>Turns its nose to another cell and glides there.</summary>
[ViewOf(ElementType.HangGlider)]
public sealed class HangGliderView : RunawayView;
