namespace Noxa.Design;

/// <summary>Shows the player's lives as hearts.</summary>
public sealed class TooltipContentLifeConfigurator : Component
{
    public int Lives = 3;
    public int MaxLives = 5;

    /// <summary>"{0} of {1}".</summary>
    public LocalizedText? Header;

    public SceneObject? HeartHolder;

    /// <summary>A heart that looks lost when its button is switched off.</summary>
    public Template? Heart;

    protected override void OnEnable()
    {
        if (Player.instance is { } player) (Lives, MaxLives) = (player.Lives, player.MaxLives);
        Header.Say(null, $"{Lives}", $"{MaxLives}");
        if (!HeartHolder.IsAlive() || Heart is null) return;
        SceneObjectUtil.DestroyAllChildren(HeartHolder.Transform);
        for (int i = 0; i < MaxLives; i++)
            if (Heart.Instantiate(HeartHolder.Transform).GetComponent<Button>() is { } heart) heart.Interactable = i < Lives;
    }
}
