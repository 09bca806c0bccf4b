namespace Noxa.StateFlow;

/// <summary>Tells the popup's configurator that the popup has been shown, when the animator leaves this state.</summary>
public sealed class PopupShowBehaviour : StateBehaviour
{
    public override void OnExit(Animator animator) => animator.GetComponent<PopupConfigurator>()?.OnPopupShowed();
}
