using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.DecimalPath;

// The board comes up, and the explorer tries the path.
public abstract partial class PathGame
{
    private const float JumpHeight = 100, JumpTime = 0.1f, FlightTime = 0.15f, LandingTime = 0.2f;

    /// <summary>Of the letters that say what a stone has done.</summary>
    private const float StepSize = 90;

    private IEnumerator<Wait> Anim_Start()
    {
        const float allStones = 2;
        var rise = allStones / (nodes.Length + 1);
        adventurer.figure.Play(Hero.Waiting);
        PlaySound("bubbles");
        foreach (var number in GameRandom.Dice.Shuffled(Enumerable.Range(0, nodes.Length)))
        {
            var place = PlaceOf(number);
            nodes[number].Object.MoveTo(place.X, place.Y, rise, Ease.Out);
            if (number == 0)
                adventurer.Object.MoveTo(FeetOn(0).X, FeetOn(0).Y, rise, Ease.In);
            yield return rise / 2;
        }
        yield return rise / 2;
        Open();
        yield return 0.5f;
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion question, bool isRight)
    {
        yield return 1;
        nodes[0].ShowReached();
        var way = Way.ToArray();
        var before = Asked.Start;
        foreach (var (number, value) in way.Zip(Board.Walk(Asked.Start, way)))
        {
            yield return Wait.For(RunJump(number));
            OnLanded(nodes[number], Board[number]);
            nodes[number].ShowReached();
            start.ShowSum(Operation.Write(value));
            start.Object.Pop();
            task.FontSize = StepSize;
            task.ShowSum($"{Operation.Write(before)}{Board[number]}={Operation.Write(value)}");
            before = value;
        }
        yield return Wait.For(RunJump(Board.End));
        end.Object.Hide();
        yield return 0.5f;
        yield return Wait.For(isRight ? RunArrival() : RunSinking());
    }

    private IEnumerator<Wait> RunJump(int number)
    {
        var (explorer, feet) = (adventurer.Object, FeetOn(number));
        yield return 0.3f;
        PlaySound("jump");
        yield return explorer.MoveTo(explorer.X, explorer.Y + JumpHeight, JumpTime, Ease.Out);
        yield return explorer.MoveTo(feet.X, feet.Y + JumpHeight, FlightTime);
        yield return explorer.MoveTo(feet.X, feet.Y, LandingTime, Ease.In);
    }

    private IEnumerator<Wait> RunArrival()
    {
        const float falling = 0.5f, dropped = 700, growing = 0.5f;
        treasure.Close();
        treasure.Object.Show();
        treasure.Object.MoveTo(PathArt.Treasure.X, PathArt.Treasure.Y + dropped, 0);
        treasure.Object.MoveTo(PathArt.Treasure.X, PathArt.Treasure.Y, falling, Ease.BounceOut);
        yield return falling;
        PlaySound("coins");
        finish.Object.Pop();
        treasure.Open();
        treasure.Pour();
        yield return 1 - falling;
        var end = field.Y + PlaceOf(Board.End).Y * field.LocalScale.Y;
        bridge.Height = 0;
        bridge.Object.Show();
        yield return bridge.Object.HeightTo((int)(bridge.Object.Y - end), growing);
        adventurer.Answer(isRight: true);
        yield return 0.5f;
    }

    private IEnumerator<Wait> RunSinking()
    {
        const float sinking = 0.6f, climbing = 0.8f;
        start.Text = Tint.Red.Ink.Write(start.Text);
        foreach (var number in new[] { start, finish })
            number.Object.Pop();
        adventurer.Think();
        yield return 0.5f;
        PlaySound("power-down");
        grid_Parent.MoveTo(0, -Below, sinking, Ease.In);
        yield return sinking + 0.25f;
        adventurer.Answer(isRight: false);
        yield return 0.25f;
        PlaySound("splash");
        splash.Object.Replay();
        yield return adventurer.Object.MoveTo(0, -Below, LandingTime, Ease.In);
        GoAshore(climbing);
    }

    /// <summary>To the near bank, where the explorer sets out and where he climbs out of the water.</summary>
    private void GoAshore(float seconds)
    {
        const float bank = -765;
        adventurer.Object.MoveTo(0, (bank - field.Y) / field.LocalScale.Y, seconds, Ease.Out);
    }

    /// <summary>Where the explorer's feet are on a stone: higher up, so that its number can be read; start and end have none.</summary>
    private Vector2 FeetOn(int number) => PlaceOf(number) + new Vector2(0, number == 0 || number == Board.End ? -45 : 50);
}
