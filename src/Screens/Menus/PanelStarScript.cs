using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>The stars that a planet's button has earned in the first planet menu.</summary>
public sealed class PanelStarScript : Behaviour
{
    public SceneObject[] starArr = [];
    public string planetID = "";

    /// <summary>Lights the first so many; the others stay as they are.</summary>
    public void setStar(int star)
    {
        for (var i = 0; i < star && i < starArr.Length; i++)
            starArr[i].Show();
    }

    public IEnumerator<Wait> anim(int star)
    {
        yield return 0.2f;
        setStar(star);
    }

    protected override void OnCreated()
    {
        foreach (var star in starArr)
            star.Hide();
    }
}
