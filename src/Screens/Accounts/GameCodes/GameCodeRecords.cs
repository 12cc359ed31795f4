using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

public class JsonResponseSignUpGet : ServerResponse
{
    /// <summary>The game code to play under.</summary>
    public string? data { get; set; }
}

public class JsonResponseSignUpPost
{
    public string? email { get; set; }
    public string? first_name { get; set; }
    public string? last_name { get; set; }
}

public class JsonResponseCheckGameCode : ServerResponse
{
    public string? cmd { get; set; }
    public JsonResponseCheckGameCodeParam? cmd_param { get; set; }
    public JsonResponseCheckGameCodeAccountTypeData? data { get; set; }
}

public record JsonResponseCheckGameCodeParam(string? game_code);

public record JsonResponseCheckGameCodeAccountTypeData(string? account_type);

public class JsonResponseVerifyGameCode : ServerResponse
{
    public ResponseDataVerifyGameCode? data { get; set; }
}

public record ResponseDataVerifyGameCode(
    ResponseDevice_game_code? device_game_code, ResponseEnter_game_code? enter_game_code, ResponseStatusVerifyGameCode? status);

/// <summary>The service's record of one game code. The game reads only <see cref="code"/>.</summary>
public class ResponseDevice_game_code
{
    public string? id { get; set; }
    public string? type { get; set; }
    public string? code { get; set; }
    public string? seed { get; set; }
    public string? profile_id { get; set; }
    public string? device_id { get; set; }
    public string? quiz_id { get; set; }
    public string? class_id { get; set; }
    public string? played { get; set; }
    public string? enable { get; set; }
    public string? created_at { get; set; }
    public string? updated_at { get; set; }
    public string? deleted_at { get; set; }
}

public class ResponseEnter_game_code : ResponseDevice_game_code;

/// <param name="action">"n/a" when the device's guest has no results, "new+claim" when only the guest has, "warning" when both have.</param>
public record ResponseStatusVerifyGameCode(string? profile_transfer, string? action);

public class JsonResponseProfileTransfer : ServerResponse;

public class JsonResponseCodeVerification : ServerResponse
{
    public ResponseDataCV? data { get; set; }
}

public record ResponseDataCV(string? profile_transfer, ResponseProfile? profile_anonymous);

public record ResponseProfile(string? avatar_id, string? nickname1, string? nickname2);

public class JsonResponse_Announcement : ServerResponse
{
    public JsonResponse_AnnouncementData? data { get; set; }
}

public record JsonResponse_AnnouncementData(List<JsonResponse_AnnouncementContent?>? announcements);

public record JsonResponse_AnnouncementContent(string? message_type, List<JsonResponse_AnnouncementInfo?>? info);

public record JsonResponse_AnnouncementInfo(string? language, string? title, string? content);
