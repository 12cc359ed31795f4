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

    private int counted;

    [NotCopied] public Measure Thing { get; set; }

    public void Clear()
    {
        counted = 0;
        copies.Object.Hide();
        onward.Hide();
    }

    /// <param name="start">From the piece's zero end to the row's.</param>
    public void Lie(MeasuringTool row, JunkPiece piece, float start)
    {
        var whole = InThings(piece.Length);
        if (InThings(start) <= counted)
            counted = Math.Clamp(InThings(start + 2 * row.ToZero), counted, whole);
        copies.Become(RulerArt.Chain(Thing, row.Step, counted));
        copies.Object.LocalPosition = new(row.PlaceAt(piece) + piece.Direction * (copies.Width / 2f - row.ToZero), 0);
        copies.Object.Angle = piece.Object.Angle;
        copies.Object.Show();
        onward.Active = counted < whole;

        int InThings(float length) => (int)MathF.Round(length / row.Step);
    }
}
