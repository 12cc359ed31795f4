using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>The title of the kindergarten edition. Anybody can type any address there, so none leads to the family that gave it.</summary>
sealed class KindergartenCalls(Database data, Tries tries)
{
    public void AddTo(CallTable calls)
    {
        calls.Add("zeza/sign-up", SignUp);
        calls.Add("zeza/user-setting/{email}", _ => Reply.Done);
    }

    /// <summary>A new address is kept with the name, and answered with nothing; a known one with itself.</summary>
    private Reply SignUp(Call call, Player player)
    {
        var (name, email) = (call.Field("name").Trim(), call.Field("email").Trim());
        if (!AccountRules.IsEmail(email) || !email.Contains('.', StringComparison.Ordinal))
            return Reply.Refused("invalid email format");
        if (name == "")
            return Reply.Refused(AccountRules.NoName);
        if (name.Length > AccountRules.LongestName)
            return Reply.Refused(AccountRules.TooLong);
        if (data.First($"select 1 from kindergarten_address where email = {email}", row => row.GetInt32(0)) != 0)
            return Reply.With(new JsonObject { ["email"] = email });
        if (!tries.Allow(tries.OfSignUps(call.Machine)))
            return Reply.Refused(AccountRules.TooManyTries);
        data.Run($"insert into kindergarten_address(email, name, player) values ({email}, {name}, {player.Id})");
        return Reply.Done;
    }
}
