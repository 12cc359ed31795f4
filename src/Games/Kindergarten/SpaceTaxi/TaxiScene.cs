using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

[Planet("504", GameBuild.Adaptive, typeof(P02_SpaceShuttle_K_504_Proto), "P02_SpaceTaxi_K_504_AL")]
[Planet("505", GameBuild.Adaptive, typeof(P02_SpaceShuttle_K_505_Proto), "P02_SpaceTaxi_K_505_AL")]
[Planet("504", GameBuild.Plain, typeof(P02_SpaceShuttle_K_504_ScriptManager))]
[Planet("505", GameBuild.Plain, typeof(P02_SpaceShuttle_K_505_ScriptManager))]
[Planet("157", GameBuild.Adaptive, typeof(P02_GameManager_157_AL)), Planet("103", GameBuild.Adaptive, typeof(P02_GameManager_157_AL))]
[Planet("157", GameBuild.Plain, typeof(P02_GameManager_157)), Planet("103", GameBuild.Plain, typeof(P02_GameManager_157))]
[Planet("157", GameBuild.Newer, typeof(P02_GameManager_Proto))]
[Planet("157", GameBuild.First, typeof(P02_SpaceTaxiNoTimer_ScriptManager))]
sealed partial class TaxiScene : GameScene<TaxiGame>
{
    private const int QuestionY = 646, TrayY = -450, ButtonsY = -790, CloudSize = 2900;

    protected override string GoCaption => "Fly";

    private TaxiRoute Route => field ??= TaxiRoute.Of(Attribute.Id);

    private bool IsKindergarten => Attribute.Grade == "K";

    protected override void Build(TaxiGame game)
    {
        (game.yayAudio, game.booAudio) = (Resources.Sound("cheer"), Resources.Sound("taxi-oh"));
        Backdrop(Route.Street);
        Table(game);
        game.taxi = FlyingTaxi();
        Question(game);
        game.submitButton = Go(game.TrySubmit, () => game.HasAnswer, isOpen: () => game.CanFly);
        game.resetButtonObject = IconButton("reset", -400, ButtonsY, Icon.Replay, 160).Calls(game.OnClickResetButton).Hidden().Object;
        if (Route.Seconds is { } seconds)
            Clock(game, seconds);
        game.cover = Cover(closed: false);
        var cloud = game.cover.cover.Tinted(Color.White);
        (cloud.Picture, cloud.Width, cloud.Height) = (TaxiArt.Cloud, CloudSize, CloudSize);
        if (Attribute.Build == GameBuild.Adaptive)
            Coaching(game);
        else
            Tutorial(game);
    }

    private void Question(TaxiGame game)
    {
        var card = Card("question", 0, QuestionY, width: 1010, height: 220);
        using var _ = Inside(card);
        var (x, width) = Attribute.Build == GameBuild.Adaptive ? (-155, 380) : (-220, 480);
        game.questionLabel = Text("number", "", x, 6, Letters.Heading with { Size = 120 }, width, height: 160);
        game.wish = Sprite("wish", null, 265, 6, width: 440, height: 180);
        ShownWithText(card, game.questionLabel);
        SpeakTask(game.questionLabel, -422, 2);
    }

    private void Table(TaxiGame game)
    {
        Sprite("tray", Look.Tray(1020, 476), 0, TrayY);
        using var _ = Inside(Group("cards", 0, TrayY));
        game.cards = [.. Enumerable.Range(0, Ride.MostCards).Select(i => NumberCard($"card {i}").Hidden())];
        foreach (var card in game.cards)
        {
            Touchable(card.face);
            AddButton(card.face.Object).Calls(() => game.ClickedCard(card));
        }
    }

    private void Clock(TaxiGame game, float seconds)
    {
        (game.gameTimer, game.timer) = (seconds, Timer(-430, 430));
        game.backgroundMusicClip = Resources.Sound("music/quick");
        if (IsKindergarten)
            game.timer.timerSound = null;
    }
}
