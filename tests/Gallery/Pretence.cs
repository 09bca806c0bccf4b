using System.Reflection;

namespace Noxa.Gallery;

/// <summary>A feature that only a server could start, with fixed answers, or deeds in their place, by the names of its members.</summary>
public class Pretence : DispatchProxy
{
    private Dictionary<string, object> answers = [];

    public static T Of<T>(params (string Member, object Answer)[] answers) where T : class
    {
        var service = Create<T, Pretence>();
        ((Pretence)(object)service).answers = answers.ToDictionary();
        return service;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        object? answer = answers.GetValueOrDefault(method!.Name.Replace("get_", ""));
        if (answer is Action<object?[]> deed) deed(args!);
        else if (answer is not null) return answer;
        return method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null;
    }
}
