using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>The oldest build: the airships stay, and the field's winch and two lamps tell how it went.</summary>
public sealed class P22_ZazurOdu_ManagerScript : ParkingGame
{
    private const float Slow = 3, Fast = 0.5f;

    public Sprite[] lightObjectArray = [];
    public SceneObject emergencyRedLayer;
    public RotationTween rotatedGear;

    public P22_ZazurOdu_ManagerScript() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (2, 1, 0, 0.5f);

    /// <summary>The first record is passed over.</summary>
    protected override int FirstRecord => 1;

    protected override int FormationLevel => IsTutorial ? 1 : CurrentLevel;

    protected override ResponseQuestion_P195 TutorialQuestion => Equation.Read("2222+4444=6666").ToRecord();

    protected override bool TimeBonusRuns => currentGameStatus == GameStatus.GAME_STARTED;

    protected override (float Scale, float Seconds) ScorePulse => (1, 0);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P195 question)
    {
        foreach (var lamp in lightObjectArray)
            lamp.Object.ColorTo(Color.White, 0);
        emergencyRedLayer.Hide();
        Turn(Slow);
        return base.BringIn(question);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P195 question, bool isRight)
    {
        if (IsTutorial)
            yield break;
        foreach (var lamp in lightObjectArray)
            lamp.Object.ColorTo(isRight ? Tint.Green.Lower : Tint.Red.Lower, 0.5f);
        if (isRight)
            Turn(Fast);
        else
            rotatedGear.Stop();
        emergencyRedLayer.Active = !isRight;
        PlaySound(isRight ? "airships-rise" : "airships-sink");
        yield return 1;
    }

    protected override object Record(GameResult result, string difficulty) => RecordInNumbers(result, difficulty);

    private void Turn(float seconds)
    {
        rotatedGear.Duration = seconds;
        rotatedGear.Forward();
    }
}
