using SkiaSharp;

namespace Tolvik.Engine;

public static partial class Cast
{
    /// <summary>
    /// The body that most characters share; each one dresses it. Its parts paint on a field of 300 × 400: the head ends at y 240,
    /// the chest lies around (150, 290). A game makes its own, or changes one that exists:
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

        public Build Build { get; init; }

        /// <summary>The outline of the head, in the notation of <see cref="Brush.Path"/>.</summary>
        public string Head { get; init; } = "M150 48C232 48 262 96 256 150C250 212 206 240 150 240C94 240 50 212 44 150C38 96 68 48 150 48Z";
        public (float Y, float Gap, float Radius) Eyes { get; init; } = (138, 92, 34);

        /// <summary>Mouth, beak or trunk.</summary>
        public Action<SKCanvas, Mood> Mouth { get; init; } = (canvas, mood) => canvas.Mouth(150, 194, 62, mood);

        public Hat Hat { get; init; }

        /// <summary>For a head with eyes on top, which a hat would cover.</summary>
        public bool WearsHatBehind { get; init; }

        /// <summary>Hangs, flies or swims, and so has no shadow at the feet.</summary>
        public bool IsOffTheGround { get; init; }

        /// <summary>The arm on the right isn't painted: the game adds one that moves, at the shoulder (212, 258).</summary>
        public bool HasLooseArm { get; init; }

        public Creature Wearing(Hat hat) => this with { Hat = hat };

        /// <summary>Its picture in a mood.</summary>
        public Picture Feeling(Mood mood = Mood.Happy, float height = 400) =>
            Figure($"{Key} {IsOffTheGround} {HasLooseArm}", mood, height, canvas => Paint(canvas, mood));

        /// <summary>Only the head, where it stands in that picture: for a body of the game's own.</summary>
        public Picture HeadAlone(Mood mood = Mood.Happy, float height = 400) => Figure($"head of {Key}", mood, height, canvas =>
        {
            Ears?.Invoke(canvas);
            PaintHead(canvas, mood);
        });

        private string Key => $"{Name} {Skin.ToSkia()} {Suit?.ToSkia()} {Hat}";

        private void Paint(SKCanvas canvas, Mood mood)
        {
            var pose = new Pose(mood);
            if (!IsOffTheGround)
                canvas.Shadow(150, 384, 190);
            // A fine dark edge all round keeps pale fur apart from a pale sky.
            using var edge = SKImageFilter.CreateDropShadow(0, 1, 1.6f, 1.6f, Sketch.Deepen(Skin).Shade(-0.55f).WithAlpha(0.8f).ToSkia());
            using var edged = new SKPaint { ImageFilter = edge };
            canvas.SaveLayer(new(0, 0, 300, 400), edged);
            Back?.Invoke(canvas);
            Ears?.Invoke(canvas);
            PaintBody(canvas, pose);
            Chest?.Invoke(canvas);
            PaintHead(canvas, mood);
            if (Build != Build.Winged)
                foreach (var hand in HasLooseArm ? [pose.LeftHand] : (SKPoint[])[pose.LeftHand, pose.RightHand])
                    canvas.Clay(Brush.Oval(hand.X, hand.Y, 19, 19), Gloves ?? Skin);
            canvas.Restore();
        }

        private void PaintBody(SKCanvas canvas, Pose pose)
        {
            var suit = Suit ?? Skin;
            if (Build == Build.Upright)
                canvas.Limb("M118 330V368M182 330V368", 34, suit);
            foreach (var arm in HasLooseArm ? [pose.LeftArm] : (string[])[pose.LeftArm, pose.RightArm])
                canvas.Clay(Brush.Thick(arm, Build switch { Build.Winged => 44, Build.Plump => 36, _ => 28 }), suit, 6);
            canvas.Clay(Brush.Path(Build == Build.Upright
                ? "M92 232C76 290 80 344 150 346C220 344 224 290 208 232Z"
                : "M98 226C62 284 60 372 150 372C240 372 238 284 202 226Z"), suit);
            canvas.BothSides(() =>
                canvas.Clay(Build == Build.Upright ? Brush.Rounded(86, 356, 138, 388, 16) : Brush.Oval(106, 369, 33, 19), Boots ?? suit));
        }

        private void PaintHead(SKCanvas canvas, Mood mood)
        {
            Hats.Paint(canvas, WearsHatBehind ? Hat : Hat.None);
            PaintFace(canvas, mood);
            Hats.Paint(canvas, WearsHatBehind ? Hat.None : Hat);
        }

        private void PaintFace(SKCanvas canvas, Mood mood)
        {
            var head = Brush.Path(Head);
            var top = head.TightBounds.Top;
            canvas.Clay(head, Skin);
            canvas.Shine(102, top + 32, 42, 18, 0.5f);
            Mask?.Invoke(canvas);
            canvas.Eyes(150, Eyes.Y, Eyes.Gap, Eyes.Radius, mood, Lids);
            canvas.Cheeks(150, 188, 146, 22);
            Mouth(canvas, mood);
            Front?.Invoke(canvas);
        }
    }

    /// <summary>A body on legs, a round one on paws, or a round one with wings in place of arms.</summary>
    public enum Build { Upright, Plump, Winged }
}
