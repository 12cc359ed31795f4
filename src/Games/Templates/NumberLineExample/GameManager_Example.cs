using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

/// <summary>The child moves a UFO along a ruler to the number asked. It beams up a pet there, and trash anywhere else.</summary>
public sealed class GameManager_Example : QuestionGame<ResponseQuestion_Example>
{
    private const float Underground = -1100;

    public SceneObject distancePoint, ufo, ufoLight;
    public Sprite rescueObject;
    public Label lblQuestion;
    public NumberLine ruler;
    public LineMarker marker;
    public Button btnSubmit;
    public AudioClip? s_wave;

    public GameManager_Example() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 2.9f, 1, 0);

    protected override string AnswerText => $"{marker.Mark}";

    protected override ResponseQuestion_Example TutorialQuestion => NumberLineRules.Record(5);

    protected override bool TimerIsForWholeGame => !IsTimedByQuestion;

    /// <summary>These planets give each question its own time, and their rulers need no first value.</summary>
    private bool IsTimedByQuestion => planetID is "138" or "139";

    protected override void GenerateDummyQuestions()
    {
        dummyQuestionList = [.. new[] { 7, 2, 5, 3, 9 }.Select(number => NumberLineRules.Record(number))];
        foreach (var (i, question) in dummyQuestionList.Index())
            question.id = $"{i + 1}";
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_Example question)
    {
        var total = question.option_until_total is >= 1 and <= 100
            ? (int)question.option_until_total
            : throw new FormatException($"Question {question.id} has no ruler");
        lblQuestion.ShowSum(question.question + (IsTimedByQuestion ? "" : GameSetting.GetLocalizedString(" from ") + question.option_from));
        ruler.Show(new(0, total), NumberLineRules.NumberEvery(question.ruler_type));
        marker.Mark = 0;
        yield return Feel.GlideTime;
    }

    protected override void Update() => ufo.Get<BoxCollider>().Enabled = btnSubmit.Object.Get<BoxCollider>().Enabled = IsOpen;

    protected override void LateUpdate()
    {
        marker.IsLocked = !IsOpen;
        distancePoint.LocalPosition = distancePoint.LocalPosition with { X = ufo.LocalPosition.X };
    }

    protected override bool Judge(ResponseQuestion_Example question) => AnswerText == question.answer;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_Example question, bool isRight)
    {
        ufoLight.Show();
        ufoLight.FadeTo(1, 1.5f);
        PlaySound(s_wave);
        yield return 2;
        rescueObject.At(ufo.LocalPosition.X, Underground).Scaled(1).Picture = Resources.Picture(GameRandom.Pick(isRight ? NumberLineArt.Pets : NumberLineArt.Trash));
        rescueObject.Object.MoveTo(ufo.LocalPosition.X, -400, 0.5f, Ease.Out);
        yield return 1;
        rescueObject.Object.MoveTo(ufo.LocalPosition, 1, Ease.In);
        rescueObject.Object.ScaleTo(0, 1, Ease.InQuart);
        yield return 1;
        ufo.Get<Animator>().Play(isRight ? "Joy" : "Yuck");
        ufoLight.FadeTo(0, 0.5f);
        yield return 1;
        ufoLight.Hide();
    }
}
