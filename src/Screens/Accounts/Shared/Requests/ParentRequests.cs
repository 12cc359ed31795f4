using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;
using static Tolvik.Game.Core.WWWProcessor.RequestMethodType;

namespace Tolvik.Screens.Accounts;

public sealed record ParentDetails(string Name, string Email, string Password, string Country);

/// <summary>What a parent asks about the account and its players. A parent id is the key that the sign-in gave.</summary>
public static class ParentRequests
{
    private const float ShortTimeOut = 30;

    public static AccountRequest<JsonResponse_ParentLogin> SignIn(string email, string password) =>
        new("auth/sign-in", GetHeaders(POST), new() { ["email"] = email, ["password"] = password, ["app_version"] = GameSetting.GAMEVERSION });

    public static AccountRequest<JsonResponse_ParentSignUp> SignUp(ParentDetails parent) =>
        SignUp(parent, "app", new("role", "parent"), new("is_marketing", "true"), new("is_agree_tos", "1"));

    public static AccountRequest<JsonResponse_ParentSignUp> SignUpForSingleGrade(ParentDetails parent, bool wantsNews, bool agrees) =>
        SignUp(parent, "app-grade-1", new("is_marketing", wantsNews ? "1" : "0"), new("is_agree_tos", agrees ? "1" : "0"));

    public static AccountRequest<JsonResponse_ParentLogin> ForgotPassword(string email) =>
        new("auth/forgot-password", GetHeaders(POST), new() { ["email"] = email }) { TimeOut = ShortTimeOut };

    public static AccountRequest<JsonResponse_GeneralMessage> Migrate(string parentId)
    {
        var request = StudentRequests.Migration("user_id", parentId);
        request.Headers["MoreA"] = Installation.MigrationHeader;
        return request with { TimeOut = ShortTimeOut };
    }

    public static AccountRequest<ServerResponse> DeleteAccount(string parentId, string email, string password) =>
        new("user/delete", GetHeaders(POST).As(parentId), new() { ["email"] = email, ["password"] = password });

    public static AccountRequest<JsonResponse_ParentListOfStudent> Students(string parentId) => new("students", GetHeaders(GET).As(parentId));

    public static AccountRequest<JsonResponse_ParentListOfStudent> CreateStudent(string parentId, ChildDetails child) =>
        new("students/create", GetHeaders(POST).As(parentId), child.Fields);

    public static AccountRequest<JsonResponse_CheckAnonymous> CheckAnonymous(string gameCode) =>
        new("check-user-type/" + Uri.EscapeDataString(gameCode), GetHeaders(GET)) { IsUnversioned = true };

    public static AccountRequest<JsonResponse_ClaimProfile> Claim(string parentId, ChildDetails child, string studentId) =>
        new("claim/anonymous", GetHeaders(POST).As(parentId), new(child.Fields) { ["student_id"] = studentId });

    private static AccountRequest<JsonResponse_ParentSignUp> SignUp(
        ParentDetails parent, string registerFrom, params KeyValuePair<string, string>[] consent) => new("auth/sign-up", GetHeaders(POST), new(
        [
            new("name", parent.Name), new("email", parent.Email), new("password", parent.Password),
            .. consent,
            new("country", parent.Country), new("register_from", registerFrom), new("device_name", GameUtilTolv.GetDeviceName()),
        ])) { StandsInLine = true };
}
