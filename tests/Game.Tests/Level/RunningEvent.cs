using System.Reflection;

namespace Noxa.Tests;

/// <summary>Stands in for the service of an event whose things are collected in levels.</summary>
public class RunningEvent : Recorder
{
    private Enum? icon;

    /// <param name="icon">What is collected; without it no event runs.</param>
    public static T Of<T>(Enum? icon) where T : class
    {
        var service = Create<T, RunningEvent>();
        ((RunningEvent)(object)service).icon = icon;
        return service;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        if (method!.Name == nameof(ICoins.IsActive)) return icon is not null;
        return method.ReturnType == icon?.GetType() ? icon : base.Invoke(method, args);
    }
}
