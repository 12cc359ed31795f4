using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Menus;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.DevTools.Consoles;

/// <summary>The planet menu's console, for the debug mode: it fills the player's purse. The menu opens anew after each change.</summary>
sealed class DevConsole_PlanetSelectionMenu : Behaviour
{
    public const string Template = "Prefabs/DevConsole_PlanetSelectionMenu";

    public SceneObject mainConsolePanel, btnSetDebugModeOn, btnSetDebugModeOff;
    public AlphaTween tweener;

    protected override void Start()
    {
        tweener.Finished.Add(HideWhenOut);
        ShowFace();
    }

    public void OpenPanel()
    {
        mainConsolePanel.Show();
        tweener.Forward();
    }

    public void ClosePanel() => tweener.Reverse();

    public void ToggleDebugMode()
    {
        GameSetting.isDebugMode = !GameSetting.isDebugMode;
        if (GameSetting.isDebugMode)
            GameLog.DebugEnabled = true;
        ShowFace();
        UserInformationWindow.mUserInfo?.ResetScene();
    }

    /// <summary>Only a service for development obeys; any other leaves the purse as it was.</summary>
    public void AddInfiniteCoins() => WWWProcessorManager.CallAPI(
        GameSetting._domain + "2.0/game/add/coin", new() { ["coin"] = "9999999", ["set"] = "1" },
        WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.PUT), OnAddInfiniteCoinsCallback);

    public void OnAddInfiniteCoinsCallback(ResponseStatusType statusType, string jsonString)
    {
        if (statusType != ResponseStatusType.SUCCESS)
        {
            GameLog.Debug("Infinite Coins error response JSON: \n" + Private.Shown(jsonString));
            return;
        }
        GameLog.Debug("Infinite Coins response successful");
        if (this.Exists())
            UserInformationWindow.mUserInfo?.ResetScene();
    }

    private void ShowFace() => (btnSetDebugModeOn.Active, btnSetDebugModeOff.Active) = (GameSetting.isDebugMode, !GameSetting.isDebugMode);

    /// <summary>Hides the sheet when the console has faded out. An open sheet would keep the keys from the menu.</summary>
    private void HideWhenOut() => mainConsolePanel.Active = !tweener.Backward;
}

[Template(DevConsole_PlanetSelectionMenu.Template)]
sealed class MenuConsoleTemplate : ConsoleDesign
{
    protected override void Build()
    {
        var console = Here.Add<DevConsole_PlanetSelectionMenu>();
        console.tweener = Fades();
        console.mainConsolePanel = Sheet("console", "Developer console", Depth, 900, null, console.ClosePanel, () =>
        {
            Image("coin", "coin", 0, 170, 180);
            Button("coins", 0, -40, Look.Orange, "9,999,999 COINS", Wide, 150).Calls(console.AddInfiniteCoins);
            (console.btnSetDebugModeOn, console.btnSetDebugModeOff) = DebugMode(-270, console.ToggleDebugMode);
        });
    }
}
