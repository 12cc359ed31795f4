using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>A dial that empties while a question waits, with a ticking sound, and tells its game when time is up.</summary>
public sealed class RadialCountdownTimer : Behaviour
{
    public enum TimerState { IDLE, RUNNING, PAUSED, EXPIRED }

    private static readonly Color Half = 0xDBC92D, Last = 0xDB2D3F;

    public Sprite fillerSprite;
    public AudioClip? timerSound, timesUpSound;

    [NotCopied] public bool isTimerSetUp, isReadyToProceed;
    [NotCopied] public TimerState currentTimerState;

    /// <summary>Seconds.</summary>
    [NotCopied] public float totalTime, remainingTime;
    [NotCopied] public Color fillerSpriteOriginalColor;
    [NotCopied] public AudioSource? thisAudioSource;
    [NotCopied] public Tween[] thisTweeners = [];

    /// <summary>Called once when the time has run out.</summary>
    [NotCopied] public Action? onTimerExpired;

    protected override void OnCreated()
    {
        fillerSpriteOriginalColor = fillerSprite.Color;
        thisAudioSource = Object.Find<AudioSource>();
        if (thisAudioSource is null)
        {
            thisAudioSource = Object.Add<AudioSource>().AsEffect();
            thisAudioSource.Volume = 0.7f;
        }
        thisTweeners = [.. Object.AllInChildren<Tween>(hiddenToo: true)];
        isReadyToProceed = true;
    }

    public void SetUp(float totalTime)
    {
        this.totalTime = remainingTime = totalTime;
        Redraw();
        isTimerSetUp = true;
    }

    public void StartTimer()
    {
        currentTimerState = TimerState.RUNNING;
        PlayTimerSound();
    }

    /// <summary>The ticking alone, until <see cref="StopCurrentSound"/>.</summary>
    public void PlayTimerSound() => PlayInLoop(timerSound);

    public void StopTimer()
    {
        currentTimerState = TimerState.PAUSED;
        StopCurrentSound();
    }

    public void ResetTimer()
    {
        remainingTime = totalTime;
        Redraw();
        foreach (var tween in thisTweeners)
            tween.Reset();
    }

    public void StopCurrentSound() => thisAudioSource?.Stop();

    public bool IsRunning() => currentTimerState == TimerState.RUNNING;

    protected override void Update()
    {
        if (!isTimerSetUp || !isReadyToProceed || !IsRunning())
            return;
        remainingTime -= GameClock.FrameTime;
        if (remainingTime > 0)
        {
            Redraw();
            return;
        }
        currentTimerState = TimerState.EXPIRED;
        PlayInLoop(timesUpSound);
        foreach (var tween in thisTweeners)
            tween.Forward();
        fillerSprite.FillAmount = 0;
        onTimerExpired?.Invoke();
    }

    private void Redraw()
    {
        var left = totalTime > 0 ? remainingTime / totalTime : 0;
        fillerSprite.FillAmount = left;
        if (left >= 0.5f)
            fillerSprite.Color = fillerSpriteOriginalColor;
        else if (left != 0.2f)
            fillerSprite.Color = left > 0.2f ? Half : Last;
    }

    private void PlayInLoop(AudioClip? clip)
    {
        if (thisAudioSource is not { } source)
            return;
        source.Loop = true;
        source.Play(clip);
    }
}
