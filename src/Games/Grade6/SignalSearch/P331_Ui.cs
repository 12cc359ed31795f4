using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>The receiver of a big screen: one number line or two, which are set together.</summary>
public sealed class P331_Ui : GameUi<ResponseQuestion_P331, IReadOnlyList<string>>
{
    /// <summary>Two inequalities are two questions: no number has to solve both.</summary>
    public const string AskOne = "Which numbers can x be?", AskTwo = "Solve each inequality";

    private const float IntroTime = 1, OutcomeTime = 4;

    public P331_TVAnimator tvAnim;
    public Label task;

    /// <summary>For one inequality, and for two.</summary>
    public P331_NumberScroller aloneScroller;

    public P331_NumberScroller[] numberScrollers = [];
    public GoButton submitButton;

    [NotCopied] public IReadOnlyList<Inequality> Asked { get; private set; } = [];

    /// <summary>Those that are shown.</summary>
    [NotCopied] public IReadOnlyList<P331_NumberScroller> Scrollers { get; private set; } = [];

    public bool HasAnswer => Scrollers.All(scroller => scroller.WasSet);

    public Gesture? NextGesture()
    {
        if (Scrollers.FirstOrDefault(scroller => !scroller.WasSet) is not { } next)
            return Gesture.Choose([.. Scrollers.SelectMany(scroller => new[] { scroller.line.ring, scroller.arrowToggler.Object }), submitButton.Object]);
        return Gesture.Sway(next.line.ring, 2 * BoundaryLine.Pitch, 0).Then(Gesture.Tap(next.arrowToggler.Object));
    }

    public override IEnumerator<Wait> PrepareUI(ResponseQuestion_P331 question)
    {
        Asked = Inequality.Read(question);
        task.ShowTerm(Asked.Count > 1 ? AskTwo : AskOne);
        Scrollers = Asked.Count > 1 ? numberScrollers : [aloneScroller];
        foreach (var scroller in numberScrollers.Append(aloneScroller))
            scroller.Object.Active = Scrollers.Contains(scroller);
        foreach (var (scroller, inequality) in Scrollers.Zip(Asked))
            scroller.SetData(inequality);
        tvAnim.anim.Play(P331_TVAnimator.Intro, 0);
        yield return IntroTime;
    }

    public override IEnumerator<Wait> ShowResult(bool isCorrect)
    {
        tvAnim.anim.Play(isCorrect ? P331_TVAnimator.Film : P331_TVAnimator.Snow, 0);
        foreach (var (scroller, asked) in Scrollers.Zip(Asked))
        {
            if (isCorrect)
                this.OneByOne(asked.Steps, OutcomeTime, scroller.ShowStep);
            Label[] seen = [.. isCorrect ? scroller.line.Numbers(asked.Holds) : scroller.MarkMistakes(asked)];
            // Twice over: there are only a few of them.
            this.OneByOne([.. seen, .. seen], OutcomeTime, number => number.Object.Pop(1.4f));
        }
        yield return OutcomeTime;
    }

    public void OnClickSubmit() => onSelectedAnswer.Call([.. Scrollers.Select(scroller => scroller.getAnswer)]);
}
