namespace Noxa.Switcher.View;

/// <summary>Eaten like the gingerbread; only its last piece counts.</summary>
[ViewOf(ElementType.Sandwich, ElementType.NotCollectableSandwich)]
public sealed class SandwichView : GingerbreadView;
