using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.BatteryTenths;

[Planet(SumMachine.Planet, GameBuild.Adaptive, typeof(GameManager_P301_AL))]
[Planet(SumMachine.Planet, GameBuild.Plain, typeof(GameManager_P301))]
[Planet(TestTrack.Planet, GameBuild.Adaptive, typeof(GameManager_P301_AL))]
[Planet(TestTrack.Planet, GameBuild.Plain, typeof(GameManager_P301))]
sealed partial class TenthsScene : GameScene<TenthsGame>
{
    private const int BatteryWidth = 230, BatteryHeight = 430;

    private static readonly TextStyle Large = Letters.Heading with { Size = 110 };

    private bool IsRoad => Attribute.Id == TestTrack.Planet;

    protected override void Build(TenthsGame game)
    {
        Backdrop(IsRoad ? Backdrops.Meadow(seed: 6) : Backdrops.Factory(seed: 3));
        using (Inside(game.panel_Game = Group("panel")))
        {
            game.board = SnapBoard();
            game.machine1 = Machine(game.board);
            game.batteries = [.. new[] { 350, -130, -610 }.Select((y, i) => Choice(game.board, i, y))];
            using (Inside(Group("second part", TenthsGame.SecondPartX)))
                game.second = IsRoad ? Track(game) : Lamp(game);
        }
        game.task = Task("Find the equal battery", height: 150);
        OnlyWhileOpen(game, game.board);
        switch (game)
        {
            case GameManager_P301_AL adaptive:
                Teach(adaptive);
                break;
            case GameManager_P301 plain:
                Teach(plain);
                break;
        }
    }

    private ChargeMachine Machine(SnapBoard board)
    {
        const float x = 170, y = -330, standing = 90;
        var machine = Part<ChargeMachine>("machine", x, y);
        using var _ = Inside(machine);
        machine.hero = Hero(IsRoad ? TenthsArt.Driver : TenthsArt.Inventor, 170, standing - y, 450);
        machine.bubble = PopsIn(Sprite("bubble", Look.Bubble(400, 330, tail: 0.8f), -205, 370 - y)).Hidden().Object;
        using (Inside(machine.bubble))
            machine.wish = Sum("wish", "", 0, 20, Large with { Size = 150 }, 340, 250);
        var body = Sprite("body", TenthsArt.Machine);
        ChargeMachine.Animate(machine.machine1Animator = body.Animated());
        using var __ = Inside(body);
        machine.bay = SnapSlot(board, Sprite("bay", Look.Slot(BatteryWidth + 30, BatteryHeight + 30), -120, -5));
        Gauge(machine);
        return machine;
    }

    private void Gauge(ChargeMachine machine)
    {
        const int rim = 24, width = TenthsArt.GaugeWidth, height = TenthsArt.GaugeHeight;
        using var _ = Inside(Group("gauge", 185, -5));
        Sprite("glass", Look.Display(width + rim, height + rim));
        machine.fill = Sprite("charge", Look.Rounded(width, height, 14), 0, -height / 2f).Tinted(Tint.Yellow.Lower);
        machine.fill.Pivot = new(0.5f, 0);
        machine.gaugeHeight = height;
        Sprite("scale", TenthsArt.Gauge);
        machine.mark = Sprite("mark", Look.Arrow(110, 90, Tint.Orange), width / 2f + 45).Turned(180).Hidden().Object;
    }

    private BatteryChoice Choice(SnapBoard board, int index, float y)
    {
        var battery = Battery($"battery {index + 1}", -375, y, BatteryWidth, BatteryHeight, Tint.Teal);
        return battery.Object.Add(new BatteryChoice { battery = battery, piece = SnapPiece(board, battery.body) });
    }
}
