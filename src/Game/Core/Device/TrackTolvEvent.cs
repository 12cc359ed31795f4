using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>Reports what players do: a category, an action and a label. On a control it reports each press of that control.</summary>
public sealed class TrackTolvEvent : Behaviour, IPressed
{
    public enum Category
    {
        INTRO, SYSTEM_MENU, ENVIRONMENT, IN_GAME, RESULT_PAGE, NEW_LOGIN, PARENT_SIGN_UP, PARENT_PORTAL,
        HUB = 10, ANIM_LESSON, DAILY_BONUS, APP_LAUNCH, PRE_POST_TEST, GAME_RECOMMENDER,
    }

    public Category category;
    public string action = "";
    public string label = "";

    /// <summary>Never fails for its caller.</summary>
    public static void TrackEvent(Category category, string action, string label)
    {
        try
        {
            var name = NameOf(category);
            TellOutsideServices(name, action, label);
            if (UserProfileManager.currentPlayerLoginMode == UserProfileManager.PlayerLoginMode.PRACTISE_MODE || !GameSetting.isOnline)
                return;
            // Start and login report before anybody has signed in, which deserves no warning.
            var identity = GameUtilTolv.Identity(UserProfileManager.StoredGameCode ?? GameSetting.DEV_GAMECODE);
            WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + "game/event_tracking", new Dictionary<string, string>
            {
                ["device_unique_id"] = Engine.Device.UniqueId, ["category"] = name, ["action"] = action, ["label"] = label,
            }, new Dictionary<string, string>([.. WWWProcessor.GetHeaders(WWWProcessor.RequestMethodType.POST), .. identity]));
        }
        catch (Exception exception)
        {
            GameLog.Error("TrackEvent Exception: " + exception.Message);
        }
    }

    public void OnPress(bool isPressing)
    {
        if (isPressing)
            return;
        TrackEvent(category, action, label);
        GameLog.Debug($"[ Analytics Event ] category: {category}, action: {action}, label: {label}");
    }

    internal static void TellOutsideServices(string category, string action, string label)
    {
        GameLog.Debug($"[ Analytics Event ] category: {category}, action: {action}, label: {label}");
        Bridges.Report("engine analytics", category, (action, label));
        SocialSdkManager.Instance?.LogCategoryEvent(category, action, label);
        MobileServicesManager.Instance?.LogCategoryEvent(category, action, label);
    }

    private static string NameOf(Category category) => category switch
    {
        Category.INTRO => "Intro",
        Category.SYSTEM_MENU => "System Menu",
        Category.ENVIRONMENT => "Environment",
        Category.IN_GAME => "In Game",
        Category.RESULT_PAGE => "Result Page",
        Category.NEW_LOGIN => "New Login",
        Category.PARENT_SIGN_UP => "Parent Sign up",
        Category.PARENT_PORTAL => "Parent Portal",
        Category.HUB => "Hub",
        Category.ANIM_LESSON => "Animated Lesson",
        Category.DAILY_BONUS => "Daily Bonus",
        Category.PRE_POST_TEST => "Pre Post Test",
        Category.GAME_RECOMMENDER => "Game Recommender",
        _ => "Others",
    };
}
