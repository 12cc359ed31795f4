/*
 * Keeps the child's progress and runs the quest panel on the map. The progress is static, so it
 * outlives the scene, and other screens change it through the SetUp methods. Start closes the
 * panel and picks ship and exit button by the progress. Opening the panel makes Update ring the
 * alarm, a tap on the alarm brings the board, and accepting there opens the quest game.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Menus;

/// <summary>
/// The quest: an alarm rings, a board offers a game, and each such game brings the child a level further. How far it has come
/// is known until the program ends.
/// </summary>
public sealed class Quest_Prototype_QV : Behaviour
{
    private sealed class Progress
    {
        /// <summary>
        /// A new quest begins at level 1, with no games played, at place 0 of the path, where the
        /// ship stands.
        /// </summary>
        public int Level = 1, Games, Place;
        public bool HasNewZone;
    }

    private const float RingEvery = 1.5f;

    private static readonly Shared<Progress> Kept = new(() => new());

    public string planetMenuSceneName = GameSetting.SceneOfMenu, questGameSceneName, endSceneName;
    public SceneObject loadingPanel, questPanel, alarmParent, questBoardParent, defaultShipObject, upgradedShipObject;

    /// <summary>Leads to the quest's end, with the upgraded ship.</summary>
    public SceneObject exitTriggerButtonObject;

    public AudioSource alarmAudioSource;

    /// <summary>Says what the board offers.</summary>
    public AudioClip? boardClip;

    private bool isPlayRingAudio;
    private float ringAudioCountdown;

    /// <summary>From 1 on; with 4 the quest has reached its end.</summary>
    public static int currentUserLevel => Kept.Value.Level;

    /// <summary>Quest games whose chest was opened.</summary>
    public static int currentGamePlayed => Kept.Value.Games;

    /// <summary>The place on the path where the child last stood.</summary>
    public static int currentCharLocationIndex => Kept.Value.Place;

    public static bool currentIsUnlockNewZone => Kept.Value.HasNewZone;

    public static void SetUpUserLevel(int level)
    {
        Kept.Value.Level = level;
        GameLog.Debug($"currentUserLevel:{level}");
    }

    public static void SetUpGamePlayed(int games)
    {
        Kept.Value.Games = games;
        GameLog.Debug($"currentGamePlayed:{games}");
    }

    public static void SetUpCharPathNodeIndex(int place)
    {
        Kept.Value.Place = place;
        GameLog.Debug($"currentCharLocationIndex: {place}");
    }

    public static void SetUpIsUnlockNewZone(bool isUnlocked)
    {
        Kept.Value.HasNewZone = isUnlocked;
        GameLog.Debug($"currentIsUnlockNewZone: {isUnlocked}");
    }

    public static void ResetNavigator()
    {
        // A fresh object resets level, games, place and zone at once.
        Kept.Value = new();
        GameLog.Debug("reset navigator data");
    }

    public void OnOffQuestPanel(bool in_isOn)
    {
        // Comes first for both directions, so a closed panel can't go on ringing and a new opening
        // starts its ringing afresh.
        StopRinging();
        if (!in_isOn)
        {
            // Set to 0 without delay, so that the alarm grows from nothing when the panel is
            // opened again.
            foreach (var part in (SceneObject[])[questPanel, alarmParent, questBoardParent])
                part.ScaleTo(0, 0);
            questPanel.Hide();
            return;
        }
        questPanel.Show();
        questPanel.ScaleTo(1, 0.1f);
        questBoardParent.ScaleTo(0, 0);
        alarmParent.ScaleTo(1, 0.3f, Ease.BounceIn);
        (isPlayRingAudio, ringAudioCountdown) = (true, 0);
    }

    public void OnClickQuestAlarmButton()
    {
        // While the alarm shrinks it can still be tapped; a second tap must not start the board
        // and its voice again.
        if (!isPlayRingAudio)
            return;
        StopRinging();
        alarmParent.ScaleTo(0, 0.1f);
        questBoardParent.ScaleTo(1, 0.3f, Ease.BounceIn);
        // The voice uses the alarm's own source, so it has to come after StopRinging, which would
        // cut it off.
        alarmAudioSource.PlayOneShot(boardClip);
    }

    public void OnClickAcceptQuestButton()
    {
        // The place is noted before the scene is left.
        Prototype_Data.LeaveForGame(currentCharLocationIndex);
        OlderMenu.Open(questGameSceneName, GameSetup.GameGrade.KINDERGARTEN, loadingPanel);
    }

    public void OnClickBackSpaceButton() => SceneLoader.Load(planetMenuSceneName);

    public void OnClickEndSceneButton() => SceneLoader.Load(endSceneName);

    /// <summary>For development: the last quest but one is done.</summary>
    public void OnClickTestQuestButton()
    {
        // Level 3 with 2 games is just short of both limits in Start, so the plain ship still
        // stands there after the reload.
        SetUpUserLevel(3);
        SetUpGamePlayed(2);
        SceneLoader.Reload();
    }

    protected override void Start()
    {
        loadingPanel.Hide();
        OnOffQuestPanel(false);
        GameLog.Debug($"current level: {currentUserLevel}, game played: {currentGamePlayed}, current location index: {currentCharLocationIndex}");
        // Either is enough: level 4 or a third game played.
        var isUpgraded = currentUserLevel > 3 || currentGamePlayed > 2;
        (defaultShipObject.Active, upgradedShipObject.Active, exitTriggerButtonObject.Active) = (!isUpgraded, isUpgraded, isUpgraded);
    }

    protected override void Update()
    {
        // The time runs only while the alarm rings. Opening sets it to 0, so the first ring comes
        // with the next update and the others 1.5 s apart.
        if (!isPlayRingAudio || (ringAudioCountdown -= GameClock.FrameTime) > 0)
            return;
        alarmAudioSource.Play();
        ringAudioCountdown = RingEvery;
    }

    private void StopRinging()
    {
        isPlayRingAudio = false;
        alarmAudioSource.Stop();
    }
}
