using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Menus;

/// <summary>A place on the quest map's path.</summary>
public sealed class PathNode_QV : SignOnPath
{
    public Navigator navigatorScript;

    protected override AudioSource Voice => navigatorScript.audioSource;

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
}
