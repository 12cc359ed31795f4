using Tolvik.Engine;

namespace Tolvik.Games.Tests.House;

/// <summary>A scene with one of each fault, and beside each something like it that is right.</summary>
[Scene("Test.Careless")]
public sealed class CarelessScene : SceneDesign
{
    protected override void Build()
    {
        var game = Part<CarelessGame>("game");
        game.stars = [Sprite("star", Look.Star(96)).Object, null!];
        game.volume = Slider("volume", 0, 300);
        Slider("unknown", 0, 600);
        Button("go", 0, 0, Look.Go, "GO!", 96, 96).Calls(game.Go);
        Button("idle", 0, -200, Look.Go, "Nothing");
        Button("tiny", 0, -400, Look.Go, "", 120, 60).Calls(game.Go);
        Button("grows", 0, -400, Look.Go, "", 200, 200).Calls(game.Go).Scaled(0).Object.ScaleTo(1, 0.5f);
        using (Inside(Sprite("card", Look.Card(400, 200), 0, -600)))
        {
            Label("loud", "These words are wider than their card", 0, 0, new() { Size = 60 });
            Label("long", "Unbreakable", 0, 0, new() { Size = 60 }).Width = 100;
            Label("tight", "These words shrink to fit their card", 0, 0, new() { Size = 60 }, 380, 100);
            Label("caption", "These words stand below their card", 0, -160, new() { Size = 60 });
        }
        game.Animated().State("Idle").Then("Nowhere").State("Joy").Then("Idle").State("Null");
        Image("unicorn", "no such unicorn", 0, 0, 100);
    }
}

public sealed class CarelessGame : Behaviour
{
    public Label question;
    public Label? hint;
    public SceneObject[] stars;
    public Slider volume;
    [NotCopied] public string answer;
    public string Title { get; set; }

    public void Go() { }
}

public class SceneCheckTests
{
    [Fact]
    public void Each_fault_is_named_and_nothing_else()
    {
        string[] expected =
        [
            "game: CarelessGame.question is empty",
            "game: CarelessGame.stars is filled only in part",
            "game: CarelessGame.Title is empty",
            "unknown: this Slider calls nothing",
            "idle: this Button calls nothing",
            "tiny: too small for a finger, 120 × 60 units",
            "card/loud: \"These words are wider than their card\" is ",
            "card/long: \"Unbreakable\" doesn't fit",
            "game: there is no state Nowhere",
            "game: nothing moves in the state Joy",
            "the log says: There is no picture named \"no such unicorn\"",
        ];
        var found = SceneCheck.OfScene("Test.Careless", typeof(CarelessScene));
        Assert.True(expected.Length == found.Count && expected.Zip(found).All(static pair => pair.Second.StartsWith(pair.First, StringComparison.Ordinal)),
            string.Join('\n', found));
    }
}
