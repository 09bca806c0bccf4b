using Noxa.Engine;
using Noxa.StateFlow;
using FlowAction = Noxa.StateFlow.Action;

namespace Noxa.Sandbox;

/// <summary>
/// Keeps the flow busy under an open sheet when nothing else does, as most actions end when they have handed over to a service. Without
/// it the next popup would come up below the sheet, and the screen would take the sheet's keys for its own.
/// </summary>
internal sealed class SheetAction(Canvas sheet) : FlowAction, IPlayersTurn
{
    private bool isAnswered, isDone;

    public bool AwaitsPlayer => !isAnswered;

    public override bool IsDone => isDone;

    public static void Hold(Canvas sheet)
    {
        var flow = Flow.instance!;
        flow.OnActionEnded += TakeOver;
        TakeOver(ended: null);

        void TakeOver(IActionDescriptor? ended)
        {
            if (!sheet.IsAlive()) flow.OnActionEnded -= TakeOver;
            else if (!flow.ActiveActions.Any()) flow.StartAction(new SheetAction(sheet));
        }
    }

    public override void Start()
    {
    }

    /// <summary>One frame longer than the sheet: the key that has closed it is still pressed in this one.</summary>
    public override void Update() => (isDone, isAnswered) = (isAnswered, !sheet.IsAlive());
}
