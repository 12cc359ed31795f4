using System.Globalization;
using System.Net.Mail;

namespace Tolvik.Game.Contract;

/// <summary>What the account screens and the service must agree on.</summary>
public static class AccountRules
{
    public const int ShortestPassword = 6, LongestPassword = 100, LongestName = 50, LongestEmail = 256, ClassCodeLength = 6;

    /// <summary>
    /// The form field with a sign-up's random number. If the answer was lost and the sign-up is sent again, the number
    /// tells that it is the same child.
    /// </summary>
    public const string SignUpNumber = "sign_up_number";

    public const int SignUpNumberLength = 32;

    /// <summary>The first name of a guest who gave none.</summary>
    public const string GuestName = "Anonymous";

    /// <summary>The service's refusals that a screen shows as they stand, in the player's language.</summary>
    public const string
        TooManyTries = "Too many tries. Please wait a little.",
        PasswordTooShort = "Please enter a password at least 6 characters long",
        NoUsername = "A username has 3 to 50 letters from A to Z or digits, without spaces.",
        NoPassword = "Please enter a password",
        NoName = "Name cannot be empty.",
        NoGrade = "Please select your grade.",
        TooLong = "That is a little too long. Please shorten it.",
        AccountIsFull = "This account has no room for another player.",
        HasOwner = "This player already belongs to an account.",
        UnknownPlayer = "We can't find a player with that code.",
        NoMail = "This game sends no email. Whoever runs its service can set a new password for you.";

    public static bool IsEmail(string text) =>
        text.Length <= LongestEmail && MailAddress.TryCreate(text, out var address) && address.Address == text;

    /// <summary>What a player is called everywhere: a guest who gave no name by the nickname, once one is chosen.</summary>
    public static string NameOf(string? firstName, string nickname) =>
        firstName is null or "" or GuestName && nickname != "" ? nickname : firstName ?? "";

    /// <summary>All that others see of a last name. Some forms take a whole one for the initial.</summary>
    public static string InitialOf(string lastName) => StringInfo.GetNextTextElement(lastName.Trim()).ToUpperInvariant();

    public static IReadOnlyList<string> Refusals { get; } =
        [TooManyTries, PasswordTooShort, NoUsername, NoPassword, NoName, NoGrade, TooLong, AccountIsFull, HasOwner, UnknownPlayer, NoMail];
}
