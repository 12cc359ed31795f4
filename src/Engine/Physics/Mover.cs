using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using AetherBody = nkast.Aether.Physics2D.Dynamics.Body;
using Point = nkast.Aether.Physics2D.Common.Vector2;

namespace Tolvik.Engine;

/// <summary>
/// One object as the solver sees it: a body, or a wall. Inside, a metre is 100 interface units, since the solver is made
/// for things between 0.1 and 10 m.
/// </summary>
internal sealed class Mover
{
    private const float Metres = Camera.UnitsPerWorld / 100;

    /// <summary>Things below one interface unit are left out: the solver can't hold them.</summary>
    private const float Smallest = 1 / Camera.UnitsPerWorld;

    /// <summary>A longer way than this in one step is a jump: the body pushes nothing on the way.</summary>
    private const float Jump = 2;

    private sealed class Solid(Collider collider, Outline shape)
    {
        public readonly Collider Collider = collider;
        public readonly Outline Shape = shape;
        public readonly List<Fixture> Fixtures = [];
        public int Round;
    }

    private readonly SceneObject thing;
    private readonly List<Solid> solids = [];
    private Vector3 place;
    private float angle;
    private Vector2 velocity;
    private float spin;
    private float mass;
    private bool isCarried;

    public Mover(SceneObject thing, World world)
    {
        this.thing = thing;
        (place, angle) = (thing.Position, thing.WorldAngle);
        Inner = world.CreateBody(Inside(place), float.DegreesToRadians(angle));
    }

    public AetherBody Inner { get; }

    /// <summary>Null for a wall.</summary>
    public Body? Body { get; set; }

    public int Seen { get; set; }

    /// <summary>Gives the body this collider's shape, anew when that changed.</summary>
    public void Take(Collider collider, int round)
    {
        var outline = collider.Outline;
        if (outline.IsEmpty || outline.Bounds.Width < Smallest || outline.Bounds.Height < Smallest)
            return;
        var middle = thing.Position;
        var shape = outline.SeenFrom(new(middle.X, middle.Y), float.DegreesToRadians(thing.WorldAngle), Metres);
        foreach (var known in solids)
            if (known.Collider == collider && known.Shape.IsLike(shape))
            {
                known.Round = round;
                return;
            }
        var solid = new Solid(collider, shape) { Round = round };
        Build(solid);
        solids.Add(solid);
        mass = 0;
    }

    public void DropOldShapes(int round)
    {
        for (var i = solids.Count - 1; i >= 0; i--)
        {
            if (solids[i].Round == round)
                continue;
            foreach (var fixture in solids[i].Fixtures)
                Inner.Remove(fixture);
            solids.RemoveAt(i);
            mass = 0;
        }
    }

    /// <summary>Brings in what code has changed since the last step.</summary>
    public void Before(Vector2 gravity)
    {
        var isHeld = thing.Find<DragPiece>() is { IsHeld: true };
        var type = Body switch
        {
            null or { Kind: BodyKind.Static } => BodyType.Static,
            { Kind: BodyKind.Kinematic } => BodyType.Kinematic,
            _ => isHeld ? BodyType.Kinematic : BodyType.Dynamic,
        };
        if (Inner.BodyType != type)
            (Inner.BodyType, mass) = (type, 0);
        var isMoved = thing.Position != place || thing.WorldAngle != angle;
        (place, angle) = (thing.Position, thing.WorldAngle);
        isCarried = type == BodyType.Kinematic && (isMoved || isHeld);
        if (isCarried)
            Carry();
        else if (isMoved)
        {
            Inner.SetTransform(Inside(place), float.DegreesToRadians(angle));
            Inner.Awake = true;
        }
        if (Body is null)
            return;
        if (isHeld)
            (Body.Velocity, Body.Spin) = (Vector2.Zero, 0);
        else if (!isCarried)
            Drive(Body, gravity);
        Body.Force = Vector2.Zero;
    }

