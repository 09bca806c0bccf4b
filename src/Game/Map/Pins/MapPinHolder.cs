using System.Numerics;

namespace Noxa;

/// <summary>What is seen of a level's pin.</summary>
public sealed class MapPinHolder : Component
{
    /// <summary>The level to play next stands out.</summary>
    private const float CurrentGrowth = 1.36f;

    public TextRenderer LevelNumber = null!;
    public SpriteRenderer Star1 = null!;
    public SpriteRenderer Star2 = null!;
    public SpriteRenderer Star3 = null!;

    /// <summary>Around a level that can be played as a nightmare.</summary>
    public Renderer NightmareBackground = null!;

    /// <summary>On a level that was won as one.</summary>
    public Renderer NightmareHatIcon = null!;

    public Sprite? DimmedStar;
    public Sprite? HighlightedStar;
    public Sprite? LockedLevel;
    public Sprite? CurrentLevel;
    public Sprite? UnlockedLevel;
    public Sprite? NMCompletedLevel;
    public TextStyle? CurrentNumber;
    public TextStyle? UnlockedNumber;
    public SpriteRenderer LevelPin = null!;

    /// <summary>Pin and number.</summary>
    public Transform Body = null!;

    public MaterialSwapper? MaterialSwapper;

    private bool isCurrent;

    /// <param name="locked">It can't be played yet.</param>
    /// <param name="active">It is the one to play next.</param>
    public void Locked(bool locked, bool active)
    {
        isCurrent = active && !locked;
        LevelPin.Sprite = locked ? LockedLevel : active ? CurrentLevel : UnlockedLevel;
        LevelNumber.Style = isCurrent ? CurrentNumber : UnlockedNumber;
        Body.LocalScale = isCurrent ? new Vector3(CurrentGrowth, CurrentGrowth, 1) : Vector3.One;
    }

    /// <summary>Grey like all of a closed episode.</summary>
    public void GreyLock(bool state)
    {
        if (MaterialSwapper.IsAlive()) MaterialSwapper.Swap(state);
    }

    public void SetStars(int stars)
    {
        Star1.Sprite = stars > 0 ? HighlightedStar : DimmedStar;
        Star2.Sprite = stars > 1 ? HighlightedStar : DimmedStar;
        Star3.Sprite = stars == 3 ? HighlightedStar : DimmedStar;
    }

    /// <summary>Where the player stands there is no room for stars, and none to show.</summary>
    public void ShowStars(bool vis)
    {
        foreach (var star in (ReadOnlySpan<SpriteRenderer>)[Star1, Star2, Star3]) star.SceneObject.Active = vis && !isCurrent;
    }

    public void ShowLevelNumber(bool vis) => LevelNumber.SceneObject.Active = vis;

    public void ShowNightmare(bool enabled, bool completed)
    {
        NightmareBackground.SceneObject.Active = enabled;
        NightmareHatIcon.SceneObject.Active = completed;
        if (completed) LevelPin.Sprite = NMCompletedLevel;
    }
}
