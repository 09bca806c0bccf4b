namespace Noxa.Switcher.View;

/// <summary>Can be shown in a tip.</summary>
public interface ITipElementView
{
    void SetupForTip();

    void ActivateByTip();

    void ResetActivationByTip();
}

public interface IExtendedTipElementView
{
    void ActivateByTip(bool wiping, bool goldTile);

    void ResetActivationByTip(bool wiping, bool goldTile);
}

/// <summary>Its piece is seen through a small hole in its middle.</summary>
public interface IWindow;

public interface IBoardSizeRequester
{
    void BoardSize(int width, int height);
}

/// <summary>Coins and items of the running events: they rise, line up, and fly to their counter.</summary>
public interface ISpecialItem
{
    bool IsCustomIcon();

    void ReplaceIcon(SpecialItems.ItemIcon icon);

    void GatherAnimationFinished();
}
