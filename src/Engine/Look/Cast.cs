/*
 * Paints characters as pictures in a given mood and height. Some dress a Creature and call its
 * Feeling, which comes back to Figure with a name and the painting of the shared body; Monster and
 * Robot hand Figure strokes of their own. Figure fits the field to the height and leaves the rest
 * to Look.Paint. Strokes go from back to front, so their order is the depth. Pose places arms and
 * hands for Creature and Robot alike.
 */
using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>Characters, each in every mood. They are a quarter narrower than high; ask for the height.</summary>
public static partial class Cast
{
    /// <summary>The part of a figure's height that lies below its soles.</summary>
    public const float Soles = 0.04f;

    /// <summary>
    /// The most pixels from top to toe with which a character is painted. That fills every screen; shown larger, it gets soft.
    /// </summary>
    private const float Tallest = 2000;

    /// <summary>Paints on a field of 300 × 400.</summary>
    private static Picture Figure(string name, Mood mood, float height, Action<SKCanvas> paint) =>
        Look.Paint($"{name} {mood}", height * 0.75f, height, canvas =>
        {
            // Strokes keep to the field's units whatever the height: at 800 the factor is 2, so
            // (150, 384) lands at (300, 768) in a picture 600 wide. The limit on sharpness falls
            // as the height grows, here to 2000 / 800 = 2.5 pixels a unit.
            canvas.Scale(height / 400);
            paint(canvas);
        }, sharpest: Tallest / height);

    /// <summary>Green friend from space: the game's helper and hero.</summary>
    public static Picture Alien(Mood mood = Mood.Happy, float height = 400) =>
        new Creature("alien", 0x63D64F)
        {
            Suit = 0x5B5BE6,
            Boots = 0x3A3A9E,
            Chest = canvas => canvas.Clay(Brush.Oval(150, 292, 24, 24), 0xFFC72E),
            Ears = canvas => canvas.BothSides(() =>
            {
                // Ears are painted before the head, which hides the foot of the stalk at (112,
                // 64); the ball then covers the upper end.
                canvas.Limb("M112 64Q104 34 84 26", 12, 0x63D64F);
                canvas.Clay(Brush.Oval(80, 24, 17, 17), 0xFF8AC0);
            }),
        }.Feeling(mood, height);

    /// <summary>The friend on a secret mission, in a dark suit with mask and hat.</summary>
    public static Picture Spy(Mood mood = Mood.Happy, float height = 400) =>
        new Creature("spy", 0x63D64F)
        {
            Suit = 0x3B3A66,
            Boots = 0x23223F,
            Chest = canvas =>
            {
                canvas.Clay(Brush.Path("M124 234L150 270L176 234Z"), 0xF4F5FF, 4);
                canvas.Clay(Brush.Path("M141 246H159L155 262L162 312L150 326L138 312L145 262Z"), 0xF0455E, 5);
            },
            Lids = Color.White,
            Mask = canvas => canvas.Clay(Brush.Path("M46 138C52 88 118 96 150 108C182 96 248 88 254 138C256 186 186 190 150 164C114 190 44 186 46 138Z"), 0x2B2A4E, 6),
            Front = canvas =>
            {
                // Crown, band and brim in this order, for each hides the lower edge of the one
                // before. The brim dips to about y 92, clear of the eyes, which begin at 138 - 34
                // = 104.
                canvas.Clay(Brush.Path("M88 66C86 18 108 4 150 12C192 4 214 18 212 66Z"), 0x3B3A66);
                canvas.Clay(Brush.Path("M88 52H212V70H88Z"), 0xF0455E, 4);
                canvas.Clay(Brush.Path("M40 78C36 62 70 62 92 64C130 68 170 68 208 64C230 62 264 62 260 78C240 96 60 96 40 78Z"), 0x3B3A66);
            },
        }.Feeling(mood, height);

