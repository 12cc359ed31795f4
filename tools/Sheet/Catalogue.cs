/*
 * Finds the public static methods of the art classes by reflection, calls them and yields the
 * resulting pictures with names. Arguments builds the rows of values to call a method with, taking
 * each value from Values, and Pictures turns what comes back into one or more pictures. The query
 * is lazy, so each enumeration calls the factories again.
 */
using System.Reflection;

namespace Tolvik.Engine;

/// <summary>
/// Calls every factory of painted art once with ordinary sizes, so that a new one is seen and tested without being listed.
/// A factory that takes an enum is called for each of its values; a place is shown in every light, a creature in every
/// mood and hat.
/// </summary>
public static class Catalogue
{
    private static readonly Type[] Painted = [typeof(Picture), typeof(ButtonLook), typeof(Place), typeof(Cast.Creature)];

    /// <summary>
    /// Getters of static properties count as methods, hence the "get_" cut from the name. The
    /// return type must be exactly one of Painted. Only enum arguments and the kind enter the name,
    /// so calls that differ just in a bool share one.
    /// </summary>
    public static IEnumerable<(string Name, Picture Picture)> All() =>
        from type in new[] { typeof(Look), typeof(Cast), typeof(Animals), typeof(Props), typeof(Backdrops) }
        from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
        where method.Name != nameof(Look.Paint) && Painted.Contains(method.ReturnType)
        from arguments in Arguments(method.GetParameters())
        from made in Pictures(method.Invoke(null, arguments))
        let words = arguments.Where((_, i) => method.GetParameters()[i].ParameterType.IsEnum).Append(made.Kind)
        select ($"{type.Name}.{method.Name.Replace("get_", "")} {string.Join(' ', words)}".Trim(), made.Picture);

    /// <summary>
    /// Moods and hats are not crossed: 4 moods and 3 hats would give 4 + 2 pictures, as the hat
    /// with the lowest value is skipped. A look is sized by its name, and "round" is tried before
    /// "tile".
    /// </summary>
    private static IEnumerable<(string Kind, Picture Picture)> Pictures(object? made) => made switch
    {
        Picture picture => [("", picture)],
        Place place => Daylight.All.Select(light => (light.Name, place.In(light))),
        Cast.Creature creature => Enum.GetValues<Mood>().Select(mood => ($"{mood}", creature.Feeling(mood)))
            .Concat(Enum.GetValues<Hat>().Skip(1).Select(hat => ($"hat {hat}", creature.Wearing(hat).Feeling()))),
        ButtonLook look when look.Name.Contains("round") => [("", look.Up(140, 140))],
        ButtonLook look when look.Name.Contains("tile") => [("", look.Up(180, 210))],
        ButtonLook look => [("", look.Up(360, 150)), ("", look.Down(360, 150)), ("", look.Off(360, 150))],
        _ => [],
    };

    private static IEnumerable<object?[]> Arguments(ParameterInfo[] parameters)
    {
        // Starting from one empty row gets a method without parameters called once. Each parameter
        // then multiplies the rows: an enum of 3 values and a bool give 6.
        IEnumerable<object?[]> rows = [[]];
        foreach (var parameter in parameters)
            rows = [.. from row in rows from value in Values(parameter) select (object?[])[.. row, value]];
        return rows;
    }

    /// <summary>
    /// The first match wins, so an enum shows each value even if it has a default, and the named
    /// counts must stand before the general Int32 case.
    /// </summary>
    private static IEnumerable<object?> Values(ParameterInfo parameter) => parameter switch
    {
        { ParameterType.IsEnum: true } => Enum.GetValues(parameter.ParameterType).Cast<object>(),
        { HasDefaultValue: true } => (IEnumerable<object?>)[parameter.DefaultValue],
        { ParameterType.Name: nameof(Tint) } => [Tint.Orange],
        { ParameterType.Name: nameof(Color) } => [Tint.Teal.Lower],
        { ParameterType.Name: nameof(Boolean) } => [false, true],
        { Name: "colored" } => [2],
        { Name: "parts" or "sides" } => [5],
        { ParameterType.Name: nameof(Int32) } => [3],
        { Name: "width" } => [420f],
        { Name: "height" } => [240f],
        _ => [200f],
    };
}
