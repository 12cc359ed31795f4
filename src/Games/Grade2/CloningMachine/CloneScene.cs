using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.CloningMachine;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_P120_AL))]
[Planet(Planet, GameBuild.Plain, typeof(GameManager_P120))]
[Planet(Planet, GameBuild.First, typeof(GameManagerP120))]
sealed partial class CloneScene : GameScene<CloneGame>
{
    public const string Planet = "120";

    private const int MachineY = 385, FieldX = CloneArt.PanelX, FieldY = -120, TrayY = -710, BenchY = -770;
    private const int HeroX = -378, Feet = -560, HeroHeight = 480;
    private const int CardWidth = 170, CardHeight = 210, CardPitch = 194;

    protected override void Build(CloneGame game)
    {
        game.totalGameTime = game is GameManager_P120_AL ? 510 : 290;
        Backdrop(Backdrops.Laboratory(seed: 6));
        Task("Make a fly for each nest", height: 150);
        const int cabinetHeight = 600;
        Sprite("cabinet", CloneArt.Cabinet(770, cabinetHeight), FieldX, FieldY + NestField.Ledge + cabinetHeight / 2f - 30);
        game.professor = Hero(CloneArt.Professor, HeroX, Feet, HeroHeight);
        game.cards = SnapBoard();
        using (Inside(Group("ceiling", 0, MachineY - CloningMachine.InPlace)))
            game.machine = Machine(game);
        game.nests = Nests(game);
        Cards(game);
        OnlyWhileOpen(game, game.cards);
        Teach(game);
    }

    private void Cards(CloneGame game)
    {
        Sprite("bench", CloneArt.Bench, 0, BenchY);
        game.machine.notes = Sum("notes", "", 0, TrayY + 4, Letters.Heading with { Size = 110 }, 680, 150);
        using var _ = Inside(game.tray = Sprite("tray", Look.Tray(1010, 270), 0, TrayY).Object);
        Sprite("lining", Look.Rounded(976, 236, 46), 0, 0).Tinted(0xFBE6C8);
        for (var number = 1; number <= CloneOrder.Cards; number++)
            SnapTile(game.cards, $"card {number}", $"{number}", (number - 3) * CardPitch, 0, CloneArt.TintOf(number), CardWidth, CardHeight);
        game.tray.LocalPosition = new(CloneGame.TrayOutside, TrayY, 0);
        game.cards.Dropped.Add(game.OnCardDropped);
    }

    private NestField Nests(CloneGame game)
    {
        var field = Part<NestField>("nests", FieldX, FieldY);
        using var _ = Inside(field);
        field.nestList = [.. Enumerable.Range(0, CloneOrder.MostFlies).Select(i => Sprite($"nest {i}", CloneArt.Nest).Object.Hidden())];
        field.flyList = [.. Enumerable.Range(0, CloneOrder.MostFlies).Select(i => Fly($"fly {i}", isLively: game is GameManagerP120))];
        field.stars = Part<ParticleSystem>("stars").StarBurst().Scaled(1.6f).Hidden().Object;
        return field;
    }

    private P120_Fly Fly(string name, bool isLively)
    {
        const float mouthY = -26, flap = 0.12f;
        var fly = Part<Widget>(name).Hidden().Object.Add<P120_Fly>();
        using var _ = Inside(fly);
        // It sits on the straw, not in the middle of it.
        using var __ = Inside(Group("sitting", 0, 18));
        fly.wings = Sprite("wings", CloneArt.Wings).Object;
        fly.wings.Animated().State("Flap", clip => clip.Squash((0, 1, 1), (flap / 2, 1, 0.6f), (flap, 1, 1))).Loop();
        fly.body = Sprite("body", CloneArt.Body(Tint.Blue));
        fly.eye = Sprite("eye", CloneArt.Eyes(open: true)).Object;
        fly.deadEye = Sprite("closed eye", CloneArt.Eyes(open: false)).Object;
        fly.mouth = Sprite("mouth", CloneArt.Mouth, 0, mouthY).Object;
        if (isLively)
        {
            Touchable(fly.body);
            fly.body.Object.Add(new P120_FlieScript { fly = fly });
        }
        return fly;
    }
}
