using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>Types a text letter by letter, or takes it back: by its own clock, until a film says how far it has come.</summary>
public sealed class TypingEffectAnimation : Behaviour
{
    public Label label;
    public string text = "";
    public float duration;

    private bool isPlaying;
    private int count;
    private float waitDuration;

    public bool IsPause { get; set; }

    public bool IsRewind { get; set; }

    public float SpeedMultiplier
    {
        get => Math.Max(field, 1);
        set => field = Math.Abs(value);
    }

    public static string GetPartialStringByLength(string text, int length) => text[..Math.Clamp(length, 0, text.Length)];

    public void PlayTyping() => StartRoutine(RunTyping());

    public void ChangeRewind() => IsRewind = !IsRewind;

    /// <summary>Stops the typing and shows this share of the text, from 0 to 1.</summary>
    public void ShowShare(float share)
    {
        isPlaying = false;
        count = (int)MathF.Round(share * text.Length);
        if (label.Text.Length != count)
            label.Text = GetPartialStringByLength(text, count);
    }

    protected override void OnEnabled()
    {
        isPlaying = true;
        PlayTyping();
    }

    protected override void OnDisabled()
    {
        (isPlaying, count) = (false, 0);
        StopAllRoutines();
    }

    private IEnumerator<Wait> RunTyping()
    {
        count = IsRewind ? text.Length : 0;
        label.Text = GetPartialStringByLength(text, count);
        var waited = 0f;
        while (isPlaying && text.Length > 0)
        {
            if (count < 0 || count > text.Length)
            {
                ShowShare(count < 0 ? 0 : 1);
                yield break;
            }
            waited += IsPause ? 0 : GameClock.FrameTime;
            waitDuration = duration / text.Length / SpeedMultiplier;
            yield return Wait.Frame;
            if (!isPlaying || waited < waitDuration)
                continue;
            waited = 0;
            label.Text = GetPartialStringByLength(text, IsRewind ? count-- : ++count);
        }
    }
}

/// <summary>Sets pace and direction of all typing texts of a scene.</summary>
public sealed class TypingEffectController : Behaviour
{
    public List<TypingEffectAnimation> typingAnimationList = [];

    public void SetRewind(bool isRewind) => typingAnimationList.ForEach(typing => typing.IsRewind = isRewind);

    public void SetPause(bool isPause) => typingAnimationList.ForEach(typing => typing.IsPause = isPause);

    public void SetAnimationSpeed(float speed) => typingAnimationList.ForEach(typing => typing.SpeedMultiplier = speed);
}
