/*
 * Plays a lesson on equivalent fractions with a chocolate bar whose pink part keeps its length
 * while its pieces get smaller. Compare sets 1/2 against 2/4, CutFiner goes on to 4/8, OnTheLine
 * puts the three names on one point, and TryIt and Keep work with 2/3 = 6/9. The bar field holds
 * the pieces now on show: Recut replaces them, and Step then hops them while it shows the arrows
 * between two fractions. Keep adds no pieces or arrows and relies on those TryIt left.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>A bar of chocolate is cut finer and finer, and its pink part stays as long as it was.</summary>
[Lesson("EquivalentFractions")]
sealed class EquivalentFractions : Film
{
    private const float Length = 1980, Height = 380, BarY = 660, LowerY = 20, SumY = -100, Apart = 680, LineY = 290, Size = 250;

    private static readonly Tint Share = Tint.Pink, Times = Tint.Teal;

    /// <summary>
    /// arrows[0] is the arrow between the bottoms and arrows[1] the one between the tops, as Step
    /// makes them.
    /// </summary>
    private Actor[] friends = [], bar = [], arrows = [];
    private Actor board = null!, tray = null!;

    protected override void Shoot()
    {
        Backdrop(Backdrops.Candy(3));
        friends = [Character(Animals.Fox, -1360, -235, 740), Character(Animals.Panda, 1360, -235, 740)];
        board = Board(0, -100, 2140, 1000);
        tray = Board(0, BarY, 2140, 490);
        Compare();
        CutFiner();
        OnTheLine();
        TryIt();
        Keep();
    }

    /// <summary>
    /// These are what Clear must spare between scenes. The bar isn't among them, so scenes that
    /// still need it name it as well.
    /// </summary>
    private Actor[] Staying => [board, tray, .. friends];

    private void Compare()
    {
        Beat("bars");
        tray.Come();
        // This tray for both bars stays unseen until "match". It reaches from 905, the top of the
        // single tray, down to 25.
        var both = Board(0, BarY - (Height + 10) / 2, 2140, 880);
        Actor[] lower = [Board(0, LowerY, 2140, 490).Come()];
        Actor[] plain = [.. Bar(0, 1, BarY), .. Bar(0, 1, LowerY)];
        plain.Come();
        On("same size");
        plain.Each(whole => whole.Hop(30));
        On("fox picks");
        friends[0].Hop();
        bar = Bar(1, 2, BarY).Each(piece => piece.Fade(1));
        // Owner's x of −742.5 is the middle of the first fourth, so the figure sits on pink in
        // both bars.
        Owner(Animals.Fox, BarY);
        Tell([Pick(-1360, "1/2")], "one half");
        // The whole bar goes only after the cut pieces have faded in over it, so the chocolate
        // never seems to disappear.
        plain[0].Go();
        On("panda picks");
        friends[1].Hop();
        lower = [.. lower, .. Bar(2, 4, LowerY).Each(piece => piece.Fade(1)), Owner(Animals.Panda, LowerY)];
        Tell([Pick(1360, "2/4")], "two fourths");
        plain[1].Go();
        On("who");
        Feel(Mood.Thinking);

        Beat("match");
        On("slide");
        lower[0].Go();
        both.Fade(1);
        // Index 0 is the tray, which stays behind. The rest rises by 660 − 380 − 10 − 20 = 250,
        // and a gap of 10 is left between the bars.
        lower[1..].Each(piece => piece.MoveBy(0, BarY - Height - 10 - LowerY, 1.4f));
        On("match");
        // The line at x 0 marks where the pink ends in both bars.
        Line(0, 900, 0, 0, Times).Draw();
        On("the same");
        Sum("1/2 = 2/4", 0, -290, 280, Share, Share).Come();
        Feel(Mood.Cheering);
    }

    private void CutFiner()
    {
        Beat("cut");
        Clear([.. Staying, .. bar]);
        Feel(Mood.Happy);
        board.Come();
        var half = Sign("1/2", -Apart, SumY, Size, Share).Come();
        On("cut each");
        Recut(2, 4, each: 2);
        On("no chocolate");
        Bracket(-Length / 2, 390, 0, 390, "", Share).Come();

        Beat("twice");
        Clear([.. Staying, .. bar, half]);
        Step(-Apart, 0, "× 2", "two times", "two times", 2);
        var fourths = Sign("2/4", 0, SumY, Size, Share).Come();
        On("one half");
        half.Pulse();
        Tell([Sign("=", -Apart / 2, SumY, 200)], "equals");
        On("two fourths");
        fourths.Pulse();

        Beat("finer");
        On("cut every");
        Recut(4, 8, each: 2);
        Step(0, Apart, "× 2", "eight pieces", "four are", 4);
        var eighths = Sign("4/8", Apart, SumY, Size, Share).Come();
        On("two fourths");
        fourths.Pulse();
        Tell([Sign("=", Apart / 2, SumY, 200)], "equals");
        On("four eighths");
        eighths.Pulse();
    }

    private void OnTheLine()
    {
        Beat("line");
        Clear([.. Staying, .. bar]);
        // The line is as long as the bar and right below it, so a point on it matches a cut in the
        // bar.
        Line(-Length / 2, LineY, Length / 2, LineY).Draw();
        Sign("0", -Length / 2 + 10, LineY - 140, 140).Come();
        Sign("1", Length / 2 - 10, LineY - 140, 140).Come();
        Actor[] names = [.. new[] { "1/2", "2/4", "4/8" }.Select((name, i) => Sign(name, (i - 1) * 520, -170, Size, Share))];
        foreach (var (i, cue) in new[] { "one half", "two fourths", "four eighths" }.Index())
        {
            On(cue);
            names[i].Come();
            // 2 << i gives 2, 4 and 8 parts, which need 3, 5 and 9 marks. Each later set is 28
            // shorter, so the earlier marks still stand out.
            foreach (var mark in Row((2 << i) + 1, 0, LineY, Length / (2 << i)))
                Line(mark.X, LineY + 60 - 14 * i, mark.X, LineY - 60 + 14 * i).Draw(Actor.Quick);
            // The three lines start below different names but all end at x 0, the middle of the
            // number line.
            Line((i - 1) * 440, 80, 0, LineY, Share).Draw();
        }
        On("same point");
        var point = Dots([new(0, LineY)], 100, Share.Lower).Come();

        Beat("name");
        On("three names");
        names.Each(name => name.Pulse(), apart: 0.3f);
        On("one number");
        point.Pulse();
        new[] { Sign("=", -260, -170, 200), Sign("=", 260, -170, 200) }.Come();
        Tell([Words("equivalent##lesson", 0, -490, 140, Times)], "equivalent");
        Feel(Mood.Cheering);
    }

    private void TryIt()
    {
        Beat("turn");
        Clear(Staying);
        Feel(Mood.Happy);
        On("two thirds");
        bar = Bar(2, 3, BarY).Come();
        Sign("2/3", -Apart / 2, SumY, Size, Share).Come();
        On("how many");
        Sign("=", 0, SumY, 200).Come();
        var question = Sign("?/9", Apart / 2, SumY, Size, Tint.Orange).Come();
        Feel(Mood.Thinking);

        Beat("answer");
        // Cutting each third in three turns 2 of 3 into 6 of 9, so the pink part still ends at the
        // same place.
        Recut(6, 9, each: 3);
        Step(-Apart / 2, Apart / 2, "× 3", "three times", "two times", 6);
        On("six");
        question.Go();
        var answer = Sign("6/9", Apart / 2, SumY, Size, Share).Come();
        On("six ninths");
        answer.Pulse();
        Feel(Mood.Cheering);
    }

    private void Keep()
    {
        Beat("keep");
        Feel(Mood.Happy);
        bar.Each(piece => piece.Hop(30), apart: 0.1f);
        On("top");
        arrows[1].Pulse();
        On("bottom");
        arrows[0].Pulse();
        On("equal");
        bar[..6].Each(piece => piece.Hop(30));
        friends.Each(friend => friend.Feel(Mood.Cheering).Hop());
    }

    private void Feel(Mood mood) => friends.Each(friend => friend.Feel(mood));

    /// <summary>A little figure on a bar says whose it is.</summary>
    private Actor Owner(Cast.Creature who, float y) => Character(who, -Length * 3 / 8, y, 280).Fade(0, 0).Come();

    private Actor Pick(float x, string fraction) => Together(x, 500, () =>
    {
        Board(0, 0, 400, 560);
        Sign(fraction, 0, 0, Size, Share);
    });

    /// <summary>
    /// The first pieces from the left are pink. Bar(2, 4, y) gives pieces 495 wide with centres at
    /// −742.5, −247.5, 247.5 and 742.5, unseen until the caller shows them.
    /// </summary>
    private Actor[] Bar(int pink, int pieces, float y) =>
        [.. Row(pieces, 0, y, Length / pieces).Select((at, i) => Thing(Chocolate(Length / pieces, i < pink), at.X, at.Y))];

    /// <summary>The new cuts are drawn one by one, and the bar falls into so many pieces.</summary>
    private void Recut(int pink, int pieces, int each)
    {
        var finer = Bar(pink, pieces, BarY);
        // Of the edges between pieces, those divisible by `each` are the two ends and the cuts
        // already there. For 9 pieces and each = 3 this leaves 1, 2, 4, 5, 7 and 8. `each` must be
        // at least 2, or no cuts remain.
        Actor[] cuts =
        [
            .. Row(pieces + 1, 0, BarY, Length / pieces).Where((_, i) => i % each != 0)
                .Select(at => Line(at.X, at.Y + Height / 2, at.X, at.Y - Height / 2, Tint.White)),
        ];
        // Dividing by the number of cuts keeps the whole run at about the same length: two cuts
        // start 0.4 seconds apart, four cuts 0.2.
        cuts.Each(cut => cut.Draw(Actor.Quick), apart: 0.8f / cuts.Length);
        Later(1.3f);
        finer.Each(piece => piece.Fade(1));
        // The old bar and the cuts stay until the new pieces have faded in, so no gap shows. The
        // field changes last, because bar.Go must still reach the old pieces.
        Later(Actor.Quick);
        cuts.Go();
        bar.Go();
        bar = finer;
    }

    /// <summary>An arrow from one fraction's bottom to the next as all pieces hop, then one between the tops for the pink ones.</summary>
    private void Step(float from, float to, string times, string allCue, string pinkCue, int pink)
    {
        arrows = [Arrow((from + to) / 2, -1, times), Arrow((from + to) / 2, 1, times)];
        // One cue brings just the first arrow, the one at the bottom. The top arrow waits for the
        // pink cue.
        Tell(arrows, allCue);
        bar.Each(piece => piece.Hop(30), apart: 0.1f);
        Tell(arrows[1..], pinkCue);
        bar[..pink].Each(piece => piece.Hop(30), apart: 0.1f);
    }

    /// <param name="side">1 above the fractions, −1 below them.</param>
    private Actor Arrow(float x, int side, string times) => Together(x, SumY + side * 310, () =>
    {
        Thing(BowedArrow(side), 0, -side * 40);
        Sign(times, 0, side * 85, 130, Times);
    });

    private static Picture BowedArrow(int side) => Look.Paint($"bowed arrow {side}", 560, 140, canvas =>
    {
        using var pen = Brush.Stroke(Times.Lower, 14);
        // For −1 this flips the drawing about y 70, half its height, so the lower arrow bows
        // downwards.
        canvas.Scale(1, side, 0, 70);
        canvas.Draw("M20 120Q280-50 540 120M514 62L540 120L476 120", pen);
    });

    private static Picture Chocolate(float width, bool isPink) => Look.Paint(isPink ? "pink chocolate" : "chocolate", width, Height, canvas =>
    {
        Color color = isPink ? 0xF56FA6u : 0x8A5230u;
        // The 4 left free at either side makes a gap of 8 between neighbours, which is what shows
        // the cuts.
        canvas.Clay(Brush.Rounded(4, 4, width - 4, Height - 4, 20), color, 14);
        canvas.Clay(Brush.Rounded(38, 42, width - 38, Height - 46, 18), color.Shade(0.15f), 14);
    });
}
