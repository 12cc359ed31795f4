using System.Text.RegularExpressions;
using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <summary>An older pattern for email addresses. <see cref="AccountRules.IsEmail"/> decides which ones an account may have.</summary>
public sealed partial class EmailValidator : Behaviour
{
    public static partial class TestEmail
    {
        public const string MatchEmailPattern =
            @"^(([\w-]+\.)+[\w-]+|([a-zA-Z]{1}|[\w-]{2,}))@"
            + $@"(({Byte}\.{Byte}\.{Byte}\.{Byte}" + @"){1}|([a-zA-Z]+[\w-]+\.)+[a-zA-Z]{2,4})$";

        private const string Byte = "([0-1]?[0-9]{1,2}|25[0-5]|2[0-4][0-9])";

        public static bool IsEmail(string? email) => email is not null && Pattern().IsMatch(email);

        /// <summary>Without backtracking, which would take for ever over a long name that doesn't match.</summary>
        [GeneratedRegex(MatchEmailPattern, RegexOptions.NonBacktracking)]
        private static partial Regex Pattern();
    }
}
