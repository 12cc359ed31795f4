using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

/// <summary>Before a race: the child picks the size of the teams, waits for the other racers, and starts.</summary>
public sealed class P00PanelSelection : Behaviour
{
    private const int InFront = 20;

    /// <summary>One, two and three in a team; so are the captions and backgrounds.</summary>
    public SceneObject[] btnVersusArr, lblVersusArr;
    public KeepRotateScript[] bgMatchingArr;
    public SceneObject question, lblMatching, lblReady, panelGame, panelSelection;
    public AudioSource sounds;
    public AudioClip s_Spin, s_Done;
    public GameManagerP00_Vertical gm;

    /// <summary>The child steps into the turning rings.</summary>
    public TolvikMulti_ZivoreroParts racer;

    /// <summary>Empty until one is made.</summary>
    [NotCopied] public string choice = "";

    public bool IsStarted { get; private set; }

    public void selectOneVsOne() => Choose(1, "OneVsOne");

    public void selectTwoVsTwo() => Choose(2, "TwoVsTwo");

    public void selectThreeVsThree() => Choose(3, "ThreeVsThree");

    /// <summary>The race can begin.</summary>
    public void returnedGET()
    {
        sounds.Stop();
        sounds.PlayOneShot(s_Done);
        foreach (var background in bgMatchingArr)
            background.on = true;
        lblMatching.Hide();
        lblReady.Show();
    }

    public void startTheGame()
    {
        if (IsStarted)
            return;
        IsStarted = true;
        StartRoutine(RunStart());
    }

    private void Choose(int teamSize, string mode)
    {
        if (choice != "")
            return;
        choice = mode;
        gm.setNumberOfPlayers(teamSize);
        gm.gameType = $"{teamSize * 2}";
        btnVersusArr[teamSize - 1].Get<Panel>().Depth = InFront;
        bgMatchingArr[teamSize - 1].Object.Get<Panel>().Depth = InFront;
        foreach (var (i, caption) in lblVersusArr.Index())
            caption.Active = i == teamSize - 1;
        StartRoutine(RunVersus());
    }

    private IEnumerator<Wait> RunVersus()
    {
        Bridges.Report("engine analytics", "MultiPlayerMode", ("mode", choice));
        question.Hide();
        foreach (var button in btnVersusArr)
            button.MoveTo(0, 0, 0.2f);
        racer.Object.MoveTo(0, -210, 0.5f, Ease.InOut);
        yield return 0.5f;
        sounds.Play(s_Spin);
        lblMatching.Show();
        foreach (var button in btnVersusArr)
            button.Hide();
        foreach (var background in bgMatchingArr)
            background.Object.Show();
        gm.GETQuestion();
    }

    private IEnumerator<Wait> RunStart()
    {
        foreach (var background in bgMatchingArr)
            background.isFly = true;
        racer.figure.Play(TolvikMulti_ZivoreroParts.Joy);
        yield return 1;
        panelGame.Show();
        gm.startGame();
        panelSelection.Hide();
    }
}
