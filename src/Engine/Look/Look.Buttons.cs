namespace Tolvik.Engine;

public static partial class Look
{
    /// <summary>The one clear thing to do: go, play, next, submit.</summary>
    public static ButtonLook Go { get; } = Button(Tint.Green);
    public static ButtonLook Blue { get; } = Button(Tint.Blue);
    public static ButtonLook Orange { get; } = Button(Tint.Orange);
    public static ButtonLook Purple { get; } = Button(Tint.Purple);
    public static ButtonLook Pink { get; } = Button(Tint.Pink);
    public static ButtonLook Red { get; } = Button(Tint.Red);
    public static ButtonLook Grey { get; } = Button(Tint.Grey);

    /// <summary>A wide, fully rounded button.</summary>
    public static ButtonLook Button(Tint tint) => new($"{tint.Name} button", tint, (_, height) => new(height / 2, Lip(height), Rim: 5, Gloss: 0.36f));

    /// <summary>A tile with a number or a picture on it, to be tapped or dragged.</summary>
    public static ButtonLook Tile(Tint tint) => new($"{tint.Name} tile", tint, (width, height) => new(Math.Min(width, height) * 0.25f, Lip(height), Rim: 5, Gloss: 0.36f));

    /// <summary>Tile number i in the colours that are dealt out to a row.</summary>
    public static ButtonLook Tile(int index) => Tile(Tint.Tiles[(index % Tint.Tiles.Count + Tint.Tiles.Count) % Tint.Tiles.Count]);

    /// <summary>A round button with a sign on it.</summary>
    public static ButtonLook Round(Icon icon, Tint? tint = null)
    {
        tint ??= Tint.Indigo;
        return new($"{tint.Name} round {icon}", tint, (_, height) => new(height / 2, Lip(height) * 0.7f, Rim: 5, Gloss: 0.3f, Circle: true),
            (canvas, face) => Icons.Paint(canvas, icon, face, 0.56f, Color.White, tint.Ink));
    }

    /// <summary>A round button without a sign, for a letter or a number.</summary>
    public static ButtonLook Round(Tint tint) => new($"{tint.Name} round", tint, (_, height) => new(height / 2, Lip(height) * 0.7f, Rim: 5, Gloss: 0.3f, Circle: true));

    private static float Lip(float height) => MathF.Round(Math.Clamp(height * 0.075f, 4, 16));
}
