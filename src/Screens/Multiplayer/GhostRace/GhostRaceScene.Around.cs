using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

// Before and behind the race: the choice of a mode, the end, and the way out.
sealed partial class GhostRaceScene
{
    private const int MostRacers = 6;

    private void Selection()
    {
        var panel = Panel("selection", 10);
        using var _ = Inside(panel);
        var selection = race.selection = Here.Add<P00PanelSelection>();
        (selection.gm, selection.panelGame, selection.panelSelection) = (race, race.panelGame, panel.Object);
        selection.sounds = Sound("sounds").Follows(AudioSettingType.SOUND_EFFECT);
        (selection.s_Spin, selection.s_Done) = (Clip("scan"), Clip("go"));
        selection.question = Text("question", "How many racers in each team?", 0, 735, Letters.Title, 1000).Object;
        Speaks(selection.question, "How many racers in each team?");

        Tint[] tints = [Tint.Yellow, Tint.Orange, Tint.Purple];
        selection.bgMatchingArr = [.. tints.Select((tint, i) => Portal(tint, i))];
        selection.racer = Zivorero("racer", 0, -900, 400);
        race.figures = [.. race.figures, selection.racer];
        var modes = new (string Name, Action Choose)[]
        {
            ("1 vs 1", selection.selectOneVsOne), ("2 vs 2", selection.selectTwoVsTwo), ("3 vs 3", selection.selectThreeVsThree),
        };
        selection.btnVersusArr = [.. modes.Select((mode, i) => Mode(mode.Name, i + 1, mode.Choose))];
        selection.lblVersusArr = [.. selection.btnVersusArr.Zip(modes, (panel, mode) => panel.Find(mode.Name + "/caption")!)];

        using (Inside(selection.lblMatching = Group("matching", 0, 640).Hidden()))
        {
            Text("words", "Looking for racers...", 0, 0, Letters.Title, 1000);
            race.panelLoading = Image("hourglass", "hourglass-running", 0, -1280, 190).Object;
            race.panelLoading.Animated().State("Wait", clip => clip.Wobble(0, 1, 12)).Loop();
        }
        using (Inside(selection.lblReady = Group("ready", 0, 640).Hidden()))
        {
            Text("words", "Ready?", 0, 0, Letters.Golden, 1000);
            Button("start", 0, -1430, Look.Go, "GO!", 520, 170).Calls(selection.startTheGame);
        }
    }

    private KeepRotateScript Portal(Tint tint, int i)
    {
        using var _ = Inside(Panel($"portal {i + 1}", 11, 0, 0).Hidden());
        Sprite("ring", GhostRaceArt.Portal(tint, 940 - i * 170));
        return Here.Add(new KeepRotateScript { speed = i % 2 == 0 ? 1.2f : -1.6f });
    }

    /// <summary>So many heads on each side.</summary>
    private SceneObject Mode(string name, int teamSize, Action choose)
    {
        var mode = Panel($"mode {teamSize}", 12, 0, 850 - teamSize * 350);
        using var _ = Inside(mode);
        var button = Button(name, 0, 0, Look.Tile(Tint.White), "", 960, 310).Calls(choose);
        using var __ = Inside(button);
        RaceHeads(teamSize);
        using var ___ = Inside(Group("caption"));
        Text("words", name, 0, 12, Letters.Heading with { Size = 66 }, 200);
        return mode.Object;
    }

