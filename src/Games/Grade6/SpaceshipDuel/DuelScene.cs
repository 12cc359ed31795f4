using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SpaceshipDuel;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_VezerEzazuro))]
sealed class DuelScene : GameScene<GameManager_VezerEzazuro>
{
    public const string Planet = "332";

    private const string HowToPlay = "Is it true? Tap TRUE or FALSE before the time is up.";
    private const int EnemyY = 222, EnemyAway = 1300, PlayerY = -545, PlayerAway = -700;
    private const int ButtonX = 248, ButtonY = -800, ButtonWidth = 440, ButtonHeight = 170, ChoiceWidth = 340;
    private const int LootX = -410, LootY = -262, PirateSize = 300;

    protected override void Build(GameManager_VezerEzazuro game)
    {
        (game.totalGameTime, game.backgroundMusicClip) = (360, Resources.Sound("music/space"));
        Backdrop(DuelArt.Clouds);
        using (Inside(Part<AsteroidSpawner_VezerEzazuro>("asteroids")))
            Here.Get<AsteroidSpawner_VezerEzazuro>().gameObjectList =
                [.. Enumerable.Range(0, 9).Select(i => Sprite("rock", DuelArt.Rock(i)).Object)];
        game.playerShip = PlayerShip();
        game.enemyShip = EnemyShip();
        Proof(game);
        game.task = Task(GameManager_VezerEzazuro.Task, height: 130);
        game.timer = Timer(430, -150);
        game.trueButton = Button("true", -ButtonX, ButtonY, Look.Blue, Statement.True, ButtonWidth, ButtonHeight).Calls(game.SubmitTrueAnswer).Object;
        game.falseButton = Button("false", ButtonX, ButtonY, Look.Purple, Statement.False, ButtonWidth, ButtonHeight).Calls(game.SubmitFalseAnswer).Object;
        game.idleHint = IdleHint(() => Gesture.Choose(game.trueButton, game.falseButton));
        Instruction(HowToPlay, () => Telling("2+3=6"));
        Instruction(HowToPlay, () => Telling("n=3\n2n=23"), fromLevel: 2);
        Instruction(HowToPlay, () => Telling("n=3\nn^2=6"), fromLevel: 3);
        Instruction(HowToPlay, () => Telling("n=3\n2(n+2)<3n"), fromLevel: 4);
        Instruction(HowToPlay, () => Telling("2(n+3)\n=2n+3"), fromLevel: 5);
        Answer(game);
    }

    private static Animator Moving(SceneObject hull) => hull.Animated()
        .State(DuelShip.Still)
        .State(DuelShip.Hovering, clip => clip.Hover(2.4f, 14)).Loop()
        .State(DuelShip.Hit, clip => clip.ShakeNo(0, 0.5f, 26).Turn((0, 0), (0.12f, 7), (0.36f, -7), (0.5f, 0))).Loop();

    private PlayerShip_VezerEzazuro PlayerShip()
    {
        const int gunX = 238, gunY = 60, feet = -100, height = 400;
        var ship = Part<PlayerShip_VezerEzazuro>("player", 0, PlayerAway);
        (ship.startPos, ship.endPos) = (new(0, PlayerAway), new(0, PlayerY));
        using var _ = Inside(ship);
        ship.bullets = [Bullet(-gunX, gunY), Bullet(gunX, gunY)];
        using var __ = Inside(Group(PlayerShip_VezerEzazuro.ColliderName));
        ship.hull = Moving(Here);
        Here.Add(new BoxCollider { Size = new(DuelArt.PlayerWidth, DuelArt.PlayerHeight) });
        Sprite("seat", DuelArt.Seat, 0, 70);
        ship.pilot = Hero(DuelArt.Pilot, 0, feet, height);
        ship.prize = Group("prize", 0, feet + height + 40);
        Sprite("ship", DuelArt.Player);
        ship.fireParticle = Fire(-250, 40);
        return ship;
    }

    private EnemyShip_VezerEzazuro EnemyShip()
    {
        const int mouth = -DuelArt.EnemyHeight / 2, domeY = 270;
        var ship = Part<EnemyShip_VezerEzazuro>("enemy", 0, EnemyAway);
        (ship.startPos, ship.endPos) = (new(0, EnemyAway), new(0, EnemyY));
        (ship.merry, ship.startled) = (DuelArt.Pirate.HeadAlone(Mood.Happy, PirateSize), DuelArt.Pirate.HeadAlone(Mood.Surprised, PirateSize));
        using var _ = Inside(ship);
        ship.laser = Laser(mouth);
        using var __ = Inside(Group(EnemyShip_VezerEzazuro.ColliderName));
        ship.hull = Moving(Here);
        Here.Add(new BoxCollider { Size = new(DuelArt.EnemyWidth, DuelArt.EnemyHeight) });
        ship.pilot = Sprite("pirate", ship.merry, 0, domeY - 24);
        Sprite("dome", DuelArt.Dome, 0, domeY);
        Sprite("hook", DuelArt.Hook, LootX, LootY + 100);
        ship.hook = Group("hook", LootX, LootY);
        using (Inside(ship.hook))
            ship.loot = Sprite("star", Look.Star(130)).Object;
        using (Inside(Sprite("ship", DuelArt.Enemy)))
        {
            ship.flag = Image("flag", "pirate-flag", 0, DuelArt.ScreenY, 180).Object;
            ship.questionLabel = Sum("question", "", 0, DuelArt.ScreenY + 4, Letters.Heading with { Size = 110 },
                DuelArt.ScreenWidth - 50, DuelArt.ScreenHeight - 16);
        }
        ship.fireParticle = Fire(260, 150);
        return ship;
    }

