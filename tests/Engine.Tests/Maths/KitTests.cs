using System.Numerics;

namespace Tolvik.Engine.Tests.Maths;

public class KitTests
{
    [Theory]
    [InlineData(350, 10, 360)]
    [InlineData(10, 350, 0)]
    [InlineData(-170, 170, -180)]
    [InlineData(20, 800, 50)]
    public void Angles_meet_the_short_way_round(float from, float to, float halfWay) => Assert.Equal(halfWay, Kit.LerpAngle(from, to, 0.5f));

    [Fact]
    public void A_path_goes_through_its_points_without_a_corner()
    {
        Vector3[] points = [new(0, 0, 0), new(300, 400, 0), new(-200, 700, 0), new(0, 1200, 0), new(400, 1300, 0)];
        Assert.Equal([points[0], .. points, points[^1]], Enumerable.Range(-1, 7).Select(i => Kit.OnPath(points, i / 4f)));
        var steps = Enumerable.Range(0, 1000).Select(i => Vector3.Normalize(Kit.OnPath(points, (i + 1) / 1000f) - Kit.OnPath(points, i / 1000f))).ToArray();
        Assert.All(steps.Zip(steps[1..]), pair => Assert.True(Vector3.Dot(pair.First, pair.Second) > 0.99f));
    }
}
