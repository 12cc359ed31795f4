using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Games.Grade4.BatteryTenths.DecimalFactor_Lever;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>With the battery in, a car or a bus drives as far as the battery says: the child stops it at the decimal.</summary>
public sealed class TestTrack : SecondPart
{
    public const string Planet = "305";

    private const string Still = "Null", Winning = "Win";
    private const float DriveTime = 0.3f, Rest = 0.25f, CraneTime = 0.5f, CraneUp = 1000, Lifted = 130, VehicleY = 20, SeatX = -20;

    public DecimalFactor_Lever leverScript;
    public RoadRuler ruler;

    /// <summary>What passes by.</summary>
    public ScrollingLayer road;
    public SceneObject vehicle;
    public Sprite body;

    /// <summary>The same vehicle, while the battery is put in.</summary>
    public Sprite front;

    /// <summary>And once more, on the panel with the right answer.</summary>
    public Sprite? solved;

    public Animator vehicleAnimator;
    public SceneObject crane;
    public SceneObject indicator;
    public Label indicatorUiLabel;

    public TenthsGame game;

    private bool isOn;
    private float untilTick;

    /// <summary>In steps of the ruler, where the vehicle is going or stands.</summary>
    [NotCopied] public int Place { get; private set; }

    public int PlaceAsked => Asked.First.Over(TenthsTask.Hundred).Numerator * ruler.maxTracks / TenthsTask.Hundred;

    public override string Task => "Drive that far";

    public override string Solved => $"{Asked.First}={Asked.Decimal(hasTwoPlaces: true)}";

    private string Distance => $"{Asked.Decimal(hasTwoPlaces: true)} m";

    public override void Explain(Label heading) => heading.ShowSum(Distance);

    public override bool HasAnswer => Place > 0;

    /// <summary>Until the lever is back in the middle, or the road ends.</summary>
    public bool IsDriving => Next != Place;

    public override bool IsRight => Place == PlaceAsked;

    public override string Answer => new Fraction(Place, ruler.maxTracks).ToDecimal();

    /// <summary>To the fast arrows only where they don't lead from one end of the road to the other at once.</summary>
    public override Gesture NextMove => Gesture.Sway(leverScript.Object, ruler.maxTracks > 10 ? Apart * 2 : Apart, 0);

    /// <summary>The lever goes to an arrow, and back when the vehicle is there: in the tutorial it waits for that.</summary>
    public override Gesture? RightMove
    {
        get
        {
            Gear? next = (PlaceAsked - Place) switch
            {
                >= 10 => Gear.front2, > 0 => Gear.front1, 0 => IsDriving ? Gear.none : null, > -10 => Gear.back1, _ => Gear.back2,
            };
            return next is { } gear ? Gesture.Tap(leverScript.Object.Find($"{gear}")!) : null;
        }
    }

    public override TenthsTask Read(ResponseQuestion_P301 record, int level) => TenthsTask.ReadDistance(record);

    public override string Wish(TenthsTask task, bool hasTwoPlaces) => task.Decimal(hasTwoPlaces);

    public override ResponseQuestion_P301 BuiltIn(int level) => new() { question = level == 1 ? "2/10" : "1/10" };

    public override IEnumerator<Wait> BringIn()
    {
        indicatorUiLabel.ShowSum(Distance);
        yield return indicator.FadeTo(1, 0.3f);
        (isOn, untilTick) = (true, Rest);
    }

    /// <summary>A crane lifts the vehicle, and sets it down where it should have stopped.</summary>
    public override IEnumerator<Wait> ShowOutcome(bool isRight)
    {
        isOn = false;
        if (!isRight)
            this.OneByOne([1, 2], 0.2f, _ => Feel.Hear("buzz"));
        yield return DriveTime;
        yield return indicator.FadeTo(0, 0.3f);
        if (isRight)
        {
            vehicleAnimator.Play(Winning);
            Feel.Hear("engine");
            hero.Answer(isRight);
            yield break;
        }
        card.ShowSum($"{(decimal)Place / ruler.maxTracks:0.00} m!={Distance}");
        Feel.Hear("winch");
        hero.Answer(isRight);
        yield return crane.MoveTo(0, 0, CraneTime, Ease.Out);
        Lift(Lifted, 1);
        yield return 1;
        Drive(PlaceAsked, seconds: 1);
        yield return 1;
        Feel.Hear("winch");
        Lift(0, CraneTime);
        yield return CraneTime;
        Feel.Hear("land");
        crane.MoveTo(0, CraneUp, CraneTime, Ease.In);
    }

    protected override void Start() => ChooseVehicle();

    protected override void Clear(int level)
    {
        isOn = false;
        // Before the first question it stands there already.
        if (Place > 0)
            ChooseVehicle();
        ruler.maxTracks = level == 1 && (Asked.First * 10).IsWhole ? 10 : 100;
        Place = 0;
        leverScript.PutBack();
        ruler.Show(0);
        vehicle.MoveTo(0, VehicleY, 0);
        vehicleAnimator.Play(Still);
        crane.MoveTo(0, CraneUp, 0);
        indicator.FadeTo(0, 0);
    }

    private void ChooseVehicle()
    {
        (body.Picture, front.Picture, var seatY) = GameRandom.Pick([
            (TenthsArt.Car, TenthsArt.Front(Tint.Red), -95),
            (TenthsArt.Bus, TenthsArt.Front(Tint.Yellow), -40),
        ]);
        body.UseNaturalSize();
        if (solved is not null)
            solved.Picture = body.Picture;
        hero.Object.MoveTo(SeatX, seatY, 0);
    }

    /// <summary>One step or ten from here, and never past an end.</summary>
    private int Next => Math.Clamp(
        Place + leverScript.vehicleDir switch { Gear.back2 => -10, Gear.back1 => -1, Gear.front1 => 1, Gear.front2 => 10, _ => 0 },
        0, ruler.maxTracks);

    protected override void Update()
    {
        if (!isOn || !game.MayDrive || (untilTick -= GameClock.FrameTime) > 0 || !IsDriving || game.IsTutorial && IsRight)
            return;
        untilTick = DriveTime + Rest;
        Feel.Hear("tick");
        Drive(Next, DriveTime);
    }

    /// <summary>Crane and vehicle together.</summary>
    private void Lift(float height, float seconds)
    {
        crane.MoveTo(0, height, seconds, Ease.InOut);
        vehicle.MoveTo(0, VehicleY + height, seconds, Ease.InOut);
    }

    private void Drive(int place, float seconds)
    {
        var from = Place;
        Place = place;
        road.MoveBy((from - place) * ruler.Gap, Math.Abs(from - place) * ruler.Gap / seconds);
        Object.Count(from, place, seconds, ruler.Show);
    }
}
