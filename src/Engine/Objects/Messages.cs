using System.Collections.Concurrent;
using System.Reflection;

namespace Tolvik.Engine;

/// <summary>
/// Calls by a method's name, for animation events and for receivers that may not be there. A method may take nothing or
/// one argument; of two, the one that takes what is given is called. A timed routine is started.
/// </summary>
public static class Messages
{
    [SameForAllGames]
    private static readonly ConcurrentDictionary<(Type, string, int), MethodInfo?> Methods = new();

    /// <summary>Calls the method on every behaviour of this object that has it; true when one had.</summary>
    public static bool Send(this SceneObject receiver, string method, object? argument = null)
    {
        var heard = false;
        foreach (var component in receiver.Components.ToArray())
            heard |= Send(component, method, argument);
        return heard;
    }

    /// <summary>Calls it on this object and on every object above.</summary>
    public static bool SendUp(this SceneObject receiver, string method, object? argument = null)
    {
        var heard = false;
        for (var here = receiver; here is not null; here = here.Parent)
            heard |= here.Send(method, argument);
        return heard;
    }

    /// <summary>Calls it on this object and on every object below.</summary>
    public static bool SendDown(this SceneObject receiver, string method, object? argument = null)
    {
        var heard = receiver.Send(method, argument);
        foreach (var child in receiver.Children.ToArray())
            heard |= child.SendDown(method, argument);
        return heard;
    }

    public static bool Send(Component component, string method, object? argument = null)
    {
        if (Methods.GetOrAdd((component.GetType(), method, argument is null ? 0 : 1), Search) is not { } found)
            return false;
        try
        {
            var wanted = found.GetParameters();
            var result = found.Invoke(component, wanted.Length == 0 ? null : [Fit(argument, wanted[0].ParameterType)]);
            if (result is IEnumerator<Wait> steps && component is Behaviour behaviour)
                behaviour.StartRoutine(steps);
        }
        catch (Exception exception)
        {
            GameLog.Error($"{method} on {component} failed: {(exception as TargetInvocationException)?.InnerException ?? exception}");
        }
        return true;
    }

    private static object? Fit(object? argument, Type type) =>
        argument is IConvertible && !type.IsInstanceOfType(argument) && typeof(IConvertible).IsAssignableFrom(type)
            ? Convert.ChangeType(argument, type, System.Globalization.CultureInfo.InvariantCulture)
            : argument;

    private static MethodInfo? Search((Type Type, string Name, int Arguments) key)
    {
        MethodInfo? other = null;
        for (var type = key.Type; type is not null && type != typeof(Component); type = type.BaseType)
            foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (method.Name == key.Name && !method.IsGenericMethod && method.GetParameters().Length is var taken and <= 1)
                    if (taken == key.Arguments)
                        return method;
                    else
                        other ??= method;
        return other;
    }
}
