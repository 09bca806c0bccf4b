namespace Noxa.Switcher;

/// <summary>Who thinks of leaving the level has no use for a tip or an armed booster.</summary>
public sealed class GameQuitButton : Component
{
    public GameTipsController? GameTips;
    public GameBoardController? GameBoard;

    public void OnClick()
    {
        Configure();
        if (GameTips.IsAlive()) GameTips.Clear();
        if (GameBoard.IsAlive()) GameBoard.ResetBoosterSelection();
    }

    /// <summary>The board may have been built anew since the last click.</summary>
    private void Configure()
    {
        var scene = World.Current.Scenes.Active;
        if (!GameTips.IsAlive()) GameTips = SceneObjectUtil.FindRecursiveInScene<GameTipsController>(scene);
        if (!GameBoard.IsAlive()) GameBoard = SceneObjectUtil.FindRecursiveInScene<GameBoardController>(scene);
    }
}
