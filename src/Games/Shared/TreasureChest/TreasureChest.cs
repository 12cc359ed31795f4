using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A chest with gold and a diamond in it. It is closed at first.</summary>
public sealed class TreasureChest : Behaviour
{
    internal const string Closed = "New State", Opening = "ChestOpen", Standing = "Open";

    public Animator lid;
    public SceneObject coins;

    public void Open() => lid.Play(Opening);

    public void Close() => lid.Play(Closed);

    /// <summary>It is open already, without a motion.</summary>
    public void StandOpen() => lid.Play(Standing);

    /// <summary>Coins fly out of it, open or not.</summary>
    public void Pour() => coins.Replay();
}

public abstract partial class GameScene<T>
{
    /// <summary>Its lower edge lies 65 units below its place, before scaling.</summary>
    protected TreasureChest TreasureChest(float x, float y, float scale = 1)
    {
        const float lifted = 74, tilt = -16;
        using var _ = Inside(Part<Widget>("chest", x, y).Scaled(scale));
        var lid = Sprite("lid", GearArt.ChestLid, 0, 96).Object;
        var treasure = Sprite("gold", Gold, 0, 88).Hidden().Object;
        using (Inside(treasure))
            Image("diamond", "gem", 0, 44, 120);
        Sprite("body", GearArt.ChestBody);
        Sprite("lock", Look.Star(64), 0, 20);
        var chest = Here.Add(new TreasureChest { coins = Part<ParticleSystem>("coins", 0, 110).Coins().Hidden().Object });
        chest.lid = Here.Animated().State(Shared.TreasureChest.Closed)
            .State(Shared.TreasureChest.Opening, clip => clip.On(lid).Offset((0, 0, 0), (0.3f, 0, lifted)).Turn((0, 0), (0.3f, tilt))
                .On(treasure).Shown((0, true)).PopIn()).Then(Shared.TreasureChest.Standing)
            .State(Shared.TreasureChest.Standing, clip => clip.On(lid).Offset((0, 0, lifted), (1, 0, lifted)).Turn((0, tilt), (1, tilt))
                .On(treasure).Shown((0, true))).Loop();
        return chest;
    }

    private static Picture Gold => Look.Paint("heap of gold", 220, 90, canvas =>
    {
        foreach (var (x, y) in new[] { (110, 28), (72, 42), (148, 42), (36, 62), (184, 62), (88, 64), (132, 64) })
            canvas.Clay(Brush.Oval(x, y, 28, 24), 0xFFC93D, 6);
    });
}
