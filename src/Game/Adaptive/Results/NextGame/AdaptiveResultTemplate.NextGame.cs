/*
 * Builds the next-game page of the result view and ties its controls to the page object.
 * NextGamePage opens a hidden panel, and the methods it calls add their parts under whichever
 * object is open at that moment, so the nesting of the using blocks decides the tree. References
 * to the parts go into fields of page, and clicks go to methods of page. Alternatives that share a
 * place are created together, with some of them hidden at first.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

sealed partial class AdaptiveResultTemplate
{
    /// <summary>
    /// Shared heights keep alternatives in one place: the planet, its glow, the timer ring and the
    /// figures use PlanetHeight, and both captions with their bands use CardHeight.
    /// </summary>
    private const int ButtonHeight = -364, PlanetHeight = 290, CardHeight = -330;

    private void NextGamePage()
    {
        using (Inside(Panel("next game", PanelDepths.ResultCards + 10).Hidden()))
        {
            // Here is the panel only at this level; inside the next block the same word means the
            // body.
            page.nextGamePageObject = Here;
            page.nextGameBlockerObject = Curtain(Backdrops.Evening(2));
            // The curtain and the loading page stay outside the body, so moving, scaling or hiding
            // the body leaves them alone.
            using (Inside(PopsIn(Group("body").Hidden())))
            {
                page.nextGameAnimatorObject = Here;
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
        page.nextGameMessageLabel = Text("message", "", 0, 780, Letters.Golden, CardWidth).Deep(6);
        page.spaceHolderObject = Sprite("glow", Look.Glow(1100), 0, PlanetHeight).Tinted(0x7FB8FF).Faded(0.55f).Object;
        page.nextGamePlanetImage = Sprite("planet", PlanetArt.Of(0, 620), 0, PlanetHeight, 620).Deep(4);
        page.nextGamePlanetImage.Animated().State("Float", clip => clip.Hover()).Loop();
        page.textBodySprite = Plate();
        page.nextGameNameLabel = Text("name", "", 0, CardHeight, Letters.Title, 800, 170).Deep(2);
    }

    /// <summary>A band from edge to edge: a card with a few words would be taken for a button.</summary>
    private Sprite Plate() => Sprite("plate", Look.Rectangle(8, 8), 0, CardHeight, 1400, 200).Tinted(0x590D0A2A).Deep(1);

    private void NothingToOffer()
    {
        using (Inside(page.textBodyTwoObject = Group("all done").Hidden()))
        {
            // The result picks one of the two pictures: rays and a cheering figure for a pass, a
            // comforting one otherwise.
            using (OnlyWhen(page, isPassed: true))
            {
                Rays(PlanetHeight, 0.3f);
                Cheerer(0, PlanetHeight, 820);
            }
            using (OnlyWhen(page, isPassed: false))
                Comforter(0, PlanetHeight, 820);
            Plate();
        }
        // This label has the place and size of the game's name and lies outside the group above,
        // so showing that group doesn't show it.
        page.textBodyMessageLabel = Text("return", "", 0, CardHeight, Letters.Title, 800, 170).Deep(2).Hidden();
    }

    private void Pages()
    {
        var timeLeft = Sprite("time left", Look.Ring(720, 16), 0, PlanetHeight).Tinted(0xFFD23F).Deep(3);
        page.nextPageTimerSprite = timeLeft.Filled(FillKind.Clockwise);
        using (Inside(page.pageIndicator = Group("pages", 0, -150).Hidden()))
        {
            // The offsets come out as -80, 0 and 80, which centres the three dots on the group.
            page.pageIndicatorPages = [.. Enumerable.Range(0, 3).Select(i => Sprite($"page {i + 1}", Look.DotEmpty(44), (i - 1) * 80, 0).Deep(1).Object)];
            page.pageIndicatorPointer = Sprite("pointer", Look.Dot(52)).Deep(2).Object;
        }
    }

    private void NextGameButtons()
    {
        // The page places these buttons in small units, so the group is moved down and made larger.
        using (Inside(Group("buttons", 0, -130)))
        {
            // Positions below are scaled before the group's shift: ButtonHeight ends up at -130 +
            // 1.35 × -364, about -621.
            Here.LocalScale = new(1.35f);
            page.playButton = Button("play", 0, ButtonHeight - 3, Look.Go, "PLAY", 330, 140).Calls(page.ClickToNextGame).Object;
            page.restartButton = WayOut("again", -270, Icon.Replay, Tint.Blue, "AGAIN", page.ClickToRestartGame);
            page.homeButton = WayOut("home", 270, Icon.Home, Tint.Orange, "MENU", page.ClickToMainMenu);
            // It shares x -270 with "again", so only one of the two can be visible without
            // overlap.
            page.playlistButton = WayOut("playlist", -270, Icon.Menu, Tint.Purple, "PLAYLIST", page.ClickToReturnToPlaylist).Hidden();
            // At 440 wide it spans -125 to 315, which leaves the small button at -270 free but
            // covers "play" and "home".
            page.homeButtonTwo = Button("menu", 95, ButtonHeight, Look.Go, "MENU", 440, 140).Calls(page.ClickToMainMenu).Hidden().Object;
            page.homeButtonThree = Button("leave", 0, ButtonHeight, Look.Go, "MENU", 440, 140).Calls(page.ClickToMainMenu).Hidden().Object;
            page.playlistButtonTwo = Button("to playlist", 0, -524, Look.Purple, "PLAYLIST", 440, 112).Calls(page.ClickToReturnToPlaylist).Hidden().Object;
        }
        // The picture of a game invites to be touched as well.
        using (Inside(page.playButtonTwo = Group("planet touch", 0, PlanetHeight)))
        {
            // The touch area reaches 40 beyond the 620 wide planet on each side and isn't enlarged
            // with the buttons.
            Here.Add<BoxCollider>().Size = new(700, 700);
            AddButton(Here).Calls(page.TouchPlanet);
        }
    }

    /// <summary>A sign for those who don't read yet, and its word below for those who do.</summary>
    private SceneObject WayOut(string name, float x, Icon icon, Tint tint, string word, Action leave)
    {
        using (Inside(WithWord(IconButton(name, x, ButtonHeight, icon, 130, tint), 200, 120).Calls(leave)))
        {
            Text("word", word, 0, -92, Letters.Light with { Size = 36 }, 200);
            // The word is a child of the returned object, so hiding that object hides both.
            return Here;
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
