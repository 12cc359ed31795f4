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

    /// <summary>All pieces at which it has been laid in this question.</summary>
    [NotCopied] public HashSet<JunkPiece> Laid { get; } = [];

    /// <summary>How far the finger that carries it has left its box.</summary>
    private Vector2 beyond;

    public Vector2 Place
    {
        get => new(Object.X, Object.Y);
        private set => Object.LocalPosition =
            new(Vector2.Clamp(value, middle - objectMeasuringToolBorder, middle + objectMeasuringToolBorder), 0);
    }

    public Vector2 Zero => Place - JunkPiece.DirectionOf(Object.Angle) * ToZero;

    /// <summary>Where it lies at a piece: zero at its end, edge to edge.</summary>
    public Vector2 PlaceAt(JunkPiece piece)
    {
        var direction = piece.Direction;
        return piece.ZeroEnd + direction * ToZero + (Side == 0 ? Below : Side) * Apart(piece) * new Vector2(-direction.Y, direction.X);
    }

    /// <summary>From where it lies to its place at a piece.</summary>
    public Vector2 WayTo(JunkPiece piece) => PlaceAt(piece) - Place;

    /// <summary>The piece that would be nearest to its marks if it lay along it. Between two pieces it measures that one.</summary>
    public JunkPiece Nearest => Junk.Where(piece => piece.Object.Active).MinBy(piece =>
    {
        var across = JunkPiece.DirectionOf(piece.Object.Angle + 90);
        return MathF.Abs(Vector2.Dot(Place - piece.Place, across) + RulerArt.Height / 2f);
    })!;

    public bool IsOut => Object.Active;

    /// <summary>Its button comes in.</summary>
    public void Offer()
    {
        Measured = null;
        Laid.Clear();
        row?.Clear();
        Object.Hide();
        icon.Show();
    }

    /// <param name="place">Where it lies after a tap on its button. Who draws it from there finds it where she lets go.</param>
    public void TakeOut(Vector2 place)
    {
        var isDrawn = Pointer.Over?.Object != icon;
        Measured = null;
        icon.Hide();
        Place = isDrawn ? Pointer.In(Object.Parent!) : place;
        Object.Angle = Nearest.Object.Angle;
        Object.Show();
        Object.Pop();
        Settle(mayCling: isDrawn);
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
        beyond = Vector2.Zero;
    }

    protected override void OnCarried()
    {
        var wanted = Place + beyond;
        Place = wanted;
        beyond = wanted - Place;
    }

    protected override void OnLetGo(bool byChild)
    {
        if (byChild)
            Settle(mayCling: true);
    }

    /// <summary>Clings to the nearest piece, if its zero is near the end. It never hides that piece, but slides beside it.</summary>
    private void Settle(bool mayCling)
    {
        var piece = Nearest;
        // A ruler may still be turning to the piece: its zero counts as it will lie then.
        var direction = piece.Direction;
        var way = Place - direction * ToZero - piece.ZeroEnd;
        var along = Vector2.Dot(way, direction);
        var aside = (way - along * direction).Length();
        if (aside > Beside || Vector2.Dot(direction, JunkPiece.DirectionOf(Object.Angle)) < 0.99f)
            return;
        // A row that would stick out beyond the far end is laid up to it, and one that would leave a gap comes back to the last thing.
        var last = Step == 0 ? 0 : Math.Clamp(piece.Length - 2 * ToZero, 0, row!.Counted * Step);
        var wanted = Step > 0 && along < piece.Length ? MathF.Min(along, last) : along;
        var start = Step == 0 ? 0 : Math.Clamp(MathF.Round(wanted / Step) * Step, 0, last);
        var clings = mayCling && MathF.Abs(start - wanted) <= Magnet;
        var hides = aside < Apart(piece);
        if (!clings && !hides)
            return;
        var place = Side == 0 && !hides ? Place - along * direction : PlaceAt(piece);
        Object.GlideTo(new(place + (clings ? start : along) * direction, 0));
        if (!clings)
            return;
        Measured = piece;
        Laid.Add(piece);
        Feel.Hear(snapSound);
        if (Step > 0)
            row?.Lie(this, piece, start);
    }

    /// <summary>From the middle of a piece to its own, where they lie edge to edge.</summary>
    private float Apart(JunkPiece piece) => (piece.picture.Height + Object.Get<Sprite>().Height) / 2f;
}
