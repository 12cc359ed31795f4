/*
 * Builds the animal heroes as values holding colours, outlines and drawing delegates for a
 * SkiaSharp canvas. Furry sets up the shared body, Feathered adapts it for birds, and each public
 * property copies one of the two in a with expression, replacing just the slots that differ. The
 * properties are initialised once; the delegates draw when they are called with a canvas. Shapes
 * use fixed units around a centre line at x 150, so parts that touch must be moved together.
 * Within a delegate later shapes cover earlier ones, so the order of calls is part of the picture.
 */
using SkiaSharp;
using static Tolvik.Engine.Cast;

namespace Tolvik.Engine;

/// <summary>
/// Heroes with fur and feathers, in every mood and under any hat: <c>Animals.Fox.Wearing(Hat.Chef).Feeling(Mood.Cheering, 440)</c>.
/// </summary>
public static class Animals
{
    /// <summary>
    /// These must stay above the properties, because static initialisers run in textual order and
    /// Furry is passed Cream and Snow by value at that time. Placed lower down, they would still
    /// hold their default value when the animals are built.
    /// </summary>
    private static readonly Color Cream = 0xFFF0D8, Rose = 0xFFA8BC, Soot = 0x3E3860, Snow = 0xFAF8FF, Horn = 0xFFAE3D;

    public static Creature Bear { get; } = Furry("bear", 0xC4864E, Cream) with
    {
        Ears = canvas => RoundEars(canvas, 78, 92, 34, 0xC4864E, 0xF5CFA4),
        Mask = canvas => Muzzle(canvas, Cream, Soot),
    };

    public static Creature Panda { get; } = Furry("panda", Snow, Snow) with
    {
        Suit = 0x4A4670,
        Gloves = 0x4A4670,
        Lids = Color.White,
        Ears = canvas => RoundEars(canvas, 78, 92, 34, 0x4A4670, 0x6A6694),
        Mask = canvas =>
        {
            // The patch is written for the left side and BothSides supplies its twin. The nose
            // sits on the centre line, so it stays outside that call.
            canvas.BothSides(() =>
                canvas.Clay(Brush.Path("M118 112C146 116 146 160 128 180C108 200 70 190 72 160C74 134 94 110 118 112Z"), 0x4A4670, 4));
            Nose(canvas, Soot);
        },
    };

    public static Creature Cat { get; } = Furry("cat", 0xA4AED8, Snow) with
    {
        Back = canvas => canvas.Limb("M200 346C262 372 290 330 274 268", 24, 0x8C96C8),
        Ears = canvas => PointedEars(canvas, 0xA4AED8, Rose),
        Mask = canvas =>
        {
            Lines(canvas, "M150 82v26M128 86l4 18M172 86l-4 18", 8, 0x7A84BC);
            canvas.Clay(Brush.Oval(150, 204, 42, 30), Snow, 5);
            Nose(canvas, 0xFF7F9E, 0.75f);
        },
        Front = Whiskers,
    };

    public static Creature Dog { get; } = Furry("dog", 0xF0C080, Snow) with
    {
        Back = canvas => canvas.Limb("M206 344Q266 366 280 316", 22, 0xA86A3C),
        Chest = canvas =>
        {
            // Setting Chest replaces the delegate made by Furry, belly included, so the belly is
            // drawn again here before the collar and tag go over it.
            Belly(canvas, Snow);
            canvas.Limb("M104 240Q150 264 196 240", 16, 0xF0505E);
            canvas.Clay(Brush.Oval(150, 268, 13, 13), 0xFFD04A);
        },
        Mask = canvas =>
        {
            canvas.Clay(Brush.Oval(192, 148, 36, 40), 0xD4985C, 3);
            canvas.Clay(Brush.Path("M142 84H158Q160 150 176 176H124Q140 150 142 84Z"), Snow, 3);
            Muzzle(canvas, Snow, Soot);
            // The ears are drawn at the end of Mask and not in the Ears slot, so that they hang
            // over the patch, blaze and muzzle.
            canvas.BothSides(() => canvas.Clay(Brush.Path("M98 82C56 66 20 120 22 176C24 214 62 214 70 176C74 140 84 112 98 82Z"), 0xA86A3C));
        },
    };

