using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>
/// The story that begins the kindergarten edition: a storm breaks five ships into pieces, these fall on three planets, and their
/// people ask for help. It is told while its animator plays <see cref="State"/>; sped up, it keeps silent.
/// </summary>
public sealed class IntroStory : Behaviour
{
    public const string Template = "Prefabs/IntroStory", State = "Intro_Scene01";

    public Animator animator;
    public Narrator narrator;
    public Label words;
    public AudioSource effects;

    /// <summary>The whirl, the lightning and the pieces.</summary>
    public Sprite[] storm = [];

    public void Tell(string line)
    {
        words.ShowTerm(line);
        if (animator.Speed <= 1)
            narrator.Say(line);
    }

    public void Play(AudioClip? clip)
    {
        if (animator.Speed <= 1)
            effects.PlayOneShot(clip);
    }

    /// <summary>Goes on faster, without the storm, which would flicker.</summary>
    public void SpeedUp(float speed)
    {
        animator.Speed = speed;
        foreach (var sprite in storm)
            sprite.Enabled = false;
    }
}

[Template(IntroStory.Template)]
sealed class IntroStoryTemplate : ScreenDesign
{
    private const int PiecesShown = 3, PersonHeight = 300;
    private const float Length = 30, Storm = 5.5f, Breaks = 9.5f, Falls = 13, Lands = 16.5f, People = 18.5f, Child = 24.5f, Boards = 26.8f, LeavesAt = 27.8f;

    private static readonly (float X, float Y)[] Ships = [(-300, 480), (70, 660), (330, 250), (-240, -60), (190, -260)];
    private static readonly (float X, float Y)[] Planets = [(-330, -150), (0, -290), (330, -150)];

    protected override void Build()
    {
        var story = Here.Add<IntroStory>();
        Here.Add<Panel>().Depth = 900;
        Blocker("blocker");
        Backdrop(Backdrops.Space(seed: 3));
        var voice = Voice("narrator");
        story.narrator = voice.Object.Add(new Narrator { voice = voice });
        story.effects = Sound("effects").Follows(AudioSettingType.SOUND_EFFECT);

        var planets = KindergartenPlanets.All.Select((planet, i) =>
            Sprite(planet.Key, KindergartenArt.Planet(planet, 420), Planets[i].X, Planets[i].Y)).ToArray();
        var ships = Ships.Select((place, i) => Sprite($"ship {i}", Spaceships.Ship(i, 380), place.X, place.Y).Deep(1)).ToArray();
        var pieces = ships.SelectMany((ship, i) => Enumerable.Range(0, PiecesShown).Select(piece =>
            (Ship: i, Number: piece, Sprite: Sprite($"piece {i} {piece}", Spaceships.Piece(i, piece * 2), Ships[i].X, Ships[i].Y).Deep(2)))).ToArray();
        var cloud = Sprite("storm", Whirl(), 0, 200).Deep(3);
        var flash = Sprite("lightning", Look.Rectangle(8, 8), 0, 0, 1080, 1920).Tinted(0xE8F0FF).Deep(4);
        story.storm = [cloud, flash, .. pieces.Select(piece => piece.Sprite)];
        var people = StarFolk.All.Select(Person).ToArray();
        void Feel(Mood mood)
        {
            foreach (var (person, creature) in people)
                person.Picture = creature.Feeling(mood, PersonHeight);
        }
        var wish = Wish();
        var (hero, ship) = Hero();
        using (Inside(Panel("words", 905)))
            story.words = Text("words", "", 0, -850, Letters.Light with { Size = 54 }, 1000, 130);

        story.animator = Here.Animated();
        story.animator.State("Waiting").State(IntroStory.State, Length, clip =>
        {
            clip.At(0.3f, () =>
            {
                Feel(Mood.Sad);
                story.Tell("Five spaceships flew among the stars.");
            });
            clip.At(Storm, () =>
            {
                story.Play(Resources.Sound("storm"));
                story.Tell("Then a storm came!");
            });
            clip.At(Breaks, () =>
            {
                story.Play(Resources.Sound("thunder"));
                story.Tell("It broke the ships into pieces.");
            });
            clip.At(Falls, () => story.Tell("The pieces fell on three planets."));
            clip.At(Lands, () => story.Play(Resources.Sound("pop")));
            clip.At(People, () => story.Tell("Please help us find them!"));
            clip.At(Child, () =>
            {
                Feel(Mood.Cheering);
                story.Play(Resources.Sound("magic"));
            });
            clip.At(Child + 1, () => story.Tell("Let's fly!"));
            clip.At(LeavesAt, () => story.Play(Resources.Sound("rocket")));

            foreach (var (i, sprite) in ships.Index())
                clip.On(sprite).Shown((0, true), (Breaks, false))
                    .Offset((0, 0, 0), (1.4f, 26, 34), (2.8f, 0, 60), (4.2f, -26, 30), (Storm, 0, 0), (Storm + 1.4f, 60 - i * 30, -30), (Storm + 2.8f, i * 30 - 60, 40), (Breaks, 0, 0))
                    .Turn((0, 0), (2, 8), (4, -8), (Storm, 0), (Storm + 1.6f, 30), (Breaks, -40));
            clip.On(cloud).Shown((0, false), (Storm, true), (Breaks + 2, false)).Alpha((Storm, 0), (Storm + 1, 1), (Breaks + 0.6f, 1), (Breaks + 2, 0))
                .Turn((Storm, 0), (Breaks + 2, -600)).Scale((Storm, 0.5f), (Breaks, 1.25f));
            clip.On(flash).Shown((0, false), (Storm + 1.6f, true), (Breaks + 1, false))
                .Alpha((Storm + 1.6f, 0), (Storm + 1.7f, 0.55f), (Storm + 1.9f, 0), (Breaks - 0.1f, 0), (Breaks, 0.9f), (Breaks + 0.7f, 0));
            foreach (var (i, number, sprite) in pieces)
            {
                // Each planet gets five of them.
                var (home, order) = (Planets[(i + number) % Planets.Length], i * PiecesShown + number);
                var (awayX, awayY) = (MathF.Cos(order * 2.4f) * 230, MathF.Sin(order * 2.4f) * 200);
                var lands = Lands - 1.2f + order * 0.08f;
                clip.On(sprite).Shown((0, false), (Breaks, true), (lands + 0.1f, false))
                    .Position((Breaks, Ships[i].X, Ships[i].Y), (Breaks + 1, Ships[i].X + awayX, Ships[i].Y + awayY), (Falls + order * 0.08f, Ships[i].X + awayX * 1.1f, Ships[i].Y + awayY * 1.1f), (lands, home.X, home.Y))
                    .Turn((Breaks, 0), (lands, order % 2 == 0 ? 400 : -400)).Scale((Breaks, 0.4f), (Falls, 0.4f), (lands, 0.16f));
            }
            foreach (var (i, planet) in planets.Index())
                clip.On(planet).Alpha((Breaks + 2, 0), (Falls + 0.6f, 1)).Squash((Lands - 0.6f, 1, 1), (Lands - 0.4f, 1.06f, 0.94f), (Lands, 0.97f, 1.03f), (Lands + 0.3f, 1, 1));
            foreach (var (i, (person, _)) in people.Index())
                clip.On(person).Shown((0, false), (People - 0.8f + i * 0.15f, true)).PopIn(People - 0.8f + i * 0.15f).Jump(50, People + 1 + i * 0.5f).Jump(90, Child + 0.3f + i * 0.12f).Jump(90, LeavesAt + i * 0.12f);
            clip.On(wish).Shown((0, false), (People, true), (Child, false)).PopIn(People);
            // Through the ship's window.
            clip.On(hero).Shown((0, false), (Child, true), (LeavesAt - 0.1f, false)).Scale((Child, 0), (Child + 0.4f, 1), (Boards, 1), (LeavesAt, 0.1f))
                .Position((Child, -250, 260), (Boards, -250, 260), (Boards + 0.5f, -40, 620), (LeavesAt, 190, 500)).Eased(Ease.InOut);
            clip.On(ship).Shown((0, false), (Child, true)).PopIn(Child).Offset((LeavesAt, 0, 0), (Length - 0.2f, 0, 2100)).Eased(Ease.In);
        });
    }

