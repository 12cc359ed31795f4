/*
 * Plays the board of the duel, from the countdown to this child's last right answer. RunCountdown
 * starts a chain of routines: RunPreparation picks a sum and deals numbers to the moles,
 * ShowQuestion opens the board, OnClickOption judges a hit and closes it, and RunFeedback shows
 * the result and starts the next sum, until DuelRules.Steps right answers lead to TellEnd.
 * SetUpBoard has to run first, as it stores the places and makes the balls that the rest uses.
 */
using System.Globalization;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Multiplayer;

// The countdown, and one sum after the other.
public sealed partial class WhackAMoleGameManager
{
    private const int Balls = 10, BallDepth = 50;

    /// <summary>Nine moles; the first always has the right answer.</summary>
    public OptionScript_Multiplayer[] optionScriptArray;

    /// <summary>Above each place, where the electric balls land.</summary>
    public SceneObject[] leftAntennaPointList, rightAntennaPointList;
    public SceneObject questionLeftTeslaPoint, questionRightTeslaPoint, eletricBallParent;
    public ElectricBall ballTemplate;
    public Sprite readyTimerSpriteClass;
    public Label readyTimerLabelClass, question1LineLabelClass;

    private readonly ElectricBall[] leftElectricBalls = new ElectricBall[Balls], rightElectricBalls = new ElectricBall[Balls];
    private Vector3[] optionPositionArray = [];
    /// <summary>
    /// The place of each mole: entry i is the place of optionScriptArray[i]. If it begins 4, 0, the
    /// right answer stands at place 4 and the first wrong one at place 0.
    /// </summary>
    private int[] randomArrangementArray = [];
    private int selectedOptionIndex, currentUserCorrectCount, currentCombo;
    private bool isCorrect, isCalculateTimer;
    private float timerScore = DuelRules.Seconds;

    [NotCopied] public DuelQuestion? question;

    /// <summary>The moles can be hit.</summary>
    public bool IsOpen { get; private set; }

    private void SetUpBoard()
    {
        // Read once, before the moles are moved; SetUpOption later gets these positions in
        // shuffled order.
        optionPositionArray = [.. optionScriptArray.Select(mole => mole.mainOptionParent.LocalPosition)];
        for (var i = 0; i < Balls; i++)
        {
            leftElectricBalls[i] = NewBall(questionLeftTeslaPoint);
            rightElectricBalls[i] = NewBall(questionRightTeslaPoint);
        }
        // Comes after the loop because it resets all twenty balls, and the arrays hold null until
        // then.
        ResetBoard();

        ElectricBall NewBall(SceneObject pole)
        {
            var ball = ballTemplate.Object.Copy(eletricBallParent).Get<ElectricBall>();
            ball.Object.Show();
            ball.Object.Get<Sprite>().Depth = BallDepth;
            ball.SetInitialPosition(pole.LocalPosition);
            return ball;
        }
    }

    private IEnumerator<Wait> RunCountdown()
    {
        flagPlayerScript!.InitalizeFlags(widthPerJump, DuelRules.Steps);
        if (isSinglePlayerMode)
            flag3Script!.InitalizeFlags(widthPerJump, DuelRules.Steps, $"{currentGrade}");
        else
            flag3Script!.InitalizeFlags(widthPerJump, DuelRules.Steps);
        waitOpponentPanel.Hide();
        lounge.Hide();
        // Runs beside the countdown. Its wait of 0.1 seconds is long over when ShowQuestion needs
        // the question after three seconds.
        StartRoutine(RunPreparation());
        var ring = readyTimerSpriteClass.Object;
        ring.Show();
        ring.FillTo(0, 3);
        foreach (var number in (string[])["3", "2", "1"])
        {
            Announce(number, readyCountdownAudio);
            yield return 1;
        }
        Announce("GO!!", hittingAudio);
        ShowQuestion();
        yield return 0.3f;

        ring.ScaleTo(0, 0.1f);
        // From here Update runs the clock, and LetRobotRace passes this value on to the other flag
        // if a robot takes over.
        isCalculateTimer = true;
        flag3Script.OnOffIsCalculatingJump(true);

        void Announce(string words, AudioClip clip)
        {
            readyTimerLabelClass.ShowTerm(words);
            readyTimerLabelClass.Object.LocalScale = new(0.4f);
            readyTimerLabelClass.Object.ScaleTo(1, 0.3f, Ease.BackOut);
            sfxAudioSource.PlayOneShot(clip);
            narrator.Say(words);
        }
    }

