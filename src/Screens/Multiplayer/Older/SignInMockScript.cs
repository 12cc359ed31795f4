using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Hub;

namespace Tolvik.Screens.Multiplayer;

/// <summary>Pages that look like signing in. Nothing is checked, kept or sent.</summary>
public sealed class SignInMockScript : Behaviour
{
    public SceneObject[] mocksignin;
    public SceneObject loadinganim;

    private int i;

    /// <summary>The last page stays.</summary>
    public void nextmocksignin()
    {
        if (i == mocksignin.Length - 1)
            return;
        mocksignin[i].Hide();
        mocksignin[++i].Show();
    }

    public void loadgame()
    {
        if (!loadinganim.Active)
            StartRoutine(RunLoading());
    }

    private IEnumerator<Wait> RunLoading()
    {
        loadinganim.Show();
        yield return 1;
        SceneTransition.LoadOrGoBack(CustomizeZivoreroScript.Scene);
    }
}