    /// <summary>The friend in a white suit under a helmet of glass.</summary>
    public static Picture Astronaut(Mood mood = Mood.Happy, float height = 400) =>
        new Creature("astronaut", 0x63D64F)
        {
            Suit = 0xE9ECFA,
            Boots = 0x8C94C0,
            Gloves = 0xFF8A3D,
            Chest = canvas =>
            {
                canvas.Clay(Brush.Rounded(114, 268, 186, 318, 12), 0x6E86FF);
                foreach (var (x, color) in new (float, Color)[] { (132, 0xFF5B6E), (150, 0xFFC72E), (168, 0x4FD36A) })
                    canvas.Clay(Brush.Oval(x, 293, 7, 7), color);
            },
            Front = canvas =>
            {
                // Front comes after the face, so the glass lies over eyes and mouth and its
                // colours must let them show. The radius of 190 just passes the oval's farthest
                // edge, about 185 away at the lower right.
                using (var glass = Brush.Radial(110, 90, 190, 0x30FFFFFF, 0x18BFE8FF, 0x607FB8FF))
                    canvas.DrawOval(150, 140, 126, 116, glass);
                using (var rim = Brush.Stroke(0xE9ECFA, 11))
                    canvas.DrawOval(150, 140, 126, 116, rim);
                canvas.Shine(86, 72, 62, 22, 0.8f, -38);
            },
        }.Feeling(mood, height);

    /// <summary>Violet scientist with glasses and a white coat.</summary>
    public static Picture Scientist(Mood mood = Mood.Happy, float height = 400) =>
        new Creature("scientist", 0xB98CF5)
        {
            Suit = 0xF1F3FC,
            Boots = 0x5B5BA6,
            Chest = canvas =>
            {
                canvas.Clay(Brush.Path("M122 234L150 300L178 234Z"), 0x3EB8C8, 4);
                canvas.Clay(Brush.Rounded(170, 292, 196, 320, 6), 0xD5DAF0, 4);
            },
            Front = canvas =>
            {
                foreach (var (x, y, size) in new[] { (72f, 78f, 30f), (104f, 50f, 34f), (150f, 38f, 38f), (196f, 50f, 34f), (228f, 78f, 30f) })
                    canvas.Clay(Brush.Oval(x, y, size, size * 0.86f), 0xF4F5FF);
                using var frame = Brush.Stroke(0x3A3560, 8);
                // The lenses must follow the creature's default Eyes: centres at 150 ± 46 match
                // the gap of 92, at the same y 138. Radius 42 less half the pen leaves 38 inside,
                // 4 more than the eye's 34.
                canvas.DrawCircle(104, 138, 42, frame);
                canvas.DrawCircle(196, 138, 42, frame);
                canvas.DrawLine(146, 134, 154, 134, frame);
            },
        }.Feeling(mood, height);

    /// <summary>Orange guard with a cap and a badge; surprised, it has noticed somebody.</summary>
    public static Picture Guard(Mood mood = Mood.Happy, float height = 400) =>
        new Creature("guard", 0xFF9A4A)
        {
            Suit = 0x3566B8,
            Boots = 0x25305E,
            Chest = canvas => canvas.Clay(Brush.Polygon(176, 274, 21, 5, 0.6f, 0.2f), 0xFFD25A),
            Front = canvas =>
            {
                canvas.Clay(Brush.Path("M56 66C52 20 100 8 150 8C200 8 248 20 244 66C220 82 80 82 56 66Z"), 0x3566B8);
                canvas.Clay(Brush.Path("M64 64C100 78 200 78 236 64L246 92C200 108 100 108 54 92Z"), 0x25305E, 6);
                // An inner radius below 1 makes a star: ten corners, in turn 19 and 19 × 0.6 =
                // 11.4 from the middle, the first pointing up.
                canvas.Clay(Brush.Polygon(150, 42, 19, 5, 0.6f, 0.2f), 0xFFD25A);
            },
        }.Feeling(mood, height);

