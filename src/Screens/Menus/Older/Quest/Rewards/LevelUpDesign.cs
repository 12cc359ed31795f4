using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>What both level-up pages show alike: a ring that fills, the level in it, and the child at each level.</summary>
abstract class LevelUpDesign : ScreenDesign
{
    protected const int LevelY = 200;

    private const int RingSize = 760, IconHeight = 500;

    private static readonly Hat[] Hats = [Hat.Cap, Hat.Explorer, Hat.Captain, Hat.Crown];

    protected Sprite Ring()
    {
        Sprite("shine", Look.Glow(1200), 0, LevelY).Tinted(0x80FFE9A0);
        Sprite("disc", Look.Circle(RingSize), 0, LevelY).Tinted(0x3B3390).Deep(1);
        Sprite("empty ring", Look.Ring(RingSize, 54), 0, LevelY).Tinted(0x6A62C8).Deep(2);
        var ring = Sprite("ring", Look.Ring(RingSize, 54), 0, LevelY).Tinted(0xFFC93D).Deep(3).Filled(FillKind.Clockwise, 0);
        return ring;
    }

    /// <summary>From the first level to the last.</summary>
    protected Sprite[] Icons()
    {
        var who = KindergartenArt.Of(SystemMenuV4.playerGender);
        return [.. Hats.Select((hat, i) => Sprite($"level {i + 1}", who.Wearing(hat).Feeling(Mood.Cheering, IconHeight), 0, LevelY + 10).Deep(5))];
    }

    protected Label Level()
    {
        Sprite("badge", Look.Star(300), 270, LevelY - 290).Deep(6);
        return Text("level", "", 270, LevelY - 300, Letters.Heading with { Size = 110 }, 150).Deep(7);
    }

    protected SceneObject Stars() => Part<ParticleSystem>("stars", 0, LevelY).StarBurst().Deep(8).Hidden().Object;
}
