using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>
/// Stands in the first scene and sets the whole game up when it is created. Its constants say in which order the layers
/// of a game lie over each other.
/// </summary>
public sealed class GameSetup : Behaviour
{
    public enum GameDimensionType { NONE, TWO_DIMENSIONAL, THREE_DIMENSIONAL }

    public enum GameGrade { NONE, KINDERGARTEN, ONE, TWO, THREE, FOUR, FIVE, SIX }

    public const int UI_PANEL_DEPTH_OF_GAME_BLOCKER = 1999;
    public const int UI_PANEL_DEPTH_OF_GAME_TUTORIAL_ANIMATION_BLOCKER = 2610;
    public const int UI_PANEL_DEPTH_OF_GAME_TUTORIAL_ANIMATION = 2650;
    public const int UI_PANEL_DEPTH_OF_ALL_BLOCKER = 12000;
    public const int UI_PANEL_DEPTH_OF_POP_UP_MESSAGE_BOX = 20000;

    public const float Z_POSITION_OF_GAME_BLOCKER = -4;
    public const float Z_POSITION_OF_PANEL_FEEDBACK = -5;
    public const float Z_POSITION_OF_PANEL_TUTORIAL_DIALOG_BOX = -5.1f;
    public const float Z_POSITION_OF_PANEL_PAUSE_MENU = -5.2f;
    public const float Z_POSITION_OF_PANEL_TUTORIAL = -5.3f;
    public const float Z_POSITION_OF_PANEL_RESULT_PAGE = -5.5f;
    public const float Z_POSITION_OF_PANEL_LOADING = -6;
    public const float Z_POSITION_OF_GAME_MESSAGE_BOX = -7;
    public const float Z_POSITION_OF_ALL_BLOCKER = -8;

    public const string LANGUAGE_CODE_OF_ENGLISH_US = "en-us";
    public const string LANGUAGE_CODE_OF_ENGLISH_UK = "uk";
    public const string LANGUAGE_CODE_OF_MALAY = "ms";
    public const string LANGUAGE_CODE_OF_FRENCH = "fr";
    public const string LANGUAGE_CODE_OF_GERMAN = "de";
    public const string LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE = "zh-CN";
    public const string LANGUAGE_CODE_OF_SPANISH = "es";
    public const string LANGUAGE_CODE_OF_PORTUGUESE = "pt";
    public const string LANGUAGE_CODE_OF_ITALIAN = "it";
    public const string LANGUAGE_CODE_OF_KOREAN = "ko";
    public const string LANGUAGE_CODE_OF_JAPANESE = "ja";
    public const string LANGUAGE_CODE_OF_RUSSIAN = "ru";

    public const string IS_FIRST_TIME_TO_LAUNCH_APP = "IsFirstTimeToLaunchApp";

    public bool isDebugLogEnable = true;

    /// <summary>Whether the scene is a flat or a deep one; boxes ask it to know how to stand in front of the game.</summary>
    public static GameDimensionType GetCurrentGameDimensionType() =>
        (InterfaceCamera.Current ?? Finder.First<Camera>()) switch
        {
            null => GameDimensionType.NONE,
            { EventMode: CameraEventMode.World3D or CameraEventMode.Interface3D } => GameDimensionType.THREE_DIMENSIONAL,
            _ => GameDimensionType.TWO_DIMENSIONAL,
        };

    /// <summary>Does nothing when it is open already.</summary>
    public static void OpenEncryptedStore() => EncryptedStore.Open(Installation.Secrets.StorePassword, Installation.Secrets.StoreSalt);

    protected override void OnCreated()
    {
        GameLog.DebugEnabled = isDebugLogEnable;
        // Every scene from here on is written in the language that was chosen last time.
        GameUtilTolv.GetSelectedLanguageCode();
        OpenEncryptedStore();
        UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NORMAL_MODE);
        TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.APP_LAUNCH, "launched_app", Engine.Device.UniqueId);
        if (StoredSettings.GetInt(IS_FIRST_TIME_TO_LAUNCH_APP) != 0)
            return;
        TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.APP_LAUNCH, "launched_app_for_the_first_time", Engine.Device.UniqueId);
        StoredSettings.SetInt(IS_FIRST_TIME_TO_LAUNCH_APP, 1);
    }
}
