using System.Collections;

namespace Noxa.InGameNotification;

/// <summary>A chest that takes in what the player has won, and counts it.</summary>
public sealed class RewardGameNotification : BaseGameNotification
{
    private const float OpeningSpeed = 1.5f, OpeningStart = 0.1f;

    private int counter;

    public Puppet Chest = null!;
    public Text Counter_TX = null!;

    public IEnumerator OpenChest()
    {
        var opening = Chest.Play("open", 1);
        (opening.TimeScale, opening.Time) = (OpeningSpeed, OpeningStart);
        while (Chest.IsAlive() && opening is { IsPlaying: true, IsCompleted: false }) yield return null;
    }

    /// <summary>A chest of its own, which the caller moves and removes.</summary>
    public Puppet DuplicateChest() => Template.Of(Chest.SceneObject).Instantiate<Puppet>();

    public void IncreaseCounter() => ShowCounter(counter + 1);

    public void ResetCounter() => ShowCounter(0);

    public override void Active() => SoundController.Say(Assets.Sounds.Notification);

    public override void Deactive() => Chest.Play("idle");

    private void ShowCounter(int value)
    {
        counter = value;
        Counter_TX.Value = $"{value}";
    }
}
