/*
 * Keeps the button on its own object pressable only while the player has fewer lives than the
 * maximum, checked on enabling and again at Player.OnUpdated.
 */
namespace Noxa;

/// <summary>Sells no lives to who has them all.</summary>
public sealed class BuyLivesButtonEnabler : Component
{
    protected override void OnEnable()
    {
        Player.OnUpdated += FollowLives;
        FollowLives();
    }

    protected override void OnDisable() => Player.OnUpdated -= FollowLives;

    private void FollowLives()
    {
        if (Player.instance is { } player && GetComponent<Button>() is { } button) button.Interactable = player.Lives < player.MaxLives;
    }
}
