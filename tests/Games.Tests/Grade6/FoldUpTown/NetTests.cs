using System.Numerics;
using Tolvik.Games.Grade6.FoldUpTown;

namespace Tolvik.Games.Tests.Grade6;

public class NetTests
{
    public static TheoryData<string> AllNets => [.. Buildings.All.SelectMany(nets => nets).Select(net => net.Name)];

    /// <summary>In the flat net a point inside one face lies in no other: it can be cut out of one sheet.</summary>
    [Theory]
    [MemberData(nameof(AllNets))]
    public void A_net_lies_flat_in_one_piece_and_closes_without_a_gap(string name)
    {
        var net = Buildings.Find(name)!;
        Vector3[][] flat = net.Outlines(0), closed = net.Outlines(1);
        Assert.All(flat.SelectMany(face => face), corner => Assert.Equal(flat[0][0].Z, corner.Z, 0.1f));
        Assert.All(flat.Index(), face => Assert.All(
            face.Item.Select(corner => Vector3.Lerp(Solid.Middle(face.Item), corner, 0.95f)).Append(Solid.Middle(face.Item)),
            point => Assert.Single(flat, other => Holds(other, point))));
        var size = flat.SelectMany(face => face).Aggregate(Vector3.Max) * 2;
        Assert.True(size is { X: < 830, Y: < 830 }, $"{size} is too large for the tray");
        // Every corner of the solid is where three faces or more meet.
        Assert.All(closed.SelectMany(face => face), corner =>
            Assert.True(closed.Count(face => face.Any(other => Vector3.Distance(corner, other) < 0.1f)) >= 3));
    }

    [Fact]
    public void Of_each_solid_every_net_is_cut_in_another_way() => Assert.All(Buildings.All, nets =>
        Assert.Equal(Buildings.NetsOfEach, nets.DistinctBy(WrongNets.Look).Count()));

    /// <summary>Cube, tower and box are told apart by their squares. With an end that is nearly one, the box is a tower that lies.</summary>
    [Fact]
    public void A_face_of_a_box_is_a_square_or_plainly_none() => Assert.All(
        Buildings.Families[0].SelectMany(nets => nets[0].Shape.Faces),
        face =>
        {
            float[] sides = [Vector3.Distance(face[0], face[1]), Vector3.Distance(face[1], face[2])];
            Assert.False(sides.Max() / sides.Min() is > 1.01f and < 1.4f, $"{sides[0]} by {sides[1]} is nearly a square");
        });

    /// <summary>They have as many faces of each kind as the right one, so counting them tells nothing.</summary>
    [Theory]
    [MemberData(nameof(AllNets))]
    public void A_wrong_net_looks_whole_but_leaves_a_gap(string name)
    {
        var net = Buildings.Find(name)!;
        Net[] wrong = [.. WrongNets.Of(net)], right = Buildings.All.First(nets => nets.Contains(net));
        Assert.True(wrong.Length >= 2, $"{wrong.Length} wrong nets");
        Assert.Empty(wrong.Select(WrongNets.Look).Intersect(right.Select(WrongNets.Look)));
        Assert.All(wrong, each =>
        {
            var flat = each.Outlines(0);
            Assert.All(flat, face => Assert.Single(flat, other => Holds(other, Solid.Middle(face))));
            Assert.Equal(Sizes(net), Sizes(each));
            Assert.False(each.FoldsInto(net));
            // It shows why: something stands ajar.
            Assert.Contains(Enumerable.Range(0, flat.Length), face => each.IsInTheWay(face));
        });

        static IEnumerable<float> Sizes(Net net) => net.Outlines(0)
            .Select(face => MathF.Round(face.Sum(corner => Vector3.Distance(corner, Solid.Middle(face))))).Order();
    }

    [Theory]
    [InlineData("")]
    [InlineData("Sphere0")]
    [InlineData("Cube5")]
    [InlineData("Cube0,")]
    [InlineData("Cube0,Cube1,Tower0")]
    public void A_question_without_one_or_two_known_nets_is_refused(string text) =>
        Assert.Throws<FormatException>(() => NetQuestion.Read(text));

    /// <summary>Where two cubes are asked, either net fits either. Nothing else that is offered fits.</summary>
    [Theory]
    [InlineData("Cube0,Cube1", 2, 2, 0)]
    [InlineData("Cube0", 1, 1, 0)]
    [InlineData("Spire2", 4, 1, 0)]
    [InlineData("Cube0", 3, 1, 2)]
    [InlineData("SquarePyramid3", 5, 1, 2)]
    public void Only_the_right_nets_fold_into_the_building(string text, int level, int right, int ofTheSameSolid)
    {
        var question = NetQuestion.Read(text);
        for (var seed = 0; seed < 200; seed++)
        {
            var offers = question.Deal(level, new(seed));
            Assert.Equal((3, right, right + ofTheSameSolid), (
                offers.DistinctBy(WrongNets.Look).Count(), offers.Count(net => net.FoldsInto(question.Buildings[0])),
                offers.Count(net => net.Solid == question.Buildings[0].Solid)));
        }
    }

    /// <summary>Always the one with the most faces, the largest, the most regular, or their opposites.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Habits_that_do_not_fold_the_nets_seldom_win(int level)
    {
        var dice = new Random(4);
        var asked = new NetsQuestions().MakeMany(level, seed: 3, count: 400)
            .Select(question => (question, Offers: question.Deal(level, dice))).ToArray();
        Func<Net, int>[] habits = [net => net.Parents.Length, WrongNets.Size, WrongNets.Irregularity];
        Assert.All(habits, habit =>
        {
            Assert.InRange(Share(offers => offers.MaxBy(habit)!), 0, 0.5);
            Assert.InRange(Share(offers => offers.MinBy(habit)!), 0, 0.5);
        });

        double Share(Func<Net[], Net> pick) =>
            asked.Count(round => pick(round.Offers).FoldsInto(round.question.Buildings[0])) / (double)asked.Length;
    }

    private static bool Holds(Vector3[] face, Vector3 point)
    {
        var sides = face.Select((corner, i) => Cross(face[(i + 1) % face.Length] - corner, point - corner)).ToArray();
        return sides.All(side => side > 0) || sides.All(side => side < 0);

        static float Cross(Vector3 a, Vector3 b) => a.X * b.Y - a.Y * b.X;
    }
}
