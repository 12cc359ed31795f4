using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>
/// For things in a row that is shorter than a piece. Those that have lain along it leave copies there, so the child can move the
/// row on and still count them all.
/// </summary>
public sealed class CountedRow : Behaviour
{
    public Sprite copies;

    /// <summary>An arrow at the row's end, until the whole piece is counted.</summary>
    public SceneObject onward;

    /// <summary>Where the arrow stands, the row can be taken too.</summary>
    public BoxCollider grip;

    [NotCopied] public Measure Thing { get; set; }

    /// <summary>Things that have lain along the piece, one after the other from its zero end.</summary>
    [NotCopied] public int Counted { get; private set; }

    public void Clear()
    {
        Counted = 0;
        copies.Object.Hide();
        onward.Hide();
    }

    /// <param name="start">From the piece's zero end to the row's.</param>
    public void Lie(MeasuringTool row, JunkPiece piece, float start)
    {
        var whole = InThings(piece.Length);
        Counted = Math.Clamp(InThings(start + 2 * row.ToZero), Counted, whole);
        copies.Become(RulerArt.Chain(Thing, row.Step, Counted));
        copies.Object.LocalPosition = new(row.PlaceAt(piece) + piece.Direction * (copies.Width / 2f - row.ToZero), 0);
        copies.Object.Angle = piece.Object.Angle;
        copies.Object.Show();
        onward.Active = Counted < whole;

        int InThings(float length) => (int)MathF.Round(length / row.Step);
    }
}
