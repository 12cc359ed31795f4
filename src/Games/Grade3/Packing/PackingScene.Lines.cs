using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.Packing;

// What is filled, and from where.
sealed partial class PackingScene
{
    private const int MouthY = 496, SourceY = 560;

    private static readonly Tint LeftTint = Tint.Purple, RightTint = Tint.Teal;

    private void JuiceLine(JuiceGame game)
    {
        const int apart = 105, bottom = BeltY + 6, endsX = 316, drainY = -372;
        (game.containerX, game.tubeY, game.tubeAway) = (ContainerX, drainY, DeskY);
        game.left = Tap("left tap", ContainerX - apart, LeftTint);
        game.right = Tap("right tap", ContainerX + apart, RightTint);
        game.waterPourAudioSource = Sound("pouring").Follows(AudioSettingType.SOUND_EFFECT);
        using (Inside(Sprite("drain", PackingArt.Drain, ContainerX, DeskY)))
        {
            game.removeTubeObject = Here;
            game.outflow = Stream("outflow", 0, 44, 58);
        }
        using (Inside(Group("container", ContainerX + PackingLine.Outside, bottom)))
        {
            game.containerObject = Here;
            game.fillVolumeSpriteObject = Jar(inside: () =>
            {
                Falling((JuiceTap)game.left, -apart);
                Falling((JuiceTap)game.right, apart);
            });
            var (low, lowLabel) = End("lowest", endsX, 30, 176);
            var (high, highLabel) = End("highest", endsX, JuiceGame.FullHeight + PackingArt.Rim, 176);
            (game.minLabel, game.maxLabel, game.endDisplays) = (lowLabel, highLabel, [low, high]);
        }
        Package(game.line, JuiceBoxWidth);

        void Falling(JuiceTap tap, float x)
        {
            using var _ = Inside(Group($"from {tap.Name}", x, -bottom));
            tap.liquid = Stream("stream", 0, MouthY, 44);
            if (Attribute.Build != GameBuild.Adaptive)
                return;
            var drops = tap.drops = Part<ParticleSystem>("drops", 0, MouthY).Splash();
            (drops.PlaysOnEnabled, drops.Loops, drops.Burst, drops.Rate, drops.Colors) = (false, true, 0, 30, [PackingArt.Juice]);
            (drops.Area, drops.Spread, drops.Speed, drops.Size) = (default, 50, (150, 350), (16, 30));
        }
    }

    /// <summary>The glass and, behind it, the juice. What falls <paramref name="inside"/> vanishes in the juice.</summary>
    private Sprite Jar(Action? inside = null)
    {
        Sprite("back", PackingArt.JarBack, 0, PackingArt.JarHeight / 2);
        inside?.Invoke();
        var juice = Sprite("juice", Look.Rectangle(8, 8), 0, PackingArt.Rim, PackingArt.JuiceWidth, 1).Tinted(PackingArt.Juice);
        juice.Pivot = new(0.5f, 0);
        Sprite("glass", PackingArt.Jar, 0, PackingArt.JarHeight / 2);
        return juice;
    }

    private JuiceTap Tap(string name, float x, Tint tint)
    {
        var tap = Part<JuiceTap>(name, x, 0);
        using var _ = Inside(tap);
        tap.mouthY = MouthY;
        tap.tube = Sprite("tube", PackingArt.Tap(tint), 0, SourceY).Object;
        return tap;
    }

    private Sprite Stream(string name, float x, float y, int width)
    {
        var stream = Sprite(name, Look.Rectangle(8, 8), x, y, width, 2).Tinted(PackingArt.Juice).Hidden();
        stream.Pivot = new(0.5f, 1);
        return stream;
    }

    private void OrangeLine(OrangeGame game)
    {
        const int apart = 200;
        game.containerX = ContainerX;
        using (Inside(Group("weighing", ContainerX + PackingLine.Outside, BeltY)))
        {
            game.weightObjectsParent = Here;
            game.containerObject = Scale(out var needle);
            game.containerObject.meterNeedleObject = needle;
            var marks = DialMarks(1);
            (game.minLabel, game.middleLabel, game.maxLabel) = (marks[0].Label, marks[1].Label, marks[2].Label);
            game.endDisplays = [.. marks.Select(mark => mark.Display)];
        }
        game.loadObjectParent = Group("oranges");
        game.load = Load(game);
        game.left = Chute("left chute", ContainerX - apart, LeftTint);
        game.right = Chute("right chute", ContainerX + apart, RightTint);
        // Oranges that miss the box end here.
        var floor = Part<BoxCollider>("floor", 0, BeltY - 40);
        (floor.Object.Tag, floor.Size) = (P48_LoadScript.VanishesAt, new(4000, 120));
        Package(game.line, OrangeBoxWidth);
    }

