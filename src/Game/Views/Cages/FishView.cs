namespace Noxa.Switcher.View;

/// <summary>A match beside its bowl makes it leap into another one.</summary>
[ViewOf(ElementType.Fish)]
public sealed class FishView : JumperView;
