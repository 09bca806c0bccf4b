using Noxa.Switcher;

namespace Noxa;

/// <summary>Dims the screen around the pieces while the player aims a booster, and shows it large.</summary>
public sealed class FullScreenUIBoosterAnimationController : Component, IBoosterShow
{
    private const float FadeTime = 0.5f;

    /// <summary>What is shown for each booster; one without an entry is aimed without a show.</summary>
    public Dictionary<BoosterType, Animator> Animations = [];

    /// <summary>The buttons that set off the boosters which need no target.</summary>
    public Dictionary<BoosterType, SceneObject> Confirmations = [];

    public Image BackgroundImage = null!;

    private Animator? selected;
    private Color startColor;
    private float shown;
    private bool isWanted;

    public void Activate(BoosterType type)
    {
        if (selected.IsAlive()) selected.SceneObject.Active = false;
        (isWanted, shown) = (Animations.TryGetValue(type, out selected), 0);
        BackgroundImage.SceneObject.Active = isWanted;
        OfferConfirmation(type);
        if (selected is null) return;
        selected.SceneObject.Active = true;
        selected.Play(HudMotions.Play);
        Show();
    }

    public void Deactivate()
    {
        OfferConfirmation(BoosterType.None);
        if (!isWanted) return;
        isWanted = false;
        if (selected.IsAlive()) selected.Play(HudMotions.Leave);
    }

    protected override void Awake()
    {
        startColor = BackgroundImage.Color;
        BackgroundImage.SceneObject.Active = false;
        foreach (var animation in Animations.Values) animation.SceneObject.Active = false;
    }

    protected override void Update()
    {
        float wanted = isWanted ? 1 : 0;
        if (shown == wanted) return;
        float step = Time.DeltaTime / FadeTime;
        shown = isWanted ? Math.Min(1, shown + step) : Math.Max(0, shown - step);
        Show();
        if (shown > 0) return;
        BackgroundImage.SceneObject.Active = false;
        if (selected.IsAlive()) selected.SceneObject.Active = false;
    }

    private void OfferConfirmation(BoosterType armed)
    {
        foreach (var (type, button) in Confirmations) button.Active = type == armed;
    }

    private void Show() => BackgroundImage.Color = startColor.WithAlpha(startColor.A * shown);
}
