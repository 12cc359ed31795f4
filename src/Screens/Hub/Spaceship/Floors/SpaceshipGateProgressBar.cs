/*
 * Shows how many coins have been turned into a gate and reports when the price is reached.
 * SetCurrentProgressValue either jumps to a value or sets a speed that Update follows frame by
 * frame; both ways go through UpdateBar, which sets width and text and tests for completion. Once
 * complete, the bar ignores new values until Reset, so the callback runs once for each filling.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>How much of a floor's price has been turned in.</summary>
public sealed class SpaceshipGateProgressBar : Behaviour
{
    private const float LabelInterval = 0.02f;

    public SceneObject moveToPoint;
    public float moveDuration = 0.2f;
    public Widget barUiWidget;
    public int maximumWidth;

    /// <summary>They lie in one place and take turns.</summary>
    public Label labelText, labelTwoText;
    [NotCopied] public Action? OnProgressCompleteCallback;

    private Vector3 originalLocalPosition;
    private float currentMaximumValue, currentProgressValue, lastValue, currentValueChangingSpeed, barLabelLastUpdateTime;
    private string paid = "";
    private bool isProgressComplete;

    protected override void OnCreated() => originalLocalPosition = Object.LocalPosition;

    protected override void Update()
    {
        var step = currentValueChangingSpeed * GameClock.FrameTime;
        // Moves by one step at most and so stops exactly on the target. From 10 to 40 in 0.5
        // seconds the speed is 60, and a frame of 0.1 seconds brings the bar to 16.
        if (lastValue != currentProgressValue)
            UpdateBar(Math.Clamp(currentProgressValue, lastValue - step, lastValue + step));
        if (labelText.Text != paid && GameClock.Time - barLabelLastUpdateTime > LabelInterval)
            RefreshLabel();
    }

    private void RefreshLabel()
    {
        // A new text takes two rounds: the first moves the old text to the second label, the next
        // writes the new one to the first label and empties the second. In between, the empty
        // first label still differs from paid, which makes Update call again.
        barLabelLastUpdateTime = GameClock.Time;
        (labelText.Text, labelTwoText.Text) = labelText.Text == "" ? (paid, "") : ("", labelText.Text);
    }

    public void Show()
    {
        Reset();
        Object.MoveToWorld(moveToPoint.Position, moveDuration, Ease.Out);
    }

    public void Hide() => Object.MoveTo(originalLocalPosition, moveDuration);

    public void Reset()
    {
        // Cleared first, because UpdateBar returns at once while it is set and the bar would stay
        // full.
        isProgressComplete = false;
        SetCurrentProgressValue(0, false, 0);
    }

    public void SetCurrentMaximumValue(float maximumValue) => currentMaximumValue = maximumValue;

    public void SetCurrentProgressValue(float progressValue, bool hasAnimation, float animationDuration)
    {
        currentProgressValue = progressValue;
        if (hasAnimation && animationDuration > 0)
            currentValueChangingSpeed = MathF.Abs(progressValue - lastValue) / animationDuration;
        else
            UpdateBar(progressValue);
    }

    public void UpdateBar(float currentValue)
    {
        if (isProgressComplete)
            return;
        isProgressComplete = currentValue >= currentMaximumValue;
        lastValue = Math.Max(0, Math.Min(currentValue, currentMaximumValue));
        barUiWidget.Object.Active = lastValue > 0;
        // The lower bound of 1 avoids dividing by zero when the maximum is 0. At 25 of 50 and a
        // maximum width of 300, the bar is 150 wide.
        barUiWidget.Width = (int)MathF.Round(lastValue / Math.Max(1, currentMaximumValue) * maximumWidth);
        paid = $"{Thousands.Write((int)MathF.Round(lastValue))} / {Thousands.Write((int)currentMaximumValue)}";
        if (isProgressComplete)
            OnProgressCompleteCallback?.Invoke();
    }
}
