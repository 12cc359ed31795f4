using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Hub;

namespace Tolvik.Screens.Multiplayer;

/// <summary>Red stands on the left and blue on the right. The ground between them moves with each answer.</summary>
[Scene(GameManagerP00.Scene)]
sealed class OlderRaceScene : HubDesign
{
    private const int Middle = 300, Beside = 330, FigureHeight = 230, FirstFeet = -90, FeetStep = 310;

    private static Picture Ground => Look.Paint("first race ground", 2420, 1500, canvas =>
    {
        foreach (var isRed in (bool[])[true, false])
        {
            var tint = GhostRaceArt.TintOf(isRed);
            using var face = Brush.Vertical(0, 1500, tint.Upper, tint.Lower, tint.Lip);
            canvas.DrawRect(isRed ? 0 : 1210, 0, 1210, 1500, face);
            for (var ring = 1; ring < 8; ring++)
                canvas.Line($"M{(isRed ? 1210 - ring * 146 : 1210 + ring * 146)} 0V1500", 6, 0x30FFFFFF);
        }
        canvas.Glow(1210, 750, 90, 900, 0xFFFFF4D0);
        canvas.Line("M1210 0V1500", 14, 0xFFFFFF);
    });

    private GameManagerP00 race;

    protected override void Build()
    {
        Sound("music", Resources.Sound("music/quick"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC, 0.6f).PlayOnEnabled = true;
        race = Part<GameManagerP00>("race").Tagged("GameManager");
        race.sounds = Sound("sounds").Follows(AudioSettingType.SOUND_EFFECT);
        Backdrop(Backdrops.Evening());
        using (Inside(race.panelGame = Panel("game", 1).Object))
            Play();
        Selection();
        Ending();
        using (Inside(Panel("way out", BarDepth)))
            IconButton("back", -440, BarY, Icon.Back, 140).Calls(race.Leave);
    }

    private void Play()
    {
        race.bgo = Sprite("ground", Ground, 0, Middle).Deep(-10).Object;
        Child();
        Ghost("enemy 1", 0, isAllied: false);
        (race.alliedArr, race.enemyArr) = (new SceneObject[2], new SceneObject[2]);
        foreach (var i in (int[])[0, 1])
        {
            race.alliedArr[i] = Ghost($"ally {i + 1}", i + 1, isAllied: true).Hidden();
            race.enemyArr[i] = Ghost($"enemy {i + 2}", i + 1, isAllied: false).Hidden();
        }
        race.lblTimer = Counter("time", "30.000", 60, BarY, 380, Resources.Picture("stopwatch"), 112);
        (race.lblScoreFriendly, race.lblScoreEnemy) = (Score(true, -130), Score(false, 130));
        race.imgCorrect = Sprite("right", Look.Right(200), 0, 120).Hidden().Object;
        race.imgWrong = Sprite("wrong", Look.Wrong(200), 0, 120).Hidden().Object;

        Sprite("deck", GhostRaceArt.Deck(720), 0, -600);
        Card("card", 0, -395, 960, 200);
        race.lblQuestion = Text("statement", "", 0, -389, Letters.Heading with { Size = 100 }, 880, 150);
        race.btnTrue = TickOrCross("TRUE", -250, -690, isYes: true, 460).Calls(race.pressedTrue);
        race.btnFalse = TickOrCross("FALSE", 250, -690, isYes: false, 460).Calls(race.pressedFalse);
    }

    private Label Score(bool isRed, float x)
    {
        var look = Look.Button(GhostRaceArt.TintOf(isRed));
        using var _ = Inside(Sprite("score", look.Up(210, 116), x, 690));
        return Text("number", "0", 0, look.Lift(210, 116), look.Letters(64), 170);
    }

    private void Child()
    {
        using var _ = Inside(race.playerAvatar = Group("child", -Beside, FirstFeet));
        Zivorero("figure", 0, 0, FigureHeight).Wear(ZivoreroOutfit.Of(UserProfileManager.GetCurrentLoggedInUserMap()?.data?.profile));
        race.playerProgressbar = Progress(isRed: true);
        race.lblTimer2 = Text("time of the answer", "", 0, 130, Letters.Light with { Size = 30 }, 130).Faded(0);
    }

    private SceneObject Ghost(string name, int row, bool isAllied)
    {
        var ghost = Part<GhostScriptP00>(name, isAllied ? -Beside : Beside, FirstFeet + row * FeetStep);
        (ghost.gm, ghost.isAllied, ghost.jsonStr) = (race, isAllied, Recording(row + (isAllied ? 3 : 0)));
        using var _ = Inside(ghost);
        Sprite("robot", Cast.Robot(Mood.Happy, FigureHeight), 0, FigureHeight / 2f).Tinted(isAllied ? 0xFFBFAEu : 0xFFFFFFu);
        ghost.progressBar = Progress(isAllied);
        return ghost.Object;
    }

    private Sprite Progress(bool isRed)
    {
        const int width = 240, height = 44;
        Sprite("groove", Look.Bar(width, height), 0, -28);
        return Sprite("progress", Look.BarFill(width - 8, height - 8, isRed ? Tint.Yellow : Tint.Teal), 0, -28).Filled(FillKind.Right, 0);
    }

    /// <summary>A robot's race: it answers every few seconds, and seven times in ten rightly.</summary>
    private static string Recording(int seed)
    {
        var dice = new Random(seed);
        var (time, right) = (new List<double>(), new List<bool>());
        for (var at = 2 + 2 * dice.NextDouble(); at < 30; at += 2.5 + 2 * dice.NextDouble())
        {
            time.Add(Math.Round(at, 3));
            right.Add(dice.NextDouble() < 0.7);
        }
        return GameJson.Write(new MultiplayerUserData { playerID = RaceRobots.Id, time = [.. time], isCorrect = [.. right] });
    }

    private void Selection()
    {
        using var _ = Inside(race.panelSelection = Panel("selection", 5).Object);
        Veil(0.75f);
        Text("question", "How many racers in each team?", 0, 640, Letters.Title, 1000);
        for (var size = 1; size <= 3; size++)
        {
            var racers = size;
            var button = Button($"{size} vs {size}", 0, 740 - size * 350, Look.Tile(Tint.White), "", 960, 310)
                .Calls(() => race.setNumberOfPlayers(racers)).Calls(race.startGame);
            using var __ = Inside(button);
            RaceHeads(size);
            Text("words", $"{size} vs {size}", 0, 12, Letters.Heading with { Size = 66 }, 200);
        }
    }

    private void Ending()
    {
        using var _ = Inside(race.panelEndGame = Panel("end", 5).Object);
        Sprite("rays", Look.Rays(1900), 0, 200).Tinted(0x30FFFFFF);
        race.lblWin = Ending("You win!", "trophy");
        race.lblLose = Ending("Well raced!", "clap");
        Button("save", 0, -420, Look.Purple, "SAVE", 520, 170).Calls(race.saveGame);
        Button("leave", 0, -640, Look.Go, "BACK", 520, 170).Calls(race.Leave);

        SceneObject Ending(string words, string picture)
        {
            using var _ = Inside(Group(words));
            Text("title", words, 0, 620, Letters.Golden, 1000);
            Image("picture", picture, 0, 160, 460);
            return Here;
        }
    }
}
