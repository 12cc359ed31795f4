using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>The first-generation build: the weights wait in one of sixteen orders, and may be dealt anew.</summary>
public sealed class P34_ScriptManager_209 : TightropeGame
{
    public const string storyTextArray = "Set the weights so that both sides are balanced.";
    public const string tutorialText1 = "See what's on one side and make the other side equal.";
    public const string tutorialWrongFeedbackString = "That's not right. Try again.";
    public const string tutorialCorrectFeedbackString = "Well done, good luck to you in the upcoming challenges.";

    /// <summary>The place of each weight in the tray. Each place has the one that balances in four of them.</summary>
    private static readonly int[][] Arrangements =
    [
        [0, 1, 2, 3], [0, 1, 3, 2], [0, 2, 1, 3], [0, 3, 2, 1], [1, 3, 2, 0], [1, 2, 3, 0], [1, 0, 2, 3], [1, 2, 0, 3],
        [2, 1, 0, 3], [2, 1, 3, 0], [2, 0, 1, 3], [2, 3, 0, 1], [3, 1, 2, 0], [3, 2, 1, 0], [3, 0, 2, 1], [3, 2, 0, 1],
    ];

    public SceneObject tutorialPanel;
    public Label tutorialLabel;

    public P34_ScriptManager_209() => (feedbackTime, timeBeforeScore, timeAfterScore) = (2, 0, 0.5f);

    protected override int FirstRecord => 1;

    /// <summary>The bonus is the same however long the child takes.</summary>
    protected override bool TimeBonusRuns => false;

    protected override (float Scale, float Seconds) ScorePulse => (1, 0);

    /// <summary>A whole number goes out over −1.</summary>
    protected override string AnswerText =>
        Dropped!.face.Value is { Denominator: 1 } whole ? $"{whole.Numerator}/-1" : base.AnswerText;

    protected override ResponseQuestion_P209 TutorialQuestion => new()
    {
        question = "2/4", answer = "4/8", answer_options = ["3/6", "1/4", "1/2"],
    };

    public void OnClickResetButton()
    {
        if (!IsOpen)
            return;
        PlaySound("sweep");
        Deal();
        ShowWeights();
    }

    protected override void OnGameStarted() => tutorialPanel.Hide();

    protected override void Deal()
    {
        foreach (var (drag, place) in drags.Zip(GameRandom.Pick(Arrangements)))
            drag.PutInto(Slots[place]);
    }

    protected override void ShowWeights()
    {
        if (IsTutorial)
        {
            tutorialPanel.Show();
            question.Show(Set.Question, Face.Parts);
            foreach (var (i, weight) in Set.Weights.Index())
                ShowWeight(drags[i], weight, i == 0 ? Face.ScatteredParts : Face.Parts, isTurned: i == 1);
            return;
        }
        question.Show(Set.Question, CurrentLevel <= 3 ? Face.Parts : Face.Numbers);
        var face = CurrentLevel switch { 1 => Face.Parts, 2 => Face.ScatteredParts, _ => Face.Numbers };
        foreach (var (drag, weight) in drags.Zip(Set.Weights))
            ShowWeight(drag, weight, face, isTurned: CurrentLevel == 2);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P209 question, bool isRight)
    {
        if (!IsTutorial)
            StartRoutine(RunAct(isRight));
        yield break;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) =>
        IsTutorial ? RunTutorialFeedback(isRight) : base.ShowFeedback(isRight);

    private static void ShowWeight(BalancingDrag drag, Fraction weight, Face face, bool isTurned)
    {
        drag.face.Show(weight, face);
        drag.face.disc.Angle = isTurned ? GameRandom.Range(0f, 360f) : 0;
    }

    private IEnumerator<Wait> RunTutorialFeedback(bool isRight)
    {
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        if (isRight)
        {
            tutorialPanel.Hide();
            yield return 0.1f;
            yield break;
        }
        tutorialLabel.ShowTerm(tutorialWrongFeedbackString);
        yield return 1;
        After(1, () => tutorialLabel.ShowTerm(tutorialText1));
    }

    protected override object Record(GameResult result, string difficulty) => RecordInNumbers(result, difficulty);
}
