using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>
/// A number line that is scrolled below a ring. The ring is open, since the boundary is no solution, and a ray leads from it to
/// all that are. A tap on a number brings it to the ring.
/// </summary>
public sealed class BoundaryLine : Dial
{
    public const int Pitch = 122;

    /// <summary>Seconds in which the ray turns round.</summary>
    public const float TurnTime = 0.2f;

    private const float FadesOver = 70;

    /// <summary>From the ring to where the numbers have faded.</summary>
    public float reach;

    /// <summary>As many as can be seen at once.</summary>
    public Label[] numbers = [];

    public Sprite[] ticks = [];
    public SceneObject ring, ray;

    private int?[] written = [];
    private float shownAt;

    protected override string Click => Position > shownAt ? "inequality/right" : "inequality/left";

    protected override SceneObject Grip => ring;

    public override IEnumerable<Vector2[]> StrokesFor(int steps) =>
        from stroke in Enumerable.Repeat(Math.Sign(steps), Math.Abs(steps)).Chunk((int)(2 * reach / Pitch))
        let half = new Vector2(stroke.Sum() * Pitch / 2f, 0)
        select new[] { half, -half };

    /// <summary>The numbers in sight for which this is true, from the ring outwards.</summary>
    public IEnumerable<Label> Numbers(Predicate<int> isMeant) => numbers
        .Where((number, i) => number.Object.Active && isMeant(ValueAt(written[i]!.Value)))
        .OrderBy(number => MathF.Abs(number.Object.X));

    public void Point(bool isRight, bool atOnce = false) => ray.ScaleTo(new Vector3(isRight ? 1 : -1, 1, 1), atOnce ? 0 : TurnTime, Ease.InOut);

    protected override void OnMove(Vector2 from, Vector2 to) => TurnBy((from.X - to.X) / Pitch);

    protected override void OnLift(Vector2 at, bool isTap)
    {
        if (isTap)
            Send(Nearest(at.X / Pitch));
    }

    protected override void LayOut() => written = new int?[numbers.Length];

    protected override void Show()
    {
        var first = Nearest(Position) - numbers.Length / 2;
        for (var i = 0; i < numbers.Length; i++)
        {
            var (detent, x) = (first + i, (first + i - Position) * Pitch);
            var alpha = Has(detent) ? Math.Clamp((reach - MathF.Abs(x)) / FadesOver, 0, 1) : 0;
            numbers[i].Object.Active = ticks[i].Object.Active = alpha > 0;
            if (written[i] != detent && alpha > 0)
                (written[i], numbers[i].Text) = (detent, TextAt(detent));
            foreach (var part in (ReadOnlySpan<Widget>)[numbers[i], ticks[i]])
            {
                part.Object.X = x;
                part.Alpha = alpha;
            }
        }
        shownAt = Position;
    }
}
