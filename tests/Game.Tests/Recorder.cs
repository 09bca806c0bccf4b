using System.Collections;
using System.Reflection;

namespace Noxa.Tests;

/// <summary>Stands in for any service: writes down what is asked of it, answers with next to nothing.</summary>
public class Recorder : DispatchProxy
{
    private List<string>? calls;
    private int answer;

    /// <param name="calls">Takes each call as "Name(first, second)".</param>
    /// <param name="answer">To all that asks for a number.</param>
    public static T Of<T>(List<string>? calls = null, int answer = 0) where T : class
    {
        var service = Create<T, Recorder>();
        var recorder = (Recorder)(object)service;
        (recorder.calls, recorder.answer) = (calls, answer);
        return service;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        calls?.Add($"{method!.Name}({string.Join(", ", args!)})");
        var type = method!.ReturnType;
        if (type == typeof(int)) return answer;
        if (type.IsGenericType && typeof(IEnumerable).IsAssignableFrom(type)) return Array.CreateInstance(type.GenericTypeArguments[0], 0);
        return type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;
    }
}
