namespace Noxa;

/// <summary>Lets the player confirm a booster that waits for it.</summary>
public sealed class ConfirmBoosterActivation : Component
{
    public BoardControllerReference? BoardReference;

    public void Confirm() => BoardReference?.GetController()?.ConfirmBoosterActivation();
}
