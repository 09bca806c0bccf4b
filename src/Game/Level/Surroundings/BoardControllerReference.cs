namespace Noxa;

/// <summary>Leads to the board that is played now, also after the level was built anew.</summary>
public sealed class BoardControllerReference : Component
{
    public GameBoardController? Controller;

    public GameBoardController? GetController()
    {
        if (!Controller.IsAlive()) Follow(SceneObjectUtil.FindRecursiveInScene<GameBoardController>(World.Current.Scenes.Active));
        return Controller;
    }

    public void OnReload(GameBoardController controller) => Follow(controller);

    protected override void Start()
    {
        if (Controller.IsAlive()) Follow(Controller);
    }

    protected override void OnDestroy() => Follow(null);

    /// <summary>Each replacement is followed in its turn.</summary>
    private void Follow(GameBoardController? controller)
    {
        if (Controller is not null) Controller.OnReload -= OnReload;
        Controller = controller;
        if (Controller is not null) Controller.OnReload += OnReload;
    }
}
