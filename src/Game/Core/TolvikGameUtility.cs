using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;
using static Tolvik.Game.UiKit.GameMessageBox;

namespace Tolvik.Game.Core;

/// <summary>What nearly every screen asks: who plays, and to show a message over everything.</summary>
public static class TolvikGameUtility
{
    public static string GetCurrentLoggedInGameCode() => UserProfileManager.GetCurrentLoggedInGameCode();

    public static UserMap.JsonResponsePSM? GetCurrentLoggedInUserMap() => UserProfileManager.GetCurrentLoggedInUserMap();

    public static GameSetup.GameDimensionType GetCurrentGameDimensionType() => GameSetup.GetCurrentGameDimensionType();

    /// <summary>Empty until one was chosen.</summary>
    public static string GetSelectedLanguageCode() => StoredSettings.GetText(GameUtilTolv.SelectedLanguageKey);

    public static GameMessageBox ShowGameMessageBox(string title, string message, bool needToLocalize, OnClickCallback? onClosedCallback = null) =>
        InFront(ShowSmartMessageBoxUniversal(Text(title, needToLocalize), Text(message, needToLocalize), onClosedCallback));

    public static GameMessageBox ShowGameMessageBox(
        string title, string message, string buttonLabel, bool needToLocalize, int buttonWidth, OnClickCallback? onClosedCallback = null) =>
        InFront(ShowSmartMessageBoxUniversal(
            Text(title, needToLocalize), Text(message, needToLocalize), Text(buttonLabel, needToLocalize), buttonWidth, onClosedCallback));

    public static GameMessageBox ShowAnnouncementBox(
        int announcementType, string title, string message, bool needToLocalize, OnClickCallback? onClosedCallback = null) =>
        InFront(AnnouncementBox.ShowAnnouncementBoxUniversal(
            announcementType, Text(title, needToLocalize), Text(message, needToLocalize), onClosedCallback));

    /// <summary>Opens a web page in the browser, or says kindly that this installation has none.</summary>
    public static void OpenPage(string address)
    {
        if (!Bridges.OpenPage(address))
            ShowGameMessageBox("Thank you!", "This page is not there yet.", needToLocalize: true);
    }

    private static GameMessageBox InFront(GameMessageBox box) => box.SetDepth(GameSetup.UI_PANEL_DEPTH_OF_POP_UP_MESSAGE_BOX);

    private static string Text(string text, bool needToLocalize) => needToLocalize ? GameSetting.GetLocalizedString(text) : text;
}
