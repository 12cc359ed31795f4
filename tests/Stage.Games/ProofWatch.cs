using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Stage;

/// <summary>
/// Reads the equations and comparisons that stand on the stage between an answer and the next question. None may be false, unless
/// it is struck out, written with ≠, or a child's own wrong answer that the game still tries out. After a right answer the solved
/// one has to stand long enough to be read.
/// </summary>
public sealed partial class ProofWatch
{
    /// <summary>Seconds: what goes sooner was read by nobody, and what is solved needs this long.</summary>
    private const float Unread = 0.55f, Readable = 1.5f;

    private const int FramesBetweenLooks = 9, FramesBetweenLooksWhileOpen = 10 * FramesBetweenLooks;

    private static readonly float BetweenLooks = FramesBetweenLooks * GameClock.FrameSeconds;

    private readonly PlayStage stage;
    private readonly List<Statement> read = [];

    /// <summary>What stood there with the question, and needs no time after the answer.</summary>
    private readonly HashSet<string> given = [];
    private readonly List<string> faults = [];
    private int frames, asked = -1;
    private bool isOpen;

    /// <summary>The verdict was given. Until then a wrong answer may stand as the child has left it.</summary>
    private bool isTold;

    public ProofWatch(PlayStage stage)
    {
        this.stage = stage;
        stage.BeforeFrame += Look;
    }

    public IEnumerable<string> Faults
    {
        get
        {
            Conclude();
            return faults.Where(fault => !stage.Excuses(fault));
        }
    }

    /// <summary>All in a row that can be judged: each sign with the sums beside it, so a chain is false where one of its signs is.</summary>
    public static IEnumerable<(string Text, bool IsTrue)> Judge(string row) =>
        from sentence in Parting().Split(Loose().Replace(row, ""))
        let sides = Relation().Split(sentence)
        from i in Enumerable.Range(0, sides.Length / 2)
        where !Rest().IsMatch(sides[2 * i]) && Arithmetic.TryEvaluate(sides[2 * i], out _) && Arithmetic.TryEvaluate(sides[2 * i + 2], out _)
        let statement = string.Concat(sides[(2 * i)..(2 * i + 3)])
        select (statement.Trim().Replace("  ", " "), Arithmetic.IsTrue(statement));

    private void Look()
    {
        if (frames++ % FramesBetweenLooks != 0 || GameClock.Scale == 0
            // An example proves nothing about the last answer.
            || AdaptiveLearningManager.Instance?.hintController.isPlayingHintAnimation == true
            || Finder.First<IAsks>() is not { IsTutorial: false } game)
            return;
        if (!game.IsOpen && !game.IsBetweenMoves)
        {
            isOpen = false;
            Read(isNextComing: game.TimesAsked != asked);
        }
        else if (!isOpen || frames % FramesBetweenLooksWhileOpen == 1)
        {
            Conclude();
            (isOpen, asked) = (true, game.TimesAsked);
            given.UnionWith(SeenRow.On(stage.Game).SelectMany(row => Judge(row.Text)).Select(each => each.Text));
        }
    }

    /// <param name="isNextComing">What comes in with the next question proves nothing about the last one.</param>
    private void Read(bool isNextComing)
    {
        isTold |= Finder.First<VerdictCard>() is not null;
        var rows = SeenRow.On(stage.Game);
        var now = rows.SelectMany(row => Judge(row.Text)).ToHashSet();
        if (!isNextComing)
            read.AddRange(now.Where(each => !read.Exists(known => known.Text == each.Text)).Select(each => new Statement(each.Text, each.IsTrue)));
        foreach (var statement in read)
            if (now.Contains((statement.Text, statement.IsTrue)))
            {
                statement.Seconds += BetweenLooks;
                statement.SecondsSinceVerdict += isTold ? BetweenLooks : 0;
            }
            else
                statement.EndedBy ??= rows.FirstOrDefault(row => row.CoveredBy is not null)?.CoveredBy ?? "it is gone";
    }

    /// <summary>The next question is open, or the game is over.</summary>
    private void Conclude()
    {
        var isRight = Finder.First<GameManager_Tolvik>()?.userAnswerList.LastOrDefault()?.correct == "1";
        // What counts up says something else in every moment, and is one statement all the same.
        foreach (var told in read.Where(each => !each.IsTrue).GroupBy(each => Relation().Split(each.Text)[0]))
            if (told.Sum(each => isRight ? each.Seconds : each.SecondsSinceVerdict) is var seconds and > Unread)
                Tell(told.First(), "is false", seconds);
        // While a sum is worked out, one line follows the other: the one that stands longest is the one to read.
        if (isRight && read.Where(each => each.IsTrue).MaxBy(each => each.Seconds) is { } solved
            && solved.Seconds < Readable - BetweenLooks && !given.Contains(solved.Text))
            Tell(solved, "can't be read", solved.Seconds);
        if (!isOpen)
            given.Clear();
        isTold = false;
        read.Clear();
    }

    private void Tell(Statement statement, string fault, float seconds) => faults.Add(string.Create(CultureInfo.InvariantCulture,
        $"\"{statement.Text}\" {fault}: it stands for {seconds:0.0} s after the answer, then {statement.EndedBy ?? "the next question is open"}"));

    // The comma of 12,000, and what makes no other number of it.
    [GeneratedRegex(@"(?<=[0-9]),(?=[0-9]{3})|[°$]")]
    private static partial Regex Loose();

    // A gap, or the end of a sentence.
    [GeneratedRegex(@"\||(?<=\S)[:;!.](?:\s|$)|\s{3,}")]
    private static partial Regex Parting();

    // The end of a sum whose beginning is a picture.
    [GeneratedRegex(@"^\s*[-−]\s")]
    private static partial Regex Rest();

    [GeneratedRegex("([=<>≤≥≠])")]
    private static partial Regex Relation();

    private sealed record Statement(string Text, bool IsTrue)
    {
        public float Seconds { get; set; }

        public float SecondsSinceVerdict { get; set; }

        /// <summary>What lay over it, or took it away.</summary>
        public string? EndedBy { get; set; }
    }
}