    private IEnumerator<Wait> RunPreparation()
    {
        ResetBoard();
        yield return 0.1f;
        // The easy sums go first, in their order, if OnCreated has queued them. Once the queue is
        // empty, or if it was from the start, the grade decides.
        question = easySums.TryDequeue(out var easy) ? easy : DuelQuestion.GenerateQuestionBasedGrade(currentGrade);
        for (var i = 0; i < optionScriptArray.Length; i++)
        {
            var value = i == 0 ? question.answerValue : question.WrongValue();
            optionScriptArray[i].SetUpOption(value.ToString(CultureInfo.InvariantCulture), optionPositionArray[randomArrangementArray[i]]);
        }
    }

    private void ResetBoard()
    {
        randomArrangementArray = [.. Enumerable.Range(0, optionScriptArray.Length)];
        GameRandom.Shuffle(randomArrangementArray);
        question1LineLabelClass.Text = "";
        isCorrect = false;
        foreach (var (i, mole) in optionScriptArray.Index())
        {
            mole.optionIndex = i;
            mole.mainOptionParent.ScaleTo(0, 0);
        }
        foreach (var ball in leftElectricBalls.Concat(rightElectricBalls))
            ball.ResetElectricBall();
    }

    private void ShowQuestion()
    {
        question1LineLabelClass.Text = question!.Written;
        foreach (var mole in optionScriptArray)
            mole.PutOptionInScreen();
        sfxAudioSource.PlayOneShot(optionInAudio);
        IsOpen = true;
    }

    /// <summary>A mole was hit.</summary>
    public void OnClickOption(string option, int index)
    {
        // Drops a second hit on the same sum: CloseBoard clears IsOpen before RunFeedback starts,
        // and only ShowQuestion sets it again.
        if (!IsOpen)
            return;
        CloseBoard();
        sfxAudioSource.PlayOneShot(hittingAudio);
        selectedOptionIndex = index;
        // Judged by the number and not by the index. The text must be a whole number, or Parse
        // throws.
        isCorrect = int.Parse(option, CultureInfo.InvariantCulture) == question!.answerValue;
        StartRoutine(RunFeedback());
    }

    private void CloseBoard()
    {
        IsOpen = false;
        foreach (var mole in optionScriptArray)
            mole.OnOffCollider(false);
    }

    private IEnumerator<Wait> RunFeedback()
    {
        var (hit, right) = (optionScriptArray[selectedOptionIndex], optionScriptArray[0]);
        question1LineLabelClass.Text = "";
        // The charge flies to a place, not to a mole, hence the lookup.
        StartRoutine(RunCharge(randomArrangementArray[selectedOptionIndex]));
        yield return 1.5f;

        hit.FeedbackOption(isCorrect);
        if (isCorrect)
        {
            // Raised before it counts, so three right answers in a row bring 10, 20 and 30, and
            // the first one after a mistake brings 10 again.
            flagPlayerScript!.AddScore(++currentCombo * 10);
            yield return 0.5f;
            currentUserCorrectCount++;
            sfxAudioSource.PlayOneShot(yayAudio);
            flagPlayerScript.StartPlayerFlagJump();
            yield return 1;
        }
        else
        {
            currentCombo = 0;
            yield return 0.1f;
            sfxAudioSource.PlayOneShot(explosionAudio);
            yield return 1;
            sfxAudioSource.PlayOneShot(booAudio);
            right.OnOffAnswerTColor(true);
            question1LineLabelClass.Text = question!.Solved;
            yield return 2;
        }
        foreach (var mole in optionScriptArray)
            mole.PutOptionOutScreen();
        sfxAudioSource.PlayOneShot(optionInAudio);
        right.OnOffAnswerTColor(false);
        yield return 1;

        if (currentUserCorrectCount < DuelRules.Steps)
        {
            // RunPreparation waits 0.1 seconds before it changes the question, so ShowQuestion has
            // to come later. Without the half second it would write the sum just played.
            StartRoutine(RunPreparation());
            yield return 0.5f;
            ShowQuestion();
        }
        else
            TellEnd(flagPlayerScript!.playerusername);
    }

    private IEnumerator<Wait> RunCharge(int place)
    {
        var (left, right) = (leftAntennaPointList[place].LocalPosition, rightAntennaPointList[place].LocalPosition);
        // Ten pairs, 0.05 seconds apart, are sent within half a second, well inside the 1.5
        // seconds that RunFeedback waits before it shows the verdict.
        for (var i = 0; i < Balls; i++)
        {
            leftElectricBalls[i].SetTargetPositionAndMoveToIt(left);
            rightElectricBalls[i].SetTargetPositionAndMoveToIt(right);
            yield return 0.05f;
        }
    }
}
