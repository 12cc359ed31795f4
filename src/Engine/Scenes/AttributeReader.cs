using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Tolvik.Engine;

/// <summary>
/// Reads attributes and names from an assembly's metadata. That loads no types: loading them all would delay the first picture.
/// </summary>
internal sealed class AttributeReader(Module module) : ICustomAttributeTypeProvider<Type?>
{
    /// <summary>Loads only the types whose names end so.</summary>
    public static IEnumerable<Type> Named(Assembly assembly, string ending)
    {
        var tables = TablesOf(assembly);
        return from type in tables.TypeDefinitions
               where tables.GetString(tables.GetTypeDefinition(type).Name).EndsWith(ending, StringComparison.Ordinal)
               select assembly.ManifestModule.ResolveType(MetadataTokens.GetToken(type));
    }

    public static List<Marked<T>> Find<T>(Assembly assembly) where T : Attribute
    {
        var (tables, module) = (TablesOf(assembly), assembly.ManifestModule);
        var (reader, makers, found) = (new AttributeReader(module), new Dictionary<EntityHandle, ConstructorInfo?>(), new List<Marked<T>>());
        foreach (var handle in tables.CustomAttributes)
        {
            var data = tables.GetCustomAttribute(handle);
            if (data.Parent.Kind != HandleKind.TypeDefinition)
                continue;
            if (!makers.TryGetValue(data.Constructor, out var maker))
            {
                var any = (ConstructorInfo)module.ResolveMethod(MetadataTokens.GetToken(data.Constructor))!;
                makers[data.Constructor] = maker = any.DeclaringType!.IsAssignableTo(typeof(T)) ? any : null;
            }
            if (maker is not null && !tables.GetTypeDefinition((TypeDefinitionHandle)data.Parent).Attributes.HasFlag(TypeAttributes.Abstract))
                found.Add(new((T)reader.Make(maker, data), module, MetadataTokens.GetToken(data.Parent)));
        }
        return found;
    }

    public Type? GetPrimitiveType(PrimitiveTypeCode typeCode) => Type.GetType($"System.{typeCode}");

    public Type? GetSystemType() => typeof(Type);

    public Type? GetSZArrayType(Type? elementType) => elementType?.MakeArrayType();

    public Type? GetTypeFromDefinition(MetadataReader reader, TypeDefinitionHandle handle, byte rawTypeKind) => module.ResolveType(MetadataTokens.GetToken(handle));

    public Type? GetTypeFromReference(MetadataReader reader, TypeReferenceHandle handle, byte rawTypeKind) => module.ResolveType(MetadataTokens.GetToken(handle));

    public Type? GetTypeFromSerializedName(string name) => null;

    public PrimitiveTypeCode GetUnderlyingEnumType(Type? type) => PrimitiveTypeCode.Int32;

    public bool IsSystemType(Type? type) => type == typeof(Type);

    private static unsafe MetadataReader TablesOf(Assembly assembly) =>
        assembly.TryGetRawMetadata(out var bytes, out var length) ? new(bytes, length) : throw new BadImageFormatException($"{assembly} has no tables");

    private static object? As(Type wanted, object? value) => wanted.IsEnum ? Enum.ToObject(wanted, value!) : value;

    private object Make(ConstructorInfo maker, CustomAttribute data)
    {
        var values = data.DecodeValue(this);
        var made = maker.Invoke([.. maker.GetParameters().Zip(values.FixedArguments, static (parameter, given) => As(parameter.ParameterType, given.Value))]);
        foreach (var given in values.NamedArguments)
        {
            var property = made.GetType().GetProperty(given.Name!)!;
            property.SetValue(made, As(property.PropertyType, given.Value));
        }
        return made;
    }
}
