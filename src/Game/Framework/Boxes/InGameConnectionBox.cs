using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>
/// Stands over a game that has lost the service. It closes by itself once the device is online again, and after a while it
/// lets the child log out. Everything in it runs on real time, since the game beneath is paused.
/// </summary>
public abstract class InGameConnectionBox : Behaviour
{
    private const int SecondsBeforeLogOut = 10;

    public AudioClip? clickingSound;
    public Button logOutButton;
    public Label logOutButtonLabel;

    /// <summary>Seconds.</summary>
    public float internetCheckingInterval = 2;

    /// <summary>Called once, just before the box is gone.</summary>
    [NotCopied] public Action? onCloseCallback;
    [NotCopied] public AudioSource thisAudioSource;

    private bool isClosing;

    protected override void OnCreated()
    {
        thisAudioSource = Object.Need<AudioSource>().AsEffect();
        logOutButton.Enabled = false;
    }

    protected void Open(bool checksConnection)
    {
        Object.ScaleTo(1, 0.1f, Ease.In);
        if (checksConnection)
            StartTimerToCheckInternetConnection();
        StartRoutine(RunLogOutButtonTimer());
    }

    public void StartTimerToCheckInternetConnection() => StartRoutine(CheckForInternetConnection());

    private IEnumerator<Wait> CheckForInternetConnection()
    {
        do
            yield return Wait.RealSeconds(internetCheckingInterval);
        while (!GameSetting.isOnline);
        CloseThis();
    }

    private IEnumerator<Wait> RunLogOutButtonTimer()
    {
        yield return Wait.Frame;
        logOutButton.Enabled = false;
        var caption = GameSetting.GetLocalizedString("Log-out");
        for (var left = SecondsBeforeLogOut; left > 0; left--)
        {
            logOutButtonLabel.Text = $"{caption} ({left})";
            yield return Wait.RealSeconds(1);
        }
        logOutButtonLabel.Text = caption;
        logOutButton.Enabled = true;
    }

    public void ClickToReconnectToInternet()
    {
        thisAudioSource.PlayOneShot(clickingSound);
        if (GameSetting.isOnline)
            CloseThis();
    }

    public void ClickToLogout()
    {
        thisAudioSource.PlayOneShot(clickingSound);
        GameUtilTolv.CreateAllBlocker(Object);
        GameClock.Scale = 1;
        BackButtonScript.isEnablePauseMenu = false;
        TotalPlayTimeCounter.Instance?.StopTimer();
        SceneTransition.Instance.LoadScene(GameSetting.SceneOfStart);
    }

    public void CloseThis()
    {
        if (isClosing)
            return;
        isClosing = true;
        Object.ScaleTo(0, 0.1f, Ease.Out);
        StartRoutine(RunClosingThis());
    }

    private IEnumerator<Wait> RunClosingThis()
    {
        yield return Wait.RealSeconds(0.1f);
        DestroyThis();
    }

    public void DestroyThis()
    {
        onCloseCallback?.Invoke();
        onCloseCallback = null;
        Object.Destroy();
    }
}
