using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Accounts;

/// <summary>How the account screens name the five avatars, and the blank of who has not chosen yet.</summary>
public static class Avatars
{
    public const string Blank = "6";

    /// <summary>The number of the picture for an avatar's id ("3") or name ("avatar3"); the blank's for anything else.</summary>
    public static string IdOf(string? avatar) => avatar?.Replace("avatar", "", StringComparison.Ordinal) is [>= '1' and <= '5'] id ? id : Blank;

    public static string SpriteName(string? avatar) => $"imgAvatar{IdOf(avatar)}@sprite";

    /// <summary>The colour of its card.</summary>
    public static Tint TintOf(string? avatar) => AvatarPictures.TintOf(IdOf(avatar)[0] - '0');

    /// <summary>Puts the portrait on a sprite, in that sprite's size.</summary>
    public static void Show(Sprite sprite, string? avatar) => sprite.Picture = AvatarPictures.Of(avatar, sprite.Width);
}
