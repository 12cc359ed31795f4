using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.TemplateGames.GearExample;

/// <summary>
/// The child drags the gear with the right sign between two fractions. The machine turns, and the hero walks to the chest of
/// that sign, which holds a treasure or a bang.
/// </summary>
public sealed class GameManager_Example2 : QuestionGame<ResponseQuestion_Example2>
{
    public enum GameType { P07, P07ReSkin }

    private const string CHAR_WALKING_ID = "2";
    private const int BeforeMachine = 3, Entry = 4, FirstStep = 5;
    private static readonly Color[] Shades = [0xC8C8C8, 0x888888, 0x656565, 0x343434, 0x343434];

    public GameType currentGameType;
    public SceneObject userAnswerSlot, imgGear, spriteGear, imgHinge, particleSlot, objPlayer, bgObj;
    public Grid userAnswerPanel;
    public Animator spritePlayer;
    public Label lblLeftAll, lblRightAll;

    /// <summary>The hero's places: the three chests, before the machine, off stage, and the first step towards a chest.</summary>
    public Vector3[] posArr = [];

    /// <summary>Gears and chests of "&gt;", "=" and "&lt;".</summary>
    public Example2_ButtonScript[] btnP07Arr = [];
    public P07ChestScript[] chestArr = [];
    public SceneObject[] bgGearsClockwise = [], bgGearsCounterClockwise = [], bgArr = [];
    public float sizeOfBg = 1656;

    public AudioClip? pickUpGearAudio, charWalkingAudio, wheelSpinningAudio;

    /// <summary>The sign chosen last.</summary>
    [NotCopied] public string userAnswer = "";

    private int finalDestinationIndex;
    private bool hasAsked;

    public GameManager_Example2() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 1.5f, 0.1f, 0);

    protected override string AnswerText => userAnswer;

    protected override ResponseQuestion_Example2 TutorialQuestion => ResponseQuestion_Example2.Of(["1/2"], ["1/3"], ">", "0");

    protected override TimeUp WhenTimeIsUp => TimeUp.WrongAndAgain;

    protected override string TimeUpAnswerText => userAnswer;

    private bool IsReSkin => currentGameType == GameType.P07ReSkin;

    private Vector3 posHinge => IsReSkin ? new(-265, -10, 0) : new(-220, 0, 0);

    public void PlayPickUpGearSound() => PlaySound(pickUpGearAudio);

    /// <summary>A gear was let go.</summary>
    public void checkResult()
    {
        if (IsOpen && userAnswerSlot.FindInChildren<Example2_ButtonScript>() is { } chosen)
        {
            (userAnswer, finalDestinationIndex) = (chosen.symbol, Array.IndexOf(btnP07Arr, chosen));
            chosen.Object.MoveTo(0, 0, 0.1f);
            TrySubmit();
            return;
        }
        GameLog.Debug("Not Yet Answer");
        if (IsOpen || userAnswerSlot.ChildCount == 0)
            ReturnGears();
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList =
    [
        ResponseQuestion_Example2.Of(["2/5"], ["4/5"], "<", "1"), ResponseQuestion_Example2.Of(["1/3"], ["1/2"], "<", "2"),
        ResponseQuestion_Example2.Of(["1/2"], ["2/4"], "=", "2"), ResponseQuestion_Example2.Of(["2/3"], ["2/5"], ">", "2"),
        ResponseQuestion_Example2.Of(["4/7"], ["4/5"], "<", "2"),
    ];

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_Example2 question)
    {
        var pace = hasAsked ? 0.5f : 1;
        ReturnGears();
        LockGears(true);
        (objPlayer.LocalPosition, spriteGear.Alpha, imgHinge.LocalPosition) = (posArr[Entry], 0, IsReSkin ? new(-450, -10, 0) : new(-400, 0, 0));
        TurnMachine(180, 0, 162.3f, 0.5f);
        imgHinge.MoveTo(posHinge, 1, Ease.In);
        yield return hasAsked ? 0.3f : 1;
        hasAsked = true;
        yield return Walk(posArr[BeforeMachine], pace);
        spritePlayer.Play("stand");
        particleSlot.Show();
        var sides = question.questions!;
        lblLeftAll.ShowSum(sides.left_question_1 + sides.left_question_2 + sides.left_question_3);
        lblRightAll.ShowSum(sides.right_question_1 + sides.right_question_2 + sides.right_question_3);
        yield return Wait.For(lblLeftAll.Object.Pulse(1.5f, 0.3f));
        yield return Wait.For(lblRightAll.Object.Pulse(1.5f, 0.3f));
        spriteGear.FadeTo(1, 0.5f);
        LockGears(false);
    }

    protected override void OnAnswerSubmitted() => LockGears(true);

    protected override bool Judge(ResponseQuestion_Example2 question) => userAnswer == question.answers?.answer;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_Example2 question, bool isRight)
    {
        PlayPickUpGearSound();
        yield return 1;
        btnP07Arr[finalDestinationIndex].wheel.TurnTo(359, 2.3f);
        PlaySound(wheelSpinningAudio);
        TurnMachine(120 - 30 * finalDestinationIndex, 179, 16.3f, 1);
        yield return 1;
        if (!IsTutorial)
            GoDeeper();
        GetSoundManager()?.PlaySoundEffectInLoop(CHAR_WALKING_ID, charWalkingAudio, 1);
        yield return Walk(posArr[FirstStep], 0.5f);
        yield return Walk(posArr[finalDestinationIndex], 1);
        spritePlayer.Play("stand");
        GetSoundManager()?.StopSoundEffectInLoop(CHAR_WALKING_ID);
        yield return 0.5f;
        spritePlayer.Play(isRight ? "Win" : "Lose");
        if (isRight)
            chestArr[finalDestinationIndex].win();
        else
            chestArr[finalDestinationIndex].lose();
        PlaySound(isRight ? "coins" : "explode");
        yield return isRight ? 1 : 0.5f;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_Example2 question, bool isRight)
    {
        if (IsTimeUp)
            yield break;
        foreach (var chest in chestArr)
            chest.reset();
        yield return Walk(objPlayer.LocalPosition with { X = 750 }, 0.9f);
    }

    private float Walk(Vector3 place, float seconds)
    {
        spritePlayer.Play("hero");
        objPlayer.MoveTo(place, seconds);
        return seconds;
    }

    private void GoDeeper()
    {
        bgObj.MoveTo(bgObj.LocalPosition.X - sizeOfBg, bgObj.LocalPosition.Y, 1.5f, Ease.InOut);
        if (currentQuestionIndex < Shades.Length)
            foreach (var piece in bgArr)
                piece.ColorTo(Shades[currentQuestionIndex], 1);
    }

    private void TurnMachine(float degreeOfGear, float clockwise, float counterClockwise, float seconds)
    {
        imgGear.TurnTo(degreeOfGear, seconds);
        foreach (var gear in bgGearsClockwise)
            gear.TurnTo(clockwise, seconds);
        foreach (var gear in bgGearsCounterClockwise)
            gear.TurnTo(counterClockwise, seconds);
    }

    private void ReturnGears()
    {
        foreach (var gear in btnP07Arr)
        {
            gear.Object.SetParent(userAnswerPanel.Object, Keep.World);
            gear.wheel.TurnTo(0, 0.1f);
        }
        userAnswerPanel.Reposition();
    }

    private void LockGears(bool locked)
    {
        foreach (var gear in btnP07Arr)
            gear.Object.Get<BoxCollider>().Enabled = !locked;
    }
}