    private void Ending()
    {
        using var _ = Inside(race.panelEndGame = Panel("end", 5, 0, -2400).Object);
        Backdrop(Backdrops.Evening());
        Sprite("rays", Look.Rays(1900), 0, 560).Tinted(0x30FFFFFF).Deep(-900);
        race.lblWin = Title("You win!", "Your team wins!");
        race.lblLose = Title("Well raced!", "The blue team wins. Well raced!");
        var champion = Zivorero("champion", -300, 440, 330);
        race.figures = [.. race.figures, champion];
        race.racer = champion;
        var robot = Sprite("robot champion", Cast.Robot(Mood.Cheering, 330), -300, 605).Hidden();
        robot.Animated().State("Cheer", clip => clip.Joy()).Then("Stand").State("Stand", clip => clip.Breathe()).Loop();
        race.robotRacer = robot.Object;
        race.confetti = Part<ParticleSystem>("confetti", 0, 700).Confetti().Hidden();
        race.lblWinnerRedBlue = Text("winner", "", 190, 660, Letters.Light with { Size = 76 }, 560);
        race.lblTeamScore = Counter("team score", "", 190, 540, 420, Look.Star(80), 110);

        race.prizes = [.. new[] { "trophy", "clap" }.Select(picture => Image(picture, picture, 0, 0, 480).Hidden().Object)];

        const int first = 330, step = 122;
        race.rankHighlighter = Sprite("own rank", Look.Rounded(956, 142, 71), Aside, first).Tinted(0xFFE27A).Object;
        race.rankPosArr = [.. Enumerable.Range(0, MostRacers).Select(i => Group($"place {i + 1}", 0, first - i * step))];
        race.rankArr = [.. Enumerable.Range(0, MostRacers).Select(i => RankBar(i, first - i * step))];
        Experience(-480);
        Button("leave", -250, -800, Look.Blue, "BACK", 440, 170).Calls(race.Leave);
        Button("again", 250, -800, Look.Go, "AGAIN", 440, 170).Calls(race.RaceAgain);

        Label Title(string words, string spoken)
        {
            var title = Text("title", words, 0, 850, Letters.Golden, 1000).Hidden();
            Speaks(title.Object, spoken);
            return title;
        }
    }

    private const float Aside = GameManagerP00_Vertical.Aside;

    private MultiPlayerRankBar RankBar(int i, float y)
    {
        var bar = Part<MultiPlayerRankBar>($"rank {i + 1}", Aside, y);
        using var _ = Inside(bar);
        bar.bar = Sprite("bar", GhostRaceArt.Bar(isRed: false));
        var letters = Letters.Light with { Size = 54 };
        bar.lblRank = Text("rank", "", -400, 6, letters, 70);
        bar.imgAvatar = Sprite("face", null, -300, 4, 96, 96);
        bar.lblName = Text("name", "", 0, 6, letters with { Align = TextAlign.Left, Markup = false }, 440);
        bar.lblScore = Text("score", "", 300, 6, letters with { Align = TextAlign.Right }, 220);
        return bar;
    }

    private void Experience(float y)
    {
        const int width = 740, height = 70, x = 60;
        using var _ = Inside(Card("experience", 0, y, 956, 170));
        Image("medal", "medal", -395, 6, 120);
        Sprite("groove", Look.Bar(width, height), x, 30);
        race.playerExpBar = Sprite("fill", Look.BarFill(width - 12, height - 12, Tint.Purple), x, 30).Filled(FillKind.Right, 0);
        race.lblPlayerExpCurrent = Text("reached", "", x - 230, -42, Letters.Value with { Size = 48, Align = TextAlign.Left }, 260);
        Text("aim", "Next level", x + 80, -42, Letters.Body with { Size = 44, Align = TextAlign.Right }, 250);
        race.lblPlayerExpMax = Text("next level", "", x + 230, -42, Letters.Body with { Size = 44, Align = TextAlign.Right }, 260);
    }

    private void Leaving()
    {
        var dialog = YesNoDialog("leave the race", "Leave the race?", "It will not count.", 60).Hidden();
        dialog.SetUp(race.Leave, dialog.Object.Hide);
        Speaks(dialog.Object, "Leave the race? It will not count.");
        using var _ = Inside(Panel("way out", 4));
        IconButton("back", -440, BarY, Icon.Back, 140).Calls(race.ClickBack);
        race.leaveDialog = dialog.Object;
    }
}
