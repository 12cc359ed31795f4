using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

/// <summary>What the stage that the child has reached is about and how well it went; its button starts the game.</summary>
public sealed class PanelStageDetailScript : Behaviour
{
    private const float Aside = 200;

    public Label lblDesc, lblSkillPercentage;
    public Sprite progressSkill;

    /// <summary>The piece that the stage has brought.</summary>
    public SceneObject imgJigsawOn;

    /// <summary>The bubble's point, and its body.</summary>
    public SceneObject imgPointer, rootPoint;
    public SceneObject btnPlay;

    [NotCopied] public string loadSceneName = "";
    [NotCopied] public AudioClip? s_LetsGo;

    public void setData(string stageDesc, float skillPercentage, bool isPassed, string gameSceneName, bool isIconOnRightSideOfScreen, AudioClip? soundLetsGo)
    {
        if (isIconOnRightSideOfScreen)
            setRight();
        else
            setLeft();
        loadSceneName = gameSceneName;
        lblDesc.Text = GameSetting.GetLocalizedString(stageDesc);
        lblSkillPercentage.Text = $"{skillPercentage * 100:0}%";
        progressSkill.FillAmount = skillPercentage;
        s_LetsGo = soundLetsGo;
        imgJigsawOn.Active = isPassed;
    }

    public void setLeft() => Place(Aside);

    public void setRight() => Place(-Aside);

    /// <summary>The game; all its ways out lead back to this map.</summary>
    public void loadScene()
    {
        DataManager.OpenGameFrom(SceneLoader.ActiveName);
        btnPlay.Get<BoxCollider>().Enabled = false;
        var voice = Object.Need<AudioSource>();
        voice.Stop();
        if (s_LetsGo is not null)
            voice.PlayOneShot(s_LetsGo);
        SceneTransitionV4.SceneLoad(loadSceneName, SceneTransitionV4.CircleType);
    }

    /// <summary>The body towards the middle of the screen, the point the other way.</summary>
    private void Place(float body)
    {
        rootPoint.LocalPosition = new(body, rootPoint.Y, 0);
        imgPointer.LocalPosition = new(-body, imgPointer.Y, 0);
    }
}
