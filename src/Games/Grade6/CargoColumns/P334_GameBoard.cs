using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CargoColumns;

public enum GameEndReason { ReachTop, NoBlocks }

/// <summary>Lets one block after another fall. The child moves it sideways or drops it; it rests on what lies below.</summary>
public sealed class P334_GameBoard : Behaviour
{
    public const int RowHeight = 112, ColumnWidth = 200, StartColumn = 2;

    private const float FirstRest = 0.5f, NextRest = 0.25f, ResumedRest = 0.125f, DropTime = 0.125f, BubbleTime = 0.2f, Swollen = 1.05f;
    private const int AnySpeed = -1;

    /// <summary>Seconds in which a block falls by one row, for slow, faster and fast levels.</summary>
    private static readonly float[] StepTimes = [1, 0.5f, 0.333f];

    private static readonly Tint[] PossibleColors = [Tint.Blue, Tint.Orange, Tint.Purple, Tint.Teal, Tint.Pink];

    /// <summary>One for each cell, row by row.</summary>
    public P334_GameBlock[] blocks = [];

    public P334_GameBlock tokenVisual;

    /// <summary>Where the falling block would come to rest.</summary>
    public SceneObject landing;

    /// <summary>One above each column: how many blocks it has.</summary>
    public Label[] counts = [];

    /// <summary>Tells how many are still to come.</summary>
    public SceneObject blockDialogueBubble;

    public Label blockRemainingLabel;
    public AudioClip? landedAudio, shiftAudio, endgameAudio;

    private int currentDifficulty;
    private IReadOnlyList<int> blockValues = [];
    private Routine? gameRoutine;
    private Tint? lastColor;

    public Handlers<GameEndReason> onGameEnded { get; } = new();

    /// <summary>The blocks that have landed.</summary>
    public BlockGrid Grid { get; } = new();

    /// <summary>Each column, from the bottom up, as it is when every block has gone to its bin.</summary>
    [NotCopied] public IReadOnlyList<IReadOnlyList<int>> FinalValues { get; private set; } = [];

    [NotCopied] public bool GameRunning { get; private set; }

    /// <summary>While this is set, the falling block stays where it is.</summary>
    [NotCopied] public bool GameIsPaused { get; set; }

    [NotCopied] public int CurrentBlockIndex { get; private set; }

    /// <summary>The column in which the falling block is.</summary>
    [NotCopied] public int Column { get; private set; }

    [NotCopied] public int Row { get; private set; }

    public static Vector3 PlaceOf(int row, int column) =>
        new((column - (Bins.Count - 1) / 2f) * ColumnWidth, ((BlockGrid.Rows - 1) / 2f - row) * RowHeight, 0);

    public void SetGameData(ResponseQuestion_P334 question)
    {
        ResetBoard();
        blockValues = question.Cargo.BlockValues;
        foreach (var (column, count) in question.Cargo.ColumnInitials.Index())
            for (var i = 0; i < count; i++)
                Put(Bins.DrawValue(column, GameRandom.Dice), BlockGrid.Rows - 1 - i, column, NextColor()).PrepareForInitialShow();
        FinalValues = [.. Enumerable.Range(0, Bins.Count)
            .Select(column => (int[])[.. Grid.Column(column), .. blockValues.Where(value => Bins.Of(value) == column)])];
        currentDifficulty = question.difficulty switch { "1" => 0, "2" or "3" => 1, "4" => 2, "5" => AnySpeed, _ => currentDifficulty };
    }

    public void ShowInitialBlocks()
    {
        foreach (var block in blocks.Where(block => block.Object.Active))
            block.ShowInitial();
    }

    public void StartGame()
    {
        GameRunning = true;
        blockDialogueBubble.Show();
        blockDialogueBubble.LocalScale = Vector3.Zero;
        gameRoutine = StartRoutine(GameRoutine());
    }

    /// <param name="direction">-1 to the left, 1 to the right.</param>
    public void TryMoveHorizontal(int direction)
    {
        if (!GameRunning || !Grid.IsFree(Row, Column + direction))
            return;
        Feel.Hear(shiftAudio);
        MoveTo(Row, Column + direction);
    }

    /// <summary>Drops the falling block.</summary>
    public void TryLand()
    {
        if (!GameRunning)
            return;
        StopRoutine(gameRoutine);
        var from = tokenVisual.Object.LocalPosition;
        MoveTo(Grid.LandingRow(Column), Column);
        var landed = Land();
        landed.Object.LocalPosition = from;
        landed.Object.MoveTo(PlaceOf(Row, Column), DropTime, Ease.In);
        if (!EndIfOver())
            gameRoutine = StartRoutine(GameRoutine());
    }

