using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>
/// Plays one clip with spoken lines as a video player would: play, pause, fast forwards, back, from the start. The clip runs
/// at the pace of one number of its animator; its events call for the lines by number.
/// </summary>
public sealed class AnimationController_Tolvik : Behaviour
{
    private static readonly Shared<AnimationController_Tolvik?> _instance = new(() => null);

    public Animator m_Animator;

    /// <summary>Its name is also that of the state that plays it.</summary>
    public AnimationClip m_AnimationClip;

    /// <summary>The animator's number that paces the state.</summary>
    public string m_animationMultiplierName = "Speed";

    /// <summary>Its children speak one line each.</summary>
    public SceneObject? m_voicePack;
    public float fastForwardSpeed = 5, rewindSpeed = 5, playingSpeed = 1;
    public Button playButton, pauseButton, fastForwardButton, rewindButton, resetButton;
    public Button? closeButton;

    [NotCopied] public bool isRewind;
    [NotCopied] public List<AudioSource> audioSourceList = [];

    public static AnimationController_Tolvik? Instance => _instance.Value ??= Finder.First<AnimationController_Tolvik>();

    protected override void OnCreated()
    {
        if (_instance.Value is null)
            _instance.Value = this;
        else if (_instance.Value != this)
            Object.Destroy();
    }

    protected override void Start()
    {
        playButton.Object.Hide();
        resetButton.Object.Hide();
        if (m_voicePack is not null)
            audioSourceList.AddRange(m_voicePack.AllInChildren<AudioSource>(hiddenToo: true));
        else
            GameLog.Debug("Not able to find voice package");
        GameLog.Debug("Animator: " + m_Animator);
        GameLog.Debug("AnimationClip: " + m_AnimationClip.Name);
        GameLog.Debug("Animator Speed: " + m_Animator.Speed);
        m_Animator.Play(m_AnimationClip.Name);
    }

    protected override void Update()
    {
        var time = m_Animator.NormalizedTime;
        if (isRewind && time < 0.005f)
        {
            SetSpeed(0);
            isRewind = false;
        }
        if (time <= 1)
            return;
        resetButton.Object.Show();
        SetSpeed(0);
    }

    public void playAnimation()
    {
        isRewind = false;
        foreach (var voice in audioSourceList)
        {
            voice.Enabled = true;
            voice.Unpause();
        }
        Go(1);
    }

    public void pauseAnimation()
    {
        isRewind = false;
        foreach (var voice in audioSourceList)
            voice.Pause();
        Go(0);
    }

    public void fastForwardAnimation()
    {
        EnableVoices(false);
        Go(fastForwardSpeed);
    }

    public void rewindAnimation()
    {
        isRewind = true;
        EnableVoices(false);
        Go(-rewindSpeed);
    }

    public void resetAnimation() => StartRoutine(RunReplay());

    private IEnumerator<Wait> RunReplay()
    {
        EnableVoices(true);
        m_Animator.Play(m_AnimationClip.Name, 0);
        yield return Wait.Until(() => m_Animator.NormalizedTime == 0);
        Go(1);
        resetButton.Object.Hide();
        fastForwardButton.Object.Show();
        rewindButton.Object.Show();
    }

    /// <summary>Lines are silent while the clip runs fast or backwards.</summary>
    public void playAudioSource(int index)
    {
        if (index >= 0 && index < audioSourceList.Count && audioSourceList[index].ActiveAndEnabled)
            audioSourceList[index].Play();
    }

    private void EnableVoices(bool on)
    {
        foreach (var voice in audioSourceList)
            voice.Enabled = on;
    }

    /// <summary>The pause button is offered only while the clip runs at its own pace.</summary>
    private void Go(float speed)
    {
        SetSpeed(speed);
        pauseButton.Object.Active = speed == 1;
        playButton.Object.Active = speed != 1;
    }

    private void SetSpeed(float speed) => m_Animator.Set(m_animationMultiplierName, speed);
}
