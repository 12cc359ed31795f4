using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>What the clock is for: with the right one its gears turn, and what the hero wishes for comes out of its hatch.</summary>
public sealed class ClockMachine : Behaviour
{
    public const int BellSize = 240;

    public Hero hero;
    public SceneObject sparks, wish, prize, bells;
    public List<Animator> gears = [];
    public List<Sprite> lamps = [];
    public List<SceneObject> analogSockets = [], digitalSockets = [];

    /// <summary>Stands still and waits for a clock of this kind.</summary>
    public void Rest(bool isDigital)
    {
        foreach (var (analog, digital) in analogSockets.Zip(digitalSockets))
            (analog.Active, digital.Active) = (!isDigital, isDigital);
        Turn(false);
        Light(Color.White);
        sparks.Hide();
        foreach (var bell in bells.Children)
            bell.Hide();
        prize.Hide();
        wish.Show();
    }

    public void Turn(bool turns)
    {
        foreach (var gear in gears)
            gear.Speed = turns ? 1 : 0;
    }

    public void Light(bool isRight) => Light(isRight ? Tint.Green.Upper : Tint.Red.Lower);

    public void GrantWish()
    {
        Turn(true);
        wish.Hide();
        prize.Replay();
        hero.Answer(isRight: true);
    }

    /// <summary>
    /// As a real clock does: on the hour a bell for each hour, one after the other, of which few are large. Between two hours a small
    /// one strikes once.
    /// </summary>
    public IEnumerator<Wait> Strike(ClockTime time, Action ring)
    {
        const float longest = 1.2f, slowest = 0.25f, room = 980, small = 0.6f;
        const int inOneRow = 6;
        var (isOnTheHour, hours) = (time.Minute == 0, time.Minute == 0 ? time.DialHour : 1);
        var inRow = hours > inOneRow ? (hours + 1) / 2 : hours;
        bells.LocalScale = new(isOnTheHour ? Math.Min(1, room / (inRow * BellSize)) : small);
        foreach (var (i, bell) in bells.Children.Take(hours).Index())
        {
            var (row, place) = (i / inRow, i % inRow);
            var width = Math.Min(inRow, hours - row * inRow) - 1;
            bell.LocalPosition = new((place - width / 2f) * BellSize, -(row + 0.5f) * BellSize, 0);
            bell.Show();
            ring();
            yield return Math.Min(slowest, longest / hours);
        }
    }

    protected override void Start() => Turn(false);

    private void Light(Color color)
    {
        foreach (var lamp in lamps)
            lamp.Color = color;
    }
}
