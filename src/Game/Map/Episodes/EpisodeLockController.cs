/*
 * A click asks PlayerProgress for the seconds left at the level of the EpisodeLockConfigurator
 * beside it, and queues a popup only while some remain.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Tells the player who clicks a gate how long it stays closed.</summary>
public sealed class EpisodeLockController : Component, IMapHover
{
    private const float Growth = 1.05f;

    public EpisodePopup Action = null!;

    private EpisodeLockConfigurator Config = null!;

    /// <summary>
    /// Without progress the comparison with null is false, so the gate neither grows nor answers.
    /// </summary>
    public bool CanBePressed => PlayerProgress.instance?.GetSecondsToUnlockNextLevel(Config.Level) > 0;

    public void StartHover() => Transform.LocalScale = new System.Numerics.Vector3(CanBePressed ? Growth : 1);

    public void EndHover() => Transform.LocalScale = System.Numerics.Vector3.One;

    public void LockClicked()
    {
        if (!CanBePressed) return;
        // The level is written into a copy, so that the shared Action keeps its own.
        var popup = DataAsset.Copy(Action);
        popup.Level = Config.Level;
        GetComponent<ActionHandler>()!.QueueAction(popup);
    }

    protected override void Awake() => Config = GetComponent<EpisodeLockConfigurator>()!;
}
