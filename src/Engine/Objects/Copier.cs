using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tolvik.Engine;

/// <summary>
/// Copies a tree of objects. The copy holds children, components and their fields; what points into the tree points into
/// the copy, what points outside stays. Of a game's behaviours public fields and settable properties are copied, the
/// others start anew, unless <see cref="CopiedAttribute"/> or <see cref="NotCopiedAttribute"/> says otherwise.
/// </summary>
internal sealed class Copier
{
    [SameForAllGames]
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Plans = new();

    [SameForAllGames]
    private static readonly ConcurrentDictionary<Type, bool> Pointing = new();

    private readonly Dictionary<object, object> twins = new(ReferenceEqualityComparer.Instance);

    public static SceneObject Copy(SceneObject source, SceneObject? parent)
    {
        var tree = source.Game.Tree;
        tree.Held++;
        SceneObject copy;
        try
        {
            var copier = new Copier();
            copy = copier.Twin(source, parent);
            copier.Fill(source, copy);
        }
        finally
        {
            tree.Held--;
        }
        if (tree.Held == 0)
            Lifecycle.Wake(copy);
        return copy;
    }

    private SceneObject Twin(SceneObject source, SceneObject? parent)
    {
        var copy = new SceneObject(source.Name, parent) { Active = source.Active };
        copy.TakeLooks(source);
        twins[source] = copy;
        foreach (var component in source.Components)
        {
            var twin = (Component)Activator.CreateInstance(component.GetType(), nonPublic: true)!;
            twins[component] = twin;
            copy.Carry(twin);
        }
        foreach (var child in source.Children.ToArray())
            if (child != copy)
                Twin(child, copy);
        return copy;
    }

    private void Fill(SceneObject source, SceneObject copy)
    {
        for (var i = 0; i < source.Components.Count; i++)
            Fill(source.Components[i], copy.Components[i]);
        for (var i = 0; i < copy.ChildCount; i++)
            Fill(source.Children[i], copy.Children[i]);
    }

    private void Fill(object source, object copy)
    {
        foreach (var field in Plans.GetOrAdd(source.GetType(), Plan))
            field.SetValue(copy, Value(field.GetValue(source)));
        (copy as Component)?.EnabledChanged();
    }

    private object? Value(object? value)
    {
        if (value is null or string or Type or Picture or AudioClip || value.GetType().IsPrimitive || value.GetType().IsEnum)
            return value;
        if (twins.TryGetValue(value, out var twin))
            return twin;
        var type = value.GetType();
        switch (value)
        {
            case SceneObject or Component or Routine:
                return value;
            case Delegate call:
                return Call(call);
            case Array array when array.Rank == 1:
                var items = (Array)array.Clone();
                twins[value] = items;
                if (!type.GetElementType()!.IsPrimitive)
                    for (var i = 0; i < items.Length; i++)
                        items.SetValue(Value(items.GetValue(i)), i);
                return items;
            case IDictionary map when type.IsGenericType:
                var entries = (IDictionary)Activator.CreateInstance(type)!;
                twins[value] = entries;
                foreach (DictionaryEntry entry in map)
                    entries[Value(entry.Key)!] = Value(entry.Value);
                return entries;
            case IList { IsReadOnly: false } list when type.IsGenericType && !type.IsValueType:
                var copies = (IList)Activator.CreateInstance(type)!;
                twins[value] = copies;
                foreach (var item in list)
                    copies.Add(Value(item));
                return copies;
        }
        if (type.IsValueType)
            return Pointing.GetOrAdd(type, Points) ? Clone(value, type) : value;
        return IsPlainData(type) ? Clone(value, type) : value;
    }

    /// <summary>A handler bound to something in the tree is bound to its twin, also when it is a lambda over it.</summary>
    private Delegate Call(Delegate call)
    {
        var parts = call.GetInvocationList();
        for (var i = 0; i < parts.Length; i++)
            if (parts[i].Target is { } target && Value(target) is { } twin && twin != target)
                parts[i] = Delegate.CreateDelegate(call.GetType(), twin, parts[i].Method);
        return Delegate.Combine(parts)!;
    }

    private object Clone(object value, Type type)
    {
        var clone = RuntimeHelpers.GetUninitializedObject(type);
        if (!type.IsValueType)
            twins[value] = clone;
        foreach (var field in AllFields(type))
            field.SetValue(clone, Value(field.GetValue(value)));
        return clone;
    }

    /// <summary>Whether a value type holds references, which a copy may have to turn to its own tree.</summary>
    private static bool Points(Type type) =>
        !type.IsPrimitive && AllFields(type).Any(field => !field.FieldType.IsValueType || field.FieldType != type && Points(field.FieldType));

    private static bool IsPlainData(Type type) =>
        type.IsDefined(typeof(CompilerGeneratedAttribute)) || type.IsDefined(typeof(CopiedWithOwnerAttribute));

    private static FieldInfo[] Plan(Type type) => [.. AllFields(type).Where(IsCopied)];

    private static IEnumerable<FieldInfo> AllFields(Type type)
    {
        for (var here = type; here is not null && here != typeof(object); here = here.BaseType)
            foreach (var field in here.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                yield return field;
    }

    private static bool IsCopied(FieldInfo field)
    {
        var owner = field.DeclaringType!;
        var property = field.Name.StartsWith('<') && field.Name.IndexOf('>') is var end and > 0
            ? owner.GetProperty(field.Name[1..end], BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            : null;
        MemberInfo member = property ?? (MemberInfo)field;
        if (member.IsDefined(typeof(NotCopiedAttribute)))
            return false;
        return owner.Assembly == typeof(Copier).Assembly
            || field.IsPublic
            || member.IsDefined(typeof(CopiedAttribute))
            || property?.SetMethod is { IsPublic: true };
    }
}

/// <summary>On a plain class of values that a behaviour holds: each copy of the behaviour gets its own.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CopiedWithOwnerAttribute : Attribute;
