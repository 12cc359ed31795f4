using System.Globalization;
using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>A colour with opacity, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(1, 1, 1, 0);
    public static readonly Color Red = new(1, 0, 0);
    public static readonly Color Green = new(0, 1, 0);
    public static readonly Color Blue = new(0, 0, 1);
    public static readonly Color Yellow = new(1, 0.92f, 0.016f);
    public static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    /// <summary>0x5B2BD9 or, with opacity first, 0x805B2BD9. A leading 00 means opaque.</summary>
    public static Color Hex(uint argb)
    {
        var alpha = argb >> 24;
        return new((argb >> 16 & 255) / 255f, (argb >> 8 & 255) / 255f, (argb & 255) / 255f, alpha == 0 ? 1 : alpha / 255f);
    }

    /// <summary>A colour can be written as drawing programs show it: <c>Color sky = 0x5B2BD9;</c></summary>
    public static implicit operator Color(uint argb) => Hex(argb);

    /// <summary>"#RRGGBB" or "#RRGGBBAA", with or without the sign; false leaves white.</summary>
    public static bool TryParse(string? text, out Color color)
    {
        color = White;
        var digits = text.AsSpan().Trim().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            return false;
        color = digits.Length == 6 ? Hex(value) : Hex(value >> 8) with { A = (value & 255) / 255f };
        return true;
    }

    /// <summary>Hue, saturation and value, each from 0 to 1.</summary>
    public static Color FromHsv(float hue, float saturation, float value)
    {
        var sector = (hue - MathF.Floor(hue)) * 6;
        float Part(float offset)
        {
            var k = (offset + sector) % 6;
            return value - value * saturation * Math.Clamp(Math.Min(k, 4 - k), 0, 1);
        }
        return new(Part(5), Part(3), Part(1));
    }

    /// <summary>How light it is to the eye, from 0 for black to 1 for white.</summary>
    public float Luminance
    {
        get
        {
            return 0.2126f * Linear(R) + 0.7152f * Linear(G) + 0.0722f * Linear(B);

            static float Linear(float part) => part <= 0.04045f ? part / 12.92f : MathF.Pow((part + 0.055f) / 1.055f, 2.4f);
        }
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color from, Color to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new(from.R + (to.R - from.R) * t, from.G + (to.G - from.G) * t, from.B + (to.B - from.B) * t, from.A + (to.A - from.A) * t);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Lighter towards white for amounts above 0, darker towards black below.</summary>
    public Color Shade(float amount) => amount >= 0
        ? Lerp(this, White.WithAlpha(A), amount)
        : Lerp(this, Black.WithAlpha(A), -amount);

    /// <summary>A text with markup around it, so that a label shows it in this colour.</summary>
    public string Write(string text) => $"[{Digits}]{text}[-]";

    /// <summary>The same, so that a label shows it struck out in this colour.</summary>
    public string StrikeOut(string text) => $"[s={Digits}]{text}[/s]";

    private string Digits => $"{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}";

    public SKColor ToSkia() => new(Byte(R), Byte(G), Byte(B), Byte(A));

    /// <summary>Premultiplied bytes in the order red, green, blue, alpha, lowest first, as vertices carry them.</summary>
    public uint ToPremultiplied()
    {
        var a = Math.Clamp(A, 0, 1);
        return Byte(R * a) | (uint)Byte(G * a) << 8 | (uint)Byte(B * a) << 16 | (uint)Byte(a) << 24;
    }

    private static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
