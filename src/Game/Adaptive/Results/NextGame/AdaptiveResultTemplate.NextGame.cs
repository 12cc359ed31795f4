using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

sealed partial class AdaptiveResultTemplate
{
    private const int ButtonHeight = -364;

    private void NextGamePage()
    {
        using (Inside(Panel("next game", PanelDepths.ResultCards + 10).Hidden()))
        {
            page.nextGamePageObject = Here;
            page.nextGameBlockerObject = Veil(0.8f).Scaled(0).Object;
            using (Inside(PopsIn(Group("body").Hidden())))
            {
                page.nextGameAnimatorObject = Here;
                Sprite("sheet", Look.Dialog(920, 1240, Tint.Indigo), 0, 110).Deep(-10);
                Offer();
                NothingToOffer();
                Pages();
                NextGameButtons();
            }
            page.loadingPageObject = LoadingPage();
        }
    }

    private void Offer()
    {
        page.spaceHolderObject = Sprite("sky", Look.Display(780, 560), 0, 300).Deep(1).Object;
        using (Inside(page.spaceHolderObject))
            for (var i = 0; i < 12; i++)
                Sprite($"star {i}", Look.Particle(Bit.Star, 20), (i * 277 + 90) % 700 - 350, (i * 131 + 40) % 480 - 240).Faded(0.3f + i % 3 * 0.25f).Deep(2);
        page.nextGamePlanetImage = Sprite("planet", PlanetArt.Of(0, 460), 0, 280).Deep(4);
        page.nextGamePlanetImage.Animated().State("Float", clip => clip.Hover()).Loop();
        page.nextGameMessageLabel = Text("message", "", 0, 665, Look.Button(Tint.Orange).Letters(64), 480).Deep(6);
        using (Inside(page.nextGameMessageLabel))
            Sprite("ribbon", Look.Button(Tint.Orange).Up(560, 124), 0, -5).Deep(5);
        page.textBodySprite = Sprite("plate", Look.Rounded(780, 130, 50), 0, -60).Tinted(0xECEBFF).Deep(1);
        page.nextGameNameLabel = Text("name", "", 0, -60, Letters.Heading with { Size = 64 }, 720).Deep(2);
    }

    private void NothingToOffer()
    {
        using (Inside(page.textBodyTwoObject = Group("all done", 0, 270).Hidden()))
        {
            Rays(30, 0.9f, 800).Tinted(0xFFD25A);
            Sprite("friend", Cast.Astronaut(Mood.Cheering, 600)).Deep(2).Animated().State("Cheer", clip => clip.Joy()).Then("Stand").State("Stand", clip => clip.Breathe()).Loop();
        }
        page.textBodyMessageLabel = Text("return", "", 0, -120, Letters.Heading with { Size = 64 }, 760).Deep(2).Hidden();
    }

    private void Pages()
    {
        page.nextPageTimerSprite = Sprite("time left", Look.Ring(460, 14), 0, 280).Tinted(0xFFD23F).Deep(3);
        (page.nextPageTimerSprite.Kind, page.nextPageTimerSprite.Fill) = (SpriteKind.Filled, FillKind.Clockwise);
        using (Inside(page.pageIndicator = Group("pages", 0, -180).Hidden()))
        {
            page.pageIndicatorPages = [.. Enumerable.Range(0, 3).Select(i => Sprite($"page {i + 1}", Look.DotEmpty(40), (i - 1) * 80, 0).Deep(1).Object)];
            page.pageIndicatorPointer = Sprite("pointer", Look.Dot(48)).Deep(2).Object;
        }
    }

    private void NextGameButtons()
    {
        page.playButton = Button("play", 0, ButtonHeight - 3, Look.Go, "PLAY", 320, 150).Calls(page.ClickToNextGame).Object;
        page.restartButton = IconButton("again", -250, ButtonHeight, Icon.Replay, 140, Tint.Blue).Calls(page.ClickToRestartGame).Object;
        page.homeButton = IconButton("home", 250, ButtonHeight, Icon.Home, 140, Tint.Orange).Calls(page.ClickToMainMenu).Object;
        page.playlistButton = IconButton("playlist", -250, ButtonHeight, Icon.Menu, 140, Tint.Purple).Calls(page.ClickToReturnToPlaylist).Hidden().Object;
        page.homeButtonTwo = Button("menu", 80, ButtonHeight, Look.Go, "MENU", 420, 150).Calls(page.ClickToMainMenu).Hidden().Object;
        page.homeButtonThree = Button("leave", 0, ButtonHeight, Look.Go, "MENU", 480, 150).Calls(page.ClickToMainMenu).Hidden().Object;
        page.playlistButtonTwo = Button("to playlist", 0, -640, Look.Purple, "PLAYLIST", 560, 150).Calls(page.ClickToReturnToPlaylist).Hidden().Object;
        // The picture of a game invites to be touched as well.
        using (Inside(Group("planet touch", 0, 280)))
        {
            page.playButtonTwo = Here;
            Here.Add<BoxCollider>().Size = new(780, 560);
            AddButton(Here).Calls(page.ClickToNextGame);
        }
    }

    private SceneObject LoadingPage()
    {
        using (Inside(Panel("loading", PanelDepths.Loading).Hidden()))
        {
            Veil(0.85f);
            Image("rocket", "rocket", 0, 130, 380).Animated().State("Fly", clip => clip.Hover(1.6f, 40)).Loop();
            Text("word", "Getting ready…", 0, -240, Letters.Title);
            return Here;
        }
    }
}
