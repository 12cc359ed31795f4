using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>The oldest builds: a slower show against the time bonus, with wrong numbers of their own.</summary>
public abstract class FirstBridgeGame : BridgeGame
{
    private const float RightEnds = 5, WrongEnds = 4, FallTime = 1, Tumble = 55;

    /// <summary>Seconds from the fall to the splash, and from there to the next question.</summary>
    private float timeToSplash, timeAfterSplash;

    protected FirstBridgeGame() => (timeBeforeScore, timeAfterScore) = (0, 0);

    public override bool ChestOpens => true;

    /// <summary>What ends the tutorial, and what follows a mistake in it.</summary>
    public abstract (string CompleteTutorial, string RetryTutorial) Texts { get; }

    protected override bool TimeBonusRuns => true;

    protected override string AnswerText => AnswerJoinedBy(",");

    protected override bool FirstQuestionSetsLevel => true;

    /// <summary>Tries the bridge as it stands. An open space is a wrong step.</summary>
    public void submitanswer() => TrySubmit();

    /// <summary>Takes the packed questions in place of the service's, from the next question on.</summary>
    public void useLocalData()
    {
        var text = GameSetting.GetLocalData(planetID, $"{CurrentLevel}");
        var packed = GameJson.Read<JsonResponse<ResponseData<ResponseQuestion_P203>>>(text);
        if (packed?.status == "success")
            questionData = packed;
        else
            GameLog.Debug($"Not able to get local Data {planetID}");
        UiManager_Tolvik.Instance?.SetWorldTopScore("Offline");
        UiManager_Tolvik.Instance?.SetWorldTopScoreInResultPage("Offline");
    }

    /// <summary>Where the guide falls from a step.</summary>
    protected abstract float PlaceOf(int step);

    protected override IEnumerator<Wait> RunFalling(int step)
    {
        var splashAt = step == 0 && !IsTutorial ? 2.2f : 2.4f;
        (timeToSplash, timeAfterSplash) = (splashAt - TimeTo(step), WrongEnds - splashAt);
        yield return Wait.For(lake.RunWalk(PlaceOf(step), TimeTo(step)));
        lake.GiveWay(step, FallTime / 2);
        lake.Fall(FallTime);
        lake.character.Object.TurnTo(Tumble, FallTime);
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!isRight)
        {
            ShowWrong();
            yield return timeToSplash;
            lake.Splash();
            yield return timeAfterSplash;
        }
        else if (!IsTutorial)
        {
            ShowCorrect();
            yield return RightEnds - CrossingTime;
            ScoreAtOnce();
        }
    }
}

/// <summary>Riravozora. On a long bridge the second and fourth number have to be remembered: they only flash now and then.</summary>
public sealed class BridgeGameManager : FirstBridgeGame
{
    private const float Unseen = 10, Fade = 1;

    private float fadetime;

    public override (string, string) Texts => ("Congratulations, you did it! Keep up the good work!", "Don’t give up, Try again");

    protected override Entrance Entrance => new(
        Walk: 1.1f, Steps: CurrentLevel switch { < 3 => [1.5f], < 5 => [1.5f, 2, 2.5f], _ => [1.5f, 2] },
        Boards: [4, 4.3f, 4.6f, 4.9f], End: 6);

    protected override float[] CrossingFootsteps => [0, 0.4f, 0.8f, 1.2f, 1.5f, 1.8f, 2.1f, 2.4f];

    protected override float CrossingTime => 3.3f;

    protected override ResponseQuestion_P203 TutorialQuestion => ResponseQuestion_P203.Pattern(2, 2);

    protected override Bridge Read(ResponseQuestion_P203 record)
    {
        var bridge = Bridge.Pattern(record, CurrentLevel);
        return CurrentLevel is 3 or 4 ? bridge with { Spaces = [0, 4] } : bridge;
    }

    protected override int[] Deal(Random random) => Asked.Deal(Asked[CurrentLevel == 5 ? 2 : 0] + 5, Asked.Missing[^1] + 5, random);

    protected override float TimeTo(int step) => Asked.IsShort
        ? step == 0 ? 0.5f : 1.333f
        : step switch { 0 => 0.33f, 2 => 0.916f, _ => 1.33f };

    protected override float PlaceOf(int step) => Asked.IsShort ? step == 0 ? -202.8f : 226 : step switch { 0 => -281, 2 => -5, _ => 246 };

    protected override void Update()
    {
        base.Update();
        if (Asked is not { IsShort: false } || (fadetime += GameClock.FrameTime) < Unseen)
            return;
        // The first time they are in sight already, and only fade out.
        var flash = (fadetime - Unseen + Fade) % (Unseen + 2 * Fade);
        lake.steps[1].number.Alpha = lake.steps[3].number.Alpha = Math.Max(0, 1 - MathF.Abs(flash - Fade) / Fade);
    }
}

/// <summary>Riravozora 2: the wrong numbers lie close to the sum.</summary>
public sealed class BridgeGameManager1 : FirstBridgeGame
{
    public override (string, string) Texts => ("Congratulations, you got the treasure! Let’s keep going.", "Don’t give up, try again.");

    protected override Entrance Entrance =>
        new(Walk: 1, Steps: [0.5f, 1, 1.5f, 2], Boards: [4.6f, 4.9f, 5.2f, 5.5f], End: 6, Footsteps: []);

    protected override float[] CrossingFootsteps => [0, 0.4f, 0.8f, 1.2f, 1.5f];

    protected override float CrossingTime => 1.66f;

    protected override ResponseQuestion_P203 TutorialQuestion => ResponseQuestion_P203.Addition(7, 5);

    protected override int[] Deal(Random random) => Asked.Deal(Asked[4] - 5, Asked[4] + 5, random);

    protected override float TimeTo(int step) => IsTutorial ? 1.333f : 1.417f;

    protected override float PlaceOf(int step) => 226;
}
