using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

/// <summary>The child's team stands below the beam and the other one above it; under both lie the question and its answers.</summary>
[Scene(GameManagerP00_Vertical.Scene)]
sealed partial class GhostRaceScene : ScreenDesign
{
    private const int BarY = 872;

    /// <summary>The beam goes from one muzzle to the other.</summary>
    private const int Middle = 325, RedMuzzle = 60, BlueMuzzle = 590;

    private const int DeckTop = -180, QuestionY = -300, FigureHeight = 190, Beside = 330;

    private GameManagerP00_Vertical race;

    protected override void Build()
    {
        Sound("music", Resources.Sound("music/quick"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC, 0.6f).PlayOnEnabled = true;
        race = Part<GameManagerP00_Vertical>("race").Tagged("GameManager");
        race.totalCapacity = 200;
        race.narrator = Speaker();
        race.sounds = Sound("sounds").Follows(AudioSettingType.SOUND_EFFECT);
        (race.s_done, race.s_wrong, race.s_lastShot, race.s_lastBurst, race.s_win, race.s_lose) =
            (Clip("countdown"), Clip("wrong"), Clip("power-up"), Clip("explode"), Clip("win"), Clip("cheer"));
        race.s_correctArr = [Clip("correct"), Clip("star"), Clip("great"), Clip("magic")];
        race.s_shootArr = [Clip("laser"), Clip("throw"), Clip("whoosh"), Clip("rocket")];
        Sprite("backdrop", GhostRaceArt.Arena, 0, Middle).Deep(-1000);
        Game();
        Ending();
        Selection();
        Leaving();
        foreach (var line in (string[])["You are in the red team!", "Start !!"])
            Narrator.Knows(line);
    }

    private static AudioClip Clip(string name) => Resources.Sound(name)!;

    private void Game()
    {
        using var _ = Inside(race.panelGame = Panel("game", 1).Hidden().Object);
        Arena();
        (race.enemyArr, race.alliedArr) = (new SceneObject[2], new SceneObject[2]);
        const int enemyY = 700, allyY = -65;
        Sprite("blue platform", GhostRaceArt.Platform(isRed: false), 0, enemyY - FigureHeight / 2 - 14);
        Sprite("red platform", GhostRaceArt.Platform(isRed: true), 0, allyY - FigureHeight / 2 - 14);
        var firstEnemy = Ghost("enemy 1", 0, enemyY, isAllied: false);
        var ghosts = new List<GhostScriptP00_Vertical> { firstEnemy };
        foreach (var i in (int[])[0, 1])
        {
            var x = i == 0 ? -Beside : Beside;
            var (ally, enemy) = (Ghost($"ally {i + 1}", x, allyY, isAllied: true), Ghost($"enemy {i + 2}", x, enemyY, isAllied: false));
            (race.alliedArr[i], race.enemyArr[i]) = (ally.Hidden().Object, enemy.Hidden().Object);
            ghosts.AddRange([ally, enemy]);
        }
        race.botArr = [.. ghosts];
        Child(allyY);
        Sprite("deck", GhostRaceArt.Deck(960 + DeckTop), 0, (DeckTop - 960) / 2f);
        Question();
        Answers();
        TopBar();
    }

    private void Arena()
    {
        const float half = BlueMuzzle - Middle;
        // The lead moves the ground by as many units as it moves the ends of the beams.
        using (Inside(Group("tug of war", 0, Middle)))
        {
            Here.LocalScale = new(half / race.totalCapacity);
            var ground = Sprite("ground", GhostRaceArt.Arena, 0, 0, 1100, GhostRaceArt.ArenaHeight).Deep(-900);
            race.bgo = ground.Object;
            using var _ = Inside(ground);
            race.redSpark = Sprite("red spark", GhostRaceArt.Spark(isRed: true), 0, -24).Deep(6).Scaled(0).Object;
            race.blueSpark = Sprite("blue spark", GhostRaceArt.Spark(isRed: false), 0, 24).Deep(6).Scaled(0).Object;
        }
        (race.outerLaserRed, race.redBeam, race.redBubble, race.redSheild) = Weapon(isRed: true, RedMuzzle);
        (race.outerLaserBlue, race.blueBeam, race.blueBubble, race.blueSheild) = Weapon(isRed: false, BlueMuzzle);
        race.lblScoreEnemy = Score("blue score", isRed: false, -Beside, Middle + 130);
        race.lblScoreFriendly = Score("red score", isRed: true, Beside, Middle - 130);
        race.imgCorrect = Sprite("right", Look.Right(190), -Beside, Middle - 130).Hidden().Object;
        race.solved = PopsIn(Card("solved", -285, Middle - 130, 450, 150).Deep(7).Object).Hidden();
        using (Inside(race.solved))
            race.lblSolved = Text("sum", "", 0, 6, Letters.Value with { Size = 92, Markup = false }, 400).Deep(8);
        race.imgWrong = Sprite("wrong", Look.Wrong(130), -480, Middle - 38).Deep(9).Hidden().Object;
    }

    private (Sprite Laser, Sprite Beam, SceneObject Bubble, SceneObject Shield) Weapon(bool isRed, float y)
    {
        var color = isRed ? "red" : "blue";
        var laser = Ray($"{color} laser", 70);
        var beam = Ray($"{color} beam", 150).Deep(2).Scaled(0);
        var bubble = Sprite($"{color} bubble", GhostRaceArt.Bubble(isRed), 0, y).Deep(3).Scaled(0).Object;
        var shield = Sprite($"{color} shield", GhostRaceArt.Shield(isRed), 0, y).Deep(4);
        shield.FlipY = !isRed;
        return (laser, beam, bubble, shield.Object);

        Sprite Ray(string name, int width)
        {
            var ray = Sprite(name, GhostRaceArt.Laser(isRed), 0, y, width, BlueMuzzle - Middle);
            ray.Pivot = new(0.5f, isRed ? 0 : 1);
            return ray;
        }
    }

    private Label Score(string name, bool isRed, float x, float y)
    {
        var look = Look.Button(GhostRaceArt.TintOf(isRed));
        using var _ = Inside(Sprite(name, look.Up(320, 116), x, y).Deep(5));
        return Text("number", "0", 0, look.Lift(320, 116), look.Letters(64), 270).Deep(6);
    }

    private GhostScriptP00_Vertical Ghost(string name, float x, float y, bool isAllied)
    {
        var ghost = Part<GhostScriptP00_Vertical>(name, x, y);
        (ghost.gm, ghost.isAllied, ghost.s_charge) = (race, isAllied, Clip("beep"));
        using var _ = Inside(ghost);
        ghost.sounds = Sound("sounds").Follows(AudioSettingType.SOUND_EFFECT, 0.5f);
        ghost.figure = Zivorero("figure", 0, -FigureHeight / 2, FigureHeight);
        ghost.robot = Sprite("robot", Cast.Robot(Mood.Happy, FigureHeight)).Tinted(isAllied ? 0xFFBFAEu : 0xFFFFFFu).Hidden().Object;
        (ghost.lightning, ghost.lblScorePlayer) = Points(isAllied ? 1 : -1);
        return ghost;
    }

    /// <summary>What comes out of a racer with an answer.</summary>
    private (SceneObject Lightning, Label Points) Points(int way)
    {
        var lightning = Sprite("lightning", GhostRaceArt.Lightning, 0, way * 80).Deep(7).Scaled(0);
        return (lightning.Object, Text("points", "", 0, way * 55, Letters.Golden with { Size = 68 }, 400).Deep(8).Scaled(0));
    }

    private void Child(float y)
    {
        using var _ = Inside(race.playerAvatar = Group("child", 0, y));
        Sprite("glow", Look.Glow(300), 0, 10, 330, 330).Tinted(0xFFFFF0A0);
        race.figures = [Zivorero("figure", 0, -FigureHeight / 2, FigureHeight * 1.15f)];
        using (Inside(Sprite("mark", Look.Button(Tint.Yellow).Up(170, 70), 0, -FigureHeight / 2 - 10).Deep(9)))
            Text("you", "You", 0, 4, Look.Button(Tint.Yellow).Letters(44), 130).Deep(10);
        (race.playerLightning, race.lblScorePlayer) = Points(1);
    }

    private void Question()
    {
        using var _ = Inside(Group("question place", 0, QuestionY - GameManagerP00_Vertical.QuestionY));
        using (Inside(race.questionHolder = Group("question", 0, GameManagerP00_Vertical.QuestionY)))
        {
            Card("card", 0, 0, 960, 200);
            (race.questionGold, race.questionSilver, race.questionBronze) = (Medal("gold", 0xFFC72E), Medal("silver", 0xB9C6D8), Medal("bronze", 0xD98A4E));
            race.lblQuestion = Text("sum", "Get ready!", 30, 6, Letters.Heading with { Size = 110 }, 720, 150);
        }

        SceneObject Medal(string metal, Color color) => Sprite(metal, GhostRaceArt.Medal(metal, color), -400, 6).Hidden().Object;
    }

    private void Answers()
    {
        const int width = 480, height = 220;
        (Tint Tint, Action Press)[] buttons =
        [
            (Tint.Orange, race.pressedButtonA), (Tint.Purple, race.pressedButtonB), (Tint.Teal, race.pressedButtonC), (Tint.Pink, race.pressedButtonD),
        ];
        var labels = new Label[buttons.Length];
        foreach (var (i, (tint, press)) in buttons.Index())
        {
            var look = Look.Tile(tint);
            var button = Button($"{(char)('A' + i)}", (i % 2 * 2 - 1) * 250, -535 - i / 2 * 245, look, "", width, height).Calls(press);
            using var _ = Inside(button);
            labels[i] = Text("answer", "", 0, look.Lift(width, height), look.Letters(110), width - 60, height - 60);
            button.Caption = labels[i].Object;
        }
        (race.lblButtonA, race.lblButtonB, race.lblButtonC, race.lblButtonD) = (labels[0], labels[1], labels[2], labels[3]);
    }

    private void TopBar()
    {
        const int width = 740, height = 64;
        using var _ = Inside(Group("time", 110, BarY));
        Sprite("groove", Look.Bar(width, height));
        race.fillTimer = Sprite("left", Look.BarFill(width - 12, height - 12, Tint.Yellow)).Filled(FillKind.Right);
        Image("stopwatch", "stopwatch", -width / 2, 4, 120);
    }
}
