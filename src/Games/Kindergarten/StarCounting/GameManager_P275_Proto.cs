using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>
/// The adaptive build: a tap wakes a star and a second one lets it sleep again, prompts and numbers are spoken, and a mistake
/// is followed by all stars in rows of five.
/// </summary>
public sealed class GameManager_P275_Proto : StarCountingGame
{
    public const string Asking = "Count the stars!";

    private const string IntroLine = "Santa has left his stars behind", QuestionLine = "Count the stars by tapping";
    private const float CoverTime = 0.15f, Breath = 0.5f, PanelRestTime = 0.25f, PanelStepTime = 0.1f;

    public Tally tally;
    public Narrator narrator;

    /// <summary>The new count, large, in the jar.</summary>
    public Label numbers;
    public SolvedStars solved;

    /// <summary>The cloud that hides the stage between two questions.</summary>
    public SceneObject cover;

    /// <summary>Sparkles round the counter at each tap.</summary>
    public SceneObject star_Bubble;

    public GameManager_P275_Proto() => (feedbackTime, totalGameTime) = (1.5f, 300);

    protected override bool StarsSleep => true;

    protected override Pace Times { get; } =
        new(PutDown: 0.3f, WalkBack: 0.25f, AfterBubble: 0.25f, JarCloses: 0.5f, WalkToJar: 0.2f, Cheer: 0.6f);

    protected override ResponseQuestion_P275 TutorialQuestion
    {
        get
        {
            if (dummyQuestionList.Count == 0)
                GenerateDummyQuestions();
            return dummyQuestionList[0];
        }
    }

    public override void CountStar(SkyStar star)
    {
        star.IsAwake = !star.IsAwake;
        if (star.IsAwake)
        {
            tally.Add(star.badge);
            Button_IncreaseAnswer();
        }
        else
        {
            tally.Remove(star.badge);
            Button_DecreaseAnswer();
        }
        if (Counter > 0)
            PlaySound(StarSounds.Note(Counter));
        Anim_Numbers();
    }

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList = [.. Enumerable.Range(0, 5).Select(id => new Starfall(GameRandom.Range(1, Starfall.MostStars + 1)).ToRecord(id))];

    protected override StarLayout LayOut(int stars, ResponseQuestion_P275 question) =>
        new(GameRandom.Pick([Pattern.Line, Pattern.Circle, Pattern.Rectangle, Pattern.Special]), stars, isNewer: true, GameRandom.Dice);

    protected override void ClearStage()
    {
        base.ClearStage();
        tally.Clear();
    }

    protected override IEnumerator<Wait> Begin()
    {
        yield return cover.ScaleTo(0, CoverTime, Ease.In);
    }

    /// <summary>A child who counts already isn't talked over.</summary>
    protected override void OnJarStands()
    {
        if (Counter == 0)
            SpeakQuestion();
    }

    protected override void OnAnswerSubmitted()
    {
        StopSpeaking();
        numbers.Object.Hide();
    }

    protected override IEnumerator<Wait> Collect(bool areTooFew)
    {
        if (Stars.Where(star => star.IsAwake || !areTooFew).ToArray() is { Length: > 0 } counted)
            yield return Wait.For(FlyIntoJar(counted, SkyStar.SparkleTime + 0.1f, areTooFew));
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P275 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(Asking);
        solved.LayOut(Stars.Length);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P275 question)
    {
        yield return PanelRestTime;
        for (var count = 1; count <= Stars.Length; count++)
        {
            solved.CountTo(count);
            PlaySound(StarSounds.Note(count));
            yield return PanelStepTime;
        }
        solved.tick.Show();
        narrator.Say($"{Stars.Length}");
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P275 question, bool isRight)
    {
        yield return cover.ScaleTo(1, CoverTime, Ease.Out);
        ClearStage();
    }

    private void Anim_Numbers()
    {
        a_Label.Object.Pop(1.5f);
        numbers.ShowSum(Counter);
        numbers.Object.Replay();
        star_Bubble.Replay();
    }

    /// <summary>Who begins to count meanwhile isn't talked over either.</summary>
    protected override IEnumerator<Wait> RunIntroAudio()
    {
        yield return Breath;
        if (Counter == 0)
            yield return narrator.Say(IntroLine);
        yield return Breath;
        if (Counter > 0)
            StopSpeaking();
    }

    protected override IEnumerator<Wait> RunQuestionAudio()
    {
        yield return narrator.Say(QuestionLine);
        yield return Breath;
    }
}
