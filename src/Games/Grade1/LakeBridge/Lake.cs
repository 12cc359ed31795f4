using Tolvik.Engine;
using Tolvik.Games.Shared;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>The stage: bridge, holoboards, the guide who wants to cross, and the chest. It is told what to do, and when.</summary>
public sealed class Lake : Behaviour
{
    /// <summary>The height of the bridge's deck, and of the water's edge below it.</summary>
    public const float Deck = -194, Water = -570;

    public const float NearBank = -438, Offstage = -900;
    public const string Walking = "Walk";

    private const float Bottom = -1200, Afloat = Water + 50, Sunk = Water - 220, PopTime = 0.35f;

    public SnapBoard board;
    public Plank[] steps = [];
    public SnapPiece[] holoboards = [];
    public Hero character;

    /// <summary>The guide once more, in a swimming ring.</summary>
    public SceneObject swimmer;
    public SceneObject splash;
    public TreasureChest chest;

    private Bridge? bridge;

    public IEnumerable<SnapSlot> Spaces => (bridge?.Spaces ?? []).Select(space => steps[space].Object.Get<SnapSlot>());

    /// <summary>What the steps read, from left to right, with the boards that lie on them.</summary>
    public string[] Laid => [.. Steps.Select(step => step.Object.Get<SnapSlot>().Piece?.Value ?? step.Text)];

    private IEnumerable<Plank> Steps => steps.Take(bridge!.Steps.Count);

    /// <summary>Lays a question out. Steps and boards stay unseen until they are brought in.</summary>
    public void Lay(Bridge asked, int[] numbers)
    {
        bridge = asked;
        foreach (var (holoboard, number) in holoboards.Zip(numbers))
            holoboard.Hidden().Value = $"{number}";
        board.Clear();
        board.IsLocked = false;
        foreach (var (i, step) in steps.Index())
        {
            step.Stand(asked, i);
            step.Object.FadeTo(1, 0);
            step.Object.ScaleTo(0, 0);
            var slot = step.Object.Get<SnapSlot>();
            (slot.IsLocked, slot.reach) = (!asked.Spaces.Contains(i), new(step.Width + 40, Plank.Height));
            slot.ring!.Get<Sprite>().Picture = Look.Frame(step.Width + 30, Plank.Height + 30);
            slot.ring.Get<Sprite>().UseNaturalSize();
            if (!slot.IsLocked)
                step.ShowSpace();
            else if (i < asked.Steps.Count)
                step.ShowGiven(asked.Steps[i]);
        }
        FitBoards();
        swimmer.MoveTo(swimmer.X, Sunk, PopTime);
        character.Object.MoveTo(Offstage, Deck, 0);
        character.Object.TurnTo(0, 0);
    }

    /// <summary>A board on the bridge is as wide as its step.</summary>
    public void FitBoards()
    {
        foreach (var holoboard in holoboards)
        {
            var plank = holoboard.Object.Get<Plank>();
            plank.Width = holoboard.Slot?.Object.Get<Plank>().Width ?? Plank.BoardWidth;
            plank.ShowBoard(holoboard.Value, plank.tint);
        }
    }

    public IEnumerator<Wait> RunEntrance(Entrance entrance)
    {
        StartRoutine(RunWalk(NearBank, entrance.Walk, entrance.Footsteps));
        StartRoutine(RunArrivals([.. Steps.Select(step => step.Object)], entrance.Steps));
        StartRoutine(RunArrivals([.. holoboards.Select(holoboard => holoboard.Object)], entrance.Boards));
        yield return entrance.End;
    }

    /// <summary>The boards on the bridge become its steps.</summary>
    public void Settle()
    {
        board.IsLocked = true;
        foreach (var space in Spaces)
            if (space.Piece is { } holoboard)
            {
                space.Object.Get<Plank>().ShowBoard(holoboard.Value, holoboard.Object.Get<Plank>().tint);
                holoboard.Object.Hide();
            }
    }

    public IEnumerator<Wait> RunWalk(float x, float seconds, float[]? footsteps = null)
    {
        const float pace = 0.4f;
        footsteps ??= [.. Enumerable.Range(0, (int)MathF.Ceiling(seconds / pace)).Select(i => i * pace)];
        character.figure.Play(Walking);
        character.Object.MoveTo(x, Deck, seconds, part => part);
        StartRoutine(RunCues(footsteps, _ => Hear("step")));
        yield return seconds;
        character.figure.Play(Hero.Waiting);
    }

    public void GiveWay(int step, float seconds)
    {
        character.Answer(isRight: false);
        steps[step].Object.FadeTo(0, seconds);
        Hear("creak");
    }

    public void Fall(float seconds) => character.Object.MoveTo(character.Object.X, Bottom, seconds, Ease.In);

    /// <summary>Nobody is hurt: the guide comes up again and floats.</summary>
    public void Splash()
    {
        var x = character.Object.X;
        Hear("splash");
        splash.LocalPosition = new(x, Water, 0);
        splash.Replay();
        swimmer.MoveTo(x, Sunk, 0);
        swimmer.MoveTo(x, Afloat, 0.7f, Ease.BackOut);
    }

    /// <summary>Writes the right number on each wrong step.</summary>
    public void Correct()
    {
        foreach (var space in bridge!.Spaces.Where(space => steps[space].Text != bridge.Steps[space]))
        {
            steps[space].ShowCorrected(bridge.Steps[space]);
            steps[space].Object.FadeTo(0.75f, 0.5f);
        }
    }

    public void Arrive()
    {
        character.Answer(isRight: true);
        chest.Pour();
    }

    private static IEnumerator<Wait> RunArrivals(SceneObject[] things, float[] times)
    {
        var cues = Math.Min(things.Length, times.Length);
        return RunCues(times[..cues], cue =>
        {
            Hear("pop");
            foreach (var thing in things.Where((_, i) => i * cues / things.Length == cue))
            {
                thing.Show();
                thing.ScaleTo(0, 0);
                thing.ScaleTo(1, PopTime, Ease.BackOut);
            }
        });
    }

    private static IEnumerator<Wait> RunCues(float[] times, Action<int> play)
    {
        var start = GameClock.Time;
        foreach (var (cue, time) in times.Index())
        {
            yield return Wait.Until(() => GameClock.Time >= start + time);
            play(cue);
        }
    }

    private static void Hear(string sound) => Feel.Hear(Resources.Sound(sound));
}