    /// <summary>It covers the enemy's hull below the pirate, and the hook with the star.</summary>
    private void Proof(GameManager_VezerEzazuro game)
    {
        const int width = 1030, height = 520, below = 64, mostLines = 4, verdictY = height / 2 + 92;
        using var _ = Inside(Card("proof", 0, EnemyY - below, width, height, Tint.Cream));
        game.proof = Here;
        PopsIn(game.proof);
        (game.trueVerdict, game.falseVerdict) = Verdicts(verdictY);
        using (Inside(Group("lines", 0, 6)))
            game.proofLines = [.. Enumerable.Range(1, mostLines).Select(i => Text($"line {i}", "", 0, 0, Letters.Heading, width - 60, height))];
    }

    private Bullet_VezerEzazuro Bullet(int x, int y)
    {
        var bullet = Part<Bullet_VezerEzazuro>("bullet", x, y);
        using var _ = Inside(bullet);
        bullet.resetPosition = new(x, y);
        Here.Add(new CircleCollider { Radius = 30 });
        bullet.flameObject = Sprite("flame", Props.Flame(90), 0, -90).Hidden().Object;
        bullet.missileObject = Sprite("missile", DuelArt.Missile).Object;
        bullet.explosionEffect = Part<ParticleSystem>("explosion").StarBurst().Hidden().Object;
        return bullet;
    }

    private Laser_VezerEzazuro Laser(int mouth)
    {
        var laser = Part<Laser_VezerEzazuro>("laser", 0, mouth);
        laser.explosionEffect = Part<ParticleSystem>("explosion", 0, PlayerY - EnemyY + 150).Smoke().Hidden().Object;
        using var _ = Inside(laser);
        Here.Add(new BoxCollider { Size = new(60, DuelArt.BeamLength), Center = new(0, -DuelArt.BeamLength / 2f) });
        Sprite("beam", DuelArt.Beam, 0, -DuelArt.BeamLength / 2f);
        return laser;
    }

    /// <summary>Fire where a ship was hit.</summary>
    private SceneObject Fire(float x, float y) => Part<ParticleSystem>("fire", x, y).Flame().Turned(180).Hidden().Object;

    private void Answer(GameManager_VezerEzazuro game)
    {
        using var _ = AnswerPictures();
        var line = game.panelAnswerDisplay!.corrAnsUi_qLabel().At(0, 250);
        (line.Height, line.FontSize) = (220, 100);
        using (Inside(Card("worked out", 0, -150, 860, 230, Tint.Cream)))
            game.solutionLabel = Sum("solution", "", 0, 4, Letters.Heading with { Size = 90 }, 820, 200);
        (game.trueAnswer, game.falseAnswer) = Verdicts(70);
    }

    /// <summary>TRUE and FALSE in one place, each with a tick. The game shows the right one.</summary>
    private (SceneObject True, SceneObject False) Verdicts(float y)
    {
        return (Ticked(Look.Blue, Statement.True), Ticked(Look.Purple, Statement.False));

        SceneObject Ticked(ButtonLook look, string word)
        {
            using var _ = Inside(Choice(look, word, 0, y));
            Tick(ChoiceWidth / 2f, 60);
            return Here;
        }
    }

    /// <summary>The instruction's example: 2 + 3 isn't 6, so the hand taps FALSE.</summary>
    private Gesture Telling(string statement)
    {
        const float small = 0.62f;
        var corrected = statement.Contains('<') ? statement.Replace('<', '>') : statement.Insert(statement.LastIndexOf('='), "!");
        SceneObject claim, truth;
        using (Inside(Sprite("ship", DuelArt.Enemy, 0, 130, (int)(DuelArt.EnemyWidth * small), (int)(DuelArt.EnemyHeight * small))))
            (claim, truth) = (Screen(statement), Screen(corrected).Hidden());
        Choice(Look.Blue, Statement.True, -190);
        return Gesture.Tap(Choice(Look.Purple, Statement.False, 190)).Hides(claim).Shows(truth, Tick(320, -100, size: 84).Hidden().Object);

        SceneObject Screen(string text) =>
            Sum("statement", text, 0, DuelArt.ScreenY * small, Letters.Heading with { Size = 96 }, 460, 130).Object;
    }

    private SceneObject Choice(ButtonLook look, string word, float x, float y = -170) => PicturedTile(look, word, x, y, ChoiceWidth, 140);
}
