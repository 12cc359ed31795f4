using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>
/// Finds static values that one running game could change for another: two games side by side, or two tests, would then
/// depend on each other.
/// </summary>
public static class ClassWideValues
{
    /// <summary>Types of the runtime that never change, or that may change without anybody noticing.</summary>
    private static readonly HashSet<Type> Steady =
    [
        typeof(string), typeof(object), typeof(Lock), typeof(Version), typeof(Uri), typeof(System.Text.RegularExpressions.Regex),
        typeof(System.Text.Json.JsonSerializerOptions), typeof(HttpClient), typeof(TimeZoneInfo), typeof(System.Xml.XPath.XPathDocument),
    ];

    public static IReadOnlyList<string> Find(params ReadOnlySpan<Assembly> rooms)
    {
        var found = new List<string>();
        foreach (var room in rooms)
            foreach (var type in room.GetTypes())
                foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (!IsOurs(type, field) || Trouble(type, field) is not { } trouble)
                        continue;
                    else
                        found.Add($"{type.FullName}.{NameOf(field)}: {trouble}");
        return found;
    }

    /// <summary>The compiler keeps its own: lambdas without a closure, tables of bytes.</summary>
    private static bool IsOurs(Type type, FieldInfo field) =>
        !field.IsLiteral
        && !type.Name.StartsWith('<')
        && (!field.Name.StartsWith('<') || field.Name.EndsWith("k__BackingField", StringComparison.Ordinal))
        && !field.IsDefined(typeof(SameForAllGamesAttribute))
        && type.GetProperty(NameOf(field), BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)?.IsDefined(typeof(SameForAllGamesAttribute)) != true;

    private static string NameOf(FieldInfo field) => field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    private static string? Trouble(Type type, FieldInfo field)
    {
        if (!field.IsInitOnly)
            return $"anybody can set it. Make it a static readonly Shared<{field.FieldType.Name}>, behind a property of this name";
        // Of a generic class each kind has its own value, so only the declared type can be judged.
        if (type.ContainsGenericParameters)
            return IsSteady(field.FieldType) ? null : $"a {field.FieldType.Name} can change";
        return field.GetValue(null) is { } value && Change(value, []) is { } change
            ? $"{change}. Put it into a Shared<…>, or mark it [SameForAllGames] if it is a cache that all games may use"
            : null;
    }

    /// <summary>What about this value could change; null when nothing can.</summary>
    private static string? Change(object value, HashSet<object> seen)
    {
        var type = value.GetType();
        if (IsSteady(type) || !type.IsValueType && !seen.Add(value))
            return null;
        if (value is Array or IList or IDictionary || type.GetInterfaces().Any(static face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(ISet<>)))
            return Table((IEnumerable)value, type, seen);
        if (type.Assembly == typeof(object).Assembly || !type.FullName!.StartsWith("Tolvik.", StringComparison.Ordinal))
            return type.IsValueType ? null : $"a {type.Name} can change";
        for (var here = type; here is not null && here != typeof(object); here = here.BaseType)
            foreach (var field in here.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!field.IsInitOnly && !type.IsValueType)
                    return $"{here.Name}.{NameOf(field)} can be set";
                else if (field.GetValue(value) is { } part && Change(part, seen) is { } change)
                    return change;
        return null;
    }

    /// <summary>A collection that is filled where it stands is a table. An empty one waits for somebody to fill it.</summary>
    private static string? Table(IEnumerable items, Type type, HashSet<object> seen)
    {
        var isFilled = type.IsArray && ((Array)items).Length == 0 || type.Name.Contains("ReadOnly") || type.Name.Contains("Empty");
        foreach (var item in items)
        {
            if (item is null)
                continue;
            isFilled |= !type.IsArray || !item.GetType().IsValueType || !item.Equals(RuntimeHelpers.GetUninitializedObject(item.GetType()));
            if (Change(item, seen) is { } change)
                return change;
        }
        return isFilled ? null : $"an empty {type.Name} waits to be filled";
    }

    private static bool IsSteady(Type type) =>
        type.IsPrimitive || type.IsEnum || type.IsPointer || Steady.Contains(type)
        || typeof(Delegate).IsAssignableFrom(type) || typeof(MemberInfo).IsAssignableFrom(type)
        || typeof(System.Text.Encoding).IsAssignableFrom(type) || typeof(IFormatProvider).IsAssignableFrom(type)
        || type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(Shared<>) || type.GetGenericTypeDefinition() == typeof(Lazy<>))
        || type.Namespace is "System.Collections.Frozen" or "System.Collections.Immutable" or "System.Buffers";
}
