using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Startup;

/// <summary>
/// Sees to it that somebody plays, the demo player where nobody has signed in, and knows how far they have come: from the
/// map kept on the device at once, and from the service as soon as it answers.
/// </summary>
public sealed class PlayerProgress : Behaviour
{
    public Action? Changed;

    public static UserMap.UserProfile? Profile => UserMap.currentUserMapResponse?.data?.profile;

    public static int StarsOn(string planetId) =>
        (from system in UserMap.currentUserMapResponse?.data?.system_planet ?? []
         from subsystem in system.subsystem ?? []
         from entry in subsystem.planet ?? []
         where entry.planet_id == planetId
         select entry.result_progress?.best_stars ?? (int.TryParse(entry.star, out var stars) ? stars : 0)).FirstOrDefault();

    protected override void OnCreated()
    {
        UserProfileManager.SetCurrentLoggedInGameCode(GameSetting.GetGameCode());
        UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NORMAL_MODE);
        UserMap.currentUserMapResponse = UserProfileManager.GetCurrentLoggedInUserMap();
    }

    protected override void Start()
    {
        if (GameSetting.isOnline)
            StartRoutine(RunAsking());
    }

    private IEnumerator<Wait> RunAsking()
    {
        // Waiting results go first, so that the map has their stars.
        yield return Wait.For(new ServerRequest().PostStackedPendingResult());
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + "game/user-map",
            WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.GET), OnGettingUserMapComplete);
    }

    private void OnGettingUserMapComplete(ResponseStatusType status, string text)
    {
        if (status != ResponseStatusType.SUCCESS || GameJson.Read<UserMap.JsonResponsePSM>(text) is not { data.profile: not null } map)
            return;
        UserMap.currentUserMapResponse = map;
        UserProfileManager.SetUserMapToCurrentLoggedInGameCode(text);
        Changed?.Invoke();
    }
}
