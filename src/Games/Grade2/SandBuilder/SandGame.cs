using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>
/// The child loads a crane's plate with buckets of sand that make the asked amount. The builds say what becomes of the plate, and
/// what is shown after a mistake.
/// </summary>
public abstract partial class SandGame : QuestionGame<ResponseQuestion_P107>
{
    /// <summary>Before the amount, in writing and when it is spoken.</summary>
    public const string LeadIn = "Make";

    protected const float CoverOpening = 0.3f;

    public Hero hero;
    public Crane crane;
    public BuildingSite site;
    public Label questionLabel;
    public SceneObject resetButtonObject;
    public GoButton submitButton;
    public ScreenCover cover;

    /// <summary>Seconds for a question, where the scene has a timer.</summary>
    public float timerPerQuestion = 45;

    /// <summary>So many make the amount, at least.</summary>
    private int fewestCards = 1;

    [NotCopied] public SandOrder Order { get; private set; } = SandOrder.BuiltIn[0];

    protected override float TimerSeconds => timerPerQuestion;

    protected override string AnswerText => string.Concat(ChosenValues.Select(value => $"{value}, "));

    protected override void GenerateDummyQuestions() => dummyQuestionList = OneForEachLevel(SandOrder.BuiltIn);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P107 question)
    {
        if (IsTutorial && TimesAsked > 1 && TryAgainInPlace())
            yield break;
        Order = SandOrder.Read(question);
        fewestCards = Order.Ways().Select(way => way.Length).DefaultIfEmpty(1).Min();
        questionLabel.Text = $"{Localiser.Translate(LeadIn)} [orange]{Sums.Write(Order.Text)}[-]";
        crane.Park();
        DealOptions();
        yield return Wait.For(RunArrival());
    }

    /// <summary>The cover opens, the plate comes down, the cards pop up.</summary>
    protected virtual IEnumerator<Wait> RunArrival()
    {
        const float uncovered = 0.5f, plateIsThere = 0.6f, cardsAreThere = 0.5f;
        StartRoutine(cover.Open(CoverOpening));
        yield return uncovered;
        crane.EaseIn();
        yield return plateIsThere;
        PutOptionOnScreen();
        yield return cardsAreThere;
    }

    protected override bool Judge(ResponseQuestion_P107 question) => Order.IsRight(ChosenValues);

    protected sealed override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P107 question, bool isRight)
    {
        HideOptions();
        hero.Answer(isRight);
        var load = SandOrder.Total(ChosenValues);
        crane.Weigh(load);
        if (IsTimeUp && !isRight)
            questionLabel.ShowTerm("Time is up!");
        else if (!IsTutorial)
            questionLabel.ShowSum(
                Order.IsSum ? $"{Order.Text}=?" : isRight ? $"{string.Join('+', ChosenValues)}=?" : $"{load}!=?", $"{Order.Amount}");
        return IsTutorial ? RunPractice(isRight) : RunOutcome(isRight);
    }

    /// <summary>From the submit to the praise.</summary>
    protected abstract IEnumerator<Wait> RunOutcome(bool isRight);

    /// <summary>The load goes up and away, and becomes a part of the building.</summary>
    protected IEnumerator<Wait> RunDelivery(float seconds = 1)
    {
        crane.EaseOut();
        if (!IsTutorial)
            After(Crane.Travel, site.Grow);
        yield return seconds;
    }

    /// <summary>The plate leaves while the table is covered.</summary>
    protected void CloseCover(float seconds)
    {
        if (currentGameStatus == GameStatus.GAME_ENDED)
            return;
        StartRoutine(cover.Close(seconds));
        crane.Retire();
    }
}
