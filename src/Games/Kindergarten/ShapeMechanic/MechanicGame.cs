using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The child lays pieces on a grid until they make the ordered shape, and that shape flies off as an airship.</summary>
public abstract partial class MechanicGame : SpeakingGame<ResponseQuestion_P283>
{
    public const string tutorialText1 = "Read the question and drag enough pieces of puzzles into the grid map.";
    public const string tutorialText2 =
        "Tap to rotate puzzles, red alert appeart when puzzles wasn't put correctly, drag to replace the red alerted puzzles.";
    public const string tutorialText3 = "After formed your answer, click build.";
    public const string tutorialWrongFeedbackString = "That's not right. Try again.";

    private const int TurningStep = 0, BuildingStep = 1;

    /// <summary>A piece has the colour of its place in the tray, which tells nothing about it.</summary>
    private static readonly Tint[] Tints = [Tint.Pink, Tint.Blue, Tint.Orange, Tint.Purple, Tint.Yellow, Tint.Teal];

    public CellGrid grid;
    public P59_ShapeOption_283[] optionObjectArray = [];
    public SceneObject[] initialPositionObjectArray = [];
    public SceneObject submitButtonObject, resetButtonObject;
    public Label questionLabelObject;
    public Wish wish;

    /// <summary>The pieces that count, in the order in which they came to the grid.</summary>
    [NotCopied] public readonly List<P59_ShapeOption_283> userOptionObjectList = [];

    /// <summary>The child has turned a piece askew and dragged it again, or built the shape at once. The tutorial waits for that.</summary>
    [NotCopied] public bool isReplaceAfterRotated;

    /// <summary>Its pieces are the first of <see cref="optionObjectArray"/>.</summary>
    [NotCopied] public ShipOrder Order { get; private set; }

    public bool HasAnswer => userOptionObjectList.Count >= Order.Pieces.Count;

    public bool IsRight => Order.IsBuiltBy([.. userOptionObjectList.Select(option => option.Laid!)]);

    /// <summary>Where the order's pieces make the shape, in the middle of the grid.</summary>
    public IEnumerable<(LaidPiece Laid, P59_ShapeOption_283 Option)> Places
    {
        get
        {
            var (solution, size) = (Order.Solution, grid.Layout.Columns);
            return solution.Pieces.Select(laid => laid.Moved((size - solution.Columns) / 2, (size - solution.Rows) / 2))
                .Zip(optionObjectArray);
        }
    }

    protected virtual IReadOnlyList<string> SpareForTriangle => ["S22", "HC42", "R42", "1HH42", "2HH42", "1QC41", "2QC41", "3QC22"];

    public void PutOptionOnGridMap(P59_ShapeOption_283 option)
    {
        if (userOptionObjectList.Contains(option))
            return;
        userOptionObjectList.Add(option);
        PlaySound("snap");
        if (IsTutorial && IsRight)
            RotateAndRedraggedOptionInTutorial();
    }

    public void RemoveOptionFromGridMap(P59_ShapeOption_283 option) => userOptionObjectList.Remove(option);

    public void RotateOption() => PlaySound("gear");

    public void RotateAndRedraggedOptionInTutorial()
    {
        if (!IsTutorial || isReplaceAfterRotated)
            return;
        isReplaceAfterRotated = true;
        tutorialSteps!.Done(TurningStep);
    }

    public void OnClickResetButton()
    {
        if (IsOpen)
            ResetQuestion();
    }

    protected override void Update()
    {
        submitButtonObject.Active = !IsTutorial || isReplaceAfterRotated && IsOpen;
        resetButtonObject.Active = IsOpen && !IsTutorial;
        if (GameClock.Scale == 0)
            explosionParticle.Hide();
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P283 question)
    {
        ClearStage();
        if (IsTutorial && isReplaceAfterRotated)
        {
            ResetQuestion();
            openingCards = [];
            After(1, AskToBuildAgain);
        }
        else
        {
            SetUpQuestionDetail(question);
            yield return Wait.For(OpenCover());
        }
        foreach (var option in optionObjectArray)
            option.Appear();
        yield return Wait.For(RunPiecesShown());
    }

    /// <summary>What a build does between the coming of the pieces and the child's turn.</summary>
    protected abstract IEnumerator<Wait> RunPiecesShown();

    protected virtual void SetUpQuestionDetail(ResponseQuestion_P283 question)
    {
        Order = ShipOrder.Read(question);
        questionLabelObject.ShowTerm(question.question!);
        wish.Show(Order);
        var pieces = Order.FillTray(optionObjectArray.Length, question.difficulty, SpareForTriangle, GameRandom.Dice);
        foreach (var (i, slot) in GameRandom.Dice.Shuffled(Enumerable.Range(0, pieces.Count)).Index())
            optionObjectArray[i].SetUpOption(pieces[i], initialPositionObjectArray[slot].LocalPosition, Tints[slot]);
    }

    protected override bool Judge(ResponseQuestion_P283 question) => IsRight;

    /// <summary>Shows the order's pieces put together, in the colours that they had in the tray.</summary>
    protected void ShowSolution(SolvedShape solved) => solved.Show(Order.Solution, [.. optionObjectArray.Select(option => option.Tint)]);

    private void ResetQuestion()
    {
        foreach (var option in optionObjectArray)
            option.ResetOption();
    }

    private void AskToBuildAgain()
    {
        if (IsOpen)
            tutorialSteps!.ShowStep(BuildingStep);
    }
}
