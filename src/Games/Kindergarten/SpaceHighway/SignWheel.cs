using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>
/// Three lines, of which the middle one is chosen. Every drag, however short or long, turns it by one line, and a tap on the
/// upper or the lower line brings that one.
/// </summary>
public sealed class SignWheel : Dial
{
    public const float Pitch = 120;

    /// <summary>One for each relation, in their order.</summary>
    public SceneObject[] lines;
    public SceneObject window;

    /// <summary>Where a tap brings the upper or the lower line.</summary>
    public SceneObject[] beside;

    /// <summary>A drag that comes back this near to where it began turns nothing.</summary>
    private const float Slack = 1;

    private float grabbedAt, pulled;
    private int grabbed;

    public Relation Chosen
    {
        get => (Relation)Value;
        set => Value = (int)value;
    }

    protected override string Click => "wheel-click";

    protected override SceneObject Grip => window;

    public override IEnumerable<Vector2[]> StrokesFor(int steps) =>
        Enumerable.Repeat(new Vector2[] { default, new(0, Math.Sign(steps) * Pitch) }, Math.Abs(steps));

    protected override void OnGrab(Vector2 at)
    {
        base.OnGrab(at);
        (grabbed, grabbedAt, pulled) = (Value, at.Y, 0);
    }

    protected override void OnMove(Vector2 from, Vector2 to)
    {
        var before = pulled;
        pulled = Math.Clamp((to.Y - grabbedAt) / Pitch, -1, 1);
        TurnBy(pulled - before);
    }

    protected override void OnLift(Vector2 at, bool isTap)
    {
        var step = isTap ? -Way(at.Y, beyond: Pitch / 2) : Way(pulled * Pitch, beyond: Slack);
        Send(StepsTo((grabbed + step + Count) % Count));
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        // The chosen line swells with its window.
        if (IsAtRest)
            lines[Value].LocalScale = window.LocalScale;
    }

    protected override void Show() => Arrange(lines, Position);

    /// <summary>Lays the lines round the drum, with the one at this position in the middle.</summary>
    public static void Arrange(SceneObject[] lines, float position)
    {
        for (var i = 0; i < lines.Length; i++)
        {
            var above = MathF.IEEERemainder(position - i, lines.Length);
            var away = MathF.Abs(above);
            lines[i].LocalPosition = new(0, above * Pitch, 0);
            lines[i].LocalScale = new(1 - 0.18f * away);
            lines[i].Alpha = away <= 1 ? 1 - 0.35f * away : Math.Max(0, 0.65f - 2 * (away - 1));
        }
    }

    private static int Way(float height, float beyond) => MathF.Abs(height) > beyond ? Math.Sign(height) : 0;
}
