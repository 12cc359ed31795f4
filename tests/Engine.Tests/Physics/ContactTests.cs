using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests;

[Scene("Test.Contacts")]
public sealed class ContactScene : SceneDesign
{
    protected override void Build()
    {
        Part<BoxCollider>("Port A", -300).Object.Add<ContactProbe>();
        Part<BoxCollider>("Port B", 300);
        Part<BoxCollider>("piece", 0, 600).Object.Add<ContactProbe>();
    }
}

public sealed class ContactProbe : Behaviour, IContacted
{
    public static readonly Shared<List<string>> Heard = new(() => []);

    public Action<Collider>? whenMet;

    public void OnContactBegin(Collider own, Collider other)
    {
        Heard.Value.Add($"{own.Name} +{other.Name}");
        whenMet?.Invoke(other);
    }

    public void OnContactEnd(Collider own, Collider other) => Heard.Value.Add($"{own.Name} -{other.Name}");

    public static string Take()
    {
        var text = string.Join(", ", Heard.Value);
        Heard.Value.Clear();
        return text;
    }
}

public sealed class ContactTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Contacts");
    private readonly SceneObject portA, portB, piece;

    public ContactTests() => (portA, portB, piece) = (stage.Find("Port A"), stage.Find("Port B"), stage.Find("piece"));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Both_objects_hear_of_an_overlap_whatever_moves_the_piece()
    {
        piece.MoveTo(-300, 40, 0.1f);
        stage.Frames(10);
        Assert.Equal("Port A +piece, piece +Port A", ContactProbe.Take());
        piece.LocalPosition = new(300, 0, 0);
        stage.Frames(2);
        Assert.Equal("Port A -piece, piece -Port A, piece +Port B", ContactProbe.Take());
        stage.Frames(20);
        Assert.Equal("", ContactProbe.Take());
    }

    [Fact]
    public void Taking_the_piece_inside_the_handler_ends_nothing()
    {
        piece.Get<ContactProbe>().whenMet = port => piece.SetParent(port.Object, Keep.World);
        piece.LocalPosition = new(-300, 30, 0);
        stage.Frames(20);
        Assert.Same(portA, piece.Parent);
        Assert.Equal("Port A +piece, piece +Port A", ContactProbe.Take());
    }

    [Fact]
    public void A_piece_that_is_locked_by_the_first_port_never_meets_the_second()
    {
        portB.LocalPosition = new(-220, 0, 0);
        piece.Get<ContactProbe>().whenMet = _ => piece.Get<BoxCollider>().Enabled = false;
        piece.LocalPosition = new(-260, 0, 0);
        stage.Frames(5);
        Assert.Equal("Port A +piece, piece +Port A, Port A -piece, piece -Port A", string.Join(", ", ContactProbe.Take().Split(", ").Where(text => text.Contains("piece"))));
    }

    [Theory]
    [InlineData("disable", "Port A -piece, piece -Port A")]
    [InlineData("hide", "Port A -piece")]
    [InlineData("destroy", "Port A -piece")]
    [InlineData("shrink", "Port A -piece, piece -Port A")]
    public void A_contact_ends_when_one_of_them_is_gone(string how, string heard)
    {
        piece.LocalPosition = portA.LocalPosition;
        stage.Frames(3);
        ContactProbe.Take();
        switch (how)
        {
            case "disable": piece.Get<BoxCollider>().Enabled = false; break;
            case "hide": piece.Hide(); break;
            case "destroy": piece.Destroy(); break;
            case "shrink": piece.LocalScale = Vector3.Zero; break;
        }
        stage.Frames(4);
        Assert.Equal(heard, ContactProbe.Take());
    }

    [Fact]
    public void One_piece_can_be_brought_up_to_date_before_the_next_step()
    {
        stage.Frames(3);
        piece.LocalPosition = portA.LocalPosition;
        var other = portB.Add<ContactProbe>();
        new SceneObject("stranger", portB).Add<BoxCollider>();
        stage.Game.Physics.BringUpToDate(piece);
        Assert.Equal("Port A +piece, piece +Port A", ContactProbe.Take());
        stage.Frames(2);
        Assert.Equal("Port B +stranger", ContactProbe.Take());
    }

    [Fact]
    public void A_dragged_piece_knows_what_it_touches_when_it_is_let_go()
    {
        piece.Add<DragPiece>().Released.Add(() => ContactProbe.Heard.Value.Add("released"));
        stage.Press(piece);
        // Thrown: the finger arrives and lifts in one frame, before any physics step.
        stage.Game.Frame(new() { Mouse = stage.PlaceOf(portA) });
        Assert.Equal("Port A +piece, piece +Port A, released", ContactProbe.Take());
    }

    [Theory]
    // Boxes of 100 × 100, circles of radius 50 and capsules of 50 × 100, the second one at a place, turned and scaled.
    [InlineData("box", "box", 99, 99, 0, 1, true)]
    [InlineData("box", "box", 100, 0, 0, 1, false)]
    [InlineData("box", "box", 0, 0, 0, 1, true)]
    [InlineData("box", "box", 119, 0, 45, 1, true)]
    [InlineData("box", "box", 122, 0, 45, 1, false)]
    [InlineData("box", "box", 149, 0, 0, 2, true)]
    [InlineData("box", "circle", 84, 84, 0, 1, true)]
    [InlineData("box", "circle", 86, 86, 0, 1, false)]
    [InlineData("box", "circle", 10, 10, 0, 0.1, true)]
    [InlineData("circle", "circle", 70, 70, 0, 1, true)]
    [InlineData("circle", "circle", 71, 71, 0, 1, false)]
    [InlineData("circle", "box", 0, 0, 0, 5, true)]
    [InlineData("box", "capsule", 74, 0, 0, 1, true)]
    [InlineData("box", "capsule", 76, 0, 0, 1, false)]
    [InlineData("box", "capsule", 99, 0, 90, 1, true)]
    [InlineData("capsule", "capsule", 49, 20, 0, 1, true)]
    [InlineData("capsule", "capsule", 0, 74, 90, 1, true)]
    [InlineData("capsule", "capsule", 0, 76, 90, 1, false)]
    public void Shapes_overlap_as_they_are_seen(string one, string other, float x, float y, float angle, float scale, bool overlap)
    {
        var (first, second) = (Make(one), Make(other));
        second.Object.LocalPosition = new(x, y, 0);
        second.Object.Angle = angle;
        second.Object.LocalScale = new(scale);
        Assert.Equal(overlap, Outline.Overlap(first.Outline, second.Outline));
        Assert.Equal(overlap, Outline.Overlap(second.Outline, first.Outline));

        Collider Make(string kind)
        {
            var thing = new SceneObject(kind, portA.Parent);
            return kind switch { "box" => thing.Add<BoxCollider>(), "circle" => thing.Add<CircleCollider>(), _ => thing.Add<CapsuleCollider>() };
        }
    }

    [Fact]
    public void Points_circles_and_rays_find_colliders()
    {
        var round = new SceneObject("round", portA) { LocalPosition = new(90, 0, 0) }.Add<CircleCollider>();
        var at = portA.Position + new Vector3(30, 0, 0) / 960;
        Assert.Equal("Port A", Assert.Single(Physics.At(at)).Name);
        Assert.Equal("round Port A", string.Join(' ', Physics.At(at + new Vector3(0.015f, 0, 0)).Select(found => found.Name)));
        Assert.Equal(3, Physics.Within(Vector3.Zero, 251 / 960f).Count);
        var hit = Physics.Ray(portB.Position, -Vector3.UnitX, 1)!.Value;
        Assert.Equal(("Port B", 0f), (hit.Collider.Name, hit.Distance));
        portB.Get<BoxCollider>().Enabled = false;
        hit = Physics.Ray(portB.Position, -Vector3.UnitX, 1)!.Value;
        Assert.Same(round, hit.Collider);
        Assert.Equal(460 / 960f, hit.Distance, 0.0001f);
        Assert.Null(Physics.Ray(portB.Position, -Vector3.UnitX, 0.4f));
    }

    [Fact]
    public void Contacts_that_stay_leave_no_garbage()
    {
        for (var i = 0; i < 300; i++)
        {
            var thing = new SceneObject($"{i}", portA) { LocalPosition = new(i % 20 * 60, i / 20 * 60, 0) };
            thing.Add<BoxCollider>();
            thing.Add<ContactProbe>();
        }
        stage.Frames(200);
        Garbage.IsNotLeftBy(() =>
        {
            for (var i = 0; i < 100; i++)
                stage.Game.Physics.Step();
        });
    }
}
