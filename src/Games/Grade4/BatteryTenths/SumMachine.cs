using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>Two batteries light a lamp, if the wheel is turned to what they hold together, in hundredths.</summary>
public sealed class SumMachine : SecondPart
{
    public const string Planet = "301";

    /// <summary>Where the wheel stops, and how many whole turns it takes from 1 to there.</summary>
    public const int Highest = 99, Turns = 3;

    private const string Dark = "Null", Flickering = "MachineB_BulbFlicker", Lit = "Lit";
    private const float Grip = 150, HighY = 1300, DockTime = 0.4f, FadeTime = 0.3f;

    private static readonly Color Dialled = Tint.White.Ink, Corrected = Tint.Red.Lower;

    public Battery battery, battery_Part2;
    public WheelRotate knob;
    public SceneObject a_Object;
    public Label a_Label;
    public Animator bulb;

    private float restY;

    public override string Task => "Turn the wheel to the sum";

    public override string Solved => Asked.Second is null ? $"{Asked.Sum}={Asked.First}" : $"{Summands}={Asked.Sum}";

    private string Summands => $"{InHundredths(Asked.First)}+{InHundredths(Asked.Second ?? 0)}";

    public override void Explain(Label heading) => heading.ShowTerm(Asked.Second is null ? "They are the same" : "Add the hundredths");

    public override bool HasAnswer => Count > 1;

    public override bool IsRight => Answer == $"{Asked.Sum}";

    public override string Answer => $"{Count}/{TenthsTask.Hundred}";

    public override Gesture NextMove => Gesture.Turn(knob.Object, Grip);

    public override Gesture? RightMove => IsRight ? null : Gesture.Turn(knob.Object, Grip, DegreesTo(Asked.Sum.Numerator) / 360);

    private int Count => 1 + (int)MathF.Round(knob.Rotation / (360 * Turns) * (Highest - 1));

    /// <summary>How far to turn the wheel from here.</summary>
    public float DegreesTo(int count) => 360f * Turns * (count - 1) / (Highest - 1) - knob.Rotation;

    public override bool IsAskedAt(int level) => level > 1;

    public override TenthsTask Read(ResponseQuestion_P301 record, int level) => TenthsTask.ReadSum(record, IsAskedAt(level));

    public override string Wish(TenthsTask task, bool hasTwoPlaces) => $"{InHundredths(task.First)}";

    public override ResponseQuestion_P301 BuiltIn(int level) => level switch
    {
        1 => new() { question_param_1 = "2/10" },
        2 or 4 => new() { question_param_1 = "1/10", question_param_2 = "2/10" },
        _ => new() { question_param_1 = "1/10", question_param_2 = "1/100" },
    };

    public void Write()
    {
        a_Label.Color = Dialled;
        a_Label.ShowSum(Answer);
    }

    public override IEnumerator<Wait> BringIn()
    {
        yield return Drop(battery);
        yield return 0.25f;
        yield return Drop(battery_Part2);
        Feel.Hear("power-up");
        yield return battery_Part2.FillUp();
        yield return a_Object.FadeTo(1, FadeTime);
    }

    public override IEnumerator<Wait> ShowOutcome(bool isRight)
    {
        yield return a_Object.FadeTo(isRight ? 1 : 0, FadeTime);
        bulb.Play(Flickering);
        Feel.Hear("buzz");
        yield return 1.5f;
        if (isRight)
        {
            bulb.Play(Lit);
            Feel.Hear("magic");
            hero.Answer(isRight);
            yield break;
        }
        bulb.Play(Dark);
        card.ShowSum($"{Summands}!={Answer}");
        Feel.Hear("power-down");
        hero.Answer(isRight);
        yield return 0.4f;
        a_Label.Color = Corrected;
        a_Label.ShowSum($"{Asked.Sum}");
        yield return a_Object.FadeTo(1, FadeTime);
    }

    protected override void Clear(int level)
    {
        if (restY == 0)
            restY = battery.Object.Y;
        knob.ResetWheel();
        Write();
        a_Object.FadeTo(0, 0);
        bulb.Play(Dark);
        (battery.Fraction, battery_Part2.Fraction) = (Asked.First, Asked.Second ?? 0);
        foreach (var each in new[] { battery, battery_Part2 })
            each.Object.MoveTo(each.Object.X, HighY, 0);
        battery_Part2.Empty();
    }

    private static Fraction InHundredths(Fraction fraction) => fraction.Over(TenthsTask.Hundred);

    private Tween Drop(Battery falling)
    {
        Feel.Hear("snap");
        return falling.Object.MoveTo(falling.Object.X, restY, DockTime, Ease.BounceOut);
    }
}
