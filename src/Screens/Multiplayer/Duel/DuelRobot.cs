using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Screens.Multiplayer;

namespace Tolvik.Screens.Multiplayer
{
    /// <summary>Who races against a child that is alone. It wears what children wear, and shows everywhere that it is a robot.</summary>
    public static class DuelRobot
    {
        /// <summary>Where a lobby keeps what its robot wears: four part ids with spaces between them.</summary>
        public const string OutfitKey = "botsprite";

        private static readonly string[] Words =
        [
            "bolt", "gizmo", "widget", "sprocket", "gear", "cog", "rivet", "servo", "robo", "chip", "circuit", "pixel", "turbo", "piston", "magnet",
            "dynamo", "laser", "radar", "sonar", "spark", "socket", "spring", "copper", "chrome", "steel", "titan", "nickel", "cobalt", "diode", "fuse",
            "motor", "rotor", "lever", "winch", "crank", "valve", "beacon", "signal", "binary", "modem", "router", "sensor", "drone", "clank", "whirr", "beeper",
        ];

        /// <summary>No child could be called so.</summary>
        [SameForAllGames]
        public static readonly IReadOnlyList<string> randomnames = [.. from word in Words from number in (int[])[42, 77, 80, 101, 404] select $"{word}{number}"];

        /// <summary>Such a name in the language chosen: Chinese keeps its number alone.</summary>
        public static string Shown(string name)
        {
            var number = name.AsSpan().IndexOfAnyInRange('0', '9');
            return Localiser.Translate("{0}{1}##robot", name[..number], name[number..]);
        }

        /// <summary>What the lobby has dressed it in, as far as that is known.</summary>
        /// <param name="gender">The child's own: the cut of its clothes.</param>
        public static ZivoreroOutfit Outfit(string gender) =>
            new ZivoreroOutfit(gender, RandomOutfit()).With(gender, StoredSettings.GetText(OutfitKey).Split(' '));

        /// <summary>The ids of hat, eyes, skin and clothes.</summary>
        public static string[] RandomOutfit()
        {
            var parts = Hub_PartsList.All;
            return [GameRandom.Pick(parts.list_Hats).id, GameRandom.Pick(parts.list_Eyes).id, GameRandom.Pick(parts.list_Skins).id, GameRandom.Pick(parts.list_ClothesM).id];
        }

        /// <summary>Ears and an antenna, on a Zivorero's field; its upper end lies above that.</summary>
        internal static void PaintAntenna(SKCanvas canvas)
        {
            Color steel = 0xB9C6E8;
            canvas.BothSides(() => canvas.Clay(Brush.Rounded(22, 112, 58, 178, 14), 0x3E8DF0));
            canvas.Limb("M262 116V24", 13, steel);
            canvas.Glow(262, 12, 40, 40, 0xB0FFD84A);
            canvas.Clay(Brush.Oval(262, 12, 19, 19), 0xFFD84A);
        }

        /// <summary>A robot's face on a plate.</summary>
        internal static void PaintSign(SKCanvas canvas, float x, float y, float size)
        {
            canvas.Save();
            canvas.Translate(x - size / 2, y - size / 2);
            canvas.Scale(size / 100);
            canvas.Clay(Brush.Rounded(2, 2, 98, 98, 26), 0x3E8DF0);
            canvas.Clay(Brush.Rounded(16, 26, 84, 82, 18), 0xDDE6FA, 6);
            canvas.Limb("M50 26V14", 7, 0xDDE6FA);
            foreach (var eye in (float[])[36, 64])
                canvas.Clay(Brush.Oval(eye, 48, 8, 9), 0x2B2F6E, 2);
            using var mouth = Brush.Stroke(0x2B2F6E, 5);
            canvas.Draw("M34 67H66", mouth);
            canvas.Restore();
        }
    }
}

namespace Tolvik.Screens
{
    public abstract partial class ScreenDesign
    {
        /// <summary>What tells a robot from a child: place it inside a Zivorero's <c>figure</c>, and show it when a robot stands there.</summary>
        protected Sprite RobotMarks()
        {
            const float above = 60, height = ZivoreroArt.Height + above;
            return Sprite("robot marks", Look.Paint("robot marks", 300, height, canvas =>
            {
                canvas.Translate(0, above);
                DuelRobot.PaintAntenna(canvas);
                DuelRobot.PaintSign(canvas, 150, 290, 74);
            }), 0, ZivoreroArt.Soles + above - height / 2).Deep(30);
        }
    }
}
