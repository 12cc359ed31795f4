using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>What the clock is for: with the right one its gears turn, and what the hero wishes for comes out of its hatch.</summary>
public sealed class ClockMachine : Behaviour
{
    public Hero hero;
    public SceneObject sparks, wish, prize, socketAnalog, socketDigital;
    public List<Animator> gears = [];
    public List<Sprite> lamps = [];

    /// <summary>Stands still and waits for a clock of this kind.</summary>
    public void Rest(bool isDigital)
    {
        (socketAnalog.Active, socketDigital.Active) = (!isDigital, isDigital);
        Turn(false);
        Light(Color.White);
        sparks.Hide();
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

    protected override void Start() => Turn(false);

    private void Light(Color color)
    {
        foreach (var lamp in lamps)
            lamp.Color = color;
    }
}
