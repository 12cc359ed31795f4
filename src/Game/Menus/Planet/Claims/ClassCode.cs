using Tolvik.Game.Accounts;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Menus;

/// <summary>How the player joins a teacher's class.</summary>
public static class ClassCode
{
    public const int Length = 6;

    public sealed class ClassCodeFeedback : ServerResponse;

    public static AccountRequest<ClassCodeFeedback> Join(string code) =>
        new("link-my-profile", Headers(GameUtilTolv.GetProfileUniqueID() ?? ""), new() { ["class_code"] = code }) { IsUnversioned = true };

    /// <summary>Calls about a class name no method.</summary>
    internal static Dictionary<string, string> Headers(string player) =>
        new() { [HEADER_CONTENT_TYPE] = HEADER_CONTENT_WWW_FORM_URLENCODED, [GameUtilTolv.GetApiHeaderXGameCodeKey()] = player };
}
