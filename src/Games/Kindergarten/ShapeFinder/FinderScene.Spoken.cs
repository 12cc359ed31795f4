using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

// What only the adaptive build has: the device, the voice, the coaching, and the panel with the things where they lay.
sealed partial class FinderScene
{
    private const string HowToPlay = "Slide to find the shape in the house. Tap it there!";
    private const int TabY = 506, TabGap = 176, TabSize = 140, ColumnGap = 292, ProofY = 452;

    private void Spoken(GameManager_P287_TutorialPrototype game)
    {
        Rooms<ScrolledHouse, OptionScript_P287_TutorialPrototype>(game);
        foreach (var option in game.options)
            option.optionSpriteObject.Animated().State("Beckon", 2.4f, clip => clip.Pulse(0, 0.8f, 1.06f)).Loop();
        foreach (var (i, kid) in Kids<P60_KidScript_287_Proto>(game).Index())
        {
            kid.Object.Add<Button>().Calls(() => game.AnsweringRemove(i)).Object.Add<ChosenByDrag>();
            using var _ = Inside(kid);
            kid.glow = Sprite("glow", Look.Glow(460), 0, KidHeight / 2).Tinted(0xFFFBD0).Deep(-1).Hidden();
            NumberOfKid(i, -122, 44);
        }
        game.particle1 = Part<ParticleSystem>("found").StarBurst().Scaled(0.5f).Hidden().Object;
        game.particle2 = Part<ParticleSystem>("given").StarBurst().Scaled(0.5f).Hidden().Object;
        game.voice = Group("wishes").Add(new WishVoice { game = game, gameVoiceOverHandler = Voice("lines", WishVoice.Lines) });
        var go = Device(game);
        var wall = Group("wall", 0, 60);
        game.idleHint = IdleHint(() => Gesture.Choose(game.OptionsInSight).Then(Gesture.Sway(wall, 260, 0)).Or(go));
        Instruction(HowToPlay, () => FindingAStar(new("star")));
        Instruction(HowToPlay, () => FindingAStar(new("star", "under", FloorPlan.Table.Name)), fromLevel: 2);
        TutorialCards(game, HowToPlay);
        game.proofs = Proofs(ProofY, hasHead: true);
        using (AnswerPictures())
            game.found = [.. Enumerable.Range(0, Search.Kids).Select(kid => Column(kid, ColumnGap))];
    }

    private GoButton Device(GameManager_P287_TutorialPrototype game)
    {
        var device = game.device = Part<Widget>("device").Faded(0).Object.Add<WishDevice>();
        using var _ = Inside(device);
        device.tabs = [.. Enumerable.Range(0, Search.Kids).Select(part => Tab(game, part))];
        using var __ = Inside(Card("screen", 0, DeviceY, 1000, DeviceHeight));
        using (Inside(device.wishGroup = Group("wish").Hidden()))
        {
            using (Inside(Group("sentence", 60, 4)))
            {
                device.head = Label("head", "", 0, 0, Letters.Heading with { Size = 64 });
                device.device_Shape = Sprite("sign", ThingArt.Sign(Shape.Circle));
                device.tail = Text("tail", "", 0, -42, Letters.Heading with { Size = 56 }, 810, 76);
            }
            SpeakTask(device.head, -422, 2);
            TaskVoice!.repeat = game.OnClickQuestionAudio;
        }
        using (Inside(device.device_Buttons = Group("buttons").Hidden()))
        {
            ResetButton(game.OnClickResetButton, -380, 6, TabSize);
            return Go(game.TrySubmit, () => game.AllHold, 0, 6);
        }
    }

    private SceneObject Tab(GameManager_P287_TutorialPrototype game, int part)
    {
        using var _ = Inside(Group($"tab {part + 1}", (part - 1) * TabGap, TabY));
        Button("open", 0, 0, Look.Tile(HouseArt.KidTints[part]), $"{part + 1}", TabSize, TabSize).Calls(() => game.OpenPart(part));
        return Here;
    }

    /// <summary>In the colour of his button.</summary>
    private void NumberOfKid(int kid, float x, float y)
    {
        const int size = 76;
        var look = Look.Tile(HouseArt.KidTints[kid]);
        using (Inside(Sprite("number", look.Up(size, size), x, y)))
            Text("digit", $"{kid + 1}", 0, 4, look.Letters(48), size - 12, size - 12);
    }

    /// <param name="wish">Where it names a place, another star lies on the table.</param>
    private Gesture FindingAStar(Wish wish)
    {
        var ((head, tail), namesPlace) = (WishDevice.WordsOf(wish), wish.Word is not null);
        using (Inside(Card("wish", 0, namesPlace ? 225 : 240, 520, namesPlace ? 180 : 130)))
        {
            using (Inside(Group("line", 0, namesPlace ? 78 : 40)))
                Here.Add(new ShapeFinder_HintAnim_Proto
                {
                    label = Text("words", head, 0, 0, Letters.Heading with { Size = 64 }, ShapeFinder_HintAnim_Proto.TextWidth),
                    shape = Sprite("sign", ThingArt.Sign(Shape.Star), width: 104, height: 94),
                });
            Text("place", "", 0, -34, Letters.Heading with { Size = 52 }, 480).Text = tail;
        }
        const int tableX = -140, kidX = 285;
        SceneObject room, star;
        using (Inside(room = Group("room", 0, 60)))
        {
            Standing("table", HouseArt.Of(FloorPlan.Table), tableX, -290);
            Sprite("other", ThingArt.Of(namesPlace ? Shape.Star : Shape.Heart, namesPlace ? 0 : 1), tableX, -4);
            star = Sprite("star", ThingArt.Of(Shape.Star, 1), tableX, -205).Object;
        }
        Standing("kid", HouseArt.Kid(0).Feeling(Mood.Happy, KidHeight), kidX, -270);
        var given = Sprite("given", ThingArt.Of(Shape.Star, 1), kidX, -170).Hidden().Object;
        return Gesture.Sway(room, 95, 0).Then(Gesture.Tap(star).Hides(star).Shows(given, Tick(kidX + 95, -90, 90).Hidden().Object));
    }
}
