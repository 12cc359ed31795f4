using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gestures;

[Tool("Tool.Dial", "Dial", "Turn the dial clockwise, past its target")]
sealed class DialScene : ToolScene
{
    protected override void BuildTrial()
    {
        var test = Part<TestRotatingGesture2D>("test");
        test.targetLabel = Text("target", "", -260, 620, Letters.Number with { Size = 70 }, 480);
        test.valueLabel = Text("value", "0", 260, 620, Letters.Number, 480);
        var face = Sprite("dial", Look.Round(Tint.Blue).Up(560, 560), 0, 230);
        Touchable(face);
        var dial = test.targetRotatingGesture = face.Object.Add<RotatingGesture2D>();
        dial.targetValue = 10;
        using (Inside(face))
            Sprite("mark", Look.Dot(90), 0, 180);
        test.messageObj = Text("message", "Target reached!", 0, 230, Letters.Golden with { Size = 110 }, 900).Deep(2).Hidden().Object;
        test.target = Field("Target", "10", InputKind.Number);
        test.step = Field("Degrees a step", "45", InputKind.Number);
        Control("Set", test.Set, Look.Go);
        Control("Start again", static () => SceneLoader.Reload(), Look.Orange);
    }
}

/// <summary>Shows how far the dial is, and a message once it has passed its target. From then on the dial stays there.</summary>
sealed class TestRotatingGesture2D : Behaviour
{
    public RotatingGesture2D targetRotatingGesture;
    public Label targetLabel, valueLabel;
    public SceneObject messageObj;
    public InputField target, step;

    public void Set()
    {
        targetRotatingGesture.SetTargetValue(ToolScene.Number(target));
        if (ToolScene.Number(step) is > 0 and var degrees)
            targetRotatingGesture.degreeToIncrease = degrees;
        ShowTarget();
    }

    protected override void Start()
    {
        targetRotatingGesture.OnRotatingUpdate = OnRotatingUpdate;
        targetRotatingGesture.OnReachingTargetValue = OnReachingTargetValue;
        ShowTarget();
    }

    private void ShowTarget() => targetLabel.Text = $"Target: {Written(targetRotatingGesture.targetValue)}";

    private void OnRotatingUpdate(float _value) => valueLabel.Text = Written(_value);

    private void OnReachingTargetValue() => messageObj.Show();

    private static string Written(float value) => value.ToString(CultureInfo.InvariantCulture);
}
