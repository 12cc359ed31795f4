/*
 * Builds the sets of clothes that a figure can wear, each as one picture per layer. All takes the
 * list from Designs and lets each Design make its clothes for the wanted cut. The outlines of
 * shirt, sleeves, trousers, skirt and shoes are common to the designs, which add colours, a price,
 * a sleeve length and optional painters for print, front and back. Coordinates are those of the
 * whole field with its mirror line at x 150, and Layer later cuts each picture to its room.
 */
using SkiaSharp;
using Tolvik.Engine;
using static Tolvik.Game.Contract.ZivoreroArt;

namespace Tolvik.Game.Contract;

/// <summary>
/// The cut decides two things: which lower garment is painted and which ending the picture names
/// get. Id, price and the other garments' shapes stay the same.
/// </summary>
enum Cut { Trousers, Skirt }

static class ClothesArt
{
    /// <summary>
    /// One outline serves both as the shirt's filled shape and as the clip for its print, so a
    /// change here moves both together.
    /// </summary>
    private const string Shirt = "M94 222C84 256 82 292 88 318Q150 332 212 318C218 292 216 256 206 222Z";
    private static readonly Color White = 0xF7F8FF, Gold = 0xFFCC3D, Red = 0xF0505E, Navy = 0x35408C;

    public static Clothes[] All(Cut cut) => [.. Designs().Select(design => design.In(cut))];

    private static Design[] Designs() =>
    [
        new("C_Cadet", 0, 0x5B6BF0, Navy, Gold)
        {
            Print = canvas =>
            {
                // The band runs past the shirt's edges on purpose, as the clip in PaintShirt trims
                // it.
                canvas.Line("M84 312Q150 326 216 312", 12, Gold);
                canvas.Clay(Brush.Polygon(Middle, 278, 26, 5, 0.55f), Gold);
            },
        },
        new("C_Stripes", 0, White, 0x3E8DF0, Red)
        {
            HasShortSleeves = true,
            Print = canvas => canvas.Line("M80 246Q150 268 220 246M80 272Q150 294 220 272M80 298Q150 320 220 298", 13, Red),
        },
        new("C_Sport", 150, 0x2FBF71, White, 0xFF8A3D)
        {
            HasShortSleeves = true,
            // An eight reads the same when its wearer turns around.
            Print = canvas => canvas.Line("M150 262a9 9 0 1 0 0.1 0M150 281a12 12 0 1 0 0.1 0M100 230Q92 280 98 322M200 230Q208 280 202 322", 9, White),
        },
        new("C_Rain", 150, Gold, 0xF5B52A, 0x22B5B0)
        {
            Print = canvas =>
            {
                canvas.Line("M150 240V326M106 296H128M172 296H194", 4, 0xC98A14);
                // Each stroke is only 0.1 long, so the pen's width makes it a dot.
                canvas.Line("M162 262h0.1M162 284h0.1M162 306h0.1", 11, 0x22B5B0);
            },
        },
        new("C_Garden", 300, 0xFF9A7A, 0x4A86D8, 0x9C6236)
        {
            HasShortSleeves = true,
            Print = canvas =>
            {
                canvas.Line("M112 230L122 272M188 230L178 272", 11, 0x4A86D8);
                // The bib covers the lower ends of the straps, and the flower lies on the bib, so
                // this order matters.
                canvas.Clay(Brush.Path("M114 266H186V304H220V334H80V304H114Z"), 0x4A86D8, 4);
                canvas.Clay(Brush.Polygon(Middle, 292, 19, 6, 0.6f, 0.5f), White);
                canvas.Clay(Brush.Oval(Middle, 292, 6, 6), Gold);
            },
        },
        new("C_Doctor", 300, White, 0x3EC8C0, White)
        {
            Print = canvas => canvas.Clay(Brush.Path("M124 234L150 290L176 234Z"), 0x3EC8C0, 4),
            Front = canvas =>
            {
                canvas.Line("M114 234Q108 284 132 290M186 234Q192 262 184 284", 6, Navy);
                canvas.Clay(Brush.Oval(182, 294, 12, 12), 0xB9C6E8);
            },
        },
        new("C_Pilot", 300, 0xB0703C, 0xE0C48C, 0x6B4226)
        {
            Print = canvas => canvas.Line("M150 240V326M104 284H132M110 292H126", 5, Gold),
            Front = canvas =>
            {
                canvas.Clay(Brush.Path("M168 248L190 244L204 298L180 302Z"), White, 4);
                // The band's centre line is at y 249 in the middle and its width of 22 takes it up
                // to 238. The head reaches down to 240, so BelowChin trims the overlap. The band
                // is painted last to cover the top of the hanging end.
                canvas.Limb("M100 232Q150 266 200 232", 22, White);
            },
        },
        new("C_Hero", 600, 0x19B8A8, 0x7F4BDD, 0xFF8A3D)
        {
            Print = canvas => canvas.Clay(Brush.Path("M136 256H164V272H180V296H164V312H136V296H120V272H136Z"), Gold, 4),
            Back = canvas => canvas.Clay(Brush.Path("M96 228Q46 290 40 366Q95 350 150 372Q205 350 260 366Q254 290 204 228Z"), 0xFF8A3D),
        },
        new("C_Rocket", 600, 0xE9ECFA, 0xC3CAEA, 0xFF7A3D)
        {
            Front = canvas =>
            {
                canvas.Clay(Brush.Rounded(116, 262, 184, 304, 12), 0x6E86FF);
                canvas.Line("M133 283h0.1M167 283h0.1", 12, Gold);
                canvas.Line("M150 283h0.1", 12, Red);
            },
            Back = canvas => canvas.BothSides(() =>
            {
                // The lower shape starts at y 318 and the upper one ends at 326, so painting the
                // upper one second hides the joint.
                canvas.Clay(Brush.Path("M52 318Q46 356 70 384Q94 356 88 318Z"), 0xFFB52E);
                canvas.Clay(Brush.Path("M44 326V244Q46 212 70 198Q94 212 96 244V326Z"), Red);
            }),
        },
        new("C_Flutter", 600, 0xFF8AC0, 0xA678F2, 0xFF8AC0)
        {
            HasShortSleeves = true,
            Print = canvas => canvas.Clay(Brush.Path("M150 306C110 280 130 252 150 272C170 252 190 280 150 306Z"), White, 4),
            Back = canvas => canvas.BothSides(() =>
            {
                canvas.Clay(Brush.Path("M112 290C40 280 8 330 30 358C60 380 100 340 112 290Z"), 0xC9A8FF);
                canvas.Clay(Brush.Path("M112 276C80 190 10 170 6 222C6 280 60 300 112 276Z"), 0x9FE8FF);
                canvas.Clay(Brush.Oval(36, 232, 14, 14), White);
            }),
        },
    ];

