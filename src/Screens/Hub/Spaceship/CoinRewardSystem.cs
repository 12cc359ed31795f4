/*
 * Holds the answer that the spaceship scene works from and offers the scene its messages, coin
 * label, loading cover and wait for a server command. Start puts up the cover and asks for the
 * data; OnLoaded, which needs a filled answer, selects a ship and hands this object to Spaceship
 * and, in a development build, to the cheat panel. The getters then give other classes the answer
 * and the selected ship.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>The spaceship scene's link to the service: it holds the latest answer and shows the coins.</summary>
public sealed partial class CoinRewardSystem : Behaviour
{
    public sealed class SpaceshipResponse : WWWProcessor.ServerResponse
    {
        public SpaceshipResponseData data { get; set; } = new();
    }

    public const bool HAS_NEW_FEATURE = true;
    private const int MessageDepth = 20000;

    public SceneObject uiRootRef, loadingObject, processingObject;
    public float processingTimeOut = 10;
    public Spaceship spaceshipRef;
    public Label playerCoinLabel;
    public Narrator narrator;

    private SpaceshipResponse currentSpaceshipResponse = new();
    private string selectedSpaceshipID = "";
    private bool isProcessingServerCommand;

    protected override void Start()
    {
        ShowLoadingScreen();
        spaceshipRef.SetCurrentTransitionMode(Spaceship.TransitionModes.LOADING);
        LoadSpaceshipData();
    }

    private void OnLoaded()
    {
        // Takes the first ship of the answer, so the list must hold at least one before this runs.
        selectedSpaceshipID = currentSpaceshipResponse.data.spaceship[0].spaceship_id;
        spaceshipRef.SetUp(this, selectedSpaceshipID);
        if (IsDebugMode())
            Templates.Make<CoinRewardSystem_CheatCode>(CoinRewardSystem_CheatCode.Path, uiRootRef)?.SetUp(this, currentSpaceshipResponse.data.Coins());
        // When a pending selection is reported, the cover stays up, and nothing further in this
        // method takes it down.
        if (!UpdatePendingItemSelection(null))
            loadingObject.Hide();
    }

    public void SetPlayerCoin(int coinAmount) => playerCoinLabel.ShowNumber(coinAmount);

    public void ShowMessage(string title, string message) =>
        GameMessageBox.ShowSmartMessageBoxUniversal(GameSetting.GetLocalizedString(title), GameSetting.GetLocalizedString(message)).SetDepth(MessageDepth);

    public void ShowNotEnoughCoins()
    {
        GameMessageBox.ShowMissingCoins(GameSetting.GetLocalizedString("Whoops!"),
            GameSetting.GetLocalizedString("Not enough coins! Play games to get more coins!")).SetDepth(MessageDepth);
        narrator.Say("Play games to earn coins.");
    }

    public void ClickToMainMenu(GameMessageBox messageBox)
    {
        GameMessageBox.DestroyMessageBox(messageBox);
        SceneTransition.Instance.LoadScene(Spaceship.QUIT_TO_SCENE_NAME);
    }

    public SpaceshipResponse GetCurrentSpaceshipResponse() => currentSpaceshipResponse;

    /// <summary>
    /// An id that the answer doesn't hold gives a new, empty object instead of null. Changes made
    /// to that object don't reach the answer.
    /// </summary>
    public SpaceshipResponseData_Spaceship GetSelectedSpaceshipData() => currentSpaceshipResponse.data.GetSpaceship(selectedSpaceshipID) ?? new();

    public string GetSelectedSpaceshipID() => selectedSpaceshipID;

    public SceneObject GetUiRoot() => uiRootRef;

    public void ShowLoadingScreen() => loadingObject.Show();

    public bool IsProcessing() => processingObject.Active;

    public bool IsShowingMessageBox() => GameMessageBox.HasMessageBox();

    public bool IsDebugMode() => Installation.IsDevelopment;

    public IEnumerator<Wait> RunProcessingServerCommand(string responseResult)
    {
        // Raised before the handler is called. If it were raised afterwards, a completion that
        // arrives during the call would be overwritten and the wait below would not end.
        isProcessingServerCommand = true;
        // A true result uncovers the scene at once, while the routine still waits; otherwise the
        // cover stays until the command is complete.
        if (ServerCommandHandler.Instance.HandleServerCommand(responseResult, OnProcessingServerCommandComplete))
            loadingObject.Hide();
        yield return Wait.While(() => isProcessingServerCommand);
        loadingObject.Hide();
    }

    public void OnProcessingServerCommandComplete() => isProcessingServerCommand = false;
}
