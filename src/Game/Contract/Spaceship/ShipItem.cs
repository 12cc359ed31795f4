using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract.Strokes;

namespace Tolvik.Game.Contract;

/// <summary>One of the things that furnish a floor of the ship, and the hub's building of the same number.</summary>
public sealed class ShipItem(int number, ItemArt art)
{
    public int Number => number;

    public string Id { get; } = $"{number}";

    /// <summary>In English; also the term of its translations.</summary>
    public string Name => art.Name;

    /// <summary>From 1, as its id.</summary>
    public int Floor => (number - 1) / ShipItems.PerFloor + 1;

    /// <summary>From 0. A slot holds one of its four items at a time.</summary>
    public int Slot => (number - 1) % ShipItems.PerFloor / ShipItems.PerSlot;

    /// <summary>Only who is alive has more than one mood.</summary>
    public bool IsAlive => art.IsAlive;

    /// <summary>Square; the thing stands on its lower edge.</summary>
    public Picture Picture(float size, Mood mood = Mood.Happy)
    {
        var props = Array.ConvertAll(art.Props, prop => (prop, Resources.Picture(prop.Name)));
        return Look.Paint($"ShopItems/{number:D5}{(mood == Mood.Happy ? "" : $" {mood}")}", size, size, canvas =>
        {
            canvas.Scale(size / ItemArt.Field);
            art.Paint(canvas, mood);
            foreach (var (prop, picture) in props)
                if (picture is not null)
                    canvas.Put(picture, prop.X, prop.Y, prop.Size);
        });
    }
}

/// <summary>A thing's name and strokes, on a square field with the ground near its lower edge.</summary>
/// <param name="Props">Packed pictures that lie over the strokes.</param>
public sealed record ItemArt(string Name, Action<SKCanvas, Mood> Paint, bool IsAlive, ItemProp[] Props)
{
    public const float Field = 400, Ground = 386;

    public static ItemArt Thing(string name, Action<SKCanvas> paint, params ItemProp[] props) => new(name, (canvas, _) => paint(canvas), false, props);

    public static ItemArt Being(string name, Action<SKCanvas, Mood> paint, params ItemProp[] props) => new(name, paint, true, props);

    /// <summary>Somebody of the cast, with a packed picture in one hand.</summary>
    public static ItemArt Figure(string name, Func<Mood, float, Picture> who, string holds) =>
        Being(name, (canvas, mood) => canvas.Put(who(mood, Field), 185, 200, Field), new ItemProp(holds, 315, 285, 140));
}

public readonly record struct ItemProp(string Name, float X, float Y, float Size);
