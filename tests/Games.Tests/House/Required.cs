using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Tolvik.Engine;

namespace Tolvik.Games.Tests.House;

/// <summary>Which fields of a behaviour a scene must fill.</summary>
internal static class Required
{
    private static readonly ConcurrentDictionary<Type, MemberInfo[]> Known = new();

    public static MemberInfo[] Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        var nullability = new NullabilityInfoContext();
        var fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(field => IsAsked(field, field.FieldType) && nullability.Create(field).ReadState == NullabilityState.NotNull);
        var properties = type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
            .Where(property => property is { CanRead: true, SetMethod.IsPublic: true } && property.GetIndexParameters().Length == 0
                && IsAsked(property, property.PropertyType) && nullability.Create(property).ReadState == NullabilityState.NotNull);
        return [.. fields, .. properties];
    });

    /// <summary>The components that a behaviour knows by a field, or by a list in one.</summary>
    public static IEnumerable<Component> Held(Behaviour behaviour)
    {
        foreach (var field in behaviour.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            foreach (var held in field.GetValue(behaviour) is IEnumerable many and not string ? many : new[] { field.GetValue(behaviour) })
                if (held is Component component)
                    yield return component;
                else if (held is SceneObject thing)
                    foreach (var part in thing.Components)
                        yield return part;
    }

    private static bool IsAsked(MemberInfo member, Type type) =>
        !type.IsValueType && member.DeclaringType!.Assembly != typeof(Behaviour).Assembly && !member.IsDefined(typeof(NotCopiedAttribute));
}
