using Noxa.StateFlow;

namespace Noxa;

/// <summary>Brings up the terms of use, and the question about ads, once in a run.</summary>
public sealed class TermsPopupActionQueuer : Component
{
    public static TermsPopupActionQueuer? instance;

    /// <summary>Shows the terms.</summary>
    public FlowAction? OnRequirementsMet;

    public CMPWaitForForm? OnWaitForCMP;

    /// <summary>What the player came for. It follows by itself once everything is agreed to.</summary>
    public FlowAction? OnAgreed;

    private bool Queued;
    private ICMPManager? consent;

    protected override void Awake() => this.Claim(ref instance);

    protected override void Update()
    {
        if (Queued || Terms.instance is not { } terms) return;
        Queued = true;
        bool mustAct = terms.PlayerActionNeeded();
        if (mustAct && CMPManager.instance is { IsPending: true } pending)
        {
            if (OnWaitForCMP is not null) Flow.instance?.QueueAction(DataAsset.Copy(OnWaitForCMP));
            consent = pending;
            consent.OnCompleted += OnCMPCompleted;
        }
        // Queued later, so the terms come first.
        if (mustAct && OnRequirementsMet is not null) terms.QueueAction(DataAsset.Copy(OnRequirementsMet));
        if (mustAct && OnAgreed is not null) Flow.instance?.QueueAction(DataAsset.Copy(OnAgreed), toEnd: true);
        if (!mustAct) UserConsentManager.instance?.OnTermsAccepted();
        SceneObject.Active = false;
    }

    protected override void OnDestroy()
    {
        if (consent is not null) consent.OnCompleted -= OnCMPCompleted;
    }

    private static void OnCMPCompleted() => Flow.instance?.RemoveActionsOfType(typeof(CMPWaitForForm));
}
