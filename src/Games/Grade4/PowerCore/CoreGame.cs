using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>
/// A robot charges the core that lights a town. It asks for a product such as 3 × 1/4; the child takes as many of five fraction
/// pieces as make it, in any mix.
/// </summary>
public abstract class CoreGame : QuestionGame<ResponseQuestion_P273>
{
    public Reactor reactor;
    public PowerPiece[] pieces = [];
    public Hero robotanim, hazmatanim;

    /// <summary>The tutorial's first step; the other one asks for GO.</summary>
    protected const int TakePieces = 0;

    [NotCopied] public CoreOrder Order { get; private set; } = CoreOrder.Read(CoreOrder.First);

    public bool HasPieces => pieces.Any(piece => piece.Count > 0);

    protected override string AnswerText => Order.Digits(Counts);

    protected override ResponseQuestion_P273? TutorialQuestion => CoreOrder.First;

    protected bool IsRight => Order.PowerOf(Counts) == Order.Power;

    protected IEnumerable<int> Counts => pieces.Select(piece => piece.Count);

    /// <summary>For the "+" below a piece.</summary>
    public void increasecount(PowerPiece piece)
    {
        if (!IsOpen)
            return;
        piece.Add();
        tutorialSteps?.Done(TakePieces, IsRight);
    }

    public void resetcount()
    {
        if (!IsOpen)
            return;
        foreach (var piece in pieces)
            piece.Clear();
        tutorialSteps?.Done(TakePieces, IsRight);
    }

    /// <summary>Any of the pieces: the hand picks none.</summary>
    public Gesture NextGesture(GoButton go) => Gesture.Choose(pieces.Select(piece => piece.plus.Object)).Or(go);

    /// <summary>For the tutorial, where the clock may run too: all taps that are still missing.</summary>
    public Gesture WayToAnswer(GoButton go, Button reset)
    {
        var taps = pieces.Zip(Order.Counts, (piece, count) => (piece.plus, Missing: count - piece.Count)).ToArray();
        return IsRight ? Gesture.Tap(go.Object)
            : taps.Any(tap => tap.Missing < 0) ? Gesture.Tap(reset.Object)
            : taps.SelectMany(tap => Enumerable.Repeat(Gesture.Tap(tap.plus.Object), tap.Missing)).InOrder();
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList =
    [
        .. new[] { ("3 x 2/3", "2"), ("2 x 5/6", "10/6"), ("3 x 1/2", "3/2"), ("3 x 2/5", "6/5"), ("3 x 3/4", "9/4") }.Select((asked, i) =>
        {
            var record = CoreOrder.Of(asked.Item1, asked.Item2, "2");
            record.id = $"{i + 1}";
            return record;
        }),
    ];

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P273 question)
    {
        Order = CoreOrder.Read(question);
        reactor.Ask(Order.Product, Order.Power);
        foreach (var (piece, offered) in pieces.Zip(Order.Pieces))
            piece.Offer(offered);
        yield return 0;
    }

    protected override bool Judge(ResponseQuestion_P273 question) => IsRight;

    /// <summary>The power runs from the pieces in use along the lines, and into the core.</summary>
    protected IEnumerator<Wait> RunPower(float alongLines, float alongConsole, float intoCore)
    {
        foreach (var piece in pieces)
            piece.Send(alongLines);
        PlaySound("whoosh");
        yield return alongLines;
        if (HasPieces)
            reactor.Gather(alongConsole);
        yield return alongConsole;
        if (HasPieces)
            reactor.Charge((float)(Order.PowerOf(Counts) / Order.Power), intoCore);
        yield return intoCore;
    }

    protected void Cheer(bool isRight)
    {
        robotanim.Answer(isRight);
        hazmatanim.Answer(isRight);
    }
}
