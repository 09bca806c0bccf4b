namespace Noxa;

/// <summary>The coin event's box, which tells the time left and the coins by turns.</summary>
public sealed class MapCoinBox : Component
{
    private const float SecondsPerTurn = 4;

    public MapEventConfigurator Configurator = null!;
    public Image Coin = null!;

    private ICoins? coins;
    private float time;

    protected override void Start()
    {
        coins = Coins.instance;
        coins?.EventChanged += OnCoinsUpdated;
        UntilDestroyed(() => coins?.EventChanged -= OnCoinsUpdated);
        OnCoinsUpdated();
    }

    protected override void Update()
    {
        if (coins is { IsExpired: true, LocalAmount: 0 }) OnCoinsUpdated();
        time = (time + Time.UnscaledDeltaTime) % (2 * SecondsPerTurn);
        // Coins that wait for the server may have no round whose time could be told.
        Configurator.ShowProgress = time < SecondsPerTurn || !coins!.HasCurrentEvent || coins.IsExpired;
        Configurator.ShowCountdown = !Configurator.ShowProgress;
    }

    /// <summary>It goes with its round, whether the server has told of the end or not.</summary>
    private void OnCoinsUpdated()
    {
        SceneObject.Active = coins is { CanProcess: true } && (coins is { IsEnabled: true, IsExpired: false } || coins.LocalAmount > 0);
        if (SceneObject.Active) Coin.Sprite = Ui.Widgets.CoinPicture(coins!.CurrentCoinIcon);
    }
}
