using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>
/// The wanted treat, with its corners or edges counted out, those at the back too: over the plates before it is wrapped, and on the
/// panel with the right answer. Where its size was asked for, the other two stand beside it there.
/// </summary>
public sealed class SolvedTreat : Behaviour
{
    public const int MostEdges = 12;

    private const float Beside = 290, BesideScale = 0.5f, CountedX = -130;

    /// <summary>One for each <see cref="ShapeType"/>, in its order.</summary>
    public P44_OptionScript_289[] treats;
    public Sprite[] rods;

    /// <summary>Seconds for each corner or edge.</summary>
    public float countTime = 0.3f;
    public Label counter;
    public SceneObject tick;

    private Sprite[] toCount = [];

    public bool Counts => toCount.Length > 0;

    public void Show(ShapeOrder order, P44_OptionScript_289[] options)
    {
        foreach (var thing in treats.Concat<Component>(rods).Append(counter))
            thing.Object.Hide();
        var compares = order.WantsBiggest || order.WantsSmallest;
        var counts = !compares && order.Count is var (number, ofCorners)
            && number == (ofCorners ? order.Wanted.Corners() : order.Wanted.Edges());
        float[] places = compares ? [0, -Beside, Beside] : [counts ? CountedX : 0];
        foreach (var (i, x) in places.Index())
            treats[(int)order.Options[i]].At(x, 0).Serve(options[i].Flavour, compares ? order.ScaleOf(i) * BesideScale : 1);
        tick.LocalPosition = compares ? new(0, -220, 0) : new(330, -170, 0);
        tick.Hide();
        toCount = [];
        if (counts)
            Trace(treats[(int)order.Wanted], order.Count!.Value.OfCorners);
    }

    public IEnumerator<Wait> CountOut()
    {
        foreach (var (i, mark) in toCount.Index())
        {
            if (rods.Contains(mark))
                mark.Tinted(Tint.Indigo.Lower).Height = 18;
            mark.Object.Active = counter.Object.Active = true;
            mark.Object.Pop();
            counter.ShowSum(i + 1);
            Feel.Hear("count");
            yield return countTime;
        }
        tick.Show();
    }

    private void Trace(P44_OptionScript_289 treat, bool ofCorners)
    {
        var frame = TreatFrame.Of(treat.optionShapeType);
        var toPanel = treat.body.Object.World * (Matrix4x4.Invert(Object.World, out var back) ? back : default);
        var corners = Array.ConvertAll(frame.Corners, corner => Vector3.Transform(corner, toPanel).AsVector2());
        foreach (var (rod, (from, to)) in rods.Zip(frame.Edges))
        {
            var (middle, way) = ((corners[from] + corners[to]) / 2, corners[to] - corners[from]);
            rod.At(middle.X, middle.Y).Turned(Kit.AngleOf(way)).Tinted(0xB0FFFFFF);
            // Thin lines tell where a solid's hidden edges run.
            rod.Object.Active = treat.optionShapeType.IsSolid();
            (rod.Width, rod.Height) = ((int)way.Length(), 6);
        }
        toCount = ofCorners ? treat.cherries : rods[..frame.Edges.Length];
    }
}
