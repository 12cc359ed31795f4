/*
 * Checks layout, text and scene helpers by running them in a PlayStage. ShapeScene serves three
 * scene names with one Build, and the name changes nothing but the stage size. The tests open it
 * by name, let frames pass so that the parts can do their work, and then read places, texts and
 * sizes. The tests on sorting and on outline copies call their subject directly and need no stage.
 * A stage belongs to one test and is disposed at its end.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.UiKit;

[Scene("Test.Upright"), Scene("Test.Narrow"), Scene("Test.Landscape")]
sealed class ShapeScene : GameDesign
{
    /// <summary>
    /// The scene's registered name picks the size, so a new name falls to 1080 by 1920 unless it
    /// gets a case here.
    /// </summary>
    public override Vector2 StageSize => Attribute.Name switch
    {
        "Test.Narrow" => new(1080, 2340),
        "Test.Landscape" => new(3413, 1920),
        _ => new(1080, 1920),
    };

    protected override void Build()
    {
        Part<SpecialAspectRatioManager>("fit");
        foreach (var alignment in Enum.GetValues<ObjectArrayCreator.AlignmentTypes>())
        {
            // Rows are named after their alignment, which is how the row test finds them ("LEFT",
            // "MIDDLE", "RIGHT").
            var row = Part<ObjectArrayCreator>($"{alignment}");
            (row.numberOfObjects, row.objectDistance, row.alignmentType, row.positionOffset) = (4, 2, alignment, new(0, 7, 0));
            row.objectReference = Group("lamp");
        }
        var text = Part<HowToPlayTextLocalize>("text");
        text.localizeLabel = Label("label", "");
        text.textToLocalize = "Tap # to add # apples, {name}!";
        // The second entry has no symbol and must be passed over, so "never" may not show up. The
        // third is marked as a key, and "Mia" is expected to appear as it stands.
        text.replaceCharacter = [new() { symbolToReplace = "#", text = "3" }, new() { text = "never" }, new() { symbolToReplace = "{name}", text = "Mia", isLocalizeKey = true }];

        // Starts at x = 50; the scrolling test relies on this number for the restart and for both
        // limits.
        var line = Part<ScrollingText>("news", 50);
        line.Object.Add<Label>().Text = "News";
        line.speed = 0.5f;
    }
}

public class LayoutTests
{
    [Theory]
    [InlineData("Test.Upright", false)]
    [InlineData("Test.Narrow", true)]
    [InlineData("Test.Landscape", false)]
    public void An_interface_fits_the_width_of_narrow_screens_only(string scene, bool fitsWidth)
    {
        using var stage = new PlayStage();
        var root = stage.Open(scene).Frames(2).Find<InterfaceRoot>();
        // The scale is compared exactly and is the same for the three shapes, so FitsWidth is what
        // tells the narrow stage apart.
        Assert.Equal((fitsWidth, 1 / 960f), (root.FitsWidth, root.Object.LocalScale.X));
    }

    [Theory]
    [InlineData("LEFT", -8)]
    [InlineData("MIDDLE", -4)]
    [InlineData("RIGHT", 0)]
    public void A_row_of_copies_lies_where_it_is_aligned(string row, int first)
    {
        using var stage = new PlayStage();
        var copies = stage.Open("Test.Upright").Find(row).Children;
        // Undoes the placing: with LEFT the copies lie at -8, -6, -4 and -2, and taking off -8 and
        // halving gives 0 to 3. The cast cuts fractions before the division, so small rounding
        // errors above a place do no harm.
        Assert.Equal([0, 1, 2, 3], copies.Select(copy => (int)(copy.X - first) / 2));
        // Copies take the reference's name and a number from zero, so the fourth is "lamp_3". The
        // height of 7 comes from positionOffset.
        Assert.Equal(("lamp_3", 7), (copies[3].Name, copies[0].Y));
    }

    [Fact]
    public void Signs_in_a_text_are_replaced_everywhere()
    {
        using var stage = new PlayStage();
        Assert.True(stage.Open("Test.Upright").Shows("Tap 3 to add 3 apples, Mia!"));
    }

    [Fact]
    public void A_running_line_starts_again_once_it_has_passed()
    {
        using var stage = new PlayStage();
        var line = stage.Open("Test.Upright").Find("news");
        var width = line.Get<Label>().Width;
        // ToList runs the frames here and now, one per entry; left lazy, the query would move the
        // stage again with each later use of places.
        var places = Enumerable.Range(0, 120).Select(_ => stage.Frames(1).Find("news").X).ToList();
        Assert.Equal(-8, places[1] - places[0], 0.01f);
        // The line turns back near -width - 50, and a step is 8 units, so its lowest place lies
        // within one step of that limit.
        Assert.InRange(places.Min(), -width - 50, -width - 42);
        // An exact 50 shows that the line is put back at its start and doesn't carry over what it
        // overshot.
        Assert.True(places.Count(x => x == 50) > 0);
    }

    [Fact]
    public void Steps_without_an_object_go_on_across_scenes_and_leave_nothing_behind()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Upright");
        var done = false;
        var routine = Coroutiner.StartCoroutine(Run());
        // The scene changes while the routine still waits. Half a second is enough for its 0.4, so
        // done can be true only if the wait outlived the first scene.
        stage.Open("Test.Landscape").Seconds(0.5f);
        Assert.True(done && routine.IsOver);
        // Looks among hidden objects too, as a helper object that was merely hidden would also be
        // a leftover.
        Assert.Null(Finder.Named("Coroutiner", hiddenToo: true));

        IEnumerator<Wait> Run()
        {
            yield return 0.4f;
            done = true;
        }
    }

    [Fact]
    public void The_scene_between_two_scenes_opens_the_next()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Upright");
        // The target has to be stored before the frames run in which the loader reads it.
        StoredSettings.SetText("LoadLevel", "Test.Landscape");
        new SceneObject("loader").Add<LoadingTransitionScript>().isLevelFromStoredSettings = true;
        Assert.Equal("Test.Landscape", stage.Frames(3).SceneName);
    }

    [Fact]
    public void Results_that_wait_survive_the_start_of_a_scene()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Upright");
        new SceneObject("set-up").Add<SetupPendingTextScript>();
        stage.Frames(1);
        // Reads an empty text once the first set-up has run, which gives the second half a known
        // start.
        Assert.Equal("", GameSetting.ReadPendingPost());
        GameSetting.WritePendingPost("a result");
        new SceneObject("set-up").Add<SetupPendingTextScript>();
        stage.Frames(1);
        // The second set-up must keep what was written; the line break at the end is added on the
        // way through storage.
        Assert.Equal("a result\n", GameSetting.ReadPendingPost());
    }

    [Fact]
    public void Points_are_sorted_as_they_are_read()
    {
        Vector2[] points = [new(5, 0), new(9, 10), new(0, 0), new(2, 10)];
        // The higher Y comes first, and within one height the smaller X: both points at 10 precede
        // both at 0.
        Assert.Equal([new(2, 10), new(9, 10), new(0, 0), new(5, 0)], points.Order(new VectorCompareTopDownLeftRight()));
        // 3.9 and 3 count as equal, so a difference in the fraction alone doesn't decide the
        // order.
        Assert.Equal(0, new VectorCompareX().Compare(new(3.9f, 0), new(3, 0)));
    }

    /// <summary>
    /// The counts are extra copies beside the text itself. Outline8 gives 15 at a distance of (1.5,
    /// 1), so the 8 in its name is not the count to expect here.
    /// </summary>
    [Theory]
    [InlineData(LabelEffect.None, 0)]
    [InlineData(LabelEffect.Shadow, 1)]
    [InlineData(LabelEffect.Outline8, 15)]
    public void A_thick_outline_is_built_from_copies(LabelEffect style, int copies) =>
        Assert.Equal(copies, UICustomLabel.Copies(style, new(1.5f, 1)).Count());
}