    /// <summary>At the beginning, the middle and the end of a dial of this size. They are always as large.</summary>
    private (SceneObject Display, Label Label)[] DialMarks(float size)
    {
        const int width = 140;
        const float endsX = 236, endsY = 36, middleY = 262;
        return
        [
            End("lowest", -endsX * size, endsY * size, width),
            End("middle", 0, middleY * size, width),
            End("highest", endsX * size, endsY * size, width),
        ];
    }

    private P48_ContainerScript Scale(out SceneObject needle)
    {
        const int boxY = PackingArt.ScaleHeight - 6, roomAbove = 150;
        Sprite("scale", PackingArt.Scale, 0, PackingArt.ScaleHeight / 2);
        needle = Sprite("needle", PackingArt.Needle, 0, PackingArt.DialY).Object;
        var container = Part<P48_ContainerScript>("container", 0, boxY);
        // It reaches up to the chutes, so an orange counts as soon as it falls.
        container.Object.Add(new BoxCollider
        {
            Size = new(PackingArt.BoxWidth - 2 * PackingArt.BoxWall, PackingArt.BoxHeight + roomAbove),
            Center = new(0, (PackingArt.BoxHeight + roomAbove) / 2),
        });
        using var _ = Inside(container);
        using var __ = Inside(Group("box"));
        container.box = Here;
        Sprite("back", PackingArt.BoxBack, 0, PackingArt.BoxHeight / 2);
        Sprite("front", PackingArt.BoxFront, 0, PackingArt.BoxHeight / 2);
        const int thick = 80;
        Wall("left", -(PackingArt.BoxWidth + thick) / 2 + PackingArt.BoxWall, PackingArt.BoxHeight / 2, thick, PackingArt.BoxHeight);
        Wall("right", (PackingArt.BoxWidth + thick) / 2 - PackingArt.BoxWall, PackingArt.BoxHeight / 2, thick, PackingArt.BoxHeight);
        Wall("bottom", 0, PackingArt.BoxWall + 8 - thick / 2, PackingArt.BoxWidth, thick);
        return container;

        void Wall(string name, float x, float y, int width, int height)
        {
            var wall = Part<BoxCollider>(name, x, y);
            (wall.Size, wall.IsTrigger) = (new(width, height), false);
        }
    }

    private P48_LoadScript Load(OrangeGame game)
    {
        var load = Part<P48_LoadScript>("Load").Hidden();
        load.game = game;
        load.Object.Tag = P48_LoadScript.Tag;
        load.Object.Add<ChosenByDrag>();
        // A little room stays between two tags.
        load.Object.Add(new CircleCollider { Radius = PackingArt.OrangeSize / 2 + 4, IsTrigger = false });
        load.Object.Add(new Body { Bounce = 0.1f, Friction = 0.02f, FreezeRotation = true, Damping = 0.3f });
        using (Inside(load))
            (load.fruits, load.massLabelObject) = Orange("", 0, 0, scale: 1);
        return load;
    }

    /// <summary>An orange with its mass on it.</summary>
    private (Sprite Fruits, Label Mass) Orange(string mass, float x, float y, float scale)
    {
        var orange = Sprite("orange", PackingArt.Orange, x, y).Scaled(scale);
        using var _ = Inside(orange);
        return (orange, Text("mass", mass, 0, -8, Letters.Heading with { Size = 66 }, PackingArt.OrangeSize - 18, 114));
    }

    private Source Chute(string name, float x, Tint tint)
    {
        const int dropY = 456;
        var chute = Part<Source>(name, x, dropY);
        using (Inside(chute))
            chute.tube = Sprite("tube", PackingArt.Chute(tint), 0, SourceY - dropY).Object;
        return chute;
    }
}
