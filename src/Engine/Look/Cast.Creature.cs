using SkiaSharp;

namespace Tolvik.Engine;

public static partial class Cast
{
    /// <summary>
    /// The body that most characters share; each one dresses it. Its parts paint on a field of 300 × 400: the head lies between
    /// y 48 and 240, the eyes at y 138, the chest around (150, 290). A game makes its own, or changes one that exists:
    /// <code>Animals.Bear with { Name = "polar bear", Skin = 0xF4F6FF }</code>
    /// </summary>
    /// <param name="Name">Tells its pictures from those of all other creatures.</param>
    public sealed record Creature(string Name, Color Skin)
    {
        /// <summary>Trunk, arms and legs; bare skin unless given.</summary>
        public Color? Suit { get; init; }
        public Color? Boots { get; init; }
        public Color? Gloves { get; init; }

        /// <summary>Behind everything: a tail, a cape.</summary>
        public Action<SKCanvas>? Back { get; init; }
        public Action<SKCanvas>? Chest { get; init; }

        /// <summary>Behind the head: ears, feelers, a mane.</summary>
        public Action<SKCanvas>? Ears { get; init; }

        /// <summary>On the head, below eyes and mouth.</summary>
        public Action<SKCanvas>? Mask { get; init; }

        /// <summary>For lids and brows on a dark mask.</summary>
        public Color? Lids { get; init; }

        /// <summary>Over the face: hair, glasses, a helmet.</summary>
        public Action<SKCanvas>? Front { get; init; }

        /// <summary>Its picture in a mood.</summary>
        public Picture Feeling(Mood mood = Mood.Happy, float height = 400) => Figure(Name, mood, height, canvas => Paint(canvas, mood));

        private void Paint(SKCanvas canvas, Mood mood)
        {
            var (pose, suit) = (new Pose(mood), Suit ?? Skin);
            canvas.Shadow(150, 384, 190);
            Back?.Invoke(canvas);
            canvas.Limb("M118 330V368M182 330V368", 34, suit);
            canvas.Clay(Brush.Rounded(86, 356, 138, 388, 16), Boots ?? suit);
            canvas.Clay(Brush.Rounded(162, 356, 214, 388, 16), Boots ?? suit);
            canvas.Limb(pose.LeftArm, 28, suit);
            canvas.Limb(pose.RightArm, 28, suit);
            canvas.Clay(Brush.Path("M92 232C76 290 80 344 150 346C220 344 224 290 208 232Z"), suit);
            Chest?.Invoke(canvas);
            canvas.Clay(Brush.Oval(pose.LeftHand.X, pose.LeftHand.Y, 18, 18), Gloves ?? Skin);
            Ears?.Invoke(canvas);
            canvas.Clay(Brush.Path("M150 48C232 48 262 96 256 150C250 212 206 240 150 240C94 240 50 212 44 150C38 96 68 48 150 48Z"), Skin);
            canvas.Shine(98, 84, 46, 20, 0.6f);
            Mask?.Invoke(canvas);
            canvas.Eyes(150, 138, 92, 34, mood, Lids);
            canvas.Cheeks(150, 182, 150, 22);
            canvas.Mouth(150, 194, 62, mood);
            Front?.Invoke(canvas);
            canvas.Clay(Brush.Oval(pose.RightHand.X, pose.RightHand.Y, 18, 18), Gloves ?? Skin);
        }
    }
}
