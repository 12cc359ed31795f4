using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

[Planet(GemSite.Parts, GameBuild.Adaptive, typeof(P13_GameManager_128_AL))]
[Planet(GemSite.Parts, GameBuild.Plain, typeof(P13_GameManager_128))]
sealed class ScannerScene : GemScene<ScannerGame>
{
    private const int WheelsY = -322;

    protected override void Build(ScannerGame game)
    {
        base.Build(game);
        game.idleHint = IdleHint(() => Gesture.Sway(game.ones.Object, 0, 90).Or(game.submitButtonObject));
        if (game is P13_GameManager_128 plain)
            Tutorial(plain);
        else
            Coach(game);
    }

    protected override void Stage(ScannerGame game)
    {
        using (Inside(Sprite("cabinet", GemArt.Cabinet, 0, ScannerGame.ScannerY)))
            foreach (var (i, jewel) in new[] { "ring", "crown", "gem", "gem", "ring", "crown" }.Index())
                Image(jewel, jewel, (i % 3 - 1) * 210, i < 3 ? 98 : -108, 130).Faded(0.5f);
        using (Inside(game.prize = Group("prize", 0, ScannerGame.ScannerY).Hidden()))
        {
            Sprite("plate", Look.Circle(560)).Tinted(0xFFF7DC);
            game.prizeStone = Sprite("prize stone", null, 0, 0, ScannerGame.PrizeSize, ScannerGame.PrizeSize);
            game.polishedGem = Sprite("polished gem", null, 0, 0, ScannerGame.PrizeSize, ScannerGame.PrizeSize);
            game.totals = [.. Enumerable.Range(0, 6).Select(i =>
                Text($"total {i + 1}", "", 0, 0, Letters.Number with { Size = 84 }, 110, 100))];
            Here.Animated().State("Come", clip => clip.PopIn()).Then("Shine").State("Shine", clip => clip.Hover()).Loop();
        }
        game.shinyParticle = Part<ParticleSystem>("sparkles", 0, ScannerGame.ScannerY).StarBurst().Hidden().Object;
        using (Inside(game.scannerObject = Scanner(game, ScannerGame.OffStage)))
        {
            game.brokenParticle = Part<ParticleSystem>("burst").StarBurst().Scaled(0.5f).Hidden().Object;
            using (Inside(game.brokenGemParent = Group("shards").Hidden()))
                game.brokenGemObjectArray = [.. Enumerable.Range(1, 3).Select(i => Sprite($"shard {i}", null, 0, 0, 110, 110))];
        }
        game.blackCoverSpriteObject = Sprite("case", GemArt.Case, 0, ScannerGame.ScannerY - 10).Object;
    }

    protected override void Dials(ScannerGame game)
    {
        var wheels = DigitWheels("wheels", DialsX, WheelsY, digits: 2, Site.Tint).Calls(game.OnDraggingScrollBar);
        (game.tens, game.ones, game.wheels) = (wheels.wheels[0], wheels.wheels[1], PopsIn(wheels.Object));
    }

    private void Tutorial(P13_GameManager_128 game)
    {
        TutorialStory(P13_GameManager_128.StoryText);
        game.closingCards = [WaitingCard(P13_GameManager_128.tutorialCorrectFeedbackString)];
        using var _ = Inside(game.tutorialMainParent = Panel("tutorial", depth: 1).Hidden().Object);
        using (Inside(Card("card", -225, -62, 580, 150, Tint.Cream)))
            game.tutorial1Label = Text("text", P13_GameManager_128.tutorialText1, 0, 6, Letters.Heading, 520, 120);
        foreach (var y in (int[])[198, -182])
            Sprite("highlight", Look.Frame(1010, 128, Tint.Orange), 0, ScannerGame.ScannerY + y);
    }

    private void Coach(ScannerGame game)
    {
        const string howToPlay = "Find out what the numbers tell about the glowing parts.";
        Instruction(howToPlay, () => Setting(new(FlatShape.Square, 3, 4)));
        // From here on each part is worth more than 1: whoever only counts them sees that it isn't enough.
        Instruction(howToPlay, () => Setting(new(FlatShape.Square, 6, 8)), fromLevel: 2);
        Instruction(howToPlay, () => Setting(new(FlatShape.Square, 6, 8), asksWhole: true), fromLevel: 4);
        Instruction(
            "Here the dark parts count.", () => Setting(new(FlatShape.Hexagon, 8, 12), countsDark: true), P13_GameManager_128_AL.DarkLevel);
        Hint("How much is one part worth? Then count the glowing parts.", () => Setting(new(FlatShape.Pentagon, 4, 10)));
        Answer(game);
    }

    /// <summary>A hand rolls the wheel to the missing number, which then stands with the gem.</summary>
    private Gesture Setting(Gem gem, bool countsDark = false, bool asksWhole = false)
    {
        const int gemX = -190, wheelX = 230, y = 60, apart = 190;
        var (answer, told, askedY) = asksWhole ? (gem.Whole, gem.Part, apart) : (gem.Part, gem.Whole, -apart);
        var letters = Letters.Number with { Size = 100, Color = countsDark ? GemArt.Outline : Color.White };
        // Dark parts count on a lamp alone, here as in the game.
        using (Inside(countsDark ? Lamp(420, 560, gemX, y - 10) : Sprite("glass", Look.Display(420, 560), gemX, y - 10)))
        {
            Sprite("stone", GemArt.Dark(gem.Shape, P13_GemScript_128.Size, countsDark));
            Sprite("pieces", GemArt.Glowing(gem.Shape, gem.Glowing(countsDark), P13_GemScript_128.Size));
            Text("told", "", 0, -askedY, letters, 190, 116).Text = $"{told}";
        }
        var unknown = Text("unknown", "", gemX, y - 10 + askedY, Letters.Number.In(Tint.Orange) with { Size = 100 }, 190, 116);
        unknown.Text = Gem.Unknown;
        var found = Text("found", "", gemX, y - 10 + askedY, letters, 190, 116).Hidden();
        found.Text = $"{answer}";
        var (before, after) = (Wheel(0), Wheel(answer).Hidden());
        var roll = Gesture.Slide(GripOn(before.Object), 0, -110).Hides(before.Object, unknown.Object).Shows(after.Object, found.Object);
        return ThenGo(roll, wheelX, -250);

        NumberWheel Wheel(int value)
        {
            var wheel = NumberWheel("wheel", wheelX, y, tint: Site.Tint).Scaled(0.8f);
            wheel.Value = value;
            return wheel;
        }
    }
}
