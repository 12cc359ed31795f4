using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Core.UserProfileManager;

namespace Tolvik.Game.Core;

/// <summary>
/// A sign in a corner of every screen while a signed-in player has no connection. A tap on it opens a message that says so;
/// where neither a game nor <see cref="OfflineChecker"/> tells of it, the message comes by itself.
/// </summary>
public sealed class OfflineWarningIndicator : Behaviour
{
    /// <summary>The path of a notice in one screen that already says that there is no connection.</summary>
    private const string OwnNotice = "UI Root/PanelInfo_Offline_New_ReturnUser/CASE OFFLINE";

    private static readonly KeptOne<OfflineWarningIndicator> _instance = new(() => Templates.Make<OfflineWarningIndicator>("Prefabs/Canvas_OfflineMessageBox")!);

    public float checkingInterval = 5;

    /// <summary>Everything; hidden while scenes change.</summary>
    public SceneObject containerObject;
    public Sprite warningIndicatorObj;
    public SceneObject offlineMessageBox;

    /// <summary>Copied behind the message while it is shown.</summary>
    public SceneObject blockerRef;
    public AudioSource clickAudioSource;
    public string[] sceneNameListForIndicatorOnTopLeft = [];
    public string[] sceneNameListForIndicatorOnPositionOne = [];
    public string[] sceneNameListForIndicatorOnPositionTwo = [];
    public string[] sceneNameListForIndicatorOnPositionThree = [];

    private SceneObject? blockerObject;

    public static OfflineWarningIndicator Instance => _instance.Value;

    protected override void OnCreated()
    {
        _instance.Keep(this);
        HideWarningIndicator();
        offlineMessageBox.Hide();
    }

    protected override void Start()
    {
        PlaceFor(SceneLoader.ActiveName);
        SceneTransition.Instance.OnTransitionStarted = OnSceneTransitionStarted;
        SceneTransition.Instance.OnTransitionEnded = OnSceneTransitionEnded;
        After(checkingInterval, CheckForInternetConnection);
    }

    protected override void OnSceneLoaded(string sceneName)
    {
        PlaceFor(sceneName);
        CheckForInternetConnection();
    }

    public void CheckForInternetConnection()
    {
        Cancel(CheckForInternetConnection);
        if (!NeedsConnection || GameSetting.isOnline || Finder.First<GameManager_Tolvik>() is { HasHelpButton: true })
            HideAll();
        else
            ShowWarningIndicator();
        After(checkingInterval, CheckForInternetConnection);
    }

    public void HideAll()
    {
        HideWarningIndicator();
        offlineMessageBox.Hide();
        HideBlocker();
    }

    public void ShowWarningIndicator()
    {
        if (warningIndicatorObj.Object.Active)
            return;
        warningIndicatorObj.Object.Show();
        var isInGame = Finder.First<GameManager_Tolvik>() is not null || Finder.First<SoundManager_Tolvik>() is not null;
        // The checker opens a box wherever one is needed.
        if (isInGame || Finder.First<OfflineChecker>() is not null || Finder.Named(OwnNotice) is not null)
            return;
        ShowBlocker();
        offlineMessageBox.Show();
    }

    public void HideWarningIndicator() => warningIndicatorObj.Object.Hide();

    public void ShowBlocker()
    {
        HideBlocker();
        blockerObject = blockerRef.Copy(Finder.First<InterfaceRoot>()?.Object);
        blockerObject.Show();
    }

    public void HideBlocker()
    {
        if (blockerObject.Exists())
            blockerObject.Destroy();
        blockerObject = null;
    }

    public void ShowContainerObject() => containerObject.Show();

    public void HideContainerObject() => containerObject.Hide();

    public void DelayToShowContainerObject() => After(0.1f, ShowContainerObject);

    public void ClickToShowMessage()
    {
        if (Finder.Named(OwnNotice) is not null)
            return;
        clickAudioSource.Play();
        ShowBlocker();
        offlineMessageBox.Show();
    }

    public void ClickToHideMessage()
    {
        clickAudioSource.Play();
        offlineMessageBox.Hide();
        HideBlocker();
    }

    public void OnSceneTransitionStarted()
    {
        GameLog.Debug("OnSceneTransitionStarted");
        HideContainerObject();
    }

    public void OnSceneTransitionEnded()
    {
        GameLog.Debug("OnSceneTransitionEnded");
        After(0.1f, ShowUnlessLoading);
    }

    private void ShowUnlessLoading()
    {
        if (Finder.Named("PanelLoading") is null)
            ShowContainerObject();
    }

    public void MoveIndicatorToTopLeft() => Move(-1, 45, -45, 256);

    public void MoveIndicatorToCustomizedPositionOne() => Move(1, -35, -225, 256);

    public void MoveIndicatorToCustomizedPositionTwo() => Move(1, -15, -15, 100);

    public void MoveIndicatorToCustomizedPositionThree() => Move(1, -440, -15, 100);

    public void MoveIndicatorToTopRight() => Move(1, -45, -45, 256);

    private void PlaceFor(string scene)
    {
        if (sceneNameListForIndicatorOnTopLeft.Contains(scene))
            MoveIndicatorToTopLeft();
        else if (sceneNameListForIndicatorOnPositionOne.Contains(scene))
            MoveIndicatorToCustomizedPositionOne();
        else if (sceneNameListForIndicatorOnPositionTwo.Contains(scene))
            MoveIndicatorToCustomizedPositionTwo();
        else if (sceneNameListForIndicatorOnPositionThree.Contains(scene))
            MoveIndicatorToCustomizedPositionThree();
        else if (Finder.First<GameManager_Tolvik>() is not null)
            Move(1, -193, -45, 100); // between score and pause button
        else if (Screen.Size.X > Screen.Size.Y)
            MoveIndicatorToCustomizedPositionThree(); // a film has a button in each corner
        else if (Finder.First<IPlaysOffline>() is not null)
            MoveIndicatorToCustomizedPositionTwo();
        else
            MoveIndicatorToTopRight();
    }

    /// <param name="side">−1 for the upper left corner, 1 for the upper right.</param>
    private void Move(int side, float x, float y, int size)
    {
        var corner = Screen.Size / 2;
        warningIndicatorObj.Pivot = new((side + 1) / 2f, 1);
        (warningIndicatorObj.Width, warningIndicatorObj.Height) = (size, size);
        warningIndicatorObj.Object.LocalPosition = new Vector3(side * corner.X + x, corner.Y + y, 0);
    }
}
