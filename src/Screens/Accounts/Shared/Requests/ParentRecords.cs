using Tolvik.Game.Contract;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

public class JsonResponse_GeneralMessage : ServerResponse;

public class JsonResponse_ParentLogin : ServerResponse
{
    public JsonResponse_ParentLoginData? data { get; set; }
}

public class JsonResponse_ParentLoginData
{
    public JsonResponse_ParentLoginDataUser? user { get; set; }

    /// <summary>"yes" where the account must be moved first.</summary>
    public string? old_db { get; set; }

    /// <summary>For the single-grade edition.</summary>
    public string? access_token { get; set; }
}

public class JsonResponse_ParentLoginDataUser
{
    /// <summary>A key to the whole family.</summary>
    public string? id { get; set; }
    public string? role { get; set; }
    public string? name { get; set; }
    public string? register_from { get; set; }
}

public class JsonResponse_ParentSignUp : ServerResponse
{
    public JsonResponse_ParentSignUpData? data { get; set; }
}

public class JsonResponse_ParentSignUpData
{
    public JsonResponse_ParentSignUpDataUser? user { get; set; }
}

public class JsonResponse_ParentSignUpDataUser : JsonResponse_ParentLoginDataUser
{
    public string? email { get; set; }
    public string? country { get; set; }
    public string? is_marketing { get; set; }
    public string? updated_at { get; set; }
    public string? created_at { get; set; }
}

/// <summary>A player of the single-grade edition.</summary>
public class ParentProfileResponse_Data_Profile
{
    /// <summary>Serves as the game code.</summary>
    public string? id { get; set; }
    public string? display_name { get; set; }
    public int stars { get; set; }
    public int coins { get; set; }
    public ParentProfileResponse_Data_Profile_Avatar? avatar { get; set; }
}

public class ParentProfileResponse_Data_Profile_Avatar
{
    public string? gender { get; set; }
    public UserMap.UserAvatarSelection? selection { get; set; }
}
