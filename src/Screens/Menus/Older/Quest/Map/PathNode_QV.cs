/*
 * Passes this place's index to Prototype_Data before it opens the linked game, with the
 * navigator's loading panel for the wait.
 */
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Menus;

/// <summary>A place on the quest map's path.</summary>
public sealed class PathNode_QV : SignOnPath
{
    public override void OnClickPlayButton()
    {
        Prototype_Data.LeaveForGame(pathIndex);
        OlderMenu.Open(linkedGameSceneName, GameSetup.GameGrade.KINDERGARTEN, ((Navigator)navigatorScript).loadingPanel);
    }
}
