/*
 * Lays out the planet menu and wires it to a SceneList part, which fills in the texts, pictures
 * and stars. Build makes that part first, then stores widgets in its fields, while Orbit,
 * PlanetCard and Row add theirs. The buttons call back into its click methods. The empty texts and
 * first pictures hold only until SceneList.Show runs from its Start.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.GameSetting;

namespace Tolvik.Game.Startup;

/// <summary>Where a child chooses a game. It answers to the name of every screen that has no scene of its own.</summary>
[Scene(SCENE_OF_PLAYER_LOGIN), Scene(SCENE_OF_PLANET_SELECTION_MENU), Scene(SCENE_OF_HUB), Scene(SCENE_OF_PARENT_PORTAL)]
[Scene(SCENE_OF_AVATAR_SELECTION), Scene(SCENE_OF_QUIZ_MENU), Scene(SCENE_OF_PRE_POST_TEST), Scene(SCENE_OF_MULTIPLAYER_MENU)]
[Scene(SCENE_OF_COIN_REWARD_SYSTEM), Scene(SCENE_OF_ANIMATED_LESSON), Scene("ConfirmationCode")]
sealed class SceneListScene : GameDesign
{
    /// <summary>
    /// Build must set this before it calls Orbit, PlanetCard and Row, since they write into its
    /// fields.
    /// </summary>
    private SceneList list;

    protected override void Build()
    {
        Backdrop(Backdrops.Evening());
        // The tag puts the music under the player's switch: SceneList's Start mutes sources with
        // this tag when music is off.
        Sound("music", Resources.Sound("music/menu"), loop: true).Tagged(AudioSettingManager.BACKGROUND_MUSIC_TAG).PlayOnEnabled = true;
        list = Part<SceneList>("list");
        list.progress = Part<PlayerProgress>("player");

        list.playerName = Counter("name", "", -290, 850, 420, Resources.Picture("space-monster"), 110);
        list.playerName.Style = Letters.Counter with { Color = Color.White, Markup = false };
        list.coins = Counter("coins", "0", 120, 850, 300, Resources.Picture("coin"), 110);
        list.starCount = Counter("stars", "0", 395, 850, 220, Look.Star(84), 110);
        list.grade = Text("grade", "", 0, 680, Letters.Title, 640);
        if (Installation.IsDevelopment)
            IconButton("all scenes", 440, 680, Icon.Grid).Calls(() => SceneList.Open(AllScenesScene.Name));

        Orbit();
        PlanetCard();
        Row();
    }

    private void Orbit()
    {
        using var _ = Inside(Group("orbit", 0, 270));
        Sprite("path", Look.Paint("orbit", 900, 400, canvas =>
        {
            using var paint = Brush.Stroke(Color.White.WithAlpha(0.28f), 7);
            using var dashes = SkiaSharp.SKPathEffect.CreateDash([22, 26], 0);
            paint.PathEffect = dashes;
            // The oval is 880 by 380 on a canvas of 900 by 400. That leaves 10 on each side,
            // enough for the 3.5 by which the stroke reaches beyond its line.
            canvas.DrawOval(450, 200, 440, 190, paint);
        }), 0, -20);
        Sprite("glow", Look.Glow(460), 0, 0, 900).Tinted(0x50A8C8FF);
        list.previous = Neighbour("previous planet", -1);
        list.next = Neighbour("next planet", 1);
        // Only the planet and its rocket lie in this group, so the arrival animation leaves the
        // neighbours and arrows still.
        using (Inside(list.arrival = Group("arrival").Animated()))
        {
            list.planet = Button("planet", 0, 0, PlanetArt.Of(0, 660)).Calls(list.ClickToPlay).Object.Get<Sprite>();
            // The touch area stays 440 wide, whatever picture is set later. It reaches 220 to each
            // side, clear of the neighbours, whose pictures begin at 400 - 110 = 290; at the full
            // 660 it would reach 330 and overlap them.
            list.planet.ResizesCollider = false;
            list.planet.Object.Get<BoxCollider>().Size = new(440, 440);
            var rocket = Image("rocket", "rocket", 225, 255, 170);
            // It comes to rest: a menu that is left open needn't be drawn again and again.
            list.arrival.State("Arrive", clip => clip.Scale((0, 0.7f), (0.35f, 1)).Eased(Ease.BackOut).Hover(2.4f, 18).On(rocket).SlideIn(-120, -120, 0, 0.6f));
        }
        IconButton("previous", -420, -160, Icon.Back, 150).Calls(() => list.ClickToTurn(-1));
        IconButton("next", 420, -160, Icon.Next, 150).Calls(() => list.ClickToTurn(1));
    }

    /// <summary>
    /// The side is both place and direction: -1 puts the button at x = -400 and turns to the planet
    /// before.
    /// </summary>
    private Sprite Neighbour(string name, int side) =>
        Button(name, side * 400, 110, PlanetArt.Of(0, 220)).Calls(() => list.ClickToTurn(side)).Object.Get<Sprite>();

    private void PlanetCard()
    {
        using var _ = Inside(Card("card", 0, -320, 940, 520));
        list.title = Text("title", "", 0, 170, Letters.Heading with { Size = 84 }, 840);
        list.skill = Text("skill", "", 0, 80, Letters.Body, 840);
        list.stars = new SceneObject[SceneList.Levels];
        for (var i = 0; i < list.stars.Length; i++)
        {
            // Subtracting 2 centres five stars, from -280 to 280. It must change along with
            // SceneList.Levels.
            var x = (i - 2) * 140;
            Sprite($"empty star {i + 1}", Look.Star(124), x, -40).Tinted(0x30403070);
            // The bright star covers the empty one at the same place. SceneList.Show activates as
            // many as were earned.
            list.stars[i] = PopsIn(Sprite($"star {i + 1}", Look.Star(124), x, -40)).Hidden().Object;
        }
        Button("play", 0, -230, Look.Go, "PLAY", 540, 190).Calls(list.ClickToPlay);
    }

    private void Row()
    {
        // SceneList takes this length as its page size: with index 10 chosen, the row begins at 10
        // - 10 % 8 = 8.
        const int length = 8;
        using var _ = Inside(Group("row", 0, -780));
        Sprite("glass", Look.Rounded(1050, 236, 76), 0, -28).Tinted(0xB0141A4A);
        list.chosenMark = Group("chosen");
        using (Inside(list.chosenMark))
            Sprite("tray", Look.Tray(SceneList.RowStep + 4, 200), 0, -28);
        (list.smallPlanets, list.smallStars) = (new Sprite[length], new Label[length]);
        // A foreach gives each click handler its own i. In a for loop they would share one
        // variable and all pass 8.
        foreach (var i in Enumerable.Range(0, length))
        {
            // All are made at x = 0. ShowRow spreads them by RowStep, a full row from -441 to 441,
            // and shows only as many as there are planets.
            var small = Button($"planet {i + 1}", 0, 0, PlanetArt.Of(i, SceneList.RowStep)).Calls(() => list.ClickToChoose(i));
            list.smallPlanets[i] = small.Object.Get<Sprite>().Hidden();
            using (Inside(small))
            {
                Sprite("star", Look.Star(44), -20, -84);
                list.smallStars[i] = Label("earned", "0", 22, -84, Letters.Light with { Size = 42 });
            }
        }
    }
}
