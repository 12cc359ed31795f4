using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ThemePark;

public enum ParkStep { Sort, Choose, Count }

/// <summary>What both builds begin with: the child sends each toy left or right, and one that doesn't belong there comes again.</summary>
public abstract class ParkGame : QuestionGame<ResponseQuestion_RivudadiThemePark>
{
    /// <summary>The bear's feet.</summary>
    public static readonly Vector2 OnDrum = new(-385, 150);

    protected const float SlideTime = 0.3f;

    private const float RollTime = 0.2f, FallTime = 0.28f, Rim = 165, BelowStage = -700;

    public Hero carny;
    public Label task;
    public ToyMachine machine;
    public Wagon containerL, containerR;
    public Toy[] shape_Pool;
    public Tally tally;
    public Button buttonL, buttonR;
    public GoButton go;
    public SceneObject dropButtons, countButtons, confetti;
    public ScreenCover cover;

    private Routine? move;

    [NotCopied] public ParkStep Step { get; protected set; }

    /// <summary>One toy is under way at a time. The question stays open meanwhile, so that the voice isn't cut off.</summary>
    public bool TakesDrop => IsOpen && Step == ParkStep.Sort && move is not { Running: true } && GameClock.Scale > 0;

    public Wagon[] Wagons => [containerL, containerR];

    /// <summary>The toy that the next press sends off.</summary>
    public abstract Toy NextToy { get; }

    /// <summary>The number that the child has set.</summary>
    public abstract int Count { get; }

    protected sealed override string AnswerText => $"{Count}";

    public void Drop(Wagon wagon)
    {
        if (TakesDrop)
            move = StartRoutine(RunDrop(wagon));
    }

    public abstract void Submit();

    protected abstract IEnumerator<Wait> RunDrop(Wagon wagon);

    /// <summary>Empty wagons, and the toys in the pipe in any order.</summary>
    protected void SetUp(Load load)
    {
        move?.Stop();
        Step = ParkStep.Sort;
        tally.Clear();
        containerL.Empty(load.Left, load);
        containerR.Empty(load.Right, load);
        foreach (var toy in shape_Pool)
            toy.Object.Hide();
        foreach (var (toy, kind) in shape_Pool.Zip(GameRandom.Dice.Shuffled(load.Toys)))
            toy.Become(kind);
        machine.Fill(shape_Pool.Take(load.Toys.Count));
        dropButtons.Hide();
        countButtons.Hide();
    }

    /// <summary>From the window down to the seesaw.</summary>
    protected Tween Lower(Toy toy, float seconds, Func<float, float>? ease = null)
    {
        toy.Object.ScaleTo(containerL.ToyScale, seconds);
        return toy.Object.MoveTo(0, ToyMachine.SeesawY, seconds, ease);
    }

    /// <summary>From the seesaw into the wagon; or, if it doesn't belong there, back to the end of the queue.</summary>
    protected IEnumerator<Wait> RunLanding(Toy toy, Wagon wagon, float fadeTime)
    {
        var x = wagon.Object.LocalPosition.X;
        machine.Tip(toLeft: wagon == containerL);
        yield return toy.Object.MoveTo(x * 0.75f, Rim, RollTime, Ease.In);
        if (toy.Kind.Is(wagon.Takes))
        {
            yield return toy.Object.MoveTo(wagon.Take(toy), FallTime, Ease.In);
            toy.face.Object.Pop(1.2f);
            PlaySound("drop");
            yield break;
        }
        PlaySound("bounce");
        toy.Feel(Mood.Surprised);
        wagon.figure.Play(Wagon.Refusing, 0);
        carny.Think();
        toy.Object.MoveTo(x * 0.6f, Rim + 110, fadeTime, Ease.Out);
        yield return toy.face.Object.FadeTo(0, fadeTime, Ease.In);
        toy.Become(toy.Kind);
        machine.Append(toy);
    }

    protected IEnumerator<Wait> RunSliding(SceneObject buttons, bool isIn)
    {
        buttons.LocalPosition = new(0, isIn ? BelowStage : 0, 0);
        buttons.Show();
        PlaySound(isIn ? "whoosh" : "whoosh-back");
        yield return buttons.MoveTo(0, isIn ? 0 : BelowStage, SlideTime, isIn ? Ease.Out : Ease.In);
        buttons.Active = isIn;
    }

    /// <summary>After a right answer the wagons get their roofs and are ready for the parade.</summary>
    protected void React(bool isRight)
    {
        carny.Answer(isRight);
        foreach (var toy in Wagons.SelectMany(wagon => wagon.Toys))
            toy.Feel(isRight ? Mood.Cheering : Mood.Surprised);
        if (!isRight)
            return;
        foreach (var wagon in Wagons)
            wagon.roof!.Show();
        confetti.Replay();
    }
}
