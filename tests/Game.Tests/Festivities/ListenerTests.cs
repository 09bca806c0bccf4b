/*
 * Shows a copy of each popup kept in the fields of ActionTemplates, plays through a level and
 * leaves the map, then searches the running program for event handlers that outlived their owner.
 * The search goes over the static fields of the Quillmere assemblies. A delegate found there is
 * examined itself, while a singleton held there has its own instance delegates examined through
 * EventsOf. OwnerOf names the object behind each handler, and a destroyed engine object or a
 * finished action counts as forgotten.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Noxa.Server;
using Noxa.StateFlow;

namespace Noxa.Tests.Festivities;

public sealed class ListenerTests : EventGame
{
    /// <summary>
    /// DeclaredOnly keeps a field from being reported again for derived types, and it is why
    /// EventsOf has to climb the base types itself.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>A forgotten one would act for a popup that nobody sees any more, and keep it in memory.</summary>
    [Fact]
    public void WhatHasGoneHearsNothingAnyMore()
    {
        Join(Scenario.Shipped, level: 41);
        foreach (var popup in typeof(ActionTemplates).GetFields(Own).Select(field => field.GetValue(null)).OfType<InteractivePopup>())
        {
            Flow.instance!.QueueAction(DataAsset.Copy(popup));
            Host.Wait(0.1);
            CloseAll();
        }
        EnterLevel();
        LeaveMap();
        // One line per leftover handler, as type, owner and method, so a failure says where to
        // unsubscribe. Generic type definitions are passed over because their static fields cannot
        // be read without type arguments.
        string forgotten = string.Join('\n', FindForgotten());
        Assert.True(forgotten == "", forgotten);
    }

    /// <summary>Looks through the static events and those of the services.</summary>
    private static IEnumerable<string> FindForgotten() =>
        from assembly in AppDomain.CurrentDomain.GetAssemblies()
        where assembly.GetName().Name!.StartsWith("Quillmere.", StringComparison.Ordinal)
        from type in assembly.GetTypes()
        where !type.ContainsGenericParameters
        from place in type.GetFields(Own)
        where place is { IsStatic: true, IsLiteral: false }
        let value = place.GetValue(null)
        from handlers in value is Delegate own ? [own] : place.Name is "instance" or "<Instance>k__BackingField" ? EventsOf(value) : []
        from handler in handlers.GetInvocationList()
        let owner = OwnerOf(handler)
        where owner is EngineObject { IsDestroyed: true } or FlowAction { IsDone: true }
        select $"{type.Name}: {owner.GetType().Name}.{handler.Method.Name}";

    /// <summary>
    /// Yields nothing for a null service, so a singleton that was never created does no harm.
    /// </summary>
    private static IEnumerable<Delegate> EventsOf(object? service)
    {
        // Reflection does not return a base class's private fields for the derived type, and the
        // field behind an event is private.
        for (var type = service?.GetType(); type is not null; type = type.BaseType)
            foreach (var field in type.GetFields(Own))
                if (!field.IsStatic && field.GetValue(service) is Delegate handlers) yield return handlers;
    }

    /// <summary>What a method makes on the spot belongs to the method's object.</summary>
    private static object? OwnerOf(Delegate handler) =>
        handler.Target is { } closure && closure.GetType().IsDefined(typeof(CompilerGeneratedAttribute))
            ? closure.GetType().GetField("<>4__this")?.GetValue(closure)
            : handler.Target;
}
