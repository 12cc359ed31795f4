using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Menus;

/// <summary>A place on the quest map's path. Some have a game, with all that belongs to its sign.</summary>
public sealed class PathNode_QV : Behaviour
{
    private static readonly Color Grey = 0x8C8FA8;

    public Navigator navigatorScript;
    public int pathIndex, zoneIndex = 1;
    public bool isLockedZone, isLocked, isGame;

    /// <summary>Takes the taps.</summary>
    public SceneObject? containerObject;
    public SceneObject? gameDescriptionPanel, playButtonObject, unlockedParticle, lockSpriteObject;
    public Sprite? gameBGSpriteClass;
    public string linkedGameSceneName = "";
    public AudioClip? descriptionAudio;

    private Routine? panelRoutine;

    public void OnOffDescriptionPanel(bool in_isOn)
    {
        panelRoutine?.Stop();
        gameDescriptionPanel?.Show();
        if (in_isOn)
        {
            panelRoutine = StartRoutine(RunDescription());
            return;
        }
        gameDescriptionPanel?.ScaleTo(0, 0.1f);
        playButtonObject?.ScaleTo(0, 0.1f);
    }

    public void SetIsLocked(bool in_isLocked)
    {
        isLocked = in_isLocked;
        lockSpriteObject?.Show();
        lockSpriteObject?.ScaleTo(in_isLocked ? 1 : 0, 0);
        gameBGSpriteClass?.Color = in_isLocked ? Grey : Color.White;
    }

    /// <summary>In a locked zone nothing can be tapped.</summary>
    public void SetIsLockedZone(int in_zoneIndex, bool in_isLockedZone)
    {
        isLockedZone = in_isLockedZone;
        if (in_zoneIndex == zoneIndex)
            containerObject?.Find<Collider>()?.Enabled = !in_isLockedZone;
    }

    public void PlayUnlockedAnimation() => StartRoutine(RunUnlocking());

    public void OnClickGameButton() => navigatorScript.MoveToSelectedGame(pathIndex);

    public void OnClickPlayButton()
    {
        Prototype_Data.LeaveForGame(pathIndex);
        OlderMenu.Open(linkedGameSceneName, GameSetup.GameGrade.KINDERGARTEN, navigatorScript.loadingPanel);
    }

    protected override void Start()
    {
        if (!isGame)
            return;
        unlockedParticle?.Hide();
        OnOffDescriptionPanel(false);
    }

    private IEnumerator<Wait> RunDescription()
    {
        gameDescriptionPanel?.ScaleTo(1, 0.2f);
        yield return 0.2f;
        if (descriptionAudio is not null)
            navigatorScript.audioSource.PlayOneShot(descriptionAudio);
        if (!isLocked)
            playButtonObject?.ScaleTo(1, 0.1f);
    }

    private IEnumerator<Wait> RunUnlocking()
    {
        isLockedZone = isLocked = false;
        lockSpriteObject?.ScaleTo(0, 0.3f, Ease.BounceOut);
        gameBGSpriteClass?.Object.ColorTo(Color.White, 0.3f);
        yield return 0.5f;
        unlockedParticle?.Replay();
        yield return 2;
        unlockedParticle?.Hide();
    }
}
