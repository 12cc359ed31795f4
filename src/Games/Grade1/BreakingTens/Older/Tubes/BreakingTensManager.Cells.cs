using Tolvik.Engine;
using static Tolvik.Games.Grade1.BreakingTens.TubesPlaces;

namespace Tolvik.Games.Grade1.BreakingTens;

// Adding cells and taking them away. What is shown is what counts: no number is kept beside the cells.
public sealed partial class BreakingTensManager
{
    public CellGroup Ball1, Ball2, Ball1Ones, Ball2Ones, answerball, answerballOnes;
    public Button Ball1AddTen, Ball1AddOne, Ball1MinusTen, Submit1, Ball2AddTen, Ball2AddOnes, Ball2MinusTen, Submit2;
    public Button FinalTensAdd, FinalOnesAdd, FinalTensMinus, FinalOnesMinus, finalsubmit;

    /// <summary>The first is set when tube 2 is confirmed, the second when tube 1 is.</summary>
    [NotCopied] public bool tube1submit, tube2submit;

    public int ball1int => Ball1.Count;

    public int ball2int => Ball2.Count;

    public int Answerballint => answerball.Count;

    public bool StopLinput => !IsOpen || tube2submit;

    public bool StopRInput => !IsOpen || tube1submit;

    public bool Stopstage2input => !IsOpen || !stage2flyin || Layout.AnswerGiven;

    private Button[] Buttons1 => [Ball1AddOne, Ball1AddTen, Ball1MinusTen, Submit1];

    private Button[] Buttons2 => [Ball2AddOnes, Ball2AddTen, Ball2MinusTen, Submit2];

    public void IncreaseBall1() => AddTen(Ball1, Submit1);

    public void IncreaseBall2() => AddTen(Ball2, Submit2);

    public void FinalAnswerPlus10() => AddTen(answerball);

    public void IncreaseBall1Ones() => AddOne(Ball1Ones, IncreaseBall1);

    public void IncreaseBall2Ones() => AddOne(Ball2Ones, IncreaseBall2);

    public void FinalAnswerPlus1() => AddOne(answerballOnes, FinalAnswerPlus10);

    public void DecreaseBall1() => Remove(Ball1, Ball1.Last);

    public void DecreaseBall2() => Remove(Ball2, Ball2.Last);

    public void FinalAnswerMinus10() => Remove(answerball, answerball.Last);

    public void FinalAnswerMinus1() => Remove(answerballOnes, answerballOnes.Last);

    public void Remove(CellGroup group, Collide? cell)
    {
        if (IsLocked(group) || cell is null)
            return;
        Burst(cell.Object.Position);
        cell.PutBack();
        PlaySound("pop");
        ShowAnswerNumber();
    }

    private static int Worth(CellGroup tens, CellGroup ones) => tens.Count * 10 + ones.Count;

    private static void Offer(Button button, bool isOffered, float seconds = 0)
    {
        button.Object.Get<BoxCollider>().Enabled = isOffered;
        button.Object.FadeTo(isOffered ? 1 : 0, seconds, Ease.OutQuart);
    }

    private bool IsLocked(CellGroup group) =>
        group == Ball1 || group == Ball1Ones ? StopLinput : group == Ball2 || group == Ball2Ones ? StopRInput : Stopstage2input;

    private void AddTen(CellGroup tens, Button? confirm = null)
    {
        if (IsLocked(tens))
            return;
        if (confirm is not null)
            Offer(confirm, true, Move);
        PlaySound(tens.Add() ? "bubble" : "locked");
        ShowAnswerNumber();
    }

    /// <summary>The tenth one makes a ten of them all.</summary>
    private void AddOne(CellGroup ones, Action addTen)
    {
        if (IsLocked(ones))
            return;
        PlaySound("drip");
        if (!ones.Add())
        {
            Burst(ones.Last!.Object.Position);
            ones.Fill(0);
            addTen();
        }
        ShowAnswerNumber();
    }

    private void ShowAnswerNumber() => FinalLabel.Text = $"{Worth(answerball, answerballOnes)}";

    private void ResetCells()
    {
        foreach (var ones in new[] { Ball1Ones, Ball2Ones, answerballOnes })
            ones.Fill(0);
        Ball1.Fill(Layout.StartsFull ? int1 / 10 : 0);
        Ball2.Fill(Layout.StartsFull ? BreakingTensRules.Pieces : 0);
        foreach (var cell in Ball1.Shown.Concat(Ball2.Shown))
            cell.At(cell.group == Ball1 ? LeftFallX : RightFallX, FallY);
        answerball.Fill(Layout.AnswerGiven ? Asked.Left / 10 : 0);
        ShowAnswerNumber();

        // A tube can be confirmed once it has had a ten, or at once when it needs none.
        foreach (var button in Buttons1)
            Offer(button, !Layout.StartsFull && (button != Submit1 || int1 == 0));
        foreach (var button in Buttons2)
            Offer(button, button != Submit2 || Layout.StartsFull || int2 == 0);
        foreach (var button in new[] { FinalTensAdd, FinalOnesAdd, FinalTensMinus, FinalOnesMinus, finalsubmit })
            Offer(button, !Layout.AnswerGiven);
    }
}
