using System.Collections;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa;

/// <summary>
/// Fills a popup from the action that opened it, as soon as all services are there. Stands on the popup's root; one for each popup.
/// </summary>
public abstract class PopupConfigurator : Component
{
    /// <summary>Whether every service that <see cref="Configure"/> reads exists yet.</summary>
    protected abstract bool CanConfigure { get; }

    protected ActionHandler Actions => GetComponent<ActionHandler>() ?? SceneObject.Add<ActionHandler>();

    /// <summary>The popup's entrance is over. That may be before <see cref="Configure"/>.</summary>
    public virtual void OnPopupShowed()
    {
    }

    /// <param name="action">The one that opened the popup.</param>
    protected abstract void Configure(object? action);

    /// <summary>Called once after the first <see cref="Configure"/>.</summary>
    protected virtual void OnInitialConfigure()
    {
    }

    /// <summary>Lets all close buttons of the popup do something else; null lets them close it again.</summary>
    protected virtual void ConfigureCloseButtons(System.Action? action, bool includeInactive)
    {
        foreach (var button in SceneObject.GetComponentsInChildren<CloseButtonConfigurator>(includeInactive)) button.CloseAction = action;
    }

    protected override void Awake()
    {
        if (GetComponent<PopupMotion>() is { } motion) motion.OnShown += OnPopupShowed;
    }

    protected override void Start() => StartRoutine(WaitForSystemsInit());

    private IEnumerator WaitForSystemsInit()
    {
        while (!SystemInitializer.BaseSystemsInitialized || Flow.instance is null || !CanConfigure) yield return null;
        // Another one may be current by now, when services came late.
        Configure(GetComponentInParent<PopupIdentifier>()?.Popup ?? Flow.instance.CurrentAction);
        OnInitialConfigure();
    }
}
