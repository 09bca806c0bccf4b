namespace Noxa.Switcher.View;

/// <summary>A match beside its end tears a picture off.</summary>
[ViewOf(ElementType.FilmReel, ElementType.NotCollectibleFilmReel)]
public sealed class FilmReelView : TriggeredChainView;
