using Noxa.StateFlow;

namespace Noxa;

/// <summary>Tells the player who clicks a gate how long it stays closed.</summary>
public sealed class EpisodeLockController : Component
{
    public EpisodePopup Action = null!;

    private EpisodeLockConfigurator Config = null!;

    public void LockClicked()
    {
        if (PlayerProgress.instance?.GetSecondsToUnlockNextLevel(Config.Level) is not > 0) return;
        var popup = DataAsset.Copy(Action);
        popup.Level = Config.Level;
        GetComponent<ActionHandler>()!.QueueAction(popup);
    }

    protected override void Start() => Config = GetComponent<EpisodeLockConfigurator>()!;
}
