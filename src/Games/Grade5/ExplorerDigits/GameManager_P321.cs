using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ExplorerDigits;

/// <summary>The digits below the two factors are jumbled. The child exchanges them until the working is right.</summary>
public sealed class GameManager_P321 : ExplorerGame
{
    private const float Appearing = 0.6f;

    public DigitSheet solved;

    /// <summary>Before the result on the panel, where no row has its sign.</summary>
    public Sprite tick;

    private string dealt = "";

    public GameManager_P321() => (timeBeforeScore, timeAfterScore) = (0, 0);

    public override bool HasAnswer => Written != dealt;

    protected override ResponseQuestion_P307 TutorialQuestion => new LongProduct(20, "92").ToRecord();

    private string Written => string.Concat(sheet.Cells.Select(static cell => cell.Digit));

    protected override void GenerateDummyQuestions() => dummyQuestionList = OneForEachLevel(
        new LongProduct(305, "11"), new LongProduct(24, "36"), new LongProduct(146, "27"),
        new LongProduct(38, "254"), new LongProduct(417, "368"));

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P307 question)
    {
        var sum = LongProduct.Read(question);
        room.Close();
        task.ShowTerm("Make every row right");
        sheet.Show(sum.Rows);
        Jumble();
        HideBoard(0);
        ShowBoard(Appearing);
        yield return Appearing;
    }

    protected override bool Judge(ResponseQuestion_P307 question) => sheet.IsRight;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P307 question, bool isRight)
    {
        const float gate = 1, chest = 0.5f, trapdoor = 0.2f;
        var sum = LongProduct.Read(question);
        if (isRight)
            ShowSolved(sum);
        else
            ShowMistake(sum);
        yield return HideBoard(Leaving);
        if (IsTutorial)
        {
            room.explorer.Answer(isRight);
            yield break;
        }
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        if (isRight)
        {
            room.OpenGate(gate);
            yield return gate;
            room.OpenChest();
            yield return chest;
            room.explorer.Answer(isRight);
            yield break;
        }
        room.OpenTrapdoor(trapdoor);
        yield return trapdoor;
        room.Fall(trapdoor);
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        const float beat = 0.5f, fall = 1.45f;
        if (isRight && !IsTutorial)
            ShowCorrect(); // Its sound was heard as the gate opened.
        else
            ShowVerdict(isRight);
        yield return isRight ? beat : fall;
        yield return CardIsRead;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P307 question)
    {
        panel.corrAnsUi_qLabel().Text = "";
        var sum = LongProduct.Read(question);
        solved.Show(sum.Rows);
        // Green where the child had put the right digit.
        foreach (var (cell, own) in solved.Cells.Zip(sheet.Cells).Where(static pair => pair.First.Row >= LongProduct.FirstPartial))
            cell.Tint = own.IsRight ? Tint.Green : Tint.Blue;
        var (result, pitch) = (solved.Cells[^1].Object.LocalPosition, DigitCell.Size * solved.Cells[^1].Object.LocalScale.X);
        tick.At(result.X - $"{sum.Product}".Length * pitch, result.Y);
    }

    /// <summary>The first row that isn't right, as in "14 × 7 ≠ 89".</summary>
    private void ShowMistake(LongProduct sum)
    {
        var row = sheet.Cells.First(static cell => !cell.IsRight).Row;
        var place = row - LongProduct.FirstPartial;
        Tell($"{sum.Upper}x{(place < sum.Partials.Count ? sum.Lower[^(place + 1)..^place] : sum.Lower)}!={sheet.Read(row)}");
    }

    /// <summary>All digits below the factors are mixed over all rows.</summary>
    private void Jumble()
    {
        var open = sheet.Cells.Where(static cell => cell.Row >= LongProduct.FirstPartial).ToArray();
        var digits = GameRandom.Dice.Until(
            dice => dice.Shuffled(open.Select(static cell => cell.RightDigit)),
            drawn => open.Zip(drawn).Any(static pair => pair.First.RightDigit != pair.Second));
        foreach (var (cell, digit) in open.Zip(digits))
            (cell.IsOpen, cell.Digit) = (true, digit);
        dealt = Written;
    }
}
