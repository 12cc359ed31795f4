using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>Something beside the path that calls the child to it, and opens a panel there.</summary>
public sealed class PathNode : Behaviour, IPressed
{
    public Navigator nav;
    public SceneObject enterGamePanel, titleText;

    /// <summary>Says the title.</summary>
    public AudioClip? clip;

    /// <summary>Where its panel leads, if it is a level.</summary>
    public string gameLevelName = "";

    public bool isLevel, isStation = true;

    /// <summary>Its place on the path.</summary>
    public int index;

    public void OnPress(bool isPressed)
    {
        if (!isPressed)
            return;
        nav.audioSource.Stop();
        if (isStation)
            nav.MoveToSelectedGame(index);
        else
            nav.OffAllGameDescriptionPanels();
    }

    public void OpenUpPanel() => StartRoutine(OpenPanel());

    public void Close() => (enterGamePanel.Active, titleText.Active) = (false, true);

    public void EnterLevel()
    {
        if (isLevel)
            SceneLoader.Load(gameLevelName);
    }

    protected override void Start() => Close();

    private IEnumerator<Wait> OpenPanel()
    {
        (titleText.Active, enterGamePanel.Active) = (false, true);
        yield return nav.audioSource.PlayOneShot(clip);
    }
}
