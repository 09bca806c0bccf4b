/*
 * Picks a loading picture that the player may see and brings it with its hint onto the loading
 * scene, once a second has passed. Awake hides the image and starts the routine that waits and
 * then runs LoadLoadingScreen, which chooses an id, writes the hint, has LoadingScreenTextures
 * read the picture and fades it in. The ids already shown are static, so all instances share them
 * and the next loading scene goes on where the last one stopped.
 */
using System.Collections;
using Noxa.Animation;

namespace Noxa;

/// <summary>Shows one of the loading pictures with its hint: each once, before any comes again.</summary>
public sealed class LoadingScreenConfigurator : Component
{
    private const float FadeSeconds = 0.1f;

    /// <summary>Nearly all loads are over by then, and what only flashes up can't be read.</summary>
    private const float SecondsBeforeHint = 1;

    [PerRun] private static readonly List<int> usedScreens = [];
    private static readonly Random Random = new();

    public LoadingScreensMap LoadingScreens = new();

    /// <summary>Unseen until its picture is there.</summary>
    public Image? Image;

    public LocalizedText? HintText;

    public static bool IsLoadingScreenAvailable(LoadingScreensMap.Mapping screen)
    {
        // Special boosters are switched on type by type, so this one feature is asked for together
        // with its type.
        bool hasFeature = screen.RequiresFeature == Feature.SpecialBoosters
            ? FeatureManager.IsFeatureActiveForProduct(screen.RequiresFeature, screen.SpecialBoosterType)
            : FeatureManager.IsFeatureActive(screen.RequiresFeature);
        // Without any progress the player counts as standing at Level.Min, which keeps out the
        // screens that require more.
        return hasFeature && (PlayerProgress.instance?.CurrentLevel ?? Level.Min) >= screen.RequiresLevel;
    }

    /// <returns>Nothing when the player may see none of them.</returns>
    public int? GetRandomScreenId()
    {
        var available = LoadingScreens.GetEnabledScreens().FindAll(IsLoadingScreenAvailable);
        Logger.Log($"General available screens count: {available.Count}");
        var candidates = available.FindAll(screen => !usedScreens.Contains(screen.ScreenId));
        Logger.Log($"Available screens count (without showed): {candidates.Count}");
        if (candidates.Count == 0)
        {
            Logger.Log("No available screens. Clearing already showed");
            // With 1, 2 and 3 available and all used, the list is emptied and all three compete
            // again, so the last one shown may come twice in a row.
            usedScreens.Clear();
            candidates = available;
        }
        // Still empty here means that nothing is available at all; indexing the empty list below
        // would throw.
        if (candidates.Count == 0) return null;
        int chosen = candidates[Random.Next(0, candidates.Count)].ScreenId;
        Logger.Log($"Choosen screen: {chosen}");
        usedScreens.Add(chosen);
        return chosen;
    }

    public IEnumerator LoadLoadingScreen()
    {
        if (GetRandomScreenId() is not { } screen) yield break;
        // Written before the picture is read, so the hint stands even if no picture comes.
        ShowHint(LoadingScreens.GetMappingFor(screen).TranslationKey);
        if (LoadingScreenTextures.instance is not { } textures) yield break;
        yield return textures.LoadScreen(screen);
        // Reading takes several frames, in which the scene may have gone or no texture may have
        // been stored, so both are checked after the wait.
        if (textures.GetScreen(screen) is not { } picture || !Image.IsAlive()) yield break;
        Image.Sprite = new Sprite(picture);
        Image.SceneObject.Active = true;
        Fader.Assign(Image.SceneObject).In(FadeSeconds).StartAnimation();
    }

    protected override void Awake()
    {
        if (Image.IsAlive()) Image.SceneObject.Active = false;
        StartRoutine(ShowInLongLoads());
    }

    private IEnumerator ShowInLongLoads()
    {
        yield return Wait.RealSeconds(SecondsBeforeHint);
        yield return LoadLoadingScreen();
    }

    private void ShowHint(TranslationKey? key)
    {
        if (!HintText.IsAlive()) return;
        HintText.SceneObject.Active = !string.IsNullOrEmpty(key);
        HintText.Key = key;
        HintText.UpdateText();
    }
}