    /// <summary>Takes out what the solver has moved.</summary>
    public void After()
    {
        (velocity, spin) = (Outside(Inner.LinearVelocity), float.RadiansToDegrees(Inner.AngularVelocity));
        if (Body is null || isCarried || Inner.BodyType == BodyType.Static)
            return;
        (Body.Velocity, Body.Spin) = (velocity, spin);
        // If nothing moved, rounding must not move the object either.
        if (!Inner.Awake || Inner.BodyType == BodyType.Kinematic && velocity == Vector2.Zero && spin == 0)
            return;
        thing.Position = new(Outside(Inner.Position), place.Z);
        if (!Body.FreezeRotation)
            thing.WorldAngle = float.RadiansToDegrees(Inner.Rotation);
        (place, angle) = (thing.Position, thing.WorldAngle);
    }

    /// <summary>Moves with a speed that ends where code has put the object, so that it pushes what lies in the way.</summary>
    private void Carry()
    {
        var way = Inside(place) - Inner.Position;
        var turn = MathF.IEEERemainder(float.DegreesToRadians(angle) - Inner.Rotation, MathF.Tau);
        if (way.Length() > Jump)
        {
            Inner.SetTransform(Inside(place), float.DegreesToRadians(angle));
            (way, turn) = (Point.Zero, 0);
        }
        Inner.LinearVelocity = way / GameClock.PhysicsSeconds;
        Inner.AngularVelocity = turn / GameClock.PhysicsSeconds;
    }

    private void Drive(Body body, Vector2 gravity)
    {
        Inner.FixedRotation = body.FreezeRotation;
        Inner.LinearDamping = body.Damping;
        Inner.AngularDamping = body.SpinDamping;
        Inner.IgnoreGravity = body.GravityScale != 1;
        foreach (var solid in solids)
            foreach (var fixture in solid.Fixtures)
                (fixture.Restitution, fixture.Friction) = (body.Bounce, body.Friction);
        if (mass != body.Mass)
            Weigh(body.Mass);
        if (body.Velocity != velocity || body.Spin != spin)
        {
            Inner.LinearVelocity = Inside(body.Velocity);
            Inner.AngularVelocity = float.DegreesToRadians(body.Spin);
        }
        var force = body.Force + (thing.Find<Spring>()?.PullOn(body) ?? Vector2.Zero);
        if (body.GravityScale is not (0 or 1) && Inner.Awake)
            force += gravity * (body.GravityScale * body.Mass);
        if (force != Vector2.Zero)
            Inner.ApplyForce(Inside(force));
    }

    private void Weigh(float wanted)
    {
        mass = wanted;
        Inner.ResetMassData();
        if (solids.Count == 0 || Inner.Mass <= 0)
        {
            Inner.Mass = wanted;
            return;
        }
        var factor = wanted / Inner.Mass;
        foreach (var solid in solids)
            foreach (var fixture in solid.Fixtures)
                fixture.Shape.Density *= factor;
        Inner.ResetMassData();
    }

    private void Build(Solid solid)
    {
        var (a, b, c, d) = solid.Shape.Corners;
        if (!solid.Shape.IsRound)
            Add(Inner.CreatePolygon([ToPoint(a), ToPoint(b), ToPoint(c), ToPoint(d)], 1));
        else
        {
            var radius = solid.Shape.Radius;
            Add(Inner.CreateCircle(radius, 1, ToPoint(a)));
            if (Vector2.Distance(a, b) < 0.01f)
                return;
            var side = Vector2.Normalize(new(a.Y - b.Y, b.X - a.X)) * radius;
            Add(Inner.CreateCircle(radius, 1, ToPoint(b)));
            Add(Inner.CreatePolygon([ToPoint(a - side), ToPoint(b - side), ToPoint(b + side), ToPoint(a + side)], 1));
        }

        void Add(Fixture fixture)
        {
            fixture.Tag = solid.Collider;
            solid.Fixtures.Add(fixture);
        }
    }

    public static Point Inside(Vector2 vector) => ToPoint(vector * Metres);

    private static Point Inside(Vector3 place) => new(place.X * Metres, place.Y * Metres);

    private static Vector2 Outside(Point point) => new(point.X / Metres, point.Y / Metres);

    private static Point ToPoint(Vector2 vector) => new(vector.X, vector.Y);
}
