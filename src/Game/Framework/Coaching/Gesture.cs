using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>
/// One move, as a <see cref="ShowingHand"/> shows it. Where the child has a choice, name all of it: the hand then passes over
/// everything and picks nothing, neither right nor wrong.
/// </summary>
public sealed class Gesture
{
    /// <summary>How far from a row of pieces a ghost appears, so that it belongs to none of them.</summary>
    private const float Clearance = 190;

    private readonly Func<ShowingHand, IEnumerator<Wait>> steps;

    private Gesture(Func<ShowingHand, IEnumerator<Wait>> steps) => this.steps = steps;

    public static Gesture Tap(SceneObject thing) => Hold(thing, 0.2f);

    public static Gesture Hold(SceneObject thing, float seconds = 1.6f) => Stroke(thing, seconds, _ => default);

    /// <summary>Passes over all of these and taps none.</summary>
    public static Gesture Choose(params IEnumerable<SceneObject> choices) => new(hand => hand.PassOver([.. choices]));

    /// <summary>Goes along with a thing that moves. It doesn't tap, as another may be the right one.</summary>
    public static Gesture GoAlong(SceneObject thing) => new(hand => hand.GoAlong(thing));

    /// <summary>Presses and moves this far: a swipe, a lever, a wheel.</summary>
    public static Gesture Slide(SceneObject thing, float x, float y) => Stroke(thing, 0.9f, part => new Vector2(x, y) * Ease.InOut(part));

    /// <summary>A swipe that is quick enough for a game which takes no slow one. In an example the thing goes with the hand.</summary>
    public static Gesture Flick(SceneObject thing, float x, float y) => new(hand => RunFlick(hand, thing, new(x, y)));

    /// <summary>Presses and moves to both sides and back, so that it stops at no value.</summary>
    public static Gesture Sway(SceneObject thing, float x, float y) =>
        Stroke(thing, 2.2f, part => new Vector2(x, y) * MathF.Sin(part * MathF.Tau));

    /// <summary>Goes once round, clockwise, at this distance from the middle.</summary>
    public static Gesture Turn(SceneObject knob, float radius) =>
        Stroke(knob, 2, part => radius * new Vector2(MathF.Sin(part * MathF.Tau), MathF.Cos(part * MathF.Tau)));

    /// <summary>Turns the knob a little both ways and back, so that it points to neither.</summary>
    public static Gesture Rock(SceneObject knob, float radius) => Stroke(knob, 2.4f, part =>
    {
        var (sin, cos) = MathF.SinCos(MathF.Sin(part * MathF.Tau));
        return radius * new Vector2(sin, cos);
    });

    public static Gesture Drag(SceneObject piece, SceneObject target) => Drag([piece], [target]);

    /// <summary>Passes over the pieces and carries a blank ghost to the target. Over several targets it never lets go.</summary>
    public static Gesture Drag(IEnumerable<SceneObject> pieces, IEnumerable<SceneObject> targets) =>
        new(hand => RunDrag(hand, [.. pieces], [.. targets]));

    /// <summary>Presses on the first and draws through the others without letting go.</summary>
    public static Gesture Trace(params IEnumerable<SceneObject> things) => new(hand => RunTrace(hand, [.. things]));

    public Gesture Then(Gesture next) => new(hand => RunBoth(hand, this, next));

    /// <summary>This until there is an answer, and from then on a tap on GO.</summary>
    public Gesture Until(GoButton go) => go.State == GoState.Ready ? Tap(go.Object) : this;

    /// <summary>For an example: after the move these hidden things pop in, until the example begins again.</summary>
    public Gesture Shows(params SceneObject[] things) => Then(new(hand => hand.Switch(things, on: true)));

    /// <summary>For an example: after the move these are gone, until the example begins again.</summary>
    public Gesture Hides(params SceneObject[] things) => Then(new(hand => hand.Switch(things, on: false)));

    internal IEnumerator<Wait> ShownBy(ShowingHand hand) => steps(hand);

    private static Gesture Stroke(SceneObject thing, float seconds, Func<float, Vector2> way) =>
        new(hand => RunStroke(hand, thing, seconds, way));

    private static IEnumerator<Wait> RunStroke(ShowingHand hand, SceneObject thing, float seconds, Func<float, Vector2> way)
    {
        yield return Wait.For(hand.GoTo(hand.PlaceOf(thing) + way(0)));
        yield return Wait.For(hand.Press());
        var middle = hand.PlaceOf(thing);
        yield return Wait.For(hand.Follow(seconds, part => middle + way(part)));
        yield return Wait.For(hand.LetGo());
    }

    private static IEnumerator<Wait> RunFlick(ShowingHand hand, SceneObject thing, Vector2 way)
    {
        yield return Wait.For(hand.GoTo(hand.PlaceOf(thing)));
        yield return Wait.For(hand.Press());
        if (hand.isExample)
            hand.Take(thing, isNamed: true);
        yield return Wait.For(hand.GoTo(hand.PlaceOf(thing) + way, 0.25f));
        yield return Wait.For(hand.LetGo());
    }

    private static IEnumerator<Wait> RunTrace(ShowingHand hand, SceneObject[] things)
    {
        yield return Wait.For(hand.GoTo(hand.PlaceOf(things[0])));
        yield return Wait.For(hand.Press());
        foreach (var thing in things[1..])
            yield return Wait.For(hand.GoTo(hand.PlaceOf(thing)));
        yield return Wait.For(hand.LetGo());
    }

    private static IEnumerator<Wait> RunDrag(ShowingHand hand, SceneObject[] pieces, SceneObject[] targets)
    {
        if (pieces.Length == 0 || targets.Length == 0)
            yield break;
        var start = Middle(pieces);
        if (pieces.Length > 1)
        {
            yield return Wait.For(hand.PassOver(pieces));
            var way = Middle(targets) - start;
            start += way * Math.Min(0.5f, Clearance / Math.Max(1, way.Length()));
        }
        yield return Wait.For(hand.GoTo(start));
        yield return Wait.For(hand.Press());
        hand.Take(pieces[0], isNamed: pieces.Length == 1);
        yield return Wait.For(hand.GoTo(hand.PlaceOf(targets[0]), 0.9f));
        if (targets.Length == 1)
            yield return Wait.For(hand.LetGo());
        else
        {
            yield return Wait.For(hand.PassOver(targets));
            yield return Wait.For(hand.GoTo(start, 0.7f));
        }

        Vector2 Middle(SceneObject[] things) => things.Aggregate(Vector2.Zero, (sum, thing) => sum + hand.PlaceOf(thing)) / things.Length;
    }

    private static IEnumerator<Wait> RunBoth(ShowingHand hand, Gesture first, Gesture second)
    {
        yield return Wait.For(first.steps(hand));
        yield return Wait.For(second.steps(hand));
    }
}
