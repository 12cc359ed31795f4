using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>A ruler, a tape or a chain of things to measure with. It lies behind its button until that is tapped.</summary>
public sealed class MeasuringTool : CarriedPiece
{
    /// <summary>So near to its place at a piece, zero slides right onto it.</summary>
    private const float Magnet = 45;

    /// <summary>A tool that lies further beside a piece doesn't measure it.</summary>
    private const float Beside = 230;

    /// <summary>Sides of a piece. Of two tools each has its own, so that neither covers the other.</summary>
    public const int Above = 1, Below = -1;

    /// <summary>Its button, and the picture on it.</summary>
    public SceneObject icon;
    public Sprite iconPicture;
    public Vector2 objectMeasuringToolBorder = new(430, 420);

    /// <summary>For a tool that may be a row of things.</summary>
    public CountedRow? row;

    /// <summary>The side of a piece to which it clings; 0 leaves it where it was let go.</summary>
    public int Side { get; set; }

    /// <summary>The middle of the box that it can't leave.</summary>
    public Vector2 middle = new(0, 220);

    /// <summary>From the middle of its picture to its zero.</summary>
    [NotCopied] public float ToZero { get; set; }

    /// <summary>
    /// Of things in a row, the length of one. A row that is shorter than a piece can be moved on along it, and clings after each whole
    /// thing. A ruler has 0: it belongs at the end.
    /// </summary>
    [NotCopied] public float Step { get; set; }

    /// <summary>What there is to be measured.</summary>
    [NotCopied] public IReadOnlyList<JunkPiece> Junk { get; set; } = [];

    /// <summary>The piece at which it was laid.</summary>
    [NotCopied] public JunkPiece? Measured { get; private set; }

    public Vector2 Place
    {
        get => new(Object.X, Object.Y);
        private set => Object.LocalPosition =
            new(Vector2.Clamp(value, middle - objectMeasuringToolBorder, middle + objectMeasuringToolBorder), 0);
    }

    public Vector2 Zero => Place - JunkPiece.DirectionOf(Object.Angle) * ToZero;

    /// <summary>Where it lies at a piece: zero at its end, edge to edge.</summary>
    public Vector2 PlaceAt(JunkPiece piece, int side)
    {
        var (direction, apart) = (piece.Direction, (piece.picture.Height + Object.Get<Sprite>().Height) / 2f);
        return piece.ZeroEnd + direction * ToZero + side * apart * new Vector2(-direction.Y, direction.X);
    }

    /// <summary>From where it lies to its place at a piece.</summary>
    public Vector2 WayTo(JunkPiece piece) => PlaceAt(piece, Side == 0 ? Below : Side) - Place;

    public bool IsOut => Object.Active;

    /// <summary>Its button comes in.</summary>
    public void Offer()
    {
        row?.Clear();
        Object.Hide();
        icon.Show();
    }

    public void TakeOut(Vector2 place, float angle)
    {
        Measured = null;
        icon.Hide();
        Object.Angle = angle;
        Place = place;
        Object.Show();
        Object.Pop();
    }

    public void PutAway()
    {
        row?.Clear();
        icon.Hide();
        Object.Hide();
    }

    protected override void OnLifted()
    {
        Measured = null;
        row?.onward.Hide();
    }

    protected override void OnCarried() => Place = Place;

    protected override void OnLetGo(bool byChild)
    {
        if (!byChild)
            return;
        var lies = JunkPiece.DirectionOf(Object.Angle);
        foreach (var piece in Junk)
        {
            // A ruler may still be turning to the piece: its zero counts as it will lie then.
            var direction = piece.Direction;
            var way = Place - direction * ToZero - piece.ZeroEnd;
            var along = Vector2.Dot(way, direction);
            // A row that would stick out beyond the far end is laid up to it.
            var last = Step == 0 ? 0 : MathF.Max(0, piece.Length - 2 * ToZero);
            var wanted = Step > 0 && along < piece.Length ? MathF.Min(along, last) : along;
            var start = Step == 0 ? 0 : Math.Clamp(MathF.Round(wanted / Step) * Step, 0, last);
            if (MathF.Abs(start - wanted) > Magnet || (way - along * direction).Length() > Beside || Vector2.Dot(direction, lies) < 0.99f)
                continue;
            Measured = piece;
            Feel.Hear(snapSound);
            Object.GlideTo(new(Side == 0 ? Place + (start - along) * direction : PlaceAt(piece, Side) + start * direction, 0));
            if (Step > 0)
                row?.Lie(this, piece, start);
            break;
        }
    }
}
