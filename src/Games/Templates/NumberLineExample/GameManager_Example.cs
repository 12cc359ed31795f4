using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

/// <summary>The child moves a UFO along a ruler to the number asked. It beams up a pet there, and trash anywhere else.</summary>
public sealed class GameManager_Example : QuestionGame<ResponseQuestion_Example>
{
    private const float Glide = 0.2f, Underground = -1100;

    public SceneObject startPoint, endPoint, distancePoint, ufo, ufoLight;
    public Sprite ruler, rescueObject;
    public Label lblQuestion;

    /// <summary>The first of the numbers below the ruler; the others are its copies.</summary>
    public Label rulerNumber;
    public Button btnSubmit;
    public AudioClip? s_wave;

    /// <summary>Units on the ruler, and the one that the marker stands at.</summary>
    [NotCopied] public float total = 10, distance;

    public GameManager_Example() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 2.9f, 1, 0);

    /// <summary>The length of one unit.</summary>
    public float unitBase => (endPoint.LocalPosition.X - startPosX) / total;

    public float startPosX => startPoint.LocalPosition.X;

    protected override string AnswerText => $"{distance}";

    protected override ResponseQuestion_Example TutorialQuestion => NumberLineRules.Record(5);

    protected override bool TimerIsForWholeGame => !IsTimedByQuestion;

    /// <summary>These planets give each question its own time, and their rulers need no first value.</summary>
    private bool IsTimedByQuestion => planetID is "138" or "139";

    /// <summary>The child lets go of the UFO.</summary>
    public void adjustUFO()
    {
        if (IsOpen)
            MoveToMark(NumberLineRules.Snap((ufo.LocalPosition.X - startPosX) / unitBase, total));
    }

    protected override void GenerateDummyQuestions()
    {
        dummyQuestionList = [.. new[] { 7, 2, 5, 3, 9 }.Select(number => NumberLineRules.Record(number))];
        foreach (var (i, question) in dummyQuestionList.Index())
            question.id = $"{i + 1}";
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_Example question)
    {
        total = question.option_until_total is >= 1 and <= 100 ? question.option_until_total : throw new FormatException($"Question {question.id} has no ruler");
        lblQuestion.Text = IsTimedByQuestion ? $"{question.question}" : question.question + GameSetting.GetLocalizedString(" from ") + question.option_from;
        ShowRuler(question.ruler_type, (int)total);
        MoveToMark(0);
        yield return Glide;
    }

    protected override void Update() => ufo.Get<BoxCollider>().Enabled = btnSubmit.Object.Get<BoxCollider>().Enabled = IsOpen;

    protected override void LateUpdate()
    {
        ufo.LocalPosition = ufo.LocalPosition with { X = Math.Clamp(ufo.LocalPosition.X, startPosX, endPoint.LocalPosition.X) };
        distancePoint.LocalPosition = distancePoint.LocalPosition with { X = ufo.LocalPosition.X };
    }

    protected override bool Judge(ResponseQuestion_Example question) => AnswerText == question.answer;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_Example question, bool isRight)
    {
        MoveToMark(distance);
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

    private void ShowRuler(string? type, int units)
    {
        ruler.Picture = NumberLineArt.Ruler(units);
        foreach (var old in ruler.Object.Children.Skip(1))
            old.Destroy();
        foreach (var mark in Enumerable.Range(1, units).Where(mark => NumberLineRules.IsNumbered(type, mark, units)))
            rulerNumber.Object.Copy().Get<Label>().At(startPosX + mark * unitBase, rulerNumber.Object.LocalPosition.Y).Text = $"{mark}";
    }

    private void MoveToMark(float mark)
    {
        distance = mark;
        ufo.MoveTo(startPosX + mark * unitBase, ufo.LocalPosition.Y, Glide);
    }
}
