namespace Noxa;

/// <summary>Lets a button close its popup, or do what the popup wants instead.</summary>
public sealed class CloseButtonConfigurator : Component
{
    [NotCopied]
    public Action? CloseAction { get; set; }

    public void OnClose()
    {
        if (CloseAction is not null) CloseAction();
        else (GetComponent<ActionHandler>() ?? SceneObject.Add<ActionHandler>()).CloseThisPopup();
    }

    protected override void Start()
    {
        if (GetComponent<Button>() is not { } button) return;
        button.IsWayOut = true;
        button.OnClick += OnClose;
    }
}
