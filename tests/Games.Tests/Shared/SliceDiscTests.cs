using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class SliceDiscTests() : PieceTests("SliceDisc")
{
    private SliceDisc Cake => The<SliceDisc>("cake");

    [Theory]
    [InlineData(1, 0, -200, 0, 0)]
    [InlineData(2, 0, -10, 200, 1)]
    [InlineData(3, 0, 0, -200, 1)]
    [InlineData(12, 0, 10, 300, 0)]
    [InlineData(12, 0, -10, 300, 11)]
    [InlineData(4, 90, -100, 100, 0)]
    [InlineData(4, 0, 250, 250, -1)]
    public void A_tap_chooses_the_slice_under_it(int slices, float turned, float x, float y, int chosen)
    {
        Cake.Turned(turned).Cut(slices);
        Hand.Tap(Cake.Object.MiddleOnStage + new Vector2(x, y));
        Assert.Equal(chosen, Cake.Slices.ToList().FindIndex(slice => slice.IsChosen));
        Assert.All(Cake.Slices, slice => Assert.Same(slice, Cake.SliceAt(slice.middle.Position)));
        // Up to its cuts, each is found where it is drawn.
        foreach (var side in (float[])[-0.45f, 0.45f])
        {
            var nearCut = Vector3.Transform(200 * Vector3.UnitY, Matrix4x4.CreateRotationZ(side * MathF.Tau / slices));
            Assert.All(Cake.Slices, slice => Assert.Same(slice, Cake.SliceAt(slice.top.Object.ToWorld(nearCut))));
        }
    }

    [Fact]
    public void Slices_are_chosen_and_given_back()
    {
        Hand.Choose(Cake, 6).Choose(Cake, 2).Seconds(1);
        Assert.True(Stage.Shows(Sums.Write("2/8")));
        Assert.Equal([true, true, false], Cake.Slices.Take(3).Select(slice => slice.Object.LocalPosition != default));
    }

    [Fact]
    public void A_tap_near_the_middle_may_tremble_over_a_cut()
    {
        Cake.Cut(6);
        var middle = Cake.Object.MiddleOnStage;
        Hand.Drag(middle + new Vector2(10, 4), middle + new Vector2(-10, -4));
        Assert.Equal([1], Cake.Slices.Index().Where(slice => slice.Item.IsChosen).Select(slice => slice.Index));
    }

    [Fact]
    public void A_double_tap_chooses_one_slice_and_quick_taps_choose_neighbours_too()
    {
        Cake.Cut(12);
        foreach (var slice in Cake.Slices.Take(2))
            Stage.TapQuickly(Vector2.Lerp(Cake.Object.MiddleOnStage, slice.middle.MiddleOnStage, 0.4f));
        Assert.Equal([0, 1], Cake.Slices.Index().Where(slice => slice.Item.IsChosen).Select(slice => slice.Index));
    }

    [Fact]
    public void A_finger_that_slid_away_and_one_under_the_lock_choose_nothing()
    {
        Hand.Drag(Cake.Slices[4].middle, Cake.Slices[6].middle).Press(Cake.Slices[5].middle);
        Cake.IsLocked = true;
        Hand.Release().Touch(Cake.Slices[0]).Seconds(1);
        Assert.Equal("3/8", $"{Cake.Chosen}");
        Assert.All(Cake.Slices, slice => Assert.Equal(1, slice.Object.LocalScale.X));
    }

    [Fact]
    public void A_copy_is_cut_by_its_own_taps()
    {
        var pizza = The<SliceDisc>("right pizza");
        var copy = pizza.Object.Copy().Get<SliceDisc>().At(-260, -560);
        Stage.Find("left pizza").Hide();
        copy.Touched.Set(_ => copy.Cut(copy.Slices.Count + 1));
        Hand.Touch(copy.Slices[0]).Touch(copy.Slices[2]);
        Assert.Equal((5, 3), (copy.Object.AllInChildren<DiscSlice>().Count(), pizza.Object.AllInChildren<DiscSlice>().Count()));
    }
}
