using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>
/// A machine builds toys by a table whose rows all keep its first pair. Two places are blank, and the child drags the parts into them
/// that belong there. With the right ones a whole toy comes out, else one that is all mixed up.
/// </summary>
public abstract class ToyGame : TutoredGame<ResponseQuestion_Toy>
{
    /// <summary>Seconds that a whole toy shows what it can do.</summary>
    protected const float ShortShow = 3, LongShow = 3.5f;

    private const float JumbledShow = 1.5f;

    public ToyMachine machine;
    public PartTray tray;
    public SnapBoard board;

    /// <summary>On the panel with the right answer: the first pair and the three rows.</summary>
    public PartFace[] answerLeft = [], answerRight = [];

    /// <summary>Beside the two parts that were asked.</summary>
    public Sprite[] answerTicks = [];

    /// <summary>Who waits for the toy.</summary>
    public Hero child;

    protected virtual float ShowTime => LongShow;

    /// <summary>Of the light behind the toy.</summary>
    protected virtual float GlowStrength => 0.7f;

    /// <summary>Seconds from the moment the parts lie on the tray until GO opens.</summary>
    protected virtual float RestAfterEntrance => 0.4f;

    /// <summary>The two blanks; "0" for an empty one.</summary>
    protected override string AnswerText => $"{machine.First.Part?.ToString() ?? "0"}, {machine.Second.Part?.ToString() ?? "0"}";

    /// <summary>Decides which places are blank, and what lies on the tray.</summary>
    protected virtual int LevelOf(ResponseQuestion_Toy question) => CurrentLevel;

    /// <summary>The tray comes with its first parts, and the toy is still to be made.</summary>
    protected override void OnStart()
    {
        tray.Sink(0);
        Array.ForEach(machine.dolls, static doll => doll.PutDollOutScreen());
        Object.PaintAhead(machine.dolls.Select(static doll => doll.Object));
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_Toy question)
    {
        var level = LevelOf(question);
        var layout = ToyLayout.Draw(ToyTable.Read(question), level, GameRandom.Dice);
        tray.Lay(layout.DrawTray(level, GameRandom.Dice));
        machine.Lay(layout);
        if (machine.cover is { } cover)
        {
            yield return 0.2f;
            StartRoutine(cover.Open());
            yield return 0.5f;
        }
        yield return Wait.For(machine.BringRows());
        yield return Wait.For(tray.Rise());
        yield return RestAfterEntrance;
    }

    protected override bool Judge(ResponseQuestion_Toy question) => machine.First.IsRight && machine.Second.IsRight;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_Toy question, bool isRight)
    {
        machine.First.TakeIn();
        machine.Second.TakeIn();
        tray.Clear();
        return RunMachine(isRight);
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) =>
        IsTutorial ? base.ShowFeedback(isRight) : RunSendOff(isRight);

    /// <summary>The whole table as it should be.</summary>
    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_Toy question)
    {
        var layout = machine.Layout;
        panel.corrAnsUi_qLabel().Text = "";
        foreach (var (i, row) in layout.Rows.Prepend(layout.Table.Base).Index())
        {
            answerLeft[i].Show(row.Left);
            answerRight[i].Show(row.Right);
        }
        foreach (var (tick, place) in answerTicks.Zip((ToyPlace[])[layout.First, layout.Second]))
        {
            var face = (place.IsRight ? answerRight : answerLeft)[place.Row + 1].Object.LocalPosition;
            tick.Object.LocalPosition = new(face.X + (place.IsRight ? 1 : -1) * ToyScene.TickAside, face.Y, 0);
        }
    }

    protected virtual IEnumerator<Wait> RunMachine(bool isRight)
    {
        const float shakes = 1.5f, untilSunk = 0.3f, untilSwallowed = 0.6f;
        machine.Judge();
        machine.works.Shake(shakes);
        yield return untilSunk;
        tray.Sink();
        yield return untilSwallowed - untilSunk;
        machine.SwallowRows();
        yield return shakes - untilSwallowed + 0.5f;
        machine.OpenDoors();
        yield return 0.5f;
        machine.PutOut(isRight);
        yield return 1;
        machine.Reveal();
        yield return 0.5f;
        machine.Present(isRight, GlowStrength);
        child.Answer(isRight);
        if (!isRight)
            this.OneByOne([machine.questionObject1, machine.questionObject2], JumbledShow, part => part.Object.Pop());
        yield return isRight ? ShowTime : JumbledShow;
    }

    /// <summary>The toy leaves while the praise is heard.</summary>
    private IEnumerator<Wait> RunSendOff(bool isRight)
    {
        machine.SendOff(isRight);
        ShowVerdict(isRight);
        yield return feedbackTime;
    }
}