    private sealed record Design(string Id, int Price, Color Top, Color Bottom, Color Shoes)
    {
        public bool HasShortSleeves { get; init; }

        /// <summary>On the shirt, and cut to it.</summary>
        public Action<SKCanvas>? Print { get; init; }
        /// <summary>
        /// Lies over the shirt and isn't clipped to its outline, so it may hang over the edge. It
        /// is still kept off the head.
        /// </summary>
        public Action<SKCanvas>? Front { get; init; }
        /// <summary>
        /// Lies behind the whole figure, so only what sticks out beyond body and limbs is seen.
        /// Null means no picture for this layer.
        /// </summary>
        public Action<SKCanvas>? Back { get; init; }

        public Clothes In(Cut cut)
        {
            // The ending keeps the two cuts apart: without it, trousers and skirt of one design
            // would give their pictures the same name.
            var name = $"{Id}_{(cut == Cut.Skirt ? ZivoreroOutfit.Female : ZivoreroOutfit.Male)}";
            // Front is tested for null before it is wrapped, because BelowChin returns a painter
            // in any case and Layer would then make an empty picture instead of none.
            return new(
                Id, Price, Layer(name, ZivoreroLayer.Shirt, BelowChin(PaintShirt)), Layer(name, ZivoreroLayer.Sleeve, PaintSleeve),
                Layer(name, ZivoreroLayer.Pants, cut == Cut.Skirt ? PaintSkirt : PaintTrousers), Layer(name, ZivoreroLayer.Shoe, PaintShoe),
                Layer(name, ZivoreroLayer.Front, Front is null ? null : BelowChin(Front)), Layer(name, ZivoreroLayer.Back, Back));
        }

        /// <summary>Head and trunk are one layer, which the clothes lie on.</summary>
        private static Action<SKCanvas> BelowChin(Action<SKCanvas> paint) =>
            canvas => canvas.Clipped(Head, () => paint(canvas), SKClipOperation.Difference);

        private void PaintShirt(SKCanvas canvas)
        {
            canvas.Clay(Brush.Path(Shirt), Top);
            // The print comes after the fill, or the shirt's colour would cover it. A design
            // without a print leaves the shirt plain.
            canvas.Clipped(Shirt, () => Print?.Invoke(canvas));
        }

        /// <summary>
        /// Starts at the shoulder point where the arm starts, and is 32 wide over an arm of 24, so
        /// 4 show on each side. The long sleeve ends at y 292 and the arm at 308, which leaves the
        /// hand free. Only the left one is painted, since Put mirrors it.
        /// </summary>
        private void PaintSleeve(SKCanvas canvas) =>
            canvas.Clay(Brush.Thick(HasShortSleeves ? "M98 256Q86 262 79 270" : "M98 256Q72 269 63 292", 32), Top, 5);

        /// <summary>
        /// The top edge at y 308 lies under the shirt, which is painted later and hides the waist.
        /// The notch at (150, 342) parts the legs.
        /// </summary>
        private void PaintTrousers(SKCanvas canvas) =>
            canvas.Clay(Brush.Path("M89 308H211L204 352Q182 360 158 354L150 342L142 354Q118 360 96 352Z"), Bottom);

        private void PaintSkirt(SKCanvas canvas)
        {
            canvas.Clay(Brush.Path("M90 308H210L232 344Q212 360 192 352Q172 366 150 356Q128 366 108 352Q88 360 68 344Z"), Bottom);
            // The folds take a deeper shade of the skirt's own colour, so they suit any design.
            canvas.Line("M114 328L108 350M150 330V354M186 328L192 350", 3, Sketch.Deepen(Bottom).WithAlpha(0.6f));
        }

        private void PaintShoe(SKCanvas canvas)
        {
            canvas.Clay(Brush.Path("M104 362H138V386H90C82 376 90 366 104 362Z"), Shoes, 4);
            canvas.Line("M90 386H137", 6, White);
        }
    }
}
