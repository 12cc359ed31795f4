using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Hat = Tolvik.Game.Contract.Hat;

namespace Tolvik.Screens.Hub;

/// <summary>A part as wardrobe and shop offer it: in its own layers, on a pale dummy, filling a square.</summary>
public class PartPreview : Behaviour
{
    /// <summary>Each of the four holds the other layers of its kind.</summary>
    public Sprite item_Helmet, item_Eye, item_Body, item_Shirt;
    public Sprite item_Hat, item_Iris, item_Eyebrow, item_ArmL, item_ArmR, item_LegL, item_LegR;
    public Sprite item_Pants, item_SleeveL, item_SleeveR, item_ShoeL, item_ShoeR, item_Front, item_Back;
    public Sprite headUnderHat, eyesUnderHat, eyesOnSkin;

    /// <summary>Holds the layers as a figure does.</summary>
    public SceneObject figure;

    /// <summary>The side of the square.</summary>
    public float size;

    private bool isInShadow;

    private static Picture? DummyHead =>
        ZivoreroArt.Layer("dummy", ZivoreroLayer.Body, static canvas => canvas.Clay(Brush.Path(ZivoreroArt.Head), 0xE4DFFA));

    private static Picture? DummyEyes =>
        ZivoreroArt.Layer("dummy", ZivoreroLayer.Eye, static canvas => canvas.Eyes(ZivoreroArt.Middle, ZivoreroArt.EyeLine, 88, 22, Mood.Cheering));

    /// <param name="part">Null leaves the square empty.</param>
    public void Show(ZivoreroPart? part, bool inShadow = false)
    {
        isInShadow = inShadow;
        (item_Helmet.Object.Active, item_Eye.Object.Active) = (part is Hat, part is Eye);
        (item_Body.Object.Active, item_Shirt.Object.Active) = (part is Skin, part is Clothes);
        foreach (var (slot, picture) in LayersOf(part))
            slot.Picture = AsShown(picture);

        var (top, side) = SquareAround(part);
        figure.LocalScale = new(size / side);
        figure.LocalPosition = new(0, (top + side / 2 - ZivoreroArt.Soles) * size / side, 0);
    }

    /// <summary>Whether the layers of this part's kind hold its pictures.</summary>
    public bool Shows(ZivoreroPart part) => LayersOf(part).All(layer => layer.Slot.Picture?.Name == AsShown(layer.Picture)?.Name);

    /// <summary>
    /// The square in which this part is best seen, in the units of a figure's pictures: its
    /// upper edge and its side. It is centred from left to right.
    /// </summary>
    private static (float Top, float Side) SquareAround(ZivoreroPart? part) => part switch
    {
        Hat { helmet: null } => (-12, 262),
        Hat => (0, 280),
        Eye => (28, 232),
        Clothes { back: null } => (190, 224),
        Clothes => (146, 296),
        _ => (0, 396),
    };

    /// <summary>A silhouette in violet, with just enough of its lines left to tell it from the others.</summary>
    private static Picture InShadow(Picture layer) => Look.Paint($"{layer.Name} in shadow", layer.Width, layer.Height, canvas =>
    {
        using var violet = SKColorFilter.CreateColorMatrix(
            [0.12f, 0.24f, 0.04f, 0, 0.16f, 0.12f, 0.24f, 0.04f, 0, 0.13f, 0.12f, 0.24f, 0.04f, 0, 0.38f, 0, 0, 0, 1, 0]);
        using var shaded = new SKPaint { ColorFilter = violet };
        canvas.SaveLayer(shaded);
        layer.Paint(canvas);
        canvas.Restore();
    });

    private Picture? AsShown(Picture? layer) => isInShadow && layer is not null ? InShadow(layer) : layer;

    private (Sprite Slot, Picture? Picture)[] LayersOf(ZivoreroPart? part) => part switch
    {
        Hat hat => [(item_Helmet, hat.helmet), (item_Hat, hat.hat), (headUnderHat, DummyHead), (eyesUnderHat, DummyEyes)],
        Eye eyes => [(item_Iris, eyes.eye), (item_Eyebrow, eyes.eyeBrow), (item_Eye, DummyHead)],
        Skin skin =>
        [
            (item_Body, skin.body), (item_ArmL, skin.arm), (item_ArmR, skin.arm), (item_LegL, skin.leg), (item_LegR, skin.leg),
            (eyesOnSkin, DummyEyes),
        ],
        Clothes clothes =>
        [
            (item_Shirt, clothes.shirt), (item_Pants, clothes.pants), (item_SleeveL, clothes.sleeve), (item_SleeveR, clothes.sleeve),
            (item_ShoeL, clothes.shoe), (item_ShoeR, clothes.shoe), (item_Front, clothes.front), (item_Back, clothes.back),
        ],
        _ => [],
    };
}
