using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.BurgerRatios.Event;

[Scene(Name)]
sealed class BurgerEventScene : BurgerStage<P11_Event_GameManagerScript>
{
    public const string Name = "P183_Event";

    private const int BoardDepth = PanelDepths.Loading + 100;

    protected override Daylight Daylight => Daylight.Evening;

    protected override string Planet => "183";

    protected override void Build(P11_Event_GameManagerScript game)
    {
        base.Build(game);
        (game.planetID, game.build) = (Planet, GameBuild.First);
        Kitchen(game, isTimed: true);
        // Beside the game's own panel, which goes when the game is over.
        using var _ = Inside(Here.Parent!);
        using var __ = Inside(Group("event"));
        Here.Layer = Tolvik.Game.Core.InterfaceCamera.Layer;
        Board(game);
    }

    private void Board(P11_Event_GameManagerScript game)
    {
        const int tableY = 250, rowPitch = 104;
        using var _ = Inside(Panel("high scores", BoardDepth).Hidden());
        var board = game.highscores = Here.Add<P11_HighscoreScript>();
        board.gameManager = game;
        Blocker("blocker");
        Sprite("sunset", Backdrops.Sunset(4), 0, 0, (int)StageSize.X, (int)StageSize.Y);
        Text("title", "Your score", 0, 800, Letters.Title, 900);
        board.lblScore = Text("score", "", 0, 650, Letters.Golden with { Size = 170 }, 980, 190);
        Card("card", 0, tableY, 980, 480, Tint.Cream);
        Text("best", "The best burger builders", 0, tableY + 168, Letters.Heading, 860);
        var rows = Enumerable.Range(0, 3).Select(place =>
        {
            var y = tableY + 62 - place * rowPitch;
            Text("place", $"{place + 1}.", -400, y, Letters.Heading, 90);
            return (Name: Text("name", "", -90, y, Letters.Body, 500), Score: Text("points", "", 320, y, Letters.Value, 260));
        }).ToArray();
        (board.names, board.scores) = ([.. rows.Select(row => row.Name)], [.. rows.Select(row => row.Score)]);
        board.lblName = InputField("name field", -170, -110, "Your name", 600, 130).Calls(board.SetHighScore);
        board.lblName.Limit = 16;
        board.lblName.Changed.Add(board.EnableButton);
        board.btnSubmit = Button("save", 330, -110, Look.Go, "SAVE", 320, 140).Calls(board.SetHighScore).Hidden();
        board.lblPost = Text("post", "", 0, -270, Letters.Title with { Size = 56 }, 960, 80);
        board.btnPost = Button("send", 0, -410, Look.Blue, "SEND MY SCORE", 700, 150);
        board.btnPost.Clicked.Add(game.postResult);
        Button("next", 0, -610, Look.Go, "NEXT PLAYER", 700, 170).Calls(() => SceneLoader.Reload());
        IconButton("clear", 330, -820, Icon.Replay, 130, Tint.Grey).Calls(board.AddCounter);
    }
}
