namespace Noxa.Design;

/// <summary>Shows the player's lives as hearts.</summary>
public sealed class TooltipContentLifeConfigurator : Component
{
    public int Lives = 3;
    public int MaxLives = 5;

    /// <summary>"{0} of {1}".</summary>
    public LocalizedText? Header;

    public SceneObject? HeartHolder;

    /// <summary>A heart; the button of a lost one is switched off.</summary>
    public Template? Heart;

    /// <summary>How a lost one looks.</summary>
    public Sprite? LostHeart;

    protected override void OnEnable()
    {
        if (Player.instance is { } player) (Lives, MaxLives) = (LifeModifiedValue.Shown, player.MaxLives);
        Header.Say(null, $"{Lives}", $"{MaxLives}");
        if (!HeartHolder.IsAlive() || Heart is null) return;
        SceneObjectUtil.DestroyAllChildren(HeartHolder.Transform);
        for (int i = 0; i < MaxLives; i++)
        {
            var heart = Heart.Instantiate(HeartHolder.Transform);
            if (heart.GetComponent<Button>() is { } button) button.Interactable = i < Lives;
            if (i >= Lives && LostHeart is not null && heart.GetComponent<Image>() is { } picture) picture.Sprite = LostHeart;
        }
    }
}
