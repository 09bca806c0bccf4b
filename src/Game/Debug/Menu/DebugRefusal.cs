namespace Noxa;

/// <summary>A tool can't work here and now. That is no fault: the tester is told why, and nothing is logged.</summary>
public sealed class DebugRefusal(string reason) : Exception(reason);
