using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>
/// How the kindergarten edition changes scenes: behind the player's own ship on its flight, or behind a circle that closes
/// and opens. There is one, made on first use and kept across scenes.
/// </summary>
public sealed class SceneTransitionV4 : Behaviour
{
    /// <summary>Every other type is the ship.</summary>
    public const int CircleType = 1;

    private static readonly KeptOne<SceneTransitionV4> _transition = new(() => Templates.Make<SceneTransitionV4>("SceneTransitionV4")!);
    private static readonly Shared<bool> Covers = new(() => false);

    public Camera cameraTransition;
    public bool saveDataOnLoadingNewScene = true;

    /// <summary>The ship's states before and after the load, and the seconds that each is given.</summary>
    public string[] stringAnimationClipName = [];
    public float[] floatAnimationClipPauseDuration = [3, 3];

    /// <summary>One for each type of ship.</summary>
    public SceneObject[] objectShipType = [];

    public Animator? animatorTransitionShip;
    public Animator animatorTransitionCircle;

    public static SceneTransitionV4 transition => _transition.Value;

    /// <summary>The ship or the circle is on the screen. A scene runs behind them for seconds before it is seen.</summary>
    public static bool IsCovering => Covers.Value;

    public static void SceneLoad(string sceneName, int transitionType) => transition._SceneLoad(sceneName, transitionType);

    public void _SceneLoad(string sceneName, int transitionType)
    {
        if (!animatorTransitionShip.Exists())
        {
            GameLog.Warning("WARNING: Animation component not present. Loading the scene without animation...");
            SceneLoader.Load(sceneName);
            return;
        }
        if (saveDataOnLoadingNewScene)
            GameSystemDataManagement.Save();
        StartRoutine(cSceneLoad(sceneName, transitionType));
    }

    public void ChangeToShip(int id)
    {
        if (id >= objectShipType.Length)
        {
            GameLog.Debug($"Failed to change loading screen ship to ID {id} (is equal or more than {objectShipType.Length}).");
            return;
        }
        GameLog.Debug($"Change loading screen ship to ID {id}.");
        for (var i = 0; i < objectShipType.Length; i++)
            objectShipType[i].Active = i == id;
    }

    public void AnimateClip(int id)
    {
        if (id < stringAnimationClipName.Length)
            animatorTransitionShip?.Play(stringAnimationClipName[id]);
    }

    protected override void OnCreated()
    {
        cameraTransition.Object.Hide();
        animatorTransitionShip?.Object.Hide();
        animatorTransitionCircle.Object.Hide();
        _transition.Keep(this);
    }

    private IEnumerator<Wait> cSceneLoad(string sceneName, int transitionType)
    {
        yield return Wait.Frame;
        var isCircle = transitionType == CircleType;
        if (!isCircle)
            ChangeToShip(GameSystemDataManagement_Data.data.playerShipType);
        var picture = (isCircle ? animatorTransitionCircle : animatorTransitionShip!).Object;
        cameraTransition.Object.Show();
        picture.Show();
        Covers.Value = true;
        yield return Wait.Frame;
        yield return Wait.For(isCircle ? RunCircle("IntoScene_Close") : RunShip(0));
        yield return SceneTransition.LoadOrGoBack(sceneName);
        yield return Wait.For(isCircle ? RunCircle("IntoScene_Open") : RunShip(1));
        cameraTransition.Object.Hide();
        picture.Hide();
        Covers.Value = false;
    }

    private IEnumerator<Wait> RunShip(int step)
    {
        AnimateClip(step);
        if (step < floatAnimationClipPauseDuration.Length)
            yield return floatAnimationClipPauseDuration[step];
    }

    private IEnumerator<Wait> RunCircle(string state)
    {
        animatorTransitionCircle.Play(state);
        yield return 1;
    }
}
