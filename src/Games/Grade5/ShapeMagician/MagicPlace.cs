using Tolvik.Engine;

namespace Tolvik.Games.Grade5.ShapeMagician;

/// <summary>A clearing in the wood, with a cauldron and toadstools.</summary>
static class MagicPlace
{
    public static Place Clearing(int seed) => Backdrops.Meadow(seed)
        .With("cauldron", land => land.Stand(Side.One, inset: 120, drop: 640, size: 0.9f, () =>
        {
            land.Ball(0, -70, 92, 74, 0x8A86B8);
            land.Box(-84, -150, 84, -118, 0x9A96C8, radius: 16);
            land.Ball(-30, -160, 22, 0x9AE0A0);
            land.Ball(24, -176, 30, 0xB4ECB0);
        }))
        .With("toadstools", land => land.Stand(Side.Other, inset: 110, drop: 640, size: 1, () =>
        {
            land.Box(-18, -90, 18, 0, 0xFFF0DC, radius: 14);
            land.Solid("M-84-80C-80-170 80-170 84-80Z", 0xF0808C);
            land.Ball(-34, -112, 13, 0xFFF6EC);
            land.Ball(22, -124, 15, 0xFFF6EC);
        }));
}
