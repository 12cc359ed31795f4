using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>Solid things fall, bounce and push each other. Fingers may take them, and a basket counts what is in it.</summary>
[Template("Gallery/Physics")]
sealed class PhysicsPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Classroom(), "Physics", "Throw the balls into the basket!");
        Wall("left wall", -590, 0, 100, 3000);
        Wall("right wall", 590, 0, 100, 3000);
        Wall("floor", 0, -760, 1400, 100);
        Plank(-290, 290, -18);
        Plank(250, 20, 16);

        var basket = Image("basket", "basket", 330, -590, 300);
        Wall("rim", 205, -600, 20, 190);
        Wall("rim", 455, -600, 20, 190);
        var room = basket.Object.Add<BoxCollider>();
        room.Size = new(200, 150);
        var counter = basket.Object.Add<Basket>();
        counter.number = Text("number", "0", 330, -420, Letters.Golden, 300);

        // A lamp on a spring: pull it.
        var hook = Group("hook", 330, 730);
        var rope = Sprite("rope", Look.Line(100, 14)).Tinted(Tint.Brown.Lower).Object.Add<Rope>();
        var lamp = Solid("lamp", "light-bulb", 330, 400, 150, new CircleCollider { Radius = 60 });
        var spring = lamp.Object.Add<Spring>();
        (spring.To, spring.Length, spring.Frequency, spring.Damping) = (hook, 0.2f, 1.5f, 0.1f);
        (rope.line, rope.from, rope.to) = (rope.Object.Find<Sprite>()!, hook, lamp.Object);

        var balls = Part<BallBox>("balls", -330, 540);
        balls.kinds = [.. ((string[])["football", "basketball", "volleyball", "baseball"]).Select(kind => Solid(kind, kind, 0, 0, 120, new CircleCollider { Radius = 54 }).Hidden().Object)];
        Button("more", -330, 600, Look.Orange, "BALL!", 340).Calls(balls.Drop);
    }

    /// <summary>A solid collider without a body stays where it is.</summary>
    private BoxCollider Wall(string name, float x, float y, float width, float height)
    {
        var wall = Part<BoxCollider>(name, x, y);
        (wall.Size, wall.IsTrigger) = (new(width, height), false);
        return wall;
    }

    private void Plank(float x, float y, float angle)
    {
        Sprite("plank", Look.Rounded(480, 44, 22), x, y).Tinted(Tint.Orange.Lower).Turned(angle);
        Wall("plank edge", x, y, 480, 44).Turned(angle);
    }

    private Body Solid(string name, string picture, float x, float y, int size, Collider shape)
    {
        var sprite = Image(name, picture, x, y, size);
        shape.IsTrigger = false;
        sprite.Object.Add(shape);
        sprite.Object.Add<DragPiece>();
        var body = sprite.Object.Add<Body>();
        (body.GravityScale, body.Bounce) = (0.25f, 0.5f);
        return body;
    }
}

/// <summary>A line between two things is a picture with its beginning on one of them, as long as the way to the other.</summary>
sealed class Rope : Behaviour
{
    public Sprite line;
    public SceneObject from, to;

    protected override void LateUpdate()
    {
        var way = to.LocalPosition - from.LocalPosition;
        line.Pivot = new(0, 0.5f);
        line.Width = (int)way.Length();
        Object.LocalPosition = from.LocalPosition;
        Object.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }
}

sealed class BallBox : Behaviour
{
    public SceneObject[] kinds;

    private readonly Queue<SceneObject> balls = new();

    protected override void Start()
    {
        for (var i = 0; i < 4; i++)
            After(i * 0.5f, Drop);
    }

    public void Drop()
    {
        var ball = GameRandom.Pick(kinds).Copy(Object);
        ball.LocalPosition = new(GameRandom.Range(-60f, 60f), -120, 0);
        ball.Show();
        balls.Enqueue(ball);
        if (balls.Count > 12)
            balls.Dequeue().Destroy();
    }
}

sealed class Basket : Behaviour, IContacted
{
    public Label number;

    private int balls;

    public void OnContactBegin(Collider own, Collider other) => Count(other, 1);

    public void OnContactEnd(Collider own, Collider other) => Count(other, -1);

    private void Count(Collider other, int change)
    {
        if (!other.Object.Has<Body>())
            return;
        balls += change;
        number.Text = $"{balls}";
        if (change > 0)
            Object.Need<AudioSource>().PlayOneShot(Resources.Sound("count"));
    }
}
