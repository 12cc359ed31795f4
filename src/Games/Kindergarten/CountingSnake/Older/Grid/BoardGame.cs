using System.Globalization;
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>The builds on a board of cells: swipes steer the snake to four eggs, and whatever else it runs into ends the question.</summary>
public abstract partial class BoardGame : SnakeGame
{
    private const float timerFirstSwipe = 3;

    public P30_SnakeScript_300 snakeScriptObject;
    public BoardEgg[] eggObjectArray;

    /// <summary>One for each obstacle that a question may have.</summary>
    public Sprite[] obstacles;
    public SceneObject instructionPanel, swipeParent;

    private float? countdownFirstSwipe, secPerMove;

    [NotCopied] public SnakeBoard Board { get; private set; } = SnakeBoard.Guided;

    protected override string AnswerText => string.Concat(Count.Held.Select(number => $"{number}, "));

    protected abstract bool SpreadsEggs { get; }

    protected abstract float StepVolume { get; }

    /// <summary>The pace that a game begins with holds to its end.</summary>
    private float SecPerMove => secPerMove ??= CurrentLevel switch { <= 2 => 0.9f, <= 4 => 0.8f, _ => 0.65f };

    public void CheckSwipeDirection(Vector2 swipe)
    {
        PlaySound("swap");
        CloseSwipeHint();
        if (IsGuided)
            MoveLinearTutorial(Cell.StepOf(swipe));
        else
            snakeScriptObject.SetMovementDirection(Cell.StepOf(swipe));
        ShowSwipeHint();
    }

    /// <summary>Who taps an arrow or an egg, or swipes back over the snake's neck, sees at once how it sets out.</summary>
    public void ShowSwipeHint()
    {
        if (!IsTutorial && !snakeScriptObject.isMoving)
            swipeParent.Show();
    }

    /// <summary>Called when the head enters an egg's cell, even if that egg was eaten before.</summary>
    public void EatingEgg(int index)
    {
        if (!eggObjectArray[index].Object.Active)
            return;
        var number = Count.Sequence[index + 1];
        PlaySound("bite");
        eggObjectArray[index].Object.Hide();
        Count.Eat(number);
        figure.Write(Count.Eaten, number);
        OnEaten(number);
        if (!Count.IsInOrder)
            snakeScriptObject.SnakeDiedByEatWrongEgg(Count.Eaten);
        if (Count.IsOver)
            TrySubmit();
        else if (IsGuided)
            AskForNextSwipe();
    }

    public void PlaySnakeMovingAudio() => PlaySound(Resources.Sound("snake-slither"), StepVolume);

    /// <summary>Takes the blanket away and lays out the eggs.</summary>
    protected abstract IEnumerator<Wait> RunUncovering();

    /// <summary>Runs when the snake has opened its eyes. The tutorial has a greeting of its own.</summary>
    protected abstract IEnumerator<Wait> RunGreeting();

    protected virtual void OnEaten(int number) { }

    protected virtual void OnLaidOut() { }

    protected abstract void PlayHeadOut();

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P300 question)
    {
        if (IsTutorial && TimesAsked > 1)
        {
            ResetQuestionForTutorial(question);
            yield break;
        }
        SetUpDetail(question);
        yield return Wait.For(RunUncovering());
        PlayHeadOut();
        figure.Feel(Mood.Happy);
        if (IsTutorial)
        {
            yield return Wait.For(RunTutorialGreeting());
            yield break;
        }
        yield return Wait.For(RunGreeting());
        snakeScriptObject.OnOffSnakeArrowIndicators(true);
        yield return 0.2f;
        countdownFirstSwipe = timerFirstSwipe;
    }

    protected override void Update()
    {
        if (!IsOpen || !((countdownFirstSwipe -= GameClock.FrameTime) <= 0))
            return;
        countdownFirstSwipe = null;
        swipeParent.Show();
    }

    protected override void OnAnswerSubmitted()
    {
        snakeScriptObject.Stop();
        snakeScriptObject.OnOffSnakeArrowIndicators(false);
        linearTutorialBox.Hide();
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P300 question, bool isRight)
    {
        if (IsTutorial && !isRight)
            yield break;
        if (isRight)
            figure.Feel(Mood.Cheering, SnakeFigure.Bouncing);
        yield return 1;
        PlaySound(isRight ? "cheer" : "snake-hiccup");
        if (isRight)
            hurrah.Replay();
        yield return 1;
    }

    protected sealed override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (IsTutorial)
        {
            yield return Wait.For(ShowStepFeedback(isRight));
            yield break;
        }
        ShowVerdict(isRight);
        if (CardTime(isRight) is var seconds and > 0)
            yield return seconds;
    }

    protected abstract float CardTime(bool isRight);

    protected IEnumerator<Wait> RunBlanketAway()
    {
        blanket.ScaleTo(0, 0.3f);
        yield return 0.5f;
    }

    protected void ShowEggs(float seconds)
    {
        foreach (var egg in eggObjectArray)
        {
            egg.sparkle.Replay();
            egg.Object.ScaleTo(1, seconds, Ease.BackOut);
        }
    }

    protected IEnumerator<Wait> RunInstructionPanel(float seconds)
    {
        instructionPanel.LocalPosition = new(1500, 0, 0);
        instructionPanel.Show();
        instructionPanel.MoveTo(0, 0, 0.5f, Ease.BounceIn);
        yield return seconds;
        yield return instructionPanel.MoveTo(-1500, 0, 0.5f);
        instructionPanel.Hide();
        PlayHeadOut();
    }

    private void CloseSwipeHint()
    {
        countdownFirstSwipe = null;
        swipeParent.Hide();
    }

    private void SetUpDetail(ResponseQuestion_P300 question)
    {
        var amount = Math.Min(int.Parse(question.question_modifier ?? "0", CultureInfo.InvariantCulture), obstacles.Length);
        Board = IsGuided ? SnakeBoard.Guided : SnakeBoard.Deal(amount, SpreadsEggs, GameRandom.Dice);
        blanket.ScaleTo(1, 0);
        PutSnakeAndEggs(question, eggScale: 0);
        figure.Feel(Mood.Blinking);
        foreach (var (i, sprite) in obstacles.Index())
        {
            sprite.Object.Active = i < Board.Boxes.Length;
            if (Board.Boxes.ElementAtOrDefault(i) is not { } box)
                continue;
            var middle = (box.Cells[0].Place + box.Cells[^1].Place) / 2;
            sprite.At(middle.X, middle.Y).Picture = GardenArt.Bed(box.Columns, box.Rows, Cell.Size);
            sprite.UseNaturalSize();
        }
        OnLaidOut();
    }

    private void PutSnakeAndEggs(ResponseQuestion_P300 question, float eggScale)
    {
        BeginCount(question);
        CloseSwipeHint();
        snakeScriptObject.SetUpSnake(Board.Snake, SecPerMove);
        figure.Write(0, Count.Start);
        foreach (var (i, egg) in eggObjectArray.Index())
        {
            egg.label.Text = $"{Count.Sequence[i + 1]}";
            egg.sparkle.Hide();
            egg.At(Board.Eggs[i].Place.X, Board.Eggs[i].Place.Y).Scaled(eggScale).Object.Show();
        }
    }
}
