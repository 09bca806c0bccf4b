namespace Noxa.StateFlow;

/// <summary>
/// A word of the debug console. The registered object only makes others: each line that the player enters gets a command of its own.
/// </summary>
public abstract class CommandAction<T> : IAction where T : CommandAction<T>, new()
{
    protected ConsoleOutputCallback Output = null!;
    protected string Arguments = "";

    public virtual bool IsDone => true;

    public virtual bool TriggersStateReset => false;

    public virtual Flow Flow { get; set; } = null!;

    public virtual string QueuedFrom { get; set; } = "";

    public virtual string Name => typeof(T).FullName!;

    public virtual string Description => "";

    public virtual IAction CreateWithArguments(string arguments, ConsoleOutputCallback output) =>
        new T { Arguments = arguments, Output = output };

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

    public virtual void QueueSelf() => throw new NotImplementedException("A console command runs at once or not at all.");
}
