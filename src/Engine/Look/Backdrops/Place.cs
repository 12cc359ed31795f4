namespace Tolvik.Engine;

/// <summary>
/// Somewhere to play, at no hour yet: a scene's <c>Backdrop</c> shows it in the light of its grade. A game adds props to one
/// of the <see cref="Backdrops"/>, or paints a place of its own with the strokes of <see cref="Land"/>:
/// <code>
/// Backdrops.Meadow(seed: 4).With("pond", land => land.Ball(200, 1300, 180, 50, 0x7FD0F0))
/// new Place("orchard", 1, land => { land.OpenSky(); land.Field(0x8BD66A); land.Stand(Side.One, 120, 30, 1, land.Tree); })
/// </code>
/// </summary>
/// <param name="name">Tells it from the other places that the same class paints.</param>
/// <param name="seed">Another seed gives other hills and colours; an even one changes the sides.</param>
public sealed class Place(string name, int seed, Action<Land> paint)
{
    private readonly string key = $"{name} of {paint.Method.DeclaringType}";

    /// <summary>The same place with more painted over it.</summary>
    public Place With(string props, Action<Land> more) => new($"{key} with {props} of {more.Method.DeclaringType}", seed, land =>
    {
        paint(land);
        more(land);
    });

    /// <summary>Its picture at an hour, for the upright stage unless another size is asked for.</summary>
    public Picture In(Daylight light, float width = 1080, float height = 1920) =>
        // Soft and large: more than a pixel a unit would cost memory and show nothing.
        Look.Paint($"{key} {seed}, {light.Name}", width, height, canvas => paint(new(canvas, width, height, seed, light)), sharpest: 1);
}
