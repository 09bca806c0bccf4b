using System.Diagnostics;
using System.Text;

namespace Noxa.StateFlow;

public sealed partial class Flow
{
    private const int TracedCallers = 5;

    /// <summary>The methods that led to this call, for the debug menu. Without files and lines, which cost milliseconds.</summary>
    private static string TraceCaller()
    {
        var trace = new StringBuilder();
        // Leaves out this method and the one that queues.
        foreach (var frame in new StackTrace(skipFrames: 2, fNeedFileInfo: false).GetFrames().Take(TracedCallers))
            if (frame.GetMethod() is { } method) trace.Append(method.DeclaringType).Append('.').Append(method.Name).Append('\n');
        return trace.ToString();
    }
}