    /// <summary>Whether every block stands in its bin; marks those that don't.</summary>
    public bool CheckAnswers()
    {
        var misplaced = blocks.Where((block, cell) => block.Object.Active && Bins.Of(block.StoredValue) != cell % Bins.Count).ToList();
        misplaced.ForEach(block => block.ShowWrong());
        return misplaced.Count == 0;
    }

    /// <summary>A sorted column becomes a bar of one colour, with its number.</summary>
    public void CountUp(int column)
    {
        var values = Grid.Column(column).ToArray();
        for (var i = 0; i < values.Length; i++)
        {
            var block = blocks[(BlockGrid.Rows - 1 - i) * Bins.Count + column];
            block.SetData(values[i], HarborArt.Sorted[column]);
            block.Object.Pop();
        }
        counts[column].Text = $"{values.Length}";
        counts[column].Object.LocalPosition = PlaceOf(BlockGrid.Rows - 1 - values.Length, column);
        counts[column].Object.Pop();
        Feel.Hear(landedAudio);
    }

    private void ResetBoard()
    {
        foreach (var count in counts)
            count.Text = "";
        StopRoutine(gameRoutine);
        (GameRunning, CurrentBlockIndex) = (false, -1);
        Grid.Clear();
        foreach (var block in blocks)
            block.Object.Hide();
        tokenVisual.Object.Hide();
        landing.Hide();
        blockDialogueBubble.Hide();
    }

    private IEnumerator<Wait> GameRoutine()
    {
        var stepTime = ShowNextBlock();
        yield return FirstRest;
        while (true)
        {
            if (GameIsPaused)
            {
                yield return Wait.While(() => GameIsPaused);
                yield return ResumedRest;
            }
            if (Grid.IsFree(Row + 1, Column))
            {
                MoveTo(Row + 1, Column);
                yield return stepTime;
                continue;
            }
            Land();
            if (EndIfOver())
                yield break;
            stepTime = ShowNextBlock();
            yield return NextRest;
        }
    }

    /// <returns>Its seconds for a row.</returns>
    private float ShowNextBlock()
    {
        CurrentBlockIndex++;
        tokenVisual.SetData(blockValues[CurrentBlockIndex], NextColor());
        tokenVisual.Show();
        landing.Show();
        MoveTo(0, StartColumn);
        blockRemainingLabel.ShowSum($"x {blockValues.Count - CurrentBlockIndex - 1}");
        if (CurrentBlockIndex > 0)
            blockDialogueBubble.LocalScale = new(Swollen);
        blockDialogueBubble.ScaleTo(1, BubbleTime, Ease.Out);
        return currentDifficulty == AnySpeed ? GameRandom.Pick(StepTimes) : StepTimes[currentDifficulty];
    }

    private void MoveTo(int row, int column)
    {
        (Row, Column) = (row, column);
        tokenVisual.Object.LocalPosition = PlaceOf(row, column);
        landing.LocalPosition = PlaceOf(Grid.LandingRow(column), column);
    }

    private P334_GameBlock Land()
    {
        Feel.Hear(landedAudio);
        return Put(tokenVisual.StoredValue, Row, Column, tokenVisual.BlockColor);
    }

    private P334_GameBlock Put(int value, int row, int column, Tint color)
    {
        Grid[row, column] = value;
        var block = blocks[row * Bins.Count + column];
        block.SetData(value, color);
        block.Object.LocalPosition = PlaceOf(row, column);
        block.Object.Show();
        return block;
    }

    private bool EndIfOver()
    {
        var reachedTop = Row < BlockGrid.TopRows;
        if (!reachedTop && CurrentBlockIndex + 1 < blockValues.Count)
            return false;
        GameRunning = false;
        tokenVisual.Object.Hide();
        landing.Hide();
        blockDialogueBubble.Hide();
        Feel.Hear(endgameAudio);
        onGameEnded.Call(reachedTop ? GameEndReason.ReachTop : GameEndReason.NoBlocks);
        return true;
    }

    /// <summary>Any colour but that of the block before.</summary>
    private Tint NextColor() => lastColor = GameRandom.Pick([.. PossibleColors.Where(color => color != lastColor)]);
}
