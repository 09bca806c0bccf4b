using Noxa.Engine;

namespace Noxa.LevelFilm;

/// <summary>Lets an author see the floor of a level without what stands on it, or the other way round.</summary>
internal sealed class GameBoardPreview : Component
{
    public Level TestLevel = Level.Min;
    public bool GenerateTiles = true;
    public bool GenerateElements = true;

    /// <summary>The board needs its views to play on, so they only go out of sight.</summary>
    protected override void Start()
    {
        var board = GetComponent<GameBoardController>()!;
        if (!GenerateTiles) board.TilesElements.Transform.LocalScale = default;
        if (!GenerateElements) board.Elements.Transform.LocalScale = default;
    }
}
