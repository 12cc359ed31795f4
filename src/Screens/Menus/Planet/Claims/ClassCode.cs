using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using static Tolvik.Game.Core.WWWProcessor;
using static Tolvik.Game.Core.WWWProcessor.ResponseStatusType;

namespace Tolvik.Screens.Menus;

/// <summary>How the player joins a teacher's class.</summary>
public static class ClassCode
{
    public const int Length = 6;

    public sealed class ClassCodeFeedback : ServerResponse;

    public static (string Body, string Header) Missing => ("Please put in your class code to continue.", "ATTENTION");

    public static (string Body, string Header) Joined => ("You've successfully joined the class", "SUCCESS");

    /// <summary>What the child is told where the service knows no such class; else null.</summary>
    public static (string Body, string Header)? WrongCode(Answer<ClassCodeFeedback> answer) => answer.Status switch
    {
        FAILED_WITH_ERROR => ("Please enter a valid class code to continue...", "Oops!"),
        SUCCESS or FAILED_WITH_TECHNICAL_ISSUE when (answer.Reply.status?.ToUpperInvariant(), answer.Message.ToUpperInvariant())
            is ("FAIL", "INVALID CLASS CODE") => ("Please put in a valid class code to continue.", "ATTENTION"),
        _ => null,
    };

    public static AccountRequest<ClassCodeFeedback> Join(string code) =>
        new("link-my-profile", Headers(GameUtilTolv.GetProfileUniqueID() ?? ""), new() { ["class_code"] = code })
        {
            IsUnversioned = true, StandsInLine = true,
        };

    /// <summary>The headers of calls about a class. Unlike others they don't name the request's method.</summary>
    internal static Dictionary<string, string> Headers(string player) =>
        new(GameUtilTolv.Identity(player)) { [HEADER_CONTENT_TYPE] = HEADER_CONTENT_WWW_FORM_URLENCODED };
}