    private (Sprite Sprite, Cast.Creature Creature) Person(Cast.Creature creature, int number) =>
        (Sprite($"person {number}", creature.Feeling(Mood.Sad, PersonHeight), (number - 2) * 205, -650 + number % 2 * 40).Deep(5), creature);

    /// <summary>A whole ship is what they think of.</summary>
    private SceneObject Wish()
    {
        using var _ = Inside(Sprite("wish", Look.Bubble(420, 430), 0, 330).Deep(6));
        Sprite("ship", Spaceships.Ship(0, 300), 0, 24).Deep(7);
        return Here;
    }

    private (SceneObject Child, SceneObject Ship) Hero()
    {
        var ship = Sprite("player's ship", Spaceships.OfPlayer(0, 640), 190, 420).Deep(8);
        using (Inside(Group("child", -250, 260)))
        {
            using (Inside(Group("male only")))
                Sprite("boy", KindergartenArt.Boy.Feeling(Mood.Cheering, 480)).Deep(9);
            using (Inside(Group("female only").Hidden()))
                Sprite("girl", KindergartenArt.Girl.Feeling(Mood.Cheering, 480)).Deep(9);
            return (Here, ship.Object);
        }
    }

    private static Picture Whirl() => Look.Paint("storm", 1500, 1500, canvas =>
    {
        canvas.Translate(750, 750);
        canvas.Glow(0, 0, 740, 740, 0xF0140F38);
        for (var arm = 0; arm < 5; arm++)
        {
            canvas.RotateDegrees(72);
            foreach (var (reach, width, color) in new (float, float, Color)[] { (1, 210, 0x903B3270), (0.94f, 120, 0xA06A5CB0), (0.88f, 44, 0xC0B7ABF0) })
            {
                using var pen = Brush.Stroke(color, width).Blurred(width * 0.2f);
                canvas.Draw($"M20 0C{160 * reach} -{240 * reach} {420 * reach} -{220 * reach} {640 * reach} {60 * reach}", pen);
            }
        }
    });
}

/// <summary>The story by itself.</summary>
[Scene("Gallery.KindergartenIntro")]
sealed class IntroStoryScene : ScreenDesign
{
    protected override void Build()
    {
        Backdrop();
        InterfaceCamera();
        Templates.Make<IntroStory>(IntroStory.Template, Here)!.animator.Play(IntroStory.State);
    }
}
