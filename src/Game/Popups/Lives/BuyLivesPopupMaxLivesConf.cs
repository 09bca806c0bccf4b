namespace Noxa;

/// <summary>Writes how many lives a refill ends with.</summary>
public sealed class BuyLivesPopupMaxLivesConf : Component
{
    protected override void Awake()
    {
        if (Player.instance is { } player) GetComponent<Text>()!.Value = $"x{player.MaxLives}";
    }
}
