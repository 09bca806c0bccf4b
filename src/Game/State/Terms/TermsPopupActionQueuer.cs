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

    protected override void Awake() => this.Claim(ref instance);

    protected override void Update()
    {
        if (Queued || Terms.instance is not { } terms) return;
        Queued = true;
        bool mustAct = terms.PlayerActionNeeded();
        if (mustAct && CMPManager.instance is { IsPending: true } consent) WaitFor(consent);
        // Queued later, so the terms come first.
        if (mustAct && OnRequirementsMet is not null) terms.QueueAction(DataAsset.Copy(OnRequirementsMet));
        if (mustAct && OnAgreed is not null) Flow.instance?.QueueAction(DataAsset.Copy(OnAgreed), toEnd: true);
        if (!mustAct) UserConsentManager.instance?.OnTermsAccepted();
        SceneObject.Active = false;
    }

    private void WaitFor(ICMPManager consent)
    {
        if (OnWaitForCMP is not null) Flow.instance?.QueueAction(DataAsset.Copy(OnWaitForCMP));
        consent.OnCompleted += OnCMPCompleted;
        UntilDestroyed(() => consent.OnCompleted -= OnCMPCompleted);
    }

    private static void OnCMPCompleted() => Flow.instance?.RemoveActionsOfType(typeof(CMPWaitForForm));
}
