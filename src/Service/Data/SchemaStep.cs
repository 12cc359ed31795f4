namespace Tolvik.Service.Data;

/// <summary>
/// One change of the tables: a file in Data/Steps. Steps run in the order of their names, each once for a database, so one
/// that was given out is never changed or renamed.
/// </summary>
public sealed record SchemaStep(string Name, string Sql)
{
    public static IReadOnlyList<SchemaStep> All { get; } =
    [
        .. typeof(SchemaStep).Assembly.GetManifestResourceNames()
            .Where(file => file.EndsWith(".sql", StringComparison.Ordinal)).Order(StringComparer.Ordinal).Select(Read),
    ];

    private static SchemaStep Read(string file)
    {
        using var text = new StreamReader(typeof(SchemaStep).Assembly.GetManifestResourceStream(file)!);
        return new(Path.GetFileNameWithoutExtension(file), text.ReadToEnd());
    }
}
