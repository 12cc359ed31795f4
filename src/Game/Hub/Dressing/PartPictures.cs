using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Game.Hub;

/// <summary>A part as wardrobe and shop offer it: on a pale dummy, in a square.</summary>
public static class PartPictures
{
    private static readonly Color Dummy = 0xE4DFFA;

    /// <summary>The dummy as layers, for who shows a part in its own layers.</summary>
    public static Picture? DummyHead => ZivoreroArt.Layer("dummy", ZivoreroLayer.Body, Head);

    public static Picture? DummyEyes => ZivoreroArt.Layer("dummy", ZivoreroLayer.Eye, ClosedEyes);

    /// <summary>Null for an id that the list doesn't have.</summary>
    public static Picture? Of(string id, string gender, float size)
    {
        return Hub_ChangeClothes.GetPartsList.Find(id, gender) switch
        {
            Hat hat => Cut(id, size, top: hat.helmet is null ? -12 : 0, side: hat.helmet is null ? 262 : 280, canvas =>
            {
                Head(canvas);
                ClosedEyes(canvas);
                canvas.Put(ZivoreroLayer.Hat, hat.hat);
                canvas.Put(ZivoreroLayer.Helmet, hat.helmet);
            }),
            Eye eyes => Cut(id, size, top: 28, side: 232, canvas =>
            {
                Head(canvas);
                canvas.Put(ZivoreroLayer.Eye, eyes.eye);
                canvas.Put(ZivoreroLayer.EyeBrow, eyes.eyeBrow);
            }),
            Skin skin => Cut(id, size, top: 0, side: 396, canvas =>
            {
                canvas.Put(ZivoreroLayer.Leg, skin.leg);
                canvas.Put(ZivoreroLayer.Arm, skin.arm);
                canvas.Put(ZivoreroLayer.Body, skin.body);
                ClosedEyes(canvas);
            }),
            Clothes clothes => Cut($"{id} {gender}", size, top: clothes.back is null ? 190 : 146, side: clothes.back is null ? 224 : 296, canvas =>
            {
                canvas.Put(ZivoreroLayer.Back, clothes.back);
                canvas.Put(ZivoreroLayer.Shoe, clothes.shoe);
                canvas.Put(ZivoreroLayer.Sleeve, clothes.sleeve);
                canvas.Put(ZivoreroLayer.Pants, clothes.pants);
                canvas.Put(ZivoreroLayer.Shirt, clothes.shirt);
                canvas.Put(ZivoreroLayer.Front, clothes.front);
            }),
            _ => null,
        };
    }

    /// <summary>A silhouette in violet, with just enough of its lines left to tell it from the others.</summary>
    public static Picture InShadow(Picture part) => Look.Paint($"{part.Name} in shadow", part.Width, part.Height, canvas =>
    {
        using var violet = SKColorFilter.CreateColorMatrix(
            [0.12f, 0.24f, 0.04f, 0, 0.16f, 0.12f, 0.24f, 0.04f, 0, 0.13f, 0.12f, 0.24f, 0.04f, 0, 0.38f, 0, 0, 0, 1, 0]);
        using var shaded = new SKPaint { ColorFilter = violet };
        canvas.SaveLayer(shaded);
        part.Paint(canvas);
        canvas.Restore();
    });

    private static void Head(SKCanvas canvas) => canvas.Clay(Brush.Path(ZivoreroArt.Head), Dummy);

    private static void ClosedEyes(SKCanvas canvas) => canvas.Eyes(ZivoreroArt.Middle, ZivoreroArt.EyeLine, 88, 22, Mood.Cheering);

    /// <summary>A square out of the middle of the figure's field.</summary>
    private static Picture Cut(string name, float size, float top, float side, Action<SKCanvas> paint) =>
        Look.Paint($"offered {name}", size, size, canvas =>
        {
            canvas.Scale(size / side);
            canvas.Translate(side / 2 - ZivoreroArt.Middle, -top);
            paint(canvas);
        });
}
