using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>
/// Something in a film. It is unseen until it comes. Each verb begins at the film's present moment and takes none of its
/// time, so what is written one below the other happens together.
/// </summary>
public sealed class Actor
{
    internal const float Quick = 0.4f, Calm = 0.9f;

    private readonly Reel reel;
    private readonly Curve x, y, angle, alpha, size = new(1), length = new(1), lift = new(0), swell = new(1);
    private readonly Curve mood = new((int)Mood.Happy);
    private Curve[]? color;
    private float bobbing;

    internal Actor(Reel reel, Widget face, bool isShown)
    {
        (this.reel, Face) = (reel, face);
        (x, y) = (new(face.Object.X), new(face.Object.Y));
        (angle, alpha) = (new(face.Object.Angle), new(isShown ? 1 : 0));
        reel.Actors.Add(this);
    }

    public Widget Face { get; }

    /// <summary>Where it stands at the present moment, or is going to.</summary>
    public Vector2 Place => new(x.GoalAt(Now), y.GoalAt(Now));

    internal bool IsThere => alpha.GoalAt(Now) > 0;

    private float Now => reel.Now;

    /// <summary>Pops in.</summary>
    public Actor Come()
    {
        var whole = size.GoalAt(Now);
        size.To(whole * 0.3f, Now, 0);
        size.To(whole, Now, Quick, Ease.BackOut);
        return Fade(1, Quick / 2);
    }

    /// <summary>Comes to its place from so far away.</summary>
    public Actor ComeFrom(float right, float up, float seconds = Calm)
    {
        var place = Place;
        return MoveBy(right, up, 0).MoveTo(place.X, place.Y, seconds).Fade(1);
    }

    /// <summary>Comes by growing along its length: a line is drawn.</summary>
    public Actor Draw(float seconds = Calm) => Stretch(0, 0).Stretch(1, seconds).Fade(1, 0);

    public Actor Go() => Fade(0);

    /// <summary>Moves so far away, and is gone when it gets there.</summary>
    public Actor GoBy(float right, float up, float seconds = Calm)
    {
        alpha.To(0, Now + seconds * 0.7f, seconds * 0.3f);
        return MoveBy(right, up, seconds);
    }

    /// <summary>1 is plain to see, 0.3 stands back, 0 is gone.</summary>
    public Actor Fade(float to, float seconds = Quick) => Change(alpha, to, seconds);

    public Actor MoveTo(float toX, float toY, float seconds = Calm) => Change(x, toX, seconds).Change(y, toY, seconds);

    public Actor MoveBy(float right, float up, float seconds = Calm) => MoveTo(Place.X + right, Place.Y + up, seconds);

    /// <summary>1 is the size that it was placed in.</summary>
    public Actor Resize(float to, float seconds = Calm) => Change(size, to, seconds);

    /// <summary>Its width alone; at −1 it looks the other way.</summary>
    public Actor Stretch(float to, float seconds = Calm) => Change(length, to, seconds);

    /// <summary>Degrees, anticlockwise.</summary>
    public Actor TurnTo(float degrees, float seconds = Calm) => Change(angle, degrees, seconds);

    /// <summary>Up and down again; beside a move it makes an arc.</summary>
    public Actor Hop(float height = 70, float seconds = 0.5f)
    {
        lift.To(height, Now, seconds / 2, Ease.Out);
        lift.To(0, Now + seconds / 2, seconds / 2, Ease.In);
        return this;
    }

    /// <summary>Swells and sinks back: look here.</summary>
    public Actor Pulse()
    {
        swell.To(1.25f, Now, Quick * 0.7f);
        swell.To(1, Now + Quick * 0.7f, Quick);
        return this;
    }

    /// <summary>Floats up and down all the time.</summary>
    public Actor Bobbing(float height = 10)
    {
        bobbing = height;
        return this;
    }

    /// <summary>Gives a box, a dot, a line or a piece of what was cut another colour.</summary>
    public Actor Paint(Color to, float seconds = Quick)
    {
        color ??= [new(Face.Color.R), new(Face.Color.G), new(Face.Color.B)];
        return Change(color[0], to.R, seconds).Change(color[1], to.G, seconds).Change(color[2], to.B, seconds);
    }

    /// <summary>The face of a character, from now on.</summary>
    public Actor Feel(Mood to) => Change(mood, (int)to, 0);

    internal Mood MoodAt(float time) => (Mood)(int)mood.At(time);

    internal void ShowAt(float time)
    {
        var (thing, seen) = (Face.Object, alpha.At(time));
        thing.Active = seen > 0;
        if (seen <= 0)
            return;
        var (across, scale) = (x.At(time), size.At(time) * swell.At(time));
        thing.LocalPosition = new(across, y.At(time) + lift.At(time) + bobbing * MathF.Sin(time * 2 + across / 200), 0);
        thing.LocalScale = new(scale * length.At(time), scale, 1);
        thing.Angle = angle.At(time);
        Face.Color = color is null ? Face.Color.WithAlpha(seen) : new(color[0].At(time), color[1].At(time), color[2].At(time), seen);
    }

    private Actor Change(Curve curve, float to, float seconds)
    {
        curve.To(to, Now, seconds);
        return this;
    }

    /// <summary>Lets it do something so much later than the present moment.</summary>
    internal void After(float seconds, Action act)
    {
        var now = Now;
        reel.Now += seconds;
        act();
        reel.Now = now;
    }
}

/// <summary>What several actors do. Pick some with a range: <c>ducks[3..].Go()</c>.</summary>
public static class Actors
{
    /// <summary>Does something with each actor, one after the other.</summary>
    /// <param name="apart">Seconds from one to the next.</param>
    public static Actor[] Each(this Actor[] actors, Action<Actor> act, float apart = 0)
    {
        foreach (var (i, actor) in actors.Index())
            actor.After(i * apart, () => act(actor));
        return actors;
    }

    /// <summary>They pop in as a wave, within half a second.</summary>
    public static Actor[] Come(this Actor[] actors) => actors.Each(actor => actor.Come(), Math.Min(0.1f, 0.5f / actors.Length));

    public static Actor[] Go(this Actor[] actors) => actors.Each(actor => actor.Go());

    public static Actor[] Pulse(this Actor[] actors) => actors.Each(actor => actor.Pulse());

    /// <summary>Each to its place: this is how things are grouped, shared out and lined up.</summary>
    public static Actor[] MoveTo(this Actor[] actors, IReadOnlyList<Vector2> places, float apart = 0) =>
        actors.Each(actor =>
        {
            var place = places[Array.IndexOf(actors, actor)];
            actor.MoveTo(place.X, place.Y);
        }, apart);
}
