using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Hub;

/// <summary>A new child chooses grade, picture and nickname, one step at a time, and says yes to them.</summary>
public sealed partial class AvatarSelection_Manager : Behaviour
{
    /// <summary>0 asks for all three, 1 for no nickname, 2 and more for the picture alone.</summary>
    public int intScriptVersion;
    public SceneObject groupGradeSelection, groupAvatarSelection, groupNicknameSelection;

    /// <summary>The choice is on its way, and nothing is heard.</summary>
    [NotCopied] public bool isTransitioning;

    private bool tappedButton1, tappedButton2, tappedButton3, tappedButtonBack;

    private bool AsksForGrade => intScriptVersion < 2;

    private bool AsksForNickname => intScriptVersion == 0;

    /// <summary>Next. It stays where it is, and a double tap passes over no step.</summary>
    public void TapButton1() => tappedButton1 |= !Pointer.TapsAgain();

    /// <summary>Left, the die or no.</summary>
    public void TapButton2() => tappedButton2 = true;

    /// <summary>Right or yes.</summary>
    public void TapButton3() => tappedButton3 = true;

    public void ButtonTappedBack() => tappedButtonBack |= !Pointer.TapsAgain();

    protected override void Start()
    {
        panelGradeDisplayPosInit = panelGradeDisplay.Object.LocalPosition;
        FillWheel(scrollViewNicknameInput1, nameArr1);
        FillWheel(scrollViewNicknameInput2, nameArr2);
        AskForOwnGrade();
        StartRoutine(AsksForGrade ? RunGradeStep() : RunAvatarStep());
    }

    protected override void Update()
    {
        EaseGradePanel();
        DressPreview();
    }

    private static bool Takes(ref bool tapped, Key key)
    {
        var isAsked = tapped || Keys.Pressed(key);
        tapped = false;
        return isAsked;
    }

    private void ClearTaps() => tappedButton1 = tappedButton2 = tappedButton3 = tappedButtonBack = false;

    private static void Enter(SceneObject step)
    {
        step.Show();
        foreach (var tween in step.All<Tween>())
            tween.Forward();
    }

    private void Leave(SceneObject step, IEnumerator<Wait> next)
    {
        foreach (var tween in step.All<Tween>())
            tween.Reverse();
        StartRoutine(next);
    }

    private static void GoToLogin() => SceneTransition.Instance.LoadScene(GameUtilTolv.SceneConfirmationCode);

    private static void ReportPush(string button, string step) => Report($"AVATAR MENU: Pushed {button} button in {step}.");

    private static void Report(string name)
    {
        SocialSdkManager.Instance?.LogEvent(name);
        MobileServicesManager.Instance?.LogEvent(name);
    }
}
