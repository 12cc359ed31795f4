using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    private const int WalkLedge = -460;

    /// <summary>Fills the stage below the task: a <see cref="Shared.GearRack"/>, its machine, three chests and who walks to them.</summary>
    /// <param name="questions">So often the rocks pass on.</param>
    /// <param name="isWide">The hinge stands further out, as it does in the look for fractions.</param>
    protected GearWalk GearWalk(IAsks game, Action fitted, Cast.Creature who, int questions, bool isWide)
    {
        var walk = Part<GearWalk>("gear walk");
        walk.posHinge = isWide ? new(-265, -10, 0) : new(-220, 0, 0);
        walk.posHingeOut = isWide ? new(-450, -10, 0) : new(-400, 0, 0);
        using (Inside(walk.bgObj = Group("rocks", 0, WalkLedge + 125)))
            walk.bgArr = [.. Enumerable.Range(0, questions + 1).Select(Stretch)];
        Sprite("ledge", Look.Tile(Tint.Brown).Up(1300, 110), 0, WalkLedge - 45);
        WalkMachine(walk);
        walk.chestArr = [.. Relations.All.Select(relation => WalkChest(relation, -130 + (int)relation * 260))];
        Walker(walk, who);
        walk.rack = GearRack(game, fitted, boardY: 370, trayY: -750);
        walk.particleSlot = Part<ParticleSystem>("sparkle", 0, 378).Sparkle(200, 200).Hidden().Object;
        return walk;

        SceneObject Stretch(int i) => Sprite("stretch", GearArt.Rocks(walk.sizeOfBg), i * walk.sizeOfBg).Object;
    }

    private void WalkMachine(GearWalk walk)
    {
        using var _ = Inside(Group("drive", 0, 110));
        SceneObject Behind(float x, float y, int size) => Sprite("cog", GearArt.Cog(size, Tint.Indigo), x, y).Object;
        walk.bgGearsClockwise = [Behind(-410, 40, 220), Behind(168, 50, 180)];
        walk.bgGearsCounterClockwise = [Behind(-250, 80, 130), Behind(312, 75, 130)];
        walk.imgHinge = Sprite("hinge", Props.Pipe(380, 44, Tint.Grey), -400).Object;
        // Mirrored, so that its pointer turns towards the chest that was chosen.
        var axle = Group("axle");
        axle.LocalScale = new(-1, 1, 1);
        using (Inside(axle))
        using (Inside(walk.imgGear = Sprite("main gear", GearArt.Gear(190, Tint.Yellow)).Turned(180).Object))
            Sprite("pointer", Look.Arrow(130, 80, Tint.Red), -10).Turned(180);
    }

    private P07ChestScript WalkChest(Relation relation, float x)
    {
        var chest = Part<P07ChestScript>("chest", x, WalkLedge + 66);
        using var _ = Inside(chest);
        var treasure = Image("treasure", "gem", 0, 20, 130).Hidden();
        var bang = Sprite("bang", Props.Explosion(300), 0, 90).Deep(3).Hidden();
        var coins = Part<ParticleSystem>("coins", 0, 60).Coins().Deep(3).Hidden();
        Sprite("body", GearArt.ChestBody, 0, 0, 220);
        var lid = Sprite("lid", GearArt.ChestLid, 0, 92, 230);
        Text("sign", relation.Sign(), 0, 4, Look.Tile(GearArt.TintOf(relation)).Letters(110), 120, 130);
        chest.animator = Here.Animated().State("Null")
            .State("Win", clip => Open(clip).On(coins).Shown((0, true)).On(treasure).Shown((0, true)).Offset((0, 0, 0), (0.6f, 0, 150)))
            .State("Lose", clip => Open(clip).On(bang).Shown((0, true)).PopIn(0, 0.2f).FadeOut(0.5f));
        return chest;

        AnimationClip Open(AnimationClip clip) =>
            clip.On(lid).Offset((0, 0, 0), (0.25f, 60, 150)).Turn((0, 0), (0.25f, -35)).FadeOut(0.2f, 0.2f);
    }

    private void Walker(GearWalk walk, Cast.Creature who)
    {
        const int height = 300, y = WalkLedge + 130, nearer = y - 20;
        walk.posArr = [new(-270, nearer, 0), new(-10, nearer, 0), new(250, nearer, 0), new(-410, y, 0), new(-700, y, 0), new(-340, nearer, 0)];
        using (Inside(walk.objPlayer = Group("hero", -700, y)))
            walk.spritePlayer = Sprite("figure", who.Feeling(Mood.Happy, height)).Deep(2).Animated()
                .State("stand", clip => clip.Breathe()).Loop()
                .State("hero", clip => clip.Jump(24, 0, 0.3f).Turn((0, -6), (0.15f, 6), (0.3f, -6))).Loop()
                .State("Win", clip => clip.Pictures(1, who.Feeling(Mood.Cheering, height)).Joy())
                .State("Lose", clip => clip.Pictures(1, who.Feeling(Mood.Surprised, height)).Color((0, 0xB4B4B4u)).Wobble());
    }
}
