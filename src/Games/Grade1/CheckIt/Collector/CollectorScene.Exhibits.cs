using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

// The things that statements are about, and their smaller selves in the instruction and on the answer's panel.
sealed partial class CollectorScene
{
    private const int ClockSize = 580;

    private ShapeExhibit Shape(float x, float y)
    {
        const int mostCorners = 8;
        var shape = Specimen<ShapeExhibit>(x, y, FlatShape.Circle.Tile(ShapeExhibit.Size, Tint.Orange));
        using (Inside(shape))
        using (Inside(shape.marks = Part<ShapeMarks>("marks")))
        {
            shape.marks.lines = Sprite("lines", null).Hidden();
            shape.marks.numbers = [.. Enumerable.Range(0, mostCorners).Select(_ => CountBadge(0, 0, 84))];
        }
        return shape;
    }

    private T Specimen<T>(float x, float y, Picture first) where T : SpecimenExhibit, new()
    {
        var exhibit = Part<T>("exhibit", x, y);
        using (Inside(exhibit))
        using (Inside(exhibit.thing = Part<Widget>("thing").Scaled(0).Faded(0)))
        {
            Sprite("halo", Look.Glow(620)).Tinted(0x90FFF3C4);
            exhibit.amber_Obj = Sprite("specimen", first);
        }
        return exhibit;
    }

    private ClockExhibit Clock(float x, float y)
    {
        var exhibit = Part<ClockExhibit>("exhibit", x, y);
        using (Inside(exhibit))
        using (Inside(exhibit.thing = Part<Widget>("thing").Faded(0)))
        {
            exhibit.clock_Analog = AnalogClock("analog", 0, 0, ClockSize, Tint.Orange);
            exhibit.clock_Digital = DigitalClock("digital", 0, 0, ClockSize, Tint.Orange).Hidden();
        }
        return exhibit;
    }

    private ClockExhibit ClockWithReasons()
    {
        var exhibit = Clock(0, 0);
        using (Inside(exhibit))
            exhibit.reasons = Text("reasons", "", 320, 0, Letters.Heading with { Size = 80 }, 540, 460);
        return exhibit;
    }

    private void Solved(CollectorGame game, Func<Exhibit> exhibit)
    {
        using var _ = AnswerPictures();
        game.correctAnsDisplay_AnsObj = exhibit();
        game.correctAnsDisplay_AnsLabel = RightAnswer(290, scale: 0.75f);
        using (Inside(FactCard(-262, height: 116)))
            game.fact = Text("text", "", 0, 0, Letters.Heading with { Size = 68 }, 820, 116);
    }

    /// <summary>There is no picture, so the statement takes its room.</summary>
    private void SolvedStone(CollectorGame game)
    {
        using var _ = AnswerPictures(height: 930); // It ends above the verdict.
        var statement = game.panelAnswerDisplay!.corrAnsUi_qLabel().At(0, 270);
        (statement.FontSize, statement.Height) = (140, 190);
        game.correctAnsDisplay_AnsLabel = RightAnswer(200, scale: 1.1f);
        using (Inside(FactCard(-95, height: 400)))
        {
            game.fact = Text("text", "", 0, -138, Letters.Heading with { Size = 96 }, 820, 116);
            game.reasons = Text("reasons", "", 0, 0, Letters.Heading with { Size = 90 }, 820, 270);
            game.solvedProduct = Part<Proof>("product");
            using (Inside(game.solvedProduct))
                Dots(game.solvedProduct, -165, 235);
        }
    }

    private void Dots(Proof proof, float dotsX, float totalX)
    {
        proof.dots = Sprite("dots", null, dotsX, 6);
        proof.total = Text("total", "", totalX, 6, Letters.Heading with { Size = 80 }, 190, 200);
    }

    private Proof Proof(float x, float y)
    {
        var proof = PopsIn(Part<Proof>("proof", x, y)).Hidden();
        using var _ = Inside(proof);
        Card("card", 0, 0, 640, 310, Tint.Cream);
        Dots(proof, -92, 213);
        proof.reasons = Text("reasons", "", 0, 6, Letters.Heading with { Size = 100 }, 580, 270);
        return proof;
    }

    private Sprite FactCard(float y, int height) => Sprite("fact", Look.Rounded(880, height, 50), 0, y).Tinted(0xFFEBC2);

    private Label StoneWith(string name)
    {
        Sprite("stone", CheckItArt.Amber(0), 0, 100, width: 720);
        return Text(name, "", 0, 100, Letters.Heading with { Size = 110 }, 600, 150);
    }

    /// <summary>The instruction: a true statement under its picture, and a hand that says so.</summary>
    private void Explain(string statement, Action picture, int fromLevel = 1) => Instruction(HowToPlay, () =>
    {
        const float keyX = 195, keyY = -205, keyScale = 0.76f;
        picture();
        Text("statement", statement, 0, -50, Letters.Heading, 760, 100);
        var right = KeyPicture(isTrue: true, -keyX, keyY, keyScale);
        KeyPicture(isTrue: false, keyX, keyY, keyScale);
        return Gesture.Tap(right).Shows(Tick(-60, keyY + 70, size: 84).Hidden().Object);
    }, fromLevel);
}