    /// <summary>Big furry monster; cheering, it opens its mouth wide to be fed.</summary>
    public static Picture Monster(Mood mood = Mood.Happy, float height = 400) => Figure("monster", mood, height, canvas =>
    {
        Color fur = 0x9B5BEA;
        canvas.Shadow(150, 384, 260);
        // Horns, feet and arms are painted before the body, which then hides where they join it.
        canvas.Clay(Brush.Path("M66 104C30 92 20 52 34 22C52 54 80 58 104 70Z"), 0xFFE3A8);
        canvas.Clay(Brush.Path("M234 104C270 92 280 52 266 22C248 54 220 58 196 70Z"), 0xFFE3A8);
        foreach (var x in (float[])[96, 204])
            canvas.Clay(Brush.Oval(x, 370, 44, 20), 0x7A3FC8);
        // Cheering raises both hands. Each arm bends halfway between hand and shoulder height, at
        // 210 when cheering and 265 otherwise. Whole numbers matter: a fraction could be written
        // with a decimal comma in some cultures and spoil the drawing.
        var hands = mood == Mood.Cheering ? 176 : 286;
        canvas.Limb($"M52 244Q8 {(hands + 244) / 2} 26 {hands}", 32, fur);
        canvas.Limb($"M248 244Q292 {(hands + 244) / 2} 274 {hands}", 32, fur);
        canvas.Clay(Brush.Path("M150 50C236 48 274 112 276 218C278 320 240 374 150 374C60 374 22 320 24 218C26 112 64 48 150 50Z"), fur, 34);
        canvas.Clay(Brush.Oval(150, 306, 74, 52), 0xC79CFF);
        foreach (var (x, y) in new[] { (56f, 252f), (70f, 286f), (244f, 252f), (230f, 286f), (128f, 74f), (160f, 66f) })
            canvas.Shine(x, y, 18, 10, 0.28f, 0);
        canvas.Eyes(150, 136, 92, 36, mood);
        // Other moods get the usual mouth and leave here; what follows is only for Cheering.
        if (mood != Mood.Cheering)
        {
            canvas.Mouth(150, 206, 108, mood);
            if (mood is Mood.Happy or Mood.Blinking)
                foreach (var x in (float[])[126, 174])
                    canvas.Clay(Brush.Path($"M{x - 11} 222H{x + 11}L{x} 244Z"), 0xFFFFFF, 4);
            return;
        }
        using (var throat = Brush.Path("M62 180C110 196 190 196 238 180C250 300 200 338 150 338C100 338 50 300 62 180Z"))
        {
            // Tongue and teeth are larger than the opening and get trimmed to it: the tongue would
            // reach down to 330 + 46 = 376, but the throat ends at 338. Restore lifts the clip
            // again.
            canvas.Save();
            canvas.ClipPath(throat, antialias: true);
            using (var dark = Brush.Vertical(180, 338, 0x4A1038, 0x8A2450))
                canvas.DrawPath(throat, dark);
            canvas.Clay(Brush.Oval(150, 330, 62, 46), 0xFF7F96);
            foreach (var x in (float[])[84, 117, 150, 183, 216])
                canvas.Clay(Brush.Path($"M{x - 15} 178H{x + 15}L{x} 218Z"), 0xFFFFFF, 4);
            canvas.Restore();
        }
    });

