namespace Noxa.StateFlow;

/// <summary>
/// The base of nearly every action: settings made by a designer. A template never runs itself; to run one, copy it, fill the copy's
/// public fields and hand that to the flow.
/// </summary>
public abstract class Action : DataAsset, IAction
{
    [NotCopied]
    public Flow Flow { get; set; } = null!;

    [NotCopied]
    public string QueuedFrom { get; set; } = "";

    /// <summary>True when an event of the server brought this action up.</summary>
    [NotCopied]
    public bool TriggeredFromEvent { get; set; }

    public abstract bool IsDone { get; }

    public virtual bool TriggersStateReset => false;

    public override string Name => GetType().FullName!;

    public virtual string Description => "";

    public virtual IAction? CreateWithArguments(string arguments, ConsoleOutputCallback output)
    {
        output(Name + " is not supported as a console command.", LogType.Log);
        return null;
    }

    public abstract void Start();

    public virtual void Update()
    {
    }

    public virtual void WillLoseFocus()
    {
    }

    public virtual void GotFocus()
    {
    }

    public virtual void QueueSelf() => Flow.QueueAction(Copy(this));
}
