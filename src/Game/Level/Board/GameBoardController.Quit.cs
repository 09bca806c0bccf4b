namespace Noxa;

/// <summary>The back key asks the board first.</summary>
public sealed partial class GameBoardController : IQuitGuard, IStepBack;