    /// <summary>Blue robot with a lamp on its head.</summary>
    public static Picture Robot(Mood mood = Mood.Happy, float height = 400) => Figure("robot", mood, height, canvas =>
    {
        Color steel = 0xB9C6E8, blue = 0x3E8DF0, glow = 0x9FF0FF;
        canvas.Shadow(150, 384, 200);
        foreach (var x in (float[])[112, 188])
        {
            canvas.Limb($"M{x} 326V362", 26, steel);
            canvas.Clay(Brush.Rounded(x - 32, 354, x + 32, 388, 14), blue);
        }
        var pose = new Pose(mood);
        canvas.Limb(pose.LeftArm, 24, steel);
        canvas.Limb(pose.RightArm, 24, steel);
        canvas.Clay(Brush.Oval(pose.LeftHand.X, pose.LeftHand.Y, 20, 20), blue);
        canvas.Clay(Brush.Rounded(126, 212, 174, 240, 8), steel);
        canvas.Clay(Brush.Rounded(84, 230, 216, 340, 34), blue);
        canvas.Clay(Brush.Rounded(108, 256, 192, 312, 18), 0xEAF0FF);
        foreach (var (x, color) in new (float, Color)[] { (126, 0xFF5B6E), (150, 0xFFC72E), (174, 0x4FD36A) })
            canvas.Clay(Brush.Oval(x, 284, 9, 9), color);
        canvas.Limb("M150 60V34", 12, steel);
        canvas.Glow(150, 24, 34, 34, 0x90FFD84A);
        // The suffix u makes the choice a uint. Without it the result would be an int that is no
        // constant, and such an int has no implicit conversion to uint.
        canvas.Clay(Brush.Oval(150, 24, 17, 17), mood == Mood.Sad ? 0xFF6A6Au : 0xFFD84Au);
        canvas.Clay(Brush.Rounded(28, 112, 64, 176, 14), blue);
        canvas.Clay(Brush.Rounded(236, 112, 272, 176, 14), blue);
        canvas.Clay(Brush.Rounded(46, 54, 254, 222, 58), steel);
        canvas.Clay(Brush.Rounded(66, 78, 234, 200, 42), 0x2B2F6E, 8);
        canvas.Shine(104, 96, 50, 14, 0.4f, -8);
        canvas.Eyes(150, 128, 78, 26, mood, glow);
        canvas.Mouth(150, 174, 56, mood, glow);
        // Last of all, because the thinking pose lifts this hand to (203, 216), in front of the
        // head, which reaches down to 222. Painted next to the left hand it would be mostly
        // hidden.
        canvas.Clay(Brush.Oval(pose.RightHand.X, pose.RightHand.Y, 20, 20), blue);
    });

    /// <summary>Where arms and hands are in each mood.</summary>
    private readonly struct Pose(Mood mood)
    {
        /// <summary>
        /// Moods that aren't named take the last case, an arm hanging down. A mood added here needs
        /// its hand below too, or arm and hand come apart.
        /// </summary>
        public string LeftArm => mood switch
        {
            Mood.Cheering => "M88 258Q48 240 36 188",
            Mood.Surprised => "M88 258Q56 274 32 250",
            Mood.Thinking => "M88 262Q50 290 66 318",
            _ => "M88 258Q52 280 50 316",
        };

        /// <summary>
        /// The left arm mirrored at x 150, so 88 becomes 212, except when thinking: then it swings
        /// outwards and folds back up to the chin.
        /// </summary>
        public string RightArm => mood switch
        {
            Mood.Cheering => "M212 258Q252 240 264 188",
            Mood.Surprised => "M212 258Q244 274 268 250",
            Mood.Thinking => "M212 262Q266 276 208 224",
            _ => "M212 258Q248 280 250 316",
        };

        /// <summary>
        /// Has to cover the end of the arm: cheering, the arm stops at (36, 188) and the hand,
        /// about 20 in radius, is centred on (35, 178).
        /// </summary>
        public SKPoint LeftHand => mood switch
        {
            Mood.Cheering => new(35, 178), Mood.Surprised => new(28, 244), Mood.Thinking => new(68, 324), _ => new(50, 324),
        };

        public SKPoint RightHand => mood switch
        {
            Mood.Cheering => new(265, 178), Mood.Surprised => new(272, 244), Mood.Thinking => new(203, 216), _ => new(250, 324),
        };
    }
}
