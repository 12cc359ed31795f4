using System.Numerics;

namespace Tolvik.Engine;

public enum SpriteKind { Simple, Sliced, Filled, Tiled }

public enum FillKind { Right, Left, Up, Down, Clockwise, Anticlockwise }

/// <summary>A picture: as it is, stretched between fixed edges, or filled only in part.</summary>
public class Sprite : Widget
{
    private Picture? picture;
    private float fillAmount = 1;
    private Edges? border;

    public Picture? Picture
    {
        get => picture;
        set
        {
            picture = value;
            if (value is { Border.IsEmpty: false } && Kind == SpriteKind.Simple)
                Kind = SpriteKind.Sliced;
        }
    }

    public SpriteKind Kind { get; set; }

    /// <summary>The edges that keep their size when the sprite is sliced: those of its picture unless others were set.</summary>
    public Edges Border
    {
        get => border ?? picture?.Border ?? default;
        set => border = value;
    }

    public FillKind Fill { get; set; }

    /// <summary>How much of a filled sprite is shown, 0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set => fillAmount = Math.Clamp(value, 0, 1);
    }

    /// <summary>Setting its width or its height sets the other as well, so that the picture isn't squeezed.</summary>
    public bool KeepsShape { get; set; }

    public override int Width
    {
        get => base.Width;
        set => Resize(Math.Max(0, value), KeepsShape && picture is not null ? Whole(value * picture.Height / picture.Width) : Height);
    }

    public override int Height
    {
        get => base.Height;
        set => Resize(KeepsShape && picture is not null ? Whole(value * picture.Width / picture.Height) : Width, Math.Max(0, value));
    }

    /// <summary>The part of its picture that a simple or straight filled sprite shows, as fractions from the picture's bottom left.</summary>
    public Area Shown { get; set; } = new(0, 0, 1, 1);

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>Shows another picture, in that one's own size.</summary>
    public void Become(Picture? next)
    {
        Picture = next;
        UseNaturalSize();
    }

    /// <summary>Takes the picture's own size.</summary>
    public void UseNaturalSize()
    {
        if (picture is not null)
            Resize(Whole(picture.Width), Whole(picture.Height));
    }

    /// <summary>Sets a picture by its name; an unknown one is logged and leaves what was there.</summary>
    public void Use(string pictureName)
    {
        if (Resources.Picture(pictureName) is { } found)
            Picture = found;
    }

    protected internal override void Draw(in Pen pen)
    {
        var area = LocalArea;
        if (!FlipX && !FlipY)
        {
            Draw(pen, area);
            return;
        }
        // Mirrored as a whole, within its own place.
        var middle = new Vector2(area.Left + area.Right, area.Bottom + area.Top) / 2;
        Draw(pen.In(Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1, middle) * pen.Place), area);
    }

    private void Draw(in Pen pen, Area area)
    {
        var texture = new Area(Shown.Left, 1 - Shown.Bottom, Shown.Right, 1 - Shown.Top);
        switch (Kind)
        {
            case SpriteKind.Sliced when picture is not null && !Border.IsEmpty:
                pen.Sliced(picture, Border, area, Color);
                break;
            case SpriteKind.Filled when Fill is FillKind.Clockwise or FillKind.Anticlockwise:
                pen.Pie(picture, area, Color, fillAmount, Fill == FillKind.Clockwise);
                break;
            case SpriteKind.Filled:
                Part(pen, area, texture);
                break;
            case SpriteKind.Tiled when picture is not null:
                pen.Tiled(picture, area, Color);
                break;
            default:
                pen.Rectangle(picture, area, texture, Color);
                break;
        }
    }

    private void Part(in Pen pen, Area area, Area texture)
    {
        if (fillAmount <= 0)
            return;
        var (from, to) = Fill is FillKind.Right or FillKind.Up ? (0f, fillAmount) : (1 - fillAmount, 1f);
        var across = Fill is FillKind.Right or FillKind.Left;
        pen.Rectangle(picture, Share(area, from, to, across), Share(texture, from, to, across), Color);
    }

    private static int Whole(float length) => Math.Max(0, (int)MathF.Round(length));

    private static Area Share(Area area, float from, float to, bool across) => across
        ? area with { Left = area.Left + area.Width * from, Right = area.Left + area.Width * to }
        : area with { Bottom = area.Bottom + area.Height * from, Top = area.Bottom + area.Height * to };
}
