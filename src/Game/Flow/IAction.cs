namespace Noxa.StateFlow;

/// <summary>A piece of the game's course: a change of screen, a popup, a task of several steps.</summary>
public interface IAction : IQueueableAction, IActionDescriptor, IDebuggable
{
    /// <summary>Asked after every update; once true the flow lets go of the action.</summary>
    bool IsDone { get; }

    /// <summary>True when everything current and queued must go before this action starts.</summary>
    bool TriggersStateReset { get; }

    /// <summary>Set by the flow before <see cref="Start"/>.</summary>
    Flow Flow { get; set; }

    IAction? CreateWithArguments(string arguments, ConsoleOutputCallback output);

    void Start();

    /// <summary>Called once a frame while no other action covers this one.</summary>
    void Update();

    void WillLoseFocus();

    void GotFocus();
}
