using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <summary>From the back to the front. Legs, shoes, arms and sleeves are painted for the left side and mirrored for the right.</summary>
public enum ZivoreroLayer { Back, Leg, Shoe, Arm, Sleeve, Body, Pants, Shirt, Front, Eye, EyeBrow, Hat, Helmet }

/// <summary>
/// Every part is painted on the field of a <see cref="Cast.Creature"/>, 300 × 400 with y down, and cut to the room of its layer.
/// All skins share head and trunk, so each part fits every other.
/// </summary>
public static class ZivoreroArt
{
    public const float Middle = 150, Height = 400, Soles = Height * (1 - Cast.Soles);

    internal const string Head = "M150 48C232 48 262 96 256 150C250 212 206 240 150 240C94 240 50 212 44 150C38 96 68 48 150 48Z";
    internal const string ArmLine = "M98 256Q66 272 58 308";
    internal const float EyeLine = 146, HelmetLine = 132;

    /// <summary>The whole figure as one still picture, a quarter narrower than high.</summary>
    public static Picture Figure(ZivoreroOutfit outfit, float height = Height) =>
        Look.Paint($"{outfit.gender} {string.Join(' ', outfit.arr_CurrentClothes)}", height * 0.75f, height, canvas =>
        {
            canvas.Scale(height / Height);
            canvas.Shadow(Middle, Soles, 190);
            Paint(canvas, outfit);
        });

    /// <summary>What a layer's picture covers of the field.</summary>
    internal static SKRect Room(ZivoreroLayer layer) => layer switch
    {
        ZivoreroLayer.Back => new(0, 170, 300, 390),
        ZivoreroLayer.Leg or ZivoreroLayer.Shoe => new(80, 304, 148, 394),
        ZivoreroLayer.Arm or ZivoreroLayer.Sleeve => new(30, 230, 122, 342),
        ZivoreroLayer.Body => new(0, 0, 300, 350),
        ZivoreroLayer.Pants => new(60, 296, 240, 370),
        ZivoreroLayer.Shirt or ZivoreroLayer.Front => new(70, 214, 230, 346),
        ZivoreroLayer.Eye or ZivoreroLayer.EyeBrow => new(40, 80, 260, 196),
        ZivoreroLayer.Hat => new(10, 0, 290, 190),
        _ => new(8, 0, 292, 262),
    };

    /// <summary>The point of the field about which a layer turns or shrinks.</summary>
    internal static Vector2 Joint(ZivoreroLayer layer) => layer switch
    {
        ZivoreroLayer.Leg or ZivoreroLayer.Shoe => new(120, 326),
        ZivoreroLayer.Arm or ZivoreroLayer.Sleeve => new(98, 256),
        ZivoreroLayer.Eye => new(Middle, EyeLine + 8),
        _ => new(Room(layer).MidX, Room(layer).MidY),
    };

    /// <summary>One layer of a part, named after both, such as "H_Crown_hat". Null where nothing is painted.</summary>
    internal static Picture? Layer(string part, ZivoreroLayer layer, Action<SKCanvas>? paint)
    {
        var room = Room(layer);
        return paint is null ? null : Look.Paint($"{part}_{layer.ToString().ToLowerInvariant()}", room.Width, room.Height, canvas =>
        {
            canvas.Translate(-room.Left, -room.Top);
            // A fine dark edge keeps pale parts apart from each other and from a pale sky.
            using var edge = SKImageFilter.CreateDropShadow(0, 0.6f, 1.1f, 1.1f, new SKColor(0x2A, 0x1F, 0x4A, 0x90));
            using var edged = new SKPaint { ImageFilter = layer == ZivoreroLayer.Helmet ? null : edge };
            canvas.SaveLayer(room, edged);
            paint(canvas);
            canvas.Restore();
        });
    }

    /// <summary>Paints only inside a shape, or only outside it.</summary>
    internal static void Clipped(this SKCanvas canvas, string shape, Action paint, SKClipOperation side = SKClipOperation.Intersect)
    {
        using var path = Brush.Path(shape);
        canvas.Save();
        canvas.ClipPath(path, side, antialias: true);
        paint();
        canvas.Restore();
    }

    internal static void Line(this SKCanvas canvas, string line, float width, Color color)
    {
        using var pen = Brush.Stroke(color, width);
        canvas.Draw(line, pen);
    }

    internal static void Paint(SKCanvas canvas, ZivoreroOutfit outfit)
    {
        var (hat, eyes, skin, clothes) = Hub_PartsList.All.PartsOf(outfit);
        var body = hat.helmet is null ? skin.body : skin.BodyInHelmet;
        Picture?[] pictures =
        [
            clothes.back, skin.leg, clothes.shoe, skin.arm, clothes.sleeve, body, clothes.pants, clothes.shirt, clothes.front,
            eyes.eye, eyes.eyeBrow, hat.hat, hat.helmet,
        ];
        foreach (var layer in Enum.GetValues<ZivoreroLayer>())
            canvas.Put(layer, pictures[(int)layer]);
    }

    /// <summary>Paints a layer's picture in its place on the field; that of a limb on both sides.</summary>
    internal static void Put(this SKCanvas canvas, ZivoreroLayer layer, Picture? picture)
    {
        if (layer is >= ZivoreroLayer.Leg and <= ZivoreroLayer.Sleeve)
            canvas.BothSides(Once);
        else
            Once();

        void Once()
        {
            canvas.Save();
            canvas.Translate(Room(layer).Location);
            picture?.Paint(canvas);
            canvas.Restore();
        }
    }
}
