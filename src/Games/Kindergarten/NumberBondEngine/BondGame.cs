using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

/// <summary>A ship's engine has broken down. Two power cells that make its total get it going again.</summary>
public abstract partial class BondGame : SpeakingGame<ResponseQuestion_P282>
{
    private const int DummyCount = 5;

    public float timeLimitPerQuestion = 60, objectAnswerSwitchRadius = 200;

    public Label task;
    public NumberFace total;
    public Socket[] sockets;
    public TrayCell[] cells;

    private bool tappedSubmit;

    /// <summary>The engine as it stands now.</summary>
    [NotCopied] public Bond Bond { get; private set; } = new(0, Bond.Empty, Bond.Empty, []);

    /// <summary>The engine as it came in.</summary>
    [NotCopied] protected Bond? Asked { get; private set; }

    /// <summary>An engine that came in filled has none until a cell was swapped.</summary>
    public bool HasAnswer => Bond.IsFilled && !ReferenceEquals(Bond, Asked);

    public bool isDragging => Array.Exists(cells, cell => cell.IsCarried);

    protected override float TimerSeconds => timeLimitPerQuestion;

    protected override bool TimerRuns => base.TimerRuns && !isDragging;

    protected override TimeUp WhenTimeIsUp => TimeUp.Wrong;

    protected override string TimeUpAnswerText => "Question was not answered on time.";

    protected override string AnswerText => Bond.AnswerText;

    protected override ResponseQuestion_P282 TutorialQuestion => Practice.ToRecord();

    protected virtual Bond Practice => new(3, 2, Bond.Empty, [4, 1, 5]);

    /// <summary>The cells that bring this pair into the slots. A number that is in the engine already stays where it is.</summary>
    public IEnumerable<(TrayCell Cell, Socket Socket)> MovesTo((int Left, int Right) pair)
    {
        var (left, right) = Bond.Right == pair.Left && Bond.Left != pair.Left ? (pair.Right, pair.Left) : pair;
        return from each in sockets.Zip([left, right])
               where Bond[each.First.slot] != each.Second
               select (cells.First(cell => cell.face.Number == each.Second), each.First);
    }

    public void TapButtonSubmit() => tappedSubmit = true;

    /// <summary>A cell was lifted from the tray, or a number in the engine was tapped.</summary>
    public virtual void PlaySoundSlotPower(NumberFace face) => PlaySound("pick-up");

    /// <summary>Rings the slot that this cell would go into.</summary>
    public void Aim(TrayCell? cell)
    {
        var aimedAt = cell is null ? null : SocketFor(cell);
        foreach (var socket in sockets)
            socket.ring.Active = socket == aimedAt;
    }

    public void Drop(TrayCell cell)
    {
        if (!IsOpen || SocketFor(cell) is not { } socket)
        {
            PlaySound("drop");
            return;
        }
        Bond = Bond.Swap(Array.IndexOf(cells, cell), socket.slot);
        CheckLabeledObjects();
        socket.Spark();
        PlaySound("snap");
        if (cell.face.Number == Bond.Empty)
            cell.Object.GlideTo(cell.home, atOnce: true);
    }

    protected virtual Bond Read(ResponseQuestion_P282 question) => Bond.Read(question);

    protected override bool Judge(ResponseQuestion_P282 question) => Bond.IsRight;

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList = [.. Enumerable.Range(0, DummyCount).Select(_ => BondQuestions.Dummy(GameRandom.Dice).ToRecord())];

    // A tap on GO waits for a cell that another finger still holds.
    protected override void Update()
    {
        if (!tappedSubmit || isDragging)
            return;
        tappedSubmit = false;
        if (Bond.IsFilled)
            TrySubmit();
    }

    private void LayOut(ResponseQuestion_P282 question)
    {
        Bond = Asked = Read(question);
        total.Show(Bond.Total);
        CheckLabeledObjects();
    }

    private void CheckLabeledObjects()
    {
        foreach (var socket in sockets)
            socket.Show(Bond);
        foreach (var (cell, number) in cells.Zip(Bond.Tray))
            cell.face.Show(number);
    }

    private Socket? SocketFor(TrayCell cell)
    {
        return sockets.Where(socket => socket.slot != Bond.Locked && Distance(socket) < objectAnswerSwitchRadius).MinBy(Distance);

        float Distance(Socket socket) => Vector2.Distance(socket.Object.MiddleOnStage, cell.Object.MiddleOnStage);
    }
}
