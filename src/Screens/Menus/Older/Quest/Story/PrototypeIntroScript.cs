using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Menus;

/// <summary>Plays the quest's story, and then opens the map.</summary>
public sealed class PrototypeIntroScript : Behaviour, IPlaysOffline
{
    public const string Story = "Scene01";
    public const float Length = 13.7f;

    public Animator introPanel;
    public string nextSceneString;

    protected override void Start() => StartRoutine(RunIntro());

    private IEnumerator<Wait> RunIntro()
    {
        GameLog.Debug("start intro story");
        introPanel.Play(Story, 0);
        yield return Length;
        SceneLoader.Load(nextSceneString);
    }
}

/// <summary>The quest's end, and the way back to its beginning.</summary>
public sealed class EndGame : Behaviour, IPlaysOffline
{
    public string levelName;

    public void GoToStart()
    {
        if (Prototype_Data.instance is { } notes)
            (notes.isResumeFromGame, notes.currentIndex) = (false, 0);
        Quest_Prototype_QV.ResetNavigator();
        SceneLoader.Load(levelName);
    }
}
