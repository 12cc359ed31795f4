using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.RuneDoor;

/// <summary>
/// A slab before a temple's door asks for a product. The child lays a rune on it: the door glows green and rolls away, or it
/// glows red and rocks fall.
/// </summary>
public sealed class GameManager_P217 : QuestionGame<ResponseQuestion_P217>
{
    public const string ResetStone = "ResetStone", SubmitAnim = "SubmitAnim";
    public const string DoorSpinAndOpen = "DoorSpinAndOpen", DoorReset = "DoorReset";

    private const int SolvedSize = 110;

    private static readonly Color Green = new(0.53f, 0.88f, 0.415f), Red = new(1, 0, 0);

    public Label question;

    /// <summary>Its place is taken by the question with the child's rune, once the door has judged it.</summary>
    public Label task;
    public SnapBoard board;
    public SnapSlot socket;

    /// <summary>The three runes, from the left.</summary>
    public RuneXDrag[] runes = [];
    public Animator StoneSlab, doorspin;
    public Sprite doorglowing, electric;
    public SceneObject stonetabletparticle, rockfall, spinrocks, spindust;
    public TreasureChest treasure;
    public Hero hero;
    public SolvedProduct solved;

    /// <summary>Laid out before the open chamber, while the treasure is admired.</summary>
    public SolvedProduct proof;

    private RuneQuestion asked = First;

    public GameManager_P217() =>
        (totalGameTime, feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (240, 2.5f, 1.5f, 0, 0);

    protected override bool ShowsScoreInPlay => false;

    protected override string AnswerText => socket.Piece?.Value ?? "";

    protected override ResponseQuestion_P217 TutorialQuestion => First.ToRecord();

    private static RuneQuestion First => new(new(1, 2), 2, ["1x2/2", "4x5/3", "4x3/2"]);

    public SnapPiece RuneFor(bool rightly) => runes.First(rune => rune.piece.Value == asked.Runes[0] == rightly).piece;

    protected override void OnStart() => board.Dropped.Add(rune =>
    {
        if (rune.Slot is not null)
            TrySubmit();
    });

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P217 record)
    {
        asked = RuneQuestion.Read(record);
        StoneSlab.Play(ResetStone);
        foreach (var effect in (SceneObject[])[stonetabletparticle, rockfall, spinrocks, spindust, electric.Object])
            effect.Hide();
        board.Clear();
        question.ShowSum(asked.Text);
        foreach (var (rune, expression) in runes.Zip(GameRandom.Dice.Shuffled(asked.Runes)))
            rune.Show(expression);
        yield return Feel.GlideTime;
    }

    protected override bool Judge(ResponseQuestion_P217 record) => AnswerText == asked.Runes[0];

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P217 record, bool isRight)
    {
        const float falling = 0.5f, pressed = 0.333f, dusty = 0.333f, dark = 1;
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        foreach (var rune in runes)
            rune.FallAway();
        yield return falling;
        StoneSlab.Play(SubmitAnim);
        yield return pressed;
        stonetabletparticle.Show();
        yield return dusty;
        yield return Wait.For(RunSpark());
        foreach (var rune in runes)
            rune.Object.Hide();
        yield return dark;
        yield return Wait.For(RunGlow(isRight ? Green : Red));
        (task.FontSize, task.Text) = (SolvedSize, asked.With(AnswerText));
        yield return Wait.For(isRight ? RunOpening() : RunRocks());
    }

    /// <summary>Shows the card alone, since the sound has been played already.</summary>
    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ShowCard(isRight);
        yield return IsTutorial ? tutorialFeedbackTime : feedbackTime;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P217 record)
    {
        panel.corrAnsUi_qLabel().Text = asked.Solved;
        solved.SetUp(asked);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P217 record) => solved.RunCount();

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P217 record, bool isRight)
    {
        StoneSlab.Object.Show();
        socket.Object.Show();
        StoneSlab.Play(ResetStone);
        doorspin.Play(DoorReset);
        doorglowing.Object.FadeTo(0, 0);
        treasure.Close();
        proof.Object.Parent!.Hide();
        yield return 0.05f;
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList =
    [
        First.ToRecord(),
        new RuneQuestion(new(2, 3), 3, ["2x3/3", "4x5/3", "4x3/2"]).ToRecord(),
        new RuneQuestion(new(5, 9), 9, ["5x9/9", "4x5/3", "5x4/9"]).ToRecord(),
        new RuneQuestion(new(6, 7), 7, ["6x7/7", "4x5/3", "8x3/7"]).ToRecord(),
        new RuneQuestion(new(1, 9), 9, ["1x9/9", "4x5/3", "6x7/7"]).ToRecord(),
    ];

    private IEnumerator<Wait> RunSpark()
    {
        const float frame = 0.05f;
        PlaySound("rune/spark");
        electric.Object.Show();
        for (var i = 0; i < RuneArt.Sparks; i++)
        {
            electric.Picture = RuneArt.Spark(i);
            yield return frame;
        }
        electric.Object.Hide();
    }

    private IEnumerator<Wait> RunGlow(Color color)
    {
        const float glowing = 1;
        doorglowing.Color = color;
        doorglowing.Object.FadeTo(0, 0);
        doorglowing.Object.FadeTo(1, glowing);
        yield return glowing;
    }

    private IEnumerator<Wait> RunOpening()
    {
        const float spins = 0.5f, rolls = 0.5f, seen = 2;
        PlaySound("rune/door");
        doorglowing.Object.FadeTo(0, spins);
        doorspin.Play(DoorSpinAndOpen);
        yield return spins;
        spinrocks.Show();
        spindust.Show();
        yield return rolls;
        StoneSlab.Object.Hide();
        socket.Object.Hide();
        proof.Object.Parent!.Show();
        proof.SetUp(asked);
        StartRoutine(proof.RunCount());
        hero.Answer(true);
        treasure.Open();
        treasure.Pour();
        PlaySound("coins");
        yield return seen;
    }

    private IEnumerator<Wait> RunRocks()
    {
        const float falling = 0.5f;
        rockfall.Show();
        PlaySound("rune/rocks");
        hero.Answer(false);
        yield return falling;
    }
}
