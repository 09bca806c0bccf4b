namespace Noxa;

/// <summary>Simple services that answer until the real ones take their places in the table.</summary>
public sealed partial class SystemInitializer
{
    private static IGameResources CreateGameResources() => new GameResources(AssetBundles.instance!, Host);

    private void CreateSession() => Session.instance = new FreePlaySession(CreateGameResources(), ProgressState, InventoryState, Products);
}
