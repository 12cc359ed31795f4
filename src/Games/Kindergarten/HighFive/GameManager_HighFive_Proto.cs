using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>The adaptive build: it speaks, and after a wrong answer copies of the two show the question again.</summary>
public sealed class GameManager_HighFive_Proto : HighFiveGame
{
    private const float SpeechGap = 0.5f, BeforeAnswer = 0.25f;
    private const int DummyQuestions = 5;

    public VoiceOverAssetBundleHandler gameVoiceOverHandler;
    public Pair solved;
    public Sprite lvl_Bg;

    /// <summary>A backdrop for each level, where the planet has them.</summary>
    public Picture[] list_lvlBg = [];

    public GameManager_HighFive_Proto() => feedbackTime = 1.5f;

    protected override float ScreenOpenTime => 0.4f;

    protected override string AnswerText => Judge(Question) ? "Correct" : "Wrong";

    protected override ResponseQuestion_HighFive TutorialQuestion => Measure.AskAny(GameRandom.Dice);

    /// <summary>The clip that speaks a question.</summary>
    public static string ClipOf(string question) => Narrator.ClipOf(Localiser.English(question));

    protected override void GenerateDummyQuestions()
    {
        dummyQuestionList = [.. Enumerable.Range(0, DummyQuestions).Select(_ => Measure.AskAny(GameRandom.Dice))];
        foreach (var (i, question) in dummyQuestionList.Index())
            question.id = $"{i}";
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_HighFive question)
    {
        if (list_lvlBg.Length > 0)
        {
            lvl_Bg.Picture = list_lvlBg[CurrentLevel - 1];
            // One level down, and one up.
            lvl_Bg.Ahead = [.. list_lvlBg.Take(CurrentLevel + 1).Skip(CurrentLevel - 2)];
        }
        return base.BringIn(question);
    }

    protected override IEnumerator<Wait> Announce()
    {
        SpeakQuestion();
        yield break;
    }

    // A quick child isn't asked what she has just answered.
    protected override void OnAnswerSubmitted() => StopSpeaking();

    protected override IEnumerator<Wait> CloseStage()
    {
        board.Close();
        yield return HasScreen ? ScreenCloseTime : QuestionBoard.SlideTime;
        pair.Targets[Chosen].Leave();
        yield return HighFive_Target.GrowTime + BeforeAnswer;
        if (pair.AreZivoreros)
            yield return HighFive_Target.GrowTime;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_HighFive question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(question.question!);
        // The animals' bodies are drawn anew, tail to tail; all others are the very two that were seen.
        solved.SetUp(solved is LengthPair ? solved.Draw(Measure.Greater(question), level: 1, GameRandom.Dice) : pair.Lineup);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_HighFive question)
    {
        yield return Wait.For(solved.Replay());
        solved.ShowWhy();
        var right = solved.Targets[question.answer == "0" ? 0 : 1];
        right.Clap();
        right.tick.Show();
        right.parent.Answer(isRight: true);
        yield return ClapTime;
    }

    protected override IEnumerator<Wait> RunIntroAudio()
    {
        yield return SpeechGap;
        yield return gameVoiceOverHandler.PlayVoiceOverByContext(Measure.Intro) + SpeechGap;
    }

    protected override IEnumerator<Wait> RunQuestionAudio()
    {
        var asked = Measure.AsksForMore(Question) ? Measure.More : Measure.Less;
        yield return gameVoiceOverHandler.PlayVoiceOverByContext(ClipOf(asked)) + SpeechGap;
    }
}
