using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>A place on the mastery path's map. Some lead to a lesson or a game, some will one day.</summary>
public sealed class PathNode_QuestionSolver : SignOnPath
{
    /// <summary>It looks like a game, and opens nothing.</summary>
    public bool isPlaceHolder;

    public override bool HasSign => isGame || isPlaceHolder;

    /// <summary>The game plays at the map's own level, and leads back here.</summary>
    public override void OnClickPlayButton()
    {
        ChosenDifficulty.ChooseNone();
        DataManager.OpenGameFrom(SceneLoader.ActiveName);
        SceneLoader.Load(linkedGameSceneName);
    }
}
