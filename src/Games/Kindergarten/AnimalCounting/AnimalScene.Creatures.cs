using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

// The creatures on their terraces, and what passes over them.
sealed partial class AnimalScene
{
    private const int TerracesY = 172;

    private static readonly int[] SpotsX = [-400, -172, 172, 400];

    private TapAnimal[] Spots(AnimalGame game) =>
        [.. from feet in WildArt.TerraceYs from x in SpotsX select Creature(game, x, feet)];

    private TapAnimal Creature(AnimalGame game, float x, float feet)
    {
        const int middle = 112;
        var animal = Part<TapAnimal>("creature", x, feet + middle).Hidden();
        using var _ = Inside(animal);
        Here.Add(new BoxCollider { Size = new(204, 246) });
        var shadow = Sprite("shadow", Look.Glow(200), 0, -middle, 210, 56).Tinted(0x70305030);
        (animal.manager, animal.highlight) = (game, Highlight(-middle));
        var missed = Sprite("missed", Look.Ring(236, 18)).Tinted(Tint.Orange.Lower).Hidden();
        missed.Animated().State("Call", clip => clip.Pulse(0, 0.5f, 1.12f)).Loop();
        animal.missed = missed.Object;
        var body = animal.figure = Portrait(Kind.Bear, 0, -middle, CreatureArt.Height);
        body.Pivot = new(0.5f, Cast.Soles);
        animal.badge = CountBadge(62, -76);
        animal.selfanim = body.Animated()
            .State("Rest", clip => clip.Breathe()).Loop()
            .State(TapAnimal.JumpIn, clip => clip.PopIn(0, 0.3f).Jump(90, 0, 0.45f).On(shadow).PopIn()).Then("Rest")
            .State(TapAnimal.Idle01, clip => clip.Turn((0, 0), (0.4f, 5), (1.1f, -5), (1.5f, 0))).Then("Rest")
            .State(TapAnimal.Idle02, clip => clip.Squash((0, 1, 1), (0.25f, 1.05f, 0.94f), (0.6f, 1, 1))
                .At(0.15f, () => animal.Feel(Mood.Blinking)).At(0.35f, () => animal.Feel(Mood.Happy))).Then("Rest")
            .State(TapAnimal.Happy, clip => Hops(clip, 0.6f)).Then("Rest")
            .State(TapAnimal.Cheering, clip => Hops(clip, 0.8f)).Loop()
            .State(TapAnimal.Sad, clip => clip.ShakeNo(0, 0.5f, 16)).Then("Rest")
            .State(TapAnimal.Sorry, clip => clip.Droop())
            .State(TapAnimal.Leaving, clip => clip.PopOut(0, 0.25f).On(shadow).PopOut(0, 0.25f).At(0.25f, () => animal.Object.Hide()));
        return animal;

        AnimationClip Hops(AnimationClip clip, float seconds) => clip.Joy(0, seconds, 44).On(shadow).Pulse(0, seconds, 0.75f);
    }

    private Sprite Portrait(Kind kind, float x, float y, int height) =>
        Sprite("figure", CreatureArt.Of(kind), x, y, height * 3 / 4, height);

    private SceneObject Highlight(float feet)
    {
        using var _ = Inside(Group("highlight", 0, feet).Hidden());
        Sprite("glow", Look.Glow(200), 0, 100, 330, 350).Tinted(0xFFFBD0);
        Sprite("ring", GearArt.SunSpot, 0, -4);
        return Here;
    }

    private SceneObject Photo()
    {
        using var _ = Inside(Group("photo", 0, TerracesY).Hidden());
        var frame = Sprite("frame", GearArt.PhotoFrame).Turned(1);
        var flash = Sprite("flash", Look.Rectangle(1080, 830)).Deep(11).Faded(0);
        frame.Animated().State("Snap", clip =>
            clip.Scale((0, 1.15f), (0.3f, 1)).Eased(Ease.BackOut).On(flash).Alpha((0, 0.7f), (0.35f, 0)));
        Part<ParticleSystem>("confetti", 0, 200).Confetti();
        return Here;
    }

    private SceneObject Gust()
    {
        const int offStage = 1250;
        var gust = Sprite("gust", WildArt.Gust, offStage, TerracesY).Deep(12).Hidden();
        gust.Animated().State("Blow", clip => clip.Offset((0, -2 * offStage, -120), (0.9f, 0, 120)).At(0.9f, () => gust.Object.Hide()));
        return gust.Object;
    }
}
