/*
 * Plays a lesson on the two meanings of division. Share deals 12 carrots to three rabbits and asks
 * how many each gets; Bunch ties 12 carrots in threes and asks how many bunches there are. SetOut
 * fills the shared rabbits, crates and carrots, after which Deal can hand out one round at a time.
 * Write and Bunch repeat the story as dots on the board, where DotGroups and Loops both take their
 * places from GroupPlaces, and TryIt and Keep reuse the same helpers for 10 ÷ 2.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>Carrots are shared out, then tied in bunches. All of them are orange, the groups teal, those in one group pink.</summary>
[Lesson("Division")]
sealed class Division : Film
{
    /// <summary>
    /// The sum at 555 and the dots at 770 both lie on the board, which reaches from 420 to 910.
    /// </summary>
    private const float Apart = 1000, CrateY = -260, BedY = -490, DotsY = 770, SumY = 555;
    private const int Carrot = 240;

    private static readonly Tint All = Tint.Orange, Groups = Tint.Teal, InEach = Tint.Pink;

    private static Picture Crate => Look.Paint("carrot crate", 880, 200, canvas =>
    {
        canvas.Clay(Brush.Rounded(10, 6, 870, 100, 16), 0xE8B478);
        canvas.Clay(Brush.Rounded(10, 102, 870, 196, 16), 0xE0A468);
        canvas.BothSides(() => canvas.Clay(Brush.Rounded(2, 2, 70, 198, 14), 0xC98349), 440);
    });

    private Actor[] rabbits = [], carrots = [], crates = [];
    private Actor board = null!;

    protected override void Shoot()
    {
        Backdrop(Backdrops.Farm(3).With("carrot bed", land => land.Box(200, 1440, land.Width - 200, 1590, 0x9C6A44, 75)));
        board = Board(0, 665, 2700, 490);
        Share();
        Write();
        Bunch();
        TryIt();
        Keep();
    }

    private void Share()
    {
        Beat("hungry");
        SetOut(3, 12);
        On("twelve");
        carrots.Come();
        On("how");
        rabbits.Each(rabbit => rabbit.Feel(Mood.Thinking));
        var question = Sign("?", 0, 660, 420, InEach).Come();

        Beat("deal");
        question.Go();
        rabbits.Each(rabbit => rabbit.Feel(Mood.Happy));
        // Four rounds of three carrots use up the twelve. Round 0 has its own cue, and the other
        // three wait for an "again".
        foreach (var (round, cue) in new[] { "one", "again", "again", "again" }.Index())
        {
            On(cue);
            Deal(round);
        }

        Beat("share");
        On("share");
        var numbers = new List<Actor>();
        // Only the first crate is counted. Deal gives it the first carrot of a round, so its
        // carrots have the indexes 0, 3, 6 and 9.
        foreach (var (i, word) in "one two three four".Split(' ').Index())
        {
            On(word);
            numbers.Add(Sign($"{i + 1}", carrots[i * rabbits.Length].Hop().Place.X, CrateY, 170, InEach).Come());
        }
        On("each rabbit");
        numbers.ToArray().Go();
        MarkCrates("4");
        On("fair");
        Cheer();
    }

    private void Write()
    {
        Beat("dots");
        rabbits.Each(rabbit => rabbit.Feel(Mood.Happy));
        board.Come();
        On("a dot");
        // The shift of −260 − 770 starts the dots at the height of the crates, as if they came out
        // of them.
        var dots = DotGroups(3, 4).Each(dot => dot.ComeFrom(0, CrateY - DotsY), apart: 0.08f);
        On("three equal");
        var loops = Loops(3, 4).Come();
        On("four");
        dots[..4].Pulse();

        Beat("sign");
        var sum = Sum("12 ÷ 3 = 4", 0, SumY, 230, All, Groups, InEach);
        Tell([sum[1], sum[0]], "dividing", "twelve");
        dots.Pulse();
        On("divided");
        sum[1].Pulse();
        Tell(sum[2..], "three");
        Show(loops);
        Tell(sum[3..], "equals", "four");
        dots[..4].Pulse();
    }

    private void Bunch()
    {
        Beat("farmer");
        // With nothing listed the whole stage empties, so the board has to come again in the beat
        // "groups".
        Clear();
        var farmer = Character(Animals.Pig.Wearing(Hat.Straw), 0, 75, 660).ComeFrom(-900, 0);
        carrots = Things("carrot", Row(12, 0, BedY, 235), Carrot);
        On("twelve");
        carrots.Come();
        On("three");
        var wish = Together(680, 380, () =>
        {
            Board(0, 0, 720, 400);
            Things("carrot", Row(3, 0, 0, 190), 280).Each(carrot => carrot.TurnTo(30, 0));
            Tie(0, -40);
        }).Come();
        On("how many");
        farmer.Feel(Mood.Thinking);

        Beat("bunch");
        wish.Go();
        farmer.Feel(Mood.Happy);
        On("three at");
        carrots[..3].Each(carrot => carrot.Hop(), apart: 0.15f);
        // The wide gap between −620 and 620 leaves room for the farmer at 0.
        float[] places = [-1290, -620, 620, 1290];
        foreach (var (i, word) in "one two three four".Split(' ').Index())
        {
            On(word + (i == 0 ? " bunch" : " bunches"));
            // Bunch i takes three carrots in a row from the array: i = 2 gives carrots 6, 7 and 8.
            carrots[(3 * i)..(3 * i + 3)].MoveTo(Row(3, places[i], -110, 180)).Each(carrot => carrot.Resize(1.3f).TurnTo(30));
            // The carrots need time to come together before the band closes round them.
            Later(0.6f);
            Tie(places[i], -150).Come();
            Sign($"{i + 1}", places[i], 230, 220, Groups).Come();
        }
        farmer.Feel(Mood.Cheering).Hop();

        Beat("groups");
        board.Come();
        var dots = DotGroups(4, 3).Come();
        var loops = Loops(4, 3).Come();
        // The same sum has its last two tints swapped: the 3 now tells how many are in a group,
        // and the 4 how many groups there are.
        var sum = Sum("12 ÷ 3 = 4", 0, SumY, 230, All, InEach, Groups);
        Tell(sum, "twelve", "divided", "three");
        dots[..3].Pulse();
        Tell(sum[3..], "equals", "four");
        On("four");
        sum[4].Pulse();
        Show(loops);
    }

    private void TryIt()
    {
        Beat("turn");
        Clear(board);
        On("two");
        SetOut(2, 10);
        // No dots are shown here, so the sum can be larger and sit in the middle of the board.
        var sum = Sum("10 ÷ 2 = 5", 0, board.Place.Y, 320, All, Groups, InEach);
        On("ten");
        carrots.Come();
        sum[..3].Come();
        Tell(sum[3..], "how many");
        var question = Sign("?", sum[4].Place.X, sum[4].Place.Y, 320, InEach).Come();
        rabbits.Each(rabbit => rabbit.Feel(Mood.Thinking));

        Beat("answer");
        // No words pace these rounds, so a wait of 0.45 seconds follows each one. Five rounds of
        // two use up the ten carrots.
        for (var round = 0; round < 5; round++, Later(0.45f))
            Deal(round);
        On("five");
        MarkCrates("5");
        question.Go();
        sum[4].Come();
        Cheer();
        On("ten");
        sum.Each(term => term.Pulse(), apart: 0.45f);
    }

    private void Keep()
    {
        Beat("keep");
        Clear([board, .. rabbits, .. carrots, .. crates]);
        var dots = DotGroups(2, 5).Come();
        On("equal groups");
        var loops = Loops(2, 5).Come();
        On("in each");
        dots[..5].Pulse();
        Named(-960, -480, "5", "in each group", InEach);
        On("groups");
        Show(loops);
        Named(380, 680, "2", "groups##lesson", Groups);
        Cheer();
    }

    /// <summary>Rabbits come to empty crates; the carrots wait unseen in their bed.</summary>
    private void SetOut(int eaters, int count)
    {
        // The count must be a multiple of the eaters, because Deal hands out full rounds. Rabbits
        // and crates share these places, so their arrays match by index.
        var places = Row(eaters, 0, CrateY, Apart);
        // A character is on stage as soon as it is made, so it is hidden in zero time until it
        // comes in.
        rabbits = [.. places.Select(at => Character(Animals.Rabbit, at.X, CrateY + 340, 700).Fade(0, 0))];
        rabbits.Each(rabbit => rabbit.ComeFrom(-500, 0).Hop(120, Actor.Calm), apart: 0.2f);
        crates = Things(Crate, places).Come();
        carrots = Things("carrot", Row(count, 0, BedY, 235), Carrot);
    }

    /// <summary>One more carrot flies to each crate.</summary>
    private void Deal(int round)
    {
        // With 12 carrots and 3 rabbits a share is 4, so round must stay between 0 and 3.
        var share = carrots.Length / rabbits.Length;
        // Round 1 with three rabbits takes carrots 3, 4 and 5. Each crate has a row of four
        // places, 200 apart, and the round picks the place: at the crate at −1000 that is x −1100.
        carrots[(round * rabbits.Length)..][..rabbits.Length]
            .MoveTo([.. crates.Select(crate => Row(share, crate.Place.X, CrateY + 150, 800f / share)[round])], apart: 0.15f)
            .Each(carrot => carrot.Hop(200, Actor.Calm).TurnTo(20), apart: 0.15f);
    }

    /// <summary>A band round three carrots, with a bow small enough to leave them countable.</summary>
    private Actor Tie(float x, float y) => Together(x, y, () =>
    {
        Line(-240, 0, 240, 0, InEach);
        Thing("ribbon", 0, 0, 120);
    });

    private void MarkCrates(string share) => crates.Each(crate => Sign(share, crate.Place.X, CrateY - 25, 190, InEach).Come(), apart: 0.2f);

    private static void Show(Actor[] loops) => loops.Each(loop => loop.Hop(30), apart: 0.25f);

    private void Cheer() => rabbits.Each(rabbit => rabbit.Feel(Mood.Cheering).Hop(), apart: 0.15f);

    /// <summary>
    /// A group is each × 160 + 80 wide in Loops, so this spacing leaves a gap of 70 for any group
    /// size. Four dots give loops of 720, set 790 apart.
    /// </summary>
    private static Vector2[] GroupPlaces(int groups, int each) => Row(groups, 0, DotsY, each * 160 + 150);

    /// <summary>
    /// The dots are ordered group by group, so the first `each` of them form the first group, which
    /// callers pulse as a slice.
    /// </summary>
    private Actor[] DotGroups(int groups, int each) =>
        Dots([.. GroupPlaces(groups, each).SelectMany(at => Row(each, at.X, at.Y, 160))], 125, All.Lower);

    private Actor[] Loops(int groups, int each) => [.. GroupPlaces(groups, each).Select(at => Loop(at.X, at.Y, each * 160 + 80, 220, Groups))];

    private void Named(float numberX, float wordsX, string number, string words, Tint tint) =>
        new[] { Sign(number, numberX, SumY, 200, tint), Words(words, wordsX, SumY, 120, tint) }.Come();
}
