using System.Reflection;

namespace Noxa.Tests;

/// <summary>
/// A service that answers each call when the test says so. It keeps all calls as "Name(first, second)", callbacks left out.
/// </summary>
public class Respondent : DispatchProxy
{
    private Delegate? callback;

    public List<string> Calls { get; } = [];

    /// <summary>Answers to calls and properties by their names.</summary>
    public Dictionary<string, object?> Answers { get; } = [];

    public static (T Service, Respondent Test) Of<T>() where T : class
    {
        var service = Create<T, Respondent>();
        return (service, (Respondent)(object)service);
    }

    /// <summary>Answers the latest call.</summary>
    public void Answer(params object?[] arguments)
    {
        var waiting = callback ?? throw new InvalidOperationException("Nobody waits for an answer.");
        callback = null;
        waiting.DynamicInvoke(arguments);
    }

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        callback = args!.OfType<Delegate>().LastOrDefault() ?? callback;
        Calls.Add($"{method!.Name}({string.Join(", ", args!.Where(argument => argument is not Delegate))})");
        if (Answers.TryGetValue(method.Name, out object? answer) || Answers.TryGetValue(method.Name.Replace("get_", ""), out answer))
            return answer;
        return method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null;
    }
}
