using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>A child as the forms describe one.</summary>
sealed record ChildForm(string FirstName, string Initial, string? Grade, string Age)
{
    public ChildForm(Call call)
        : this(call.Field("first_name").Trim(), call.Field("initial").Trim(), Profiles.Grade(call.Field("grade")), call.Field("age"))
    {
    }

    public string? Flaw => Profiles.FlawOfName(FirstName)
        ?? (Math.Max(Initial.Length, Age.Length) > AccountRules.LongestName ? AccountRules.TooLong : Grade == null ? AccountRules.NoGrade : null);

    /// <summary>Once there is no flaw.</summary>
    public Player MakePlayer(Players players, string? account) => players.Create(account, FirstName, Initial, Grade!, Age);
}