    public static Creature Rabbit { get; } = Furry("rabbit", 0xE8CFBC, Snow) with
    {
        Back = canvas => canvas.Clay(Brush.Oval(226, 346, 25, 25), Snow),
        Ears = canvas => canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Path("M96 110C58 70 54 6 84 3C116 2 136 56 134 100Z"), 0xE8CFBC);
            canvas.Clay(Brush.Path("M104 96C80 66 74 24 87 22C102 22 118 62 118 94Z"), Rose, 3);
        }),
        Mask = canvas => Nose(canvas, 0xFF7F9E, 0.75f),
        Mouth = (canvas, mood) =>
        {
            // The front teeth show in two moods and come before the smile, which is drawn over
            // their top edge. Smile is called by hand because this delegate takes the place of the
            // one from Furry.
            if (mood is Mood.Happy or Mood.Blinking)
            {
                canvas.Clay(Brush.Rounded(139, 212, 161, 233, 5), 0xFFFFFF, 2);
                Lines(canvas, "M139 214v15q0 4 4 4h14q4 0 4-4v-15M150 216v16", 2, 0x9A8CB8);
            }
            Smile(canvas, mood);
        },
        Front = Whiskers,
    };

    public static Creature Fox { get; } = Furry("fox", 0xFF8C3A, Snow) with
    {
        Head = "M150 76C210 76 240 112 244 156L266 186C236 230 190 244 150 244C110 244 64 230 34 186L56 156C60 112 90 76 150 76Z",
        Boots = 0x7A4A40,
        Gloves = 0x7A4A40,
        Back = canvas =>
        {
            canvas.Clay(Brush.Path("M196 356C280 392 312 300 284 222C236 236 206 290 196 356Z"), 0xFF8C3A);
            canvas.Clay(Brush.Path("M284 222Q298 260 294 290L276 276L264 288L254 268L234 266Q254 232 284 222Z"), Snow, 4);
        },
        Ears = canvas => PointedEars(canvas, 0xFF8C3A, 0x7A4A40),
        Mask = canvas =>
        {
            // The lower edge repeats the curve of Head, one unit in at the cheeks: 35 and 265
            // where the head has 34 and 266. Change both together, or the white spills over the
            // face or leaves a gap.
            canvas.Clay(Brush.Path("M35 186Q100 156 150 190Q200 156 265 186C236 230 190 244 150 244C110 244 64 230 35 186Z"), Snow, 6);
            Nose(canvas, Soot, 0.9f);
        },
    };

    public static Creature Pig { get; } = Furry("pig", 0xFFA8BE, 0xFFD4DE) with
    {
        Boots = 0xE0789A,
        Back = canvas => canvas.Limb("M214 344C262 362 276 330 258 332C240 338 262 372 286 350", 9, 0xFF94B0),
        Ears = canvas => canvas.BothSides(() => canvas.Clay(Brush.Path("M66 132C40 110 36 70 46 54C76 48 112 62 124 88Z"), 0xFF8CAC)),
        Mask = canvas =>
        {
            // The snout reaches down to 190 + 23 = 213, past the 209 where Smile would put the
            // mouth, which is why the pig sets its own mouth at 221.
            canvas.Clay(Brush.Oval(150, 190, 35, 23), 0xFF84A6);
            Lines(canvas, "M138 186v8M162 186v8", 9, 0xB83A68);
        },
        Mouth = (canvas, mood) => canvas.Mouth(150, 221, 38, mood),
    };

    /// <summary>
    /// The head outline has two bumps at the top for the eyes, and the first number in Eyes drops
    /// from Furry's 152 to 110 to match. Keep the two in step.
    /// </summary>
    public static Creature Frog { get; } = Furry("frog", 0x6CCE4E, 0xF0F8B8) with
    {
        Head = "M150 106C156 106 162 106 168 107C166 52 252 52 246 124C290 180 250 244 150 244C50 244 10 180 54 124C48 52 134 52 132 107Z",
        Eyes = (110, 112, 27),
        WearsHatBehind = true,
        Chest = canvas =>
        {
            Belly(canvas, 0xF0F8B8);
            canvas.BothSides(() => canvas.Clay(Brush.Path("M128 362Q90 348 62 368Q52 380 70 380Q70 394 92 387Q110 396 128 384Z"), 0x58BC44));
        },
        Mask = canvas => Lines(canvas, "M140 158v3M160 158v3", 6, 0x2E7A38),
        Mouth = (canvas, mood) => canvas.Mouth(150, 190, 92, mood),
    };

    public static Creature Lion { get; } = Furry("lion", 0xFFC650, Cream) with
    {
        Back = canvas =>
        {
            canvas.Limb("M206 350Q280 376 278 310", 13, 0xFFC650);
            canvas.Clay(Brush.Path("M280 268C304 296 296 318 278 318C258 318 256 294 280 268Z"), 0xD8742E);
        },
        Ears = canvas =>
        {
            // The mane shares the Ears slot and is drawn first, so the round ears lie over it.
            canvas.Clay(Brush.Polygon(150, 152, 146, 13, 0.8f, 0.5f), 0xD8742E, 14);
            RoundEars(canvas, 84, 92, 24, 0xFFC650, 0xF09A50);
        },
        Mask = canvas => Muzzle(canvas, Cream, 0x9A4A3A),
    };

    public static Creature Elephant { get; } = Furry("elephant", 0x9CB4E8, 0xD4E0FA) with
    {
        Ears = canvas => canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Path("M96 100C50 44 0 76 3 140C6 210 50 244 90 204Z"), 0x8CA4E0);
            canvas.Clay(Brush.Path("M80 116C50 78 20 100 21 142C24 190 50 212 76 190Z"), 0xFFC4D4, 4);
        }),
        Mouth = (canvas, mood) =>
        {
            // The mouth moves left to x 118 because the trunk, drawn next, fills the middle of the
            // face.
            canvas.Mouth(118, 212, 38, mood);
            // Cheering and Surprised lift the trunk, and in other moods it hangs. Both outlines
            // begin at 130 176 and close through 170 176, so the creases drawn afterwards fit
            // either one.
            var raised = mood is Mood.Cheering or Mood.Surprised;
            canvas.Clay(Brush.Path(raised
                ? "M130 176C132 236 226 250 240 178C242 162 216 158 212 174C204 212 172 206 170 176C168 158 132 158 130 176Z"
                : "M130 176C132 230 150 284 206 270C222 264 214 240 200 244C172 250 170 210 170 176C168 158 132 158 130 176Z"), 0x849EE0, 6);
            Lines(canvas, "M140 184q10 5 20 0M143 197q10 4 19-2", 3, 0x5C74BC);
        },
    };

    public static Creature Monkey { get; } = Furry("monkey", 0x9C6240, 0xFFD8B0) with
    {
        Boots = 0xFFD8B0,
        Gloves = 0xFFD8B0,
        Back = canvas => canvas.Limb("M206 350C290 384 300 290 280 262C262 240 240 270 264 276", 14, 0x9C6240),
        Ears = canvas =>
        {
            RoundEars(canvas, 44, 156, 32, 0x9C6240, 0xFFD8B0);
            canvas.Limb("M150 84q-4-22 14-30M144 84q-8-14-20-16", 11, 0x9C6240);
        },
        Mask = canvas =>
        {
            canvas.Clay(
                Brush.Path("M150 122C110 84 56 124 82 180C66 226 116 240 150 240C184 240 234 226 218 180C244 124 190 84 150 122Z"), 0xFFD8B0, 5);
            Lines(canvas, "M143 186v3M157 186v3", 6, 0x9C6240);
        },
        Mouth = (canvas, mood) => canvas.Mouth(150, 206, 60, mood),
    };

    public static Creature Mouse { get; } = Furry("mouse", 0xC8B4DC, Snow) with
    {
        Boots = Rose,
        Gloves = Rose,
        Back = canvas => canvas.Limb("M206 352C300 380 250 300 290 268", 9, Rose),
        Ears = canvas => RoundEars(canvas, 60, 80, 55, 0xC8B4DC, 0xFFC4D4),
        Mask = canvas => Nose(canvas, 0xFF7F9E, 0.85f),
        Front = Whiskers,
    };

    public static Creature Penguin { get; } = Feathered("penguin", 0x44528C, Snow) with
    {
        Mask = canvas => canvas.Clay(
            Brush.Path("M150 134C126 84 62 108 68 176C72 226 116 243 150 243C184 243 228 226 232 176C238 108 174 84 150 134Z"), Snow, 5),
    };

    public static Creature Owl { get; } = Feathered("owl", 0xB07850, 0xFFE4BC) with
    {
        Eyes = (152, 88, 29),
        Chest = canvas =>
        {
            Belly(canvas, 0xFFE4BC);
            Lines(canvas, "M124 286q9 12 18 0M158 286q9 12 18 0M112 310q9 12 18 0M141 310q9 12 18 0M170 310q9 12 18 0", 4, 0xC8905C);
        },
        Ears = canvas => canvas.BothSides(() => canvas.Clay(Brush.Path("M62 136Q40 96 48 52Q84 76 126 84Z"), 0x8E5A3C)),
        Mask = canvas => canvas.BothSides(() => canvas.Clay(Brush.Oval(106, 154, 46, 50), 0xFFE4BC, 4)),
    };

    /// <summary>
    /// Gives the defaults that the animals start from. The Chest delegate captures belly, so for an
    /// animal that sets its own Chest that argument has no effect on the drawing.
    /// </summary>
    private static Creature Furry(string name, Color fur, Color belly) => new(name, fur)
    {
        Build = Build.Plump,
        Head = "M150 76C216 76 250 120 250 168C250 220 206 244 150 244C94 244 50 220 50 168C50 120 84 76 150 76Z",
        Eyes = (152, 82, 24),
        Chest = canvas => Belly(canvas, belly),
        Mouth = Smile,
    };

    /// <summary>
    /// Runs Furry first and then overrides three slots on a copy, so birds keep its head outline,
    /// eyes and belly unless they replace those too.
    /// </summary>
    private static Creature Feathered(string name, Color feathers, Color belly) =>
        Furry(name, feathers, belly) with { Build = Build.Winged, Boots = Horn, Mouth = Beak };

    private static void Belly(SKCanvas canvas, Color color) => canvas.Clay(Brush.Oval(150, 304, 50, 50), color, 5);

    private static void Smile(SKCanvas canvas, Mood mood) => canvas.Mouth(150, 209, mood == Mood.Cheering ? 52 : 44, mood);

    /// <summary>
    /// Draws the lower bill, the throat and the upper bill in that order. With the beak shut the
    /// throat ends at 199 in the middle and the upper bill at 206, so the throat is hidden; open,
    /// it reaches 219 and shows.
    /// </summary>
    private static void Beak(SKCanvas canvas, Mood mood)
    {
        // A quadratic curve gets halfway to its control point, hence the doubling of gape below.
        // The lower bill bottoms out at (190 + 228) / 2 = 209 when shut and (190 + 268) / 2 = 229
        // when open, which is 20 lower.
        var gape = mood is Mood.Cheering or Mood.Surprised ? 20 : 0;
        var corners = mood == Mood.Sad ? 196 : 186;
        canvas.Clay(Brush.Path($"M130 190Q150 {228 + gape * 2} 170 190Z"), 0xF08A2A, 3);
        using (var throat = Brush.Fill(0x7A1F4A))
            canvas.Draw($"M134 190Q150 {208 + gape * 2} 166 190Z", throat);
        canvas.Clay(Brush.Path($"M124 {corners}Q150 162 176 {corners}Q160 204 150 206Q140 204 124 {corners}Z"), Horn, 4);
    }

    private static void Muzzle(SKCanvas canvas, Color color, Color nose)
    {
        canvas.Clay(Brush.Oval(150, 203, 45, 35), color, 5);
        Nose(canvas, nose);
    }

    private static void Nose(SKCanvas canvas, Color color, float size = 1)
    {
        // The scale is taken about the middle of the nose, so it shrinks in place: at 0.75 the
        // span from 133 to 167 becomes 137.25 to 162.75. Save and Restore keep the scale from
        // reaching whatever is drawn next.
        canvas.Save();
        canvas.Scale(size, size, 150, 188);
        canvas.Clay(Brush.Path("M133 182C133 172 167 172 167 182C167 190 156 197 150 197C144 197 133 190 133 182Z"), color, 3);
        canvas.Shine(144, 180, 11, 5, 0.7f, -10);
        canvas.Restore();
    }

    /// <summary>
    /// Takes the centre and radius of the left ear and leaves the other to BothSides. The inner
    /// disc has 62 percent of the radius, so 34 gives about 21.
    /// </summary>
    private static void RoundEars(SKCanvas canvas, float x, float y, float radius, Color fur, Color inside) => canvas.BothSides(() =>
    {
        canvas.Clay(Brush.Oval(x, y, radius, radius), fur);
        canvas.Clay(Brush.Oval(x + 1, y + 1, radius * 0.62f, radius * 0.62f), inside, 3);
    });

    private static void PointedEars(SKCanvas canvas, Color fur, Color inside) => canvas.BothSides(() =>
    {
        canvas.Clay(Brush.Path("M60 140Q44 80 56 38Q60 28 70 34Q110 52 132 86Z"), fur);
        canvas.Clay(Brush.Path("M74 116Q64 80 70 54Q96 68 110 90Z"), inside, 3);
    });

    private static void Whiskers(SKCanvas canvas) => canvas.BothSides(() => Lines(canvas, "M84 192L34 184M84 204L38 210", 3, 0xB06A6090));

    private static void Lines(SKCanvas canvas, string drawing, float thickness, Color color)
    {
        // The pen is disposed on leaving the method, after Draw has used it, so callers have
        // nothing to release.
        using var pen = Brush.Stroke(color, thickness);
        canvas.Draw(drawing, pen);
    }
}
