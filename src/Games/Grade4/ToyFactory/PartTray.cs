using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>Brings six parts to choose from, and sinks out of sight with what is left of them.</summary>
public sealed class PartTray : Behaviour
{
    public const float Place = -330;

    private const float OutOfSight = -1300, Overshoot = 20;

    /// <summary>The first two belong into the blanks, wherever they lie.</summary>
    public SnapPiece[] pieces = [];

    /// <summary>Where they lie, dealt anew for each question.</summary>
    public Vector3[] homes = [];

    public void Lay(IReadOnlyList<ToyPart> parts)
    {
        Object.MoveTo(0, OutOfSight, 0);
        GameRandom.Shuffle(homes);
        foreach (var (i, piece) in pieces.Index())
        {
            piece.Object.Need<PartFace>().Show(parts[i]);
            piece.Home = homes[i];
            piece.GoHome(atOnce: true);
            piece.Object.Hide();
        }
    }

    public IEnumerator<Wait> Rise()
    {
        Object.MoveTo(0, Place + Overshoot, 0.3f);
        yield return 0.3f;
        Object.MoveTo(0, Place, 0.1f);
        yield return 0.3f;
        foreach (var piece in pieces)
        {
            piece.Object.Show();
            piece.Object.LocalScale = new(0.1f);
            piece.Object.SwellTo(Vector3.One);
        }
        Feel.Hear("pop");
    }

    /// <summary>What was put into a slot is the machine's by now.</summary>
    public void Clear()
    {
        foreach (var piece in pieces)
            piece.Object.Hide();
    }

    public void Sink(float seconds = 0.3f) => Object.MoveTo(0, OutOfSight, seconds);
}
