using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>Friends teleport onto a number line. The child taps the one who stands at the number that is asked for.</summary>
public sealed class GameManager_ZodavevideZ : QuestionGame<ResponseQuestion_P75_New>
{
    /// <summary>The line only sinks a little, so that it still tells where the friends stand.</summary>
    private const float SlideTime = 0.4f, Above = 500, Below = 40;

    public Sprite backdrop;

    /// <summary>The places behind the line, by their type.</summary>
    public Picture[] environments = [];
    public SceneObject numberLineObject, questionObject;
    public Label questionLabel;

    /// <summary>The numbers of the line, from the left.</summary>
    public Label[] numberLineLabels = [];

    /// <summary>For each value, as in the lists below: who stands there, the letter above him, and his button.</summary>
    public Zivorero_ZodavevideZ[] zivoreros = [];
    public SceneObject[] indicators = [];
    public Button[] buttons = [];
    /// <summary>After the answer the friend who was tapped tells whether his number is right.</summary>
    public Sprite found;
    public Label foundLabel;
    public SolvedLine correctAnswerObject;

    private Lineup lineup = new([], []);
    private string currentText = "", userSubmitAnswer = "";

    public GameManager_ZodavevideZ() => feedbackTime = 1.5f;

    protected override string AnswerText => userSubmitAnswer;

    /// <summary>Called by the buttons.</summary>
    public void SubmitUserAnswer(int value)
    {
        if (!IsOpen || value >= lineup.Values.Count)
            return;
        userSubmitAnswer = lineup.Values[value];
        EnableButtons(false);
        TrySubmit();
    }

    protected override void OnJsonDataDeserialized() => ShowEnvironment(GetCurrentQuestion());

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P75_New question)
    {
        const float teleporting = 1;
        ResetInitialize(question);
        foreach (var zivorero in zivoreros[..lineup.Values.Count])
            StartRoutine(zivorero.RunTeleport());
        yield return teleporting;
        yield return Wait.For(PlayUIAnimation());
    }

    protected override bool Judge(ResponseQuestion_P75_New question) => userSubmitAnswer == question.answer;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P75_New question, bool isRight)
    {
        const float happy = 2.3f, failed = 2;
        yield return Wait.For(HideUIAnimation());
        ShowFound(question);
        foreach (var zivorero in zivoreros[..lineup.Values.Count])
            StartRoutine(isRight ? zivorero.PlayHappy() : zivorero.PlayFailed());
        yield return isRight ? happy : failed;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P75_New question)
    {
        panel.corrAnsUi_qLabel().Text = currentText;
        correctAnswerObject.SetUp(lineup, question);
    }

    private void ShowFound(ResponseQuestion_P75_New question)
    {
        const int above = 60, furthest = 280;
        var friendX = LineArt.PlaceOf(lineup.PlaceOf(userSubmitAnswer));
        var x = Math.Clamp(friendX, -furthest, furthest);
        found.Picture = LineArt.Bubble(0.5f + (friendX - x) / LineArt.BubbleWidth);
        found.Object.LocalPosition = new(x, LineArt.IndicatorY + above, 0);
        foundLabel.Text = Lineup.Tell(question, userSubmitAnswer);
        found.Object.Show();
    }

    private void ResetInitialize(ResponseQuestion_P75_New question)
    {
        lineup = Lineup.Read(question);
        currentText = Lineup.Fill(
            GameSetting.GetLocalizedString(question.questionparam_1 ?? ""), question.questionparam_2, question.questionparam_3);
        questionLabel.Text = currentText;
        ShowEnvironment(question);
        foreach (var (label, text) in numberLineLabels.Zip(lineup.Labels))
            label.ShowSum(text);
        foreach (var thing in indicators.Concat(buttons.Select(button => button.Object)))
            thing.Hide();
        foreach (var thing in new[] { numberLineObject, questionObject, found.Object })
            thing.Hide();
        foreach (var zivorero in zivoreros)
            zivorero.HideAll();
        foreach (var (i, value) in lineup.Values.Index())
        {
            var x = LineArt.PlaceOf(lineup.PlaceOf(value));
            zivoreros[i].Object.LocalPosition = new(x, LineArt.FloorY, 0);
            indicators[i].LocalPosition = new(x, LineArt.IndicatorY, 0);
            buttons[i].Object.LocalPosition = new(LineArt.ButtonPlace(i, lineup.Values.Count), LineArt.ButtonY, 0);
        }
    }

    /// <summary>Shows the place of this type. For an unknown type the last one stays.</summary>
    private void ShowEnvironment(ResponseQuestion_P75_New question)
    {
        if (int.TryParse(question.questionparam_4, out var type) && type >= 1 && type <= environments.Length)
            backdrop.Picture = environments[type - 1];
    }

    private IEnumerator<Wait> PlayUIAnimation()
    {
        yield return Slide(numberLineObject, -Below, 0);
        yield return Slide(questionObject, Above, 0);
        foreach (var thing in indicators[..lineup.Values.Count].Concat(buttons[..lineup.Values.Count].Select(button => button.Object)))
            thing.Show();
        EnableButtons(true);
    }

    private IEnumerator<Wait> HideUIAnimation()
    {
        foreach (var indicator in indicators)
            indicator.Hide();
        yield return Slide(questionObject, 0, Above);
        yield return Slide(numberLineObject, 0, -Below);
    }

    private static Tween Slide(SceneObject thing, float from, float to)
    {
        thing.Show();
        thing.MoveTo(0, from, 0);
        return thing.MoveTo(0, to, SlideTime, Ease.InOut);
    }

    private void EnableButtons(bool on)
    {
        foreach (var button in buttons)
            button.Enabled = on;
    }
}
