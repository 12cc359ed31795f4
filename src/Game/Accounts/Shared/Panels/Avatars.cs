using Tolvik.Engine;

namespace Tolvik.Game.Accounts;

/// <summary>The five pictures that a child can choose from, and a friendly blank for who has not chosen yet.</summary>
public static class Avatars
{
    public const string Blank = "6";

    internal const string DiscName = "avatar disc";

    /// <summary>The number of the picture for an avatar's id ("3") or name ("avatar3"); the blank's for anything else.</summary>
    public static string IdOf(string? avatar) => avatar?.Replace("avatar", "", StringComparison.Ordinal) is [>= '1' and <= '5'] id ? id : Blank;

    public static string SpriteName(string? avatar) => $"imgAvatar{IdOf(avatar)}@sprite";

    public static Picture? PictureOf(string? avatar) => Resources.Picture("Sprites/" + SpriteName(avatar));

    /// <summary>The colour of its card.</summary>
    public static Tint TintOf(string? avatar) => IdOf(avatar) switch
    {
        "1" => Tint.Teal,
        "2" => Tint.Purple,
        "3" => Tint.Green,
        "4" => Tint.Yellow,
        "5" => Tint.Pink,
        _ => Tint.Blue,
    };

    /// <summary>Puts the avatar on a sprite, and its colour on the disc that the sprite lies on.</summary>
    public static void Show(Sprite sprite, string? avatar)
    {
        sprite.Picture = PictureOf(avatar);
        if (sprite.Object.Parent?.Find<Sprite>() is { Name: DiscName } disc)
            disc.Color = TintOf(avatar).Upper;
    }
}
