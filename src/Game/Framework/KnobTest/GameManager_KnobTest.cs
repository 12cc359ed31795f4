using System.Globalization;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Tries the knob out: how fast can it be spun through 25 turns? There are no questions, and it never ends.</summary>
public sealed class GameManager_KnobTest : QuestionGame<GameManager_KnobTest.ResponseQuestion_Example>
{
    private const int StepsPerTurn = 8;

    public class ResponseQuestion_Example : ResponseQuestion;

    public AnswerManipulation_KnobRotation objectKnob;

    /// <summary>Steps, either way, that end the test.</summary>
    public int endCountCondition = 200;
    public Label labelCurrentAnswer, labelCurrentTime, labelSpinRate;
    public string stringCountReady = "3!", stringCountSet = "2!", stringCountGo = "1!";
    public Color colorAlertCountReady = Color.Red, colorAlertCountSet = new(1, 0.9215686f, 0.0156863f), colorAlertCountGo = Color.Green;
    public Color colorAlertTimerRun = Color.White, colorAlertTimerEnd = new(0, 1, 1);
    public AudioClip? clipCountdown, clipCountend, clipAnswerChange, clipGameEnd;

    /// <summary>Seconds.</summary>
    [NotCopied] public new float timer;

    private Tween TimeTween => labelCurrentTime.Object.Need<ScaleTween>();

    protected override string AnswerText => "";

    protected override ResponseQuestion_Example TutorialQuestion => new() { id = "0", answer = "1", difficulty = "1", question = "1 + 0" };

    protected override void OnStart() => labelCurrentTime.Text = "";

    /// <summary>The music waits for the countdown.</summary>
    protected override void SetUpGame() => GetSoundManager()?.StopBackgroundMusic();

    protected override void GenerateDummyQuestions() => dummyQuestionList = [TutorialQuestion];

    protected override bool Judge(ResponseQuestion_Example question) => false;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_Example question)
    {
        var (count, last) = (0, 0);
        yield return 0.5f;
        foreach (var (text, color) in new[] { (stringCountReady, colorAlertCountReady), (stringCountSet, colorAlertCountSet), (stringCountGo, colorAlertCountGo) })
        {
            (labelCurrentTime.Text, labelCurrentTime.Color) = (text, color);
            TimeTween.Restart();
            GetSoundManager()?.PlaySoundEffect(clipCountdown);
            yield return 1;
        }
        (labelCurrentTime.Text, labelCurrentTime.Color) = ("0.0 sec", colorAlertTimerRun);
        GetSoundManager()?.PlaySoundEffect(clipCountend);
        GetSoundManager()?.PlayBackgroundMusic(backgroundMusicClip);

        while (Math.Abs(count) < endCountCondition)
        {
            yield return Wait.Frame;
            var value = objectKnob.GetCurrentValue();
            if (value != last)
            {
                GetSoundManager()?.PlaySoundEffect(clipAnswerChange);
                GameLog.Debug($"Knob Value: {last} > {value}");
                count += StepsBetween(last, value);
                last = value;
                labelCurrentAnswer.Text = Math.Abs(count).ToString(CultureInfo.InvariantCulture);
            }
            timer += GameClock.FrameTime;
            labelCurrentTime.Text = Number(timer) + " sec";
        }
        labelCurrentTime.Color = colorAlertTimerEnd;
        GetSoundManager()?.PlaySoundEffect(clipGameEnd);
        TimeTween.Restart();
        GetSoundManager()?.StopBackgroundMusic();
        labelSpinRate.Text = Number(Math.Abs(count) * (60f / StepsPerTurn) / timer) + " RPM";
    }

    /// <summary>Across the seam between 8 and 0 the short way counts.</summary>
    private static int StepsBetween(int last, int value) =>
        Math.Abs(value - last) <= StepsPerTurn / 2 ? last - value : last < value ? last - value + StepsPerTurn : last - value - StepsPerTurn;

    private static string Number(float value) => value.ToString("0.00", CultureInfo.InvariantCulture);
}
