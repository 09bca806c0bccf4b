namespace Noxa;

/// <summary>Shows a player who has logged in what their team can be asked for.</summary>
public sealed class OrvioTeamAskedItemsConfigurator : Component
{
    public static readonly RewardItem UsualAmulet = new(ProductId.Amulet, 3), UsualLife = new(ProductId.ExtraEnergy, 1);

    public ItemSpawner AmuletSpawner = null!, LifeSpawner = null!;

    /// <summary>Shows the usual items as long as the server has named none.</summary>
    public bool ForceShow;

    protected override void Start()
    {
        var team = OrvioTeamManager.instance;
        SceneObject.Active = team is { IsEnabled: true } && team.IsUnlocked() && Facebook.instance?.IsLoggedIn == true;
        if (!SceneObject.Active) return;
        AmuletSpawner.Show(team!.GetItemToAsk(ProductId.Amulet) ?? (ForceShow ? UsualAmulet : null));
        LifeSpawner.Show(team.GetItemToAsk(ProductId.ExtraEnergy) ?? (ForceShow ? UsualLife : null));
    }
}
