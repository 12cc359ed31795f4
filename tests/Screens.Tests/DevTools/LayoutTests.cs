/*
 * Checks four developer tools that arrange or copy scene objects: a row, a replacement of objects,
 * a copy of fields and a grid. The tests work as a user would, setting the input fields as text
 * and pressing the buttons, and then compare places, names, depths or labels with values worked
 * out here. They also repeat a step when there is nothing left to work on, which must not end in
 * an error.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

public sealed class LayoutTests : IDisposable
{
    private readonly PlayStage stage = new(settings: new Dictionary<string, string> { ["development"] = "true" });

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_row_is_spaced_turned_round_and_lifted()
    {
        Open("Tool.Row");
        var row = stage.Find("row");
        // A copy in the first order, which stays as it is when the row itself is turned round.
        SceneObject[] cards = [.. row.Children];
        cards[2].Hide();
        stage.Tap("Space out");
        // The hidden third card keeps its place in the spacing. The first card lies at (-350,
        // -60), the sixth at (350, 60).
        Assert.Equal(Enumerable.Range(0, 6).Select(static i => new Vector3(-350 + 140 * i, -60 + 24 * i, 0)), cards.Select(static card => card.LocalPosition));
        stage.Tap("Turn round");
        Assert.Equal(cards.Reverse(), row.Children);

        // Hidden widgets are counted too, so the card hidden above is in both lists.
        var before = Depths();
        stage.Find("Depth").Get<InputField>().Value = "-3";
        stage.Tap("Add depth");
        // Card and number follow each other, so i / 2 is the card and % 2 picks every second one:
        // i = 0 and 1 stay, 2 and 3 go down by 3. The row is turned by now, so card 1 stands at
        // place 4, counted from 0.
        Assert.Equal(before.Select(static (depth, i) => depth - i / 2 % 2 * 3), Depths());

        stage.Tap("Forget the row").Tap("Space out");
        Assert.Equal("Nothing in List", GameLog.Entries[^1].Text);

        // Of each card and its number.
        int[] Depths() => [.. cards.SelectMany(static card => card.AllInChildren<Widget>(hiddenToo: true)).Select(static widget => widget.Depth)];
    }

    [Fact]
    public void Copies_take_the_places_of_others_which_can_then_go()
    {
        Open("Tool.Replace");
        SceneObject[] hearts = [.. stage.Find("hearts").Children];
        hearts[1].Hide();
        stage.Tap("Replace");
        var copies = stage.Find("copies").Children;
        Assert.Equal(Enumerable.Range(0, 7).Select(static i => $"Star_{i}"), copies.Select(static copy => copy.Name));
        // Place includes the active state, so the copy of the hidden heart must be hidden as well.
        Assert.Equal(hearts.Select(Place), copies.Select(Place));
        // The second Delete and the Replace after it find no hearts; the seven copies must stay as
        // they are.
        stage.Tap("Delete").Tap("Delete").Tap("Replace");
        Assert.All(hearts, static heart => Assert.False(heart.Exists()));
        Assert.Equal(7, copies.Count);
        Assert.Empty(stage.Errors);

        // Positions are multiplied by 1000 and rounded, so that tiny differences in the
        // calculation do not count.
        static (bool, Vector3, Quaternion, Vector3) Place(SceneObject thing) => (thing.Active, Vector3.Round(thing.Position * 1000), thing.WorldTurn, thing.LocalScale);
    }

    [Fact]
    public void Fields_are_copied_as_far_as_two_trees_are_alike()
    {
        Open("Tool.Fields");
        stage.Tap("Change").Tap("Copy").Seconds(0.1f);
        Assert.Equal(["Hi1", "Hi2", "Hi3"], Words());
        Assert.All(stage.Find("to").Children, static tile => Assert.Equal(20, tile.Angle, 0.01f));

        // Without its third tile the target no longer matches. The two tiles that still have a
        // partner are filled, and the log warns.
        stage.Find("to").Child(2).DestroyNow();
        stage.Find("Word").Get<InputField>().Value = "Bye";
        stage.Tap("Change").Tap("Copy").Seconds(0.1f);
        Assert.Equal(["Bye1", "Bye2"], Words());
        Assert.Equal(LogLevel.Warning, GameLog.Entries[^1].Level);

        string[] Words() => [.. stage.Find("to").AllInChildren<Label>().Select(static label => label.Text)];
    }

    /// <summary>
    /// The numbers are the x of each ball, row after row, at a distance of 100. With three the
    /// middle ball lies at 0; with four the middle falls between two balls, hence -50 and 50. No
    /// rows means no balls.
    /// </summary>
    [Theory]
    [InlineData("3", "2", new float[] { -100, 0, 100, -100, 0, 100 })]
    [InlineData("4", "1", new float[] { -150, -50, 50, 150 })]
    [InlineData("5", "0", new float[0])]
    public void A_grid_lies_round_its_spawner(string row, string col, float[] places)
    {
        Open("Tool.Spawner");
        foreach (var (field, value) in (ReadOnlySpan<(string, string)>)[("Along x", row), ("Along y", col), ("Distance x", "100"), ("Distance y", "60")])
            stage.Find(field).Get<InputField>().Value = value;
        stage.Tap("Build").Seconds(0.1f);
        Sprite[] balls = [.. stage.Find("place").AllInChildren<Sprite>()];
        Assert.Equal(places, balls.Select(static ball => ball.Object.X));
        // The rows lie evenly above and below the spawner: two rows 60 apart give three times -30
        // and three times 30, which cancel out.
        Assert.Equal(0, balls.Sum(static ball => ball.Object.Y));
        stage.Tap("Hide the sprites");
        Assert.All(balls, static ball => Assert.Equal(0, ball.Alpha));
        stage.Tap("Show the sprites");
        Assert.All(balls, static ball => Assert.Equal(1, ball.Alpha));
        Assert.Empty(stage.Errors);
    }

    private void Open(string scene) => stage.Open(scene).Seconds(0.5f);
}
