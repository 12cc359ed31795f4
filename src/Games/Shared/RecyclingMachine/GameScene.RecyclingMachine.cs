using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>
    /// A machine in the lower part of the stage, with a lever at its right. Place displays and knobs <c>Inside</c> it: x −470 to
    /// 260, y −270 to 270. Junk that is placed before it falls behind it.
    /// </summary>
    /// <param name="parts">What it may produce.</param>
    protected RecyclingMachine RecyclingMachine(string name, Tint tint, params IEnumerable<Picture> parts)
    {
        const int width = 1020, height = 640, y = -570, partSize = 220, wishSize = 150;
        const float outlet = 760, wishX = 196, wishY = 530;
        var body = Machine(name, 0, y, width, height, tint);
        var machine = body.Object.Add<RecyclingMachine>();
        (machine.body, machine.parts, machine.spriteResultSpawnPos) = (body, [.. parts], new(0, outlet, 0));
        var smoke = body.smoke.Get<ParticleSystem>();
        (smoke.Burst, smoke.Size, smoke.Colors) = (26, (170, 330), [0xC4BCD8, 0x8F86AC]);
        using (Inside(machine))
        {
            var bits = Part<ParticleSystem>("bits", 0, height / 2f + 110).StarBurst().Hidden();
            (bits.Burst, bits.Lifetime, bits.Speed, bits.Size) = (16, (0.9f, 1.5f), (700, 1100), (60, 120));
            (bits.Gravity, bits.Colors, bits.Pictures) = (new(0, -1500), [Color.White], [.. JunkArt.All.Select(kind => kind.Picture(120))]);
            machine.bits = bits.Object;
            machine.lever = Lever("lever", 382, -20);
            (machine.lever.secondsDown, machine.lever.secondsUp) = (0.6f, 0.3f);
            var stars = Part<ParticleSystem>("attention", 0, outlet - 130).StarBurst().Hidden();
            machine.spriteResultAttention = stars.Object;
            machine.part = Sprite("part", null, 0, outlet, partSize, partSize).Deep(6).Hidden();
            machine.part.Animated().State("Come", clip => clip.PopIn(0, 0.35f));
            using (Inside(machine.wish = Sprite("wish", Look.Circle(wishSize), wishX, wishY).Hidden().Object))
            {
                Sprite("thought", Look.Circle(34), 84, -62);
                Here.Animated().State("Come", clip => clip.PopIn(0.4f, 0.3f));
                machine.wishedPart = Sprite("wished part", null, 0, 0, wishSize * 2 / 3, wishSize * 2 / 3);
            }
        }
        return machine;
    }
}
