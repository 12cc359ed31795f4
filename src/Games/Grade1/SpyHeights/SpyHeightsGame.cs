using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Games.Grade1.SpyHeights.SpyHeightsRules;

namespace Tolvik.Games.Grade1.SpyHeights;

/// <summary>
/// A spy needs a stair to the room with the plans. The child picks the shortest or longest of three objects, swaps them
/// into order, or does both; then the spy tries the row.
/// </summary>
public abstract partial class SpyHeightsGame : QuestionGame<ResponseQuestion_P213>
{
    /// <summary>Seconds between a task's appearing and its first answer.</summary>
    private const float ReadingTime = 1.5f;

    public Label labelCurrentQuestion;

    /// <summary>The spy's wish, which is the task as a picture: one bubble for each direction.</summary>
    public Sprite[] objectLabelCurrentQuestion = [];

    /// <summary>The houses and the room with the plans, as they stand for each direction.</summary>
    public SceneObject[] routes = [];

    public float labelCurrentQuestionScaleChangeRate = 1, labelCurrentQuestionScaleChangePeriod = 0.4f;
    public ScreenCover spriteScreenCover;

    /// <summary>The row, from the left.</summary>
    public List<ObjectHeight_RivudadiSpy> listObjectHeights = [];

    public Vector3 objectHeightsFirstPosition, objectHeightsOtherPositionOffset;

    /// <summary>By <see cref="Step"/>; empty in a build without a tutorial.</summary>
    public List<SceneObject> tutorialStepObjectList = [];

    [NotCopied] public Direction currentDirection;

    /// <summary>A wrong object was picked.</summary>
    [NotCopied] public bool isIncorrect;

    protected enum Step { Pick, Order, PickAgain, OrderAgain }

    [NotCopied] public SpyQuestion Asked { get; private set; } = new(1, [], Direction.Ascend, []);

    public IEnumerable<int> Heights => listObjectHeights.Select(thing => thing.objectHeight);

    protected virtual int Level => CurrentLevel;

    protected override bool ScoreComesFirst => true;

    protected override ResponseQuestion_P213 TutorialQuestion => new()
    {
        id = "0", difficulty = "1", question_1 = PickShortest, question_2 = ArrangeUp,
        question_shapes = "0,0,0", answer_option_1 = "1", answer_option_2 = "1",
    };

    private Sprite Wish => objectLabelCurrentQuestion[(int)currentDirection];

    protected SpyHeightsGame() => timeBeforeScore = timeAfterScore = 0;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P213 question)
    {
        ClearTask();
        Asked = Read(question, Level, currentDirection) ?? throw new FormatException($"Question {question.id} can't be played");
        (currentDirection, isIncorrect) = (Asked.Direction, false);
        foreach (var (i, route) in routes.Index())
            route.Active = i == (int)currentDirection;
        SetUpCast();
        DealRow();
        // The solved stair goes first, or it would stand among the new things.
        ScaleInterlude(0, 0.25f);
        StartRoutine(spriteScreenCover.ScreenCoverFadeOut());
        yield return Wait.For(Asked.PicksNeeded > 0 ? RunAskingForPick() : RunOnFromPicking());
    }

    protected override bool Judge(ResponseQuestion_P213 question) =>
        !isIncorrect && (!Asked.AsksForOrder || IsInOrder(Heights, currentDirection));

    protected override void OnAnswerSubmitted()
    {
        Await(Move.None);
        ShowStep(null);
        objectSubmitButton.Hide();
        // Where no panel follows a mistake, the question stays to be read. Its picture makes way where the spy jumps.
        if (ShowsRightAnswer || Judge(Question))
            ClearTask();
        else if (!isIncorrect)
            Wish.Object.Hide();
        StandRow();
    }

    /// <summary>One symbol for all, which the second shape wears higher up.</summary>
    protected virtual void Dress(ObjectHeight_RivudadiSpy thing, int shape) =>
        thing.Show(shape, SpyHeightsArt.Symbols[0], symbolAt: shape == 1 ? 0.75f : 0.5f);

    /// <summary>Shows the row's things elsewhere, each by its height, as the order asks for.</summary>
    protected void ShowSolved(List<ObjectHeight_RivudadiSpy> copies)
    {
        foreach (var played in listObjectHeights)
        {
            var copy = copies[played.objectHeight];
            Dress(copy, played.Shape);
            copy.Object.X = PlaceOf(HeightFor(played.objectHeight, currentDirection)).X;
        }
    }

    protected Vector3 PlaceOf(int slot) => objectHeightsFirstPosition + slot * objectHeightsOtherPositionOffset;

    /// <summary>Shows one hint of the tutorial in place of the others.</summary>
    protected void ShowStep(Step? step)
    {
        foreach (var (i, hint) in tutorialStepObjectList.Index())
            hint.Active = IsTutorial && i == (int?)step;
    }

    /// <summary>The wish shows the shortest at the end. In the tutorial it stands elsewhere, or the place would seem to be meant.</summary>
    private void DealRow()
    {
        do
            GameRandom.Shuffle(listObjectHeights);
        while (Asked.AsksForOrder && IsInOrder(Heights, Asked.Direction) || IsTutorial && Heights.Last() == Shortest);
        foreach (var (slot, thing) in listObjectHeights.Index())
            Dress(thing, Asked.Shapes[slot]);
        StandRow();
    }

    private void StandRow()
    {
        foreach (var (slot, thing) in listObjectHeights.Index())
        {
            (thing.Object.LocalPosition, thing.Object.LocalScale) = (PlaceOf(slot), Vector3.One);
            thing.spriteGuard!.Picture = listObjectHeightsSpriteGuard[0];
        }
    }

    private IEnumerator<Wait> RunShowingTask(string? text, Picture wish)
    {
        labelCurrentQuestion.ShowTerm(text ?? "");
        Wish.Picture = wish;
        Wish.Object.Show();
        HighlightQuestion();
        yield return ReadingTime;
    }

    private void ClearTask()
    {
        labelCurrentQuestion.Text = "";
        Wish.Object.Hide();
    }

    private void HighlightQuestion() => Wish.Object.Get<Animator>().Play("Pulse", 0);
}
