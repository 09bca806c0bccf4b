namespace Noxa.Switcher.View;

/// <summary>A match beside it makes it wind up its string by a cell.</summary>
[ViewOf(ElementType.Yoyo)]
public sealed class YoyoView : YoyoBaseView;
