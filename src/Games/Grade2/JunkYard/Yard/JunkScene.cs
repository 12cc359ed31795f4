using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>What all scenes of the yard have: the place, somebody with a wish, the junk and the machine.</summary>
abstract class JunkScene<TGame, TRecord> : GameScene<TGame>
    where TGame : JunkGame<TRecord>
    where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    protected const int ToolButton = 170;

    private const float HeroX = 392;
    private const int HeroHeight = 440;

    protected YardSite Site => field ??= YardSite.Of(Attribute.Id);

    /// <summary>How much junk there may be at once.</summary>
    protected virtual int MostJunk => 1;

    protected virtual int TaskHeight => 190;

    /// <summary>Below the machine's upper edge: he looks over it.</summary>
    protected virtual float HeroFeet => -330;

    protected override void Build(TGame game)
    {
        game.gameTitle = Site.Title;
        var backdrop = Backdrop(Site.Place());
        game.spriteScreenCover = Cover();
        game.spriteScreenCover.cover.Tinted(0xEEF0F8).Picture = backdrop.Picture;
        game.spriteScreenCover.cover.UseNaturalSize();
        using (Inside(game.spriteScreenCover.cover))
            Heap();
        game.labelCurrentQuestion = Task("", TaskHeight);
        game.hero = Hero(Site.Hero, HeroX, HeroFeet, HeroHeight);
        for (var i = 0; i < MostJunk; i++)
            game.spriteMeasureJunk.Add(Piece($"junk {i + 1}"));
        game.machine = RecyclingMachine("machine", Site.Machine, Site.Parts.Select(part => Resources.Picture(part)!));
        game.machine.canBeStarted = () => game.MaySubmit;
        game.machine.lever.Calls(game.TapButtonSubmit);
        using (Inside(game.machine))
            Console(game);
        Tools(game);
        if (Attribute.Build == GameBuild.First)
            Tutorial(game);
        else
        {
            game.idleHint = IdleHint(game.NextGesture);
            Coaching(game);
        }
    }

    protected virtual string HowToMeasure => "Tap the ruler and drag it along the junk.";

    protected virtual string HowToAnswer => "Set the length. Then pull the lever.";

    /// <summary>Displays and knobs on the machine.</summary>
    protected abstract void Console(TGame game);

    /// <summary>What the child measures with.</summary>
    protected virtual void Tools(TGame game) { }

    protected virtual void Tutorial(TGame game)
    {
        game.story = WaitingCard(JunkGame<TRecord>.stringStoryText, pictures: Portrait);
        using (Inside(game.story))
            game.labelWorldRecord = WorldBest(y: 600, Letters.Light);
        TutorialQuestionSteps(game);
        game.retryCard = WaitingStep("Not quite. Look once more!");
        game.closingCards = [WaitingCard("Well done! Now the real junk comes.", pictures: Portrait)];
    }

    /// <summary>What leads through the tutorial's question.</summary>
    protected virtual void TutorialQuestionSteps(TGame game)
    {
        game.openingCards = [WaitingStep(HowToMeasure)];
        game.tutorialSteps = TutorialSteps(TutorialStep(HowToAnswer));
    }

    /// <summary>The instruction and the solved answer of the build that the menu opens.</summary>
    protected abstract void Coaching(TGame game);

    protected JunkPiece Piece(string name)
    {
        var piece = Sprite(name, null).Hidden();
        return piece.Object.Add(new JunkPiece { picture = piece });
    }

    /// <summary>A number or a unit on dark glass.</summary>
    protected Label Readout(string name, float x, float y, int width, int height = 160, float size = 110)
    {
        using (Inside(Sprite($"{name} display", Look.Display(width, height), x, y)))
            return Text(name, "", 0, 2, Letters.Number with { Size = size }, width - 36, height - 20);
    }

    protected Ruler Ruler(string name)
    {
        var sprite = Sprite(name, null);
        using (Inside(sprite))
            return Here.Add(new Ruler
            {
                picture = sprite,
                numbers = [.. Enumerable.Range(1, JunkYard.Ruler.MostNumbers)
                    .Select(_ => Text("mark", "", 0, 0, RulerLetters, 60, 56).Deep(4))],
                unit = Text("unit", "", 0, 0, RulerLetters with { Size = 40, Weight = 600 }, 80, 56).Deep(4),
            });
    }

    /// <summary>For the panel with the right answer.</summary>
    protected MeasuredPiece Measured(float x, float y, int pieces = 1)
    {
        var measured = Part<MeasuredPiece>("measured", x, y);
        using (Inside(measured))
        {
            measured.ruler = Ruler("ruler");
            for (var i = 0; i < pieces; i++)
            {
                measured.junk.Add(Sprite("junk", null));
                var mark = Sprite("end mark", Look.Rectangle(8, 8), 0, 0, 8, 40).Tinted(Tint.Red.Lower).Deep(5);
                mark.Pivot = new(0.5f, 0);
                measured.marks.Add(mark);
            }
        }
        return measured;
    }

    private static TextStyle RulerLetters => Letters.Heading with { Size = 44, Color = 0x5A3208 };

    /// <summary>Lets a picture be taken out by a tap on its button, and be dragged.</summary>
    protected MeasuringTool Tool(Widget body, float x, float y, Picture icon, Action takeOut, int width = ToolButton)
    {
        Touchable(body);
        body.ResizesCollider = true;
        var tool = body.Deep(3).Object.Add(new MeasuringTool());
        (tool.liftSound, tool.snapSound) = (Resources.Sound("pick-up"), Resources.Sound("snap"));
        var button = Button($"{body.Object.Name} button", x, y, Look.Tile(Tint.White), "", width, ToolButton).Calls(takeOut);
        using (Inside(button))
            Sprite("icon", icon, 0, 8);
        button.Animated().State("Come", clip => clip.PopIn(0, 0.3f));
        tool.icon = button.Object.Hidden();
        body.Hidden();
        return tool;
    }

    /// <summary>For an instruction: a ruler is dragged below a piece, and the display shows what it says.</summary>
    protected Gesture MeasuringExample()
    {
        const int length = 3, unit = 150, longest = 5;
        const float left = -longest * unit / 2f, rulerY = 90, displayY = -238;
        var piece = Junk.Pipe.Picture(length * unit);
        Sprite("junk", piece, left + length * unit / 2f, rulerY + (RulerArt.Height + piece.Height) / 2);
        var target = Group("target", 0, rulerY);
        SceneObject none, right;
        using (Inside(Sprite("display", Look.Display(300, 126), 0, displayY)))
            (none, right) = (Value(0), Value(length).Hidden());
        var tick = Tick(170, displayY, 84).Hidden().Object;
        var ruler = Ruler("ruler");
        ruler.Show(new(longest, unit, "cm"), 0);
        ruler.At(20, -78);
        return Gesture.Drag(ruler.Object, target).Hides(none).Shows(right, tick);

        SceneObject Value(int centimeters)
        {
            var label = Text("length", "", 0, 2, Letters.Number with { Size = 84 }, 260, 110);
            label.Text = $"{centimeters} cm";
            return label.Object;
        }
    }

    /// <summary>Between two questions somebody waits beside the junk that is still to come.</summary>
    private void Heap()
    {
        const float x = -170, y = -300;
        (Junk Kind, int Length, float X, float Y, float Angle)[] pieces =
        [
            (Junk.Girder, 420, -30, 10, 8), (Junk.Plank, 380, 60, 40, -24), (Junk.Spring, 260, -110, 70, 34), (Junk.Pipe, 400, 10, 96, 52),
            (Junk.Spanner, 300, 90, 96, -58), (Junk.Bolt, 280, -90, 20, -14), (Junk.Brush, 260, 20, 60, 20),
        ];
        Sprite("shadow", Look.SoftShadow(620, 90), x, y - 36);
        foreach (var (kind, length, toX, toY, angle) in pieces)
            Sprite("junk", kind.Picture(length), x + toX, y + toY).Turned(angle);
        var waiting = Sprite("waiting", Site.Hero.Feeling(Mood.Happy, HeroHeight), 250, y - 40);
        waiting.Pivot = new(0.5f, Cast.Soles);
    }

    private void Portrait()
    {
        Sprite("hero", Site.Hero.Feeling(Mood.Cheering, 340), -130);
        Image("part", Site.Parts[0], 170, 0, 220);
    }
}
