namespace Tolvik.Game.Startup;

/// <summary>How the kindergarten edition changes scenes.</summary>
public static class SceneTransitionV4
{
    public static void SceneLoad(string sceneName, int transitionType) => SceneTransition.Instance.LoadScene(sceneName);
}
