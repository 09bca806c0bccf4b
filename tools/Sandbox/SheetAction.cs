using Noxa.Engine;
using Noxa.StateFlow;
using FlowAction = Noxa.StateFlow.Action;

namespace Noxa.Sandbox;

/// <summary>
/// Says that it is the player's turn while a sheet is open: whoever shows it only waits for a service, or has ended by then. Without it
/// the next popup would come up below the sheet, and the screen would take the sheet's keys for its own.
/// </summary>
/// <param name="sheet">What the player sees.</param>
/// <param name="covered">Waits for its answer; null when nobody does. It may lose its patience.</param>
internal sealed class SheetAction(Canvas sheet, IAction? covered) : FlowAction, IPlayersTurn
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
            var top = flow.ActiveActions.FirstOrDefault();
            if (!sheet.IsAlive()) flow.OnActionEnded -= TakeOver;
            else if (top is not (IPlayersTurn or { IsDone: true })) flow.StartAction(new SheetAction(sheet, top));
        }
    }

    public override void Start()
    {
    }

    /// <summary>One frame longer than the sheet: the key that has closed it is still pressed in this one.</summary>
    public override void Update() => (isDone, isAnswered) = (isAnswered || covered?.IsDone == true, !sheet.IsAlive());
}
