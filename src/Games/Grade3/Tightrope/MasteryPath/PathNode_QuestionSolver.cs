using Tolvik.Engine;
using Tolvik.Game.Menus;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>A place on the mastery path's map. Some lead to a lesson or a game, some will one day.</summary>
public sealed class PathNode_QuestionSolver : SignOnPath
{
    public Navigator_QuestionSolver navigatorScript;

    /// <summary>It looks like a game, and opens nothing.</summary>
    public bool isPlaceHolder;

    public bool HasSign => isGame || isPlaceHolder;

    protected override AudioSource Voice => navigatorScript.audioSource;

    public void OnClickGameButton() => navigatorScript.MoveToSelectedGame(pathIndex);

    public void OnClickPlayButton() => SceneLoader.Load(linkedGameSceneName);

    protected override void Start()
    {
        if (!HasSign)
            return;
        unlockedParticle?.Hide();
        OnOffDescriptionPanel(false);
    }
}
