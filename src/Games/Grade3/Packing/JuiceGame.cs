using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>Two taps pour juice into a container with a scale.</summary>
public abstract class JuiceGame : PackingGame
{
    public const int FullHeight = 750;

    private const float CooldownDuration = 0.8f, TubeMoves = 0.5f;
    private const int OutflowMin = 10, OutflowMax = 130;

    public SceneObject containerObject, removeTubeObject;

    /// <summary>Where the container stands on the belt, and how high the drain below it comes.</summary>
    public float containerX, tubeY, tubeAway;

    /// <summary>The juice in the container, and that which runs out below.</summary>
    public Sprite fillVolumeSpriteObject, outflow;
    public AudioSource waterPourAudioSource;

    private int currentVolumeAmount;
    private float waterFlowCountdown;

    public override int Packed => currentVolumeAmount;

    protected override int FromLeft => Math.Min(left.Times * Order.LeftGives, Packed);

    public override string Story => "We are packaging orange juice in boxes.";

    public override string TutorialText => "Read the question and put in the correct amount of orange juice.";

    protected override ResponseQuestion_P243 TutorialQuestion => new PackingOrder("800mℓ", "300mℓ", "100mℓ").ToRecord(1);

    public override bool IsFull => currentVolumeAmount >= Order.Capacity;

    private IEnumerable<JuiceTap> Taps => [(JuiceTap)left, (JuiceTap)right];

    /// <summary>A press pours at once, however short it is. The next pours follow while it lasts.</summary>
    public void OnPressingTapButton(JuiceTap tap)
    {
        if (!IsOpen || IsFull)
            return;
        tap.Swell();
        tap.IsPressing = true;
        tap.Open();
        Pour(tap);
    }

    public void OnReleasingTapButton(JuiceTap tap)
    {
        // Nothing more fits into the container.
        if (!tap.IsPressing)
            RandomTScaleScript.ShowHandNow();
        tap.IsPressing = false;
    }

    protected override void Update()
    {
        const float lowest = 0.8f, higherWhenFull = 0.7f;
        // The fuller the container, the higher it sounds.
        waterPourAudioSource.Pitch = lowest + higherWhenFull * fillVolumeSpriteObject.Height / FullHeight;
        if (!IsOpen)
            return;
        foreach (var tap in Taps.Where(tap => tap.IsPressing && !IsFull))
        {
            waterFlowCountdown += GameClock.FrameTime;
            if (waterFlowCountdown >= CooldownDuration)
                Pour(tap);
        }
    }

    protected override void OnAnswerSubmitted()
    {
        base.OnAnswerSubmitted();
        CloseTaps();
    }

    protected override void SetUpContainer()
    {
        currentVolumeAmount = 0;
        fillVolumeSpriteObject.Object.HeightTo(0, 0);
        foreach (var tap in Taps)
            tap.Shut();
        outflow.Height = OutflowMin;
        outflow.Object.Hide();
        removeTubeObject.MoveTo(containerX, tubeAway, 0);
        containerObject.MoveTo(containerX + PackingLine.Outside, containerObject.Y, 0);
        containerObject.Show();
        ShowEnds(true);
    }

    protected override void TellPacked(string amount, string sum, string unlike)
    {
        line.amount.Text = amount;
        if (sum != "")
            questionLabel.Text = $"{sum}\n{unlike}".TrimEnd();
    }

    /// <summary>It is seen through the package's window until both are gone.</summary>
    protected override void HideContainer() =>
        containerObject.MoveTo(-PackingLine.Outside, containerObject.Y, packageRides, Ease.Out);

    protected override IEnumerator<Wait> RunArrival()
    {
        const float riding = 1, joined = 0.7f;
        containerObject.MoveTo(containerX, containerObject.Y, riding);
        line.OnOffBottomMovingBelt(true);
        yield return riding;
        line.OnOffBottomMovingBelt(false);
        removeTubeObject.MoveTo(containerX, tubeY, TubeMoves, Ease.BounceIn);
        yield return joined;
    }

    protected override IEnumerator<Wait> RunPackaging()
    {
        const float lowering = 1;
        removeTubeObject.MoveTo(containerX, tubeAway, lowering);
        yield return lowering;
        yield return Wait.For(line.RunSquash());
    }

    protected override void Empty()
    {
        if (currentVolumeAmount == 0)
            return;
        currentVolumeAmount = 0;
        CloseTaps();
        StartRoutine(RunDrain());
    }

    private IEnumerator<Wait> RunDrain()
    {
        const float draining = 0.3f, flowing = 0.1f;
        fillVolumeSpriteObject.Object.HeightTo(0, draining);
        outflow.Object.Show();
        outflow.Object.HeightTo(OutflowMax, flowing);
        PlayPouring();
        yield return draining;
        yield return outflow.Object.HeightTo(OutflowMin, flowing);
        outflow.Object.Hide();
    }

    private void Pour(JuiceTap tap)
    {
        waterFlowCountdown = 0;
        tap.Times++;
        currentVolumeAmount = Math.Min(Order.Capacity, currentVolumeAmount + tap.Gives);
        StartRoutine(RunPour(tap, ++tap.Pour));
    }

    private IEnumerator<Wait> RunPour(JuiceTap tap, int pour)
    {
        const float filling = 2, flowing = 1.9f;
        PlayPouring();
        fillVolumeSpriteObject.Object.HeightTo(currentVolumeAmount * FullHeight / Order.Capacity, filling);
        yield return flowing;
        foreach (var other in Taps)
            if (IsFull || other == tap && !tap.IsPressing && tap.Pour == pour)
                other.Close();
    }

    private void CloseTaps()
    {
        foreach (var tap in Taps)
            tap.Close();
    }

    private void PlayPouring() => waterPourAudioSource.PlayOneShot(Resources.Sound("juice-pour"));
}

/// <summary>The adaptive build.</summary>
public sealed class P48_GameManager_243_AL : JuiceGame
{
    public P48_GameManager_243_AL() => (coverOpens, lineStarts, packageRides) = (0.2f, 0.3f, 0.3f);
}
