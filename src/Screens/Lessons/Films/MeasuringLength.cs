/*
 * Plays a lesson that measures a 7 cm fish with pieces and with a ruler, then a 5 cm fish that
 * starts at mark 3. At turns a mark into an x, and fish, pieces, lines and numbers are placed
 * through it, so they agree. Shoot builds the ruler and marks first; LayPieces, UseRuler and TryIt
 * then run in order, with the first fish as an argument and marks and pieces as fields. Lines and
 * lengths are given as plain numbers, which must match the size and moves of the fish.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>Penguin measures fish, first with pieces and then with a ruler. A fish is painted exactly as long as it is said to be.</summary>
[Lesson("MeasuringLength")]
sealed class MeasuringLength : Film
{
    private const float Unit = 240, Zero = -940, FishY = 360, PiecesY = -60, PieceHeight = 170, RulerTop = -150, RulerHeight = 360;
    private const float NumbersY = RulerTop - 210, LengthY = 775, Swim = 1.6f;
    private const int RulerLength = 10;

    private Actor penguin = null!, ruler = null!;
    private Actor[] marks = [], pieces = [];

    protected override void Shoot()
    {
        Backdrop(Backdrops.Underwater(1));
        penguin = Character(Animals.Penguin with { Name = "diving penguin", IsOffTheGround = true }, -1370, 200).Bobbing(25);
        // Inside the group x is counted from the ruler's middle, so the cm sign at 0.5 - 5 units
        // stands between marks 0 and 1.
        ruler = Together(At(RulerLength / 2f), RulerTop - RulerHeight / 2, () =>
        {
            Thing(Ruler, 0, 0);
            Sign("cm", (0.5f - RulerLength / 2f) * Unit, 115, 90);
        });
        // The index of a mark is the number written on it, from 0 to 10, which Ring relies on.
        marks = [.. Enumerable.Range(0, RulerLength + 1).Select(i => Sign($"{i}", At(i), NumbersY, 150))];
        var fish = Fish(7, 0, Tint.Orange);
        LayPieces(fish);
        UseRuler(fish);
        TryIt(fish);
    }

    private void LayPieces(Actor fish)
    {
        Beat("fish");
        fish.ComeFrom(-2400, 200, 2.5f);
        On("How long");
        penguin.Feel(Mood.Curious);
        var question = Sign("?", At(3.5f), LengthY, 220, Tint.Pink).Come();
        On("tail");
        var tail = Edge(0);
        On("nose");
        var nose = Edge(7);

        Beat("unit");
        penguin.Feel(Mood.Happy);
        pieces = Pieces(7);
        // Steps of 1.5 leave half a centimeter between pieces, so five of them reach from 0 to 7
        // and seem to measure the fish.
        foreach (var (i, piece) in pieces[..5].Index())
            piece.MoveTo(At(0.5f + i * 1.5f), PiecesY, 0);
        On("pieces");
        pieces[..5].Each(piece => piece.ComeFrom(0, -400), apart: 0.2f);
        On("Each piece");
        var unit = Bracket(At(0), RulerTop, At(1), RulerTop, "1 cm").Come();

        Beat("gaps");
        unit.Go();
        penguin.Feel(Mood.Surprised).Hop();
        Actor[] gaps = [.. Enumerable.Range(0, 4).Select(i => Thing("cross", At(1.25f + i * 1.5f), PiecesY, 110))];
        gaps.Come();
        On("Lay");
        gaps.Go();
        // Close together, the five end at mark 5. Pieces 5 and 6 were cut in their right places,
        // so they need only come in to reach 7.
        pieces[..5].MoveTo(Row(5, At(2.5f), PiecesY, Unit), apart: 0.2f);
        penguin.Feel(Mood.Happy);
        On("must reach");
        pieces[5..].Each(piece => piece.ComeFrom(600, 0), apart: 0.4f);

        Beat("count");
        var numbers = CountPieces("one two three four five six seven");
        On("seven centimeters");
        question.Go();
        var length = Length(7);

        Beat("ruler");
        ruler.ComeFrom(0, -400);
        On("zero");
        marks[0].Come();
        On("After each");
        // Number 1 stands on the middle of its piece, at 0.5, so half a unit to the right takes it
        // to mark 1, where the ruler's own 1 comes.
        numbers.Each(number => number.GoBy(Unit / 2, NumbersY - PiecesY, 0.5f), apart: 0.25f);
        Later(0.4f);
        marks[1..].Each(mark => mark.Come(), apart: 0.25f);
        Later(2.2f);
        new[] { tail, nose, length }.Go();
    }

    private void UseRuler(Actor fish)
    {
        Beat("slip");
        pieces.Go();
        On("swims");
        fish.MoveBy(2 * Unit, 0, Swim);
        On("nose");
        // The tail has moved to 2, so the nose is at 2 + 7 = 9 though the fish is still 7 long.
        Actor[] wrong = [Edge(9), Ring(9, Tint.Pink)];
        On("grow");
        penguin.Feel(Mood.Surprised).Hop();
        On("tail");
        wrong = [.. wrong, Edge(2), Ring(2, Tint.Pink)];
        On("zero");
        Ring(0, Tint.Green);

        Beat("zero");
        wrong.Go();
        penguin.Feel(Mood.Happy);
        Edge(0);
        On("tail");
        fish.MoveBy(-2 * Unit, 0, Swim);
        On("read");
        Edge(7);
        Ring(7, Tint.Purple);
        On("seven");
        Length(7);
    }

    private void TryIt(Actor first)
    {
        Beat("turn");
        // The first fish is named because it still has to swim away after the Clear.
        Clear([penguin, ruler, first, .. marks]);
        first.GoBy(2600, 200, Swim);
        penguin.Feel(Mood.Happy);
        On("Here comes");
        var fish = Fish(5, 3, Tint.Pink).ComeFrom(-2400, 200, Swim);
        On("tail");
        Actor[] question = [Edge(3), Edge(8)];
        On("How long");
        penguin.Feel(Mood.Thinking);
        question = [.. question, Sign("?", At(5.5f), LengthY, 220, Tint.Pink).Come()];

        Beat("answer");
        question.Go();
        penguin.Feel(Mood.Happy);
        fish.MoveBy(-3 * Unit, 0, Swim);
        On("zero");
        Edge(0);
        pieces = Pieces(5).Come();
        var numbers = CountPieces("one two three four five");
        On("five centimeters");
        Edge(5);
        var length = Length(5);

        Beat("keep");
        numbers.Go();
        On("zero");
        Ring(0, Tint.Green);
        pieces.Each(piece => piece.Hop(40), apart: 0.25f);
        On("other end");
        Ring(5, Tint.Purple);
        length.Pulse();
    }

    /// <summary>The x of a mark on the ruler.</summary>
    private static float At(float mark) => Zero + mark * Unit;

    /// <summary>
    /// One strip is cut into count pieces, and its centre at count / 2 makes it begin at mark 0.
    /// </summary>
    private Actor[] Pieces(int count) => Cut(At(count / 2f), PiecesY, count * Unit, PieceHeight, count, 1, Land.Cream);

    /// <summary>
    /// The spread runs the words in order, so cues, painting and numbers follow the pieces from
    /// left to right. The field pieces must be filled first, with a piece for each word.
    /// </summary>
    private Actor[] CountPieces(string words) =>
    [
        .. words.Split(' ').Select((word, i) =>
        {
            On(word);
            return Sign($"{i + 1}", pieces[i].Paint(Tint.Purple.Upper).Place.X, PiecesY, 130).Come();
        }),
    ];

    /// <summary>A line from an end of the fish straight down to the ruler.</summary>
    private Actor Edge(int mark) => Line(At(mark), FishY + 300, At(mark), RulerTop).Draw(0.5f);

    private Actor Ring(int mark, Tint tint) => Loop(marks[mark].Pulse().Place.X, NumbersY, 200, 210, tint).Come();

    /// <summary>
    /// Halfway from 0 to length is the middle of the fish only when its tail lies at zero, as it
    /// does at the three calls.
    /// </summary>
    private Actor Length(int length)
    {
        penguin.Feel(Mood.Cheering).Hop();
        return Together(At(length / 2f), LengthY, () =>
        {
            Board(0, 0, 640, 230);
            Sign($"{length} cm", 0, 0, 180, Tint.Purple);
        }).Come();
    }

    private Actor Fish(int length, int tail, Tint tint) => Thing(Look.Paint($"{tint.Name} fish to measure", length * Unit, 560, canvas =>
    {
        // The picture is length × Unit wide and the body ends at this x, 1680 for 7 cm, which
        // makes the painted length true.
        var nose = length * (int)Unit;
        var fins = tint.Lower.Shade(-0.15f);
        canvas.Clay(Brush.Path("M380 280Q200 90 0 60Q90 280 0 500Q200 470 380 280Z"), fins);
        canvas.Clay(Brush.Path($"M{nose / 2 - 140} 160Q{nose / 2 - 120} 0 {nose / 2} 6Q{nose / 2 + 200} 20 {nose / 2 + 300} 140Z"), fins);
        var body = Brush.Path($"M240 280C{nose / 2} 20 {nose - 60} 10 {nose} 300C{nose - 60} 570 {nose / 2} 570 240 280Z");
        canvas.Clay(body, tint.Lower);
        using var scales = Brush.Stroke(tint.Upper, 14);
        // Scales fill the space between tail and face: 7 cm gives six columns, from 560 to 1210,
        // and 5 cm gives two, at 560 and 690.
        for (var x = 560; x < nose - 420; x += 130)
            canvas.Draw($"M{x} 215q-50 35 0 70q-50 35 0 70", scales);
        canvas.Eyes(nose - 240, 235, 0, 52, Mood.Happy);
        canvas.Mouth(nose - 150, 350, 100, Mood.Happy);
    }), At(tail + length / 2f), FishY).Bobbing();

    /// <summary>
    /// Half a unit is spare at each end, so line i is i + 0.5 units from the left edge, in line
    /// with the number that At places.
    /// </summary>
    private static Picture Ruler => Look.Paint("film ruler", (RulerLength + 1) * Unit, RulerHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 0, (RulerLength + 1) * Unit - 4, RulerHeight - 4, 36), 0xFFC83D);
        using var pen = Brush.Stroke(Tint.Navy.Lower, 14);
        for (var i = 0; i <= RulerLength; i++)
            canvas.DrawLine((i + 0.5f) * Unit, 6, (i + 0.5f) * Unit, 96, pen);
    });
}
