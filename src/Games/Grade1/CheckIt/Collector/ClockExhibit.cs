using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>A dial whose hands spin to the time, or a digital clock that flashes through others first.</summary>
public sealed class ClockExhibit : Exhibit
{
    private const float FadeTime = 0.2f, FlashTime = 0.1f, BesideReasons = -270;

    private static readonly Tint[] Tints = [Tint.Orange, Tint.Purple, Tint.Teal, Tint.Pink];

    public AnalogClock clock_Analog;
    public DigitalClock clock_Digital;

    /// <summary>On the answer panel: how a dial is read. It stands beside the clock.</summary>
    public Label? reasons;

    public float spinTime = 0.6f;
    public int randomTimes = 5;

    private ClockTime time;
    private Tint tint = Tint.Orange;

    public override Picture Keepsake => ClockArt.Analog(time, Collection.Room, tint);

    public override void SetUp(ResponseQuestion_CorrectCollector_New question, int look)
    {
        (time, tint) = (CollectorRules.TimeOf(question), Tints[look % Tints.Length]);
        // A time can't be judged without a clock, so any other kind gets a dial.
        clock_Digital.Object.Active = question.question_type == CollectorRules.Digital;
        clock_Analog.Object.Active = !clock_Digital.Object.Active;
        clock_Analog.Dress(tint);
        clock_Digital.Dress(tint);
        TurnHands(0);
        ShowDigits(new(0, 0));
        if (reasons == null)
            return;
        var isOnFive = clock_Analog.Object.Active && time.Minute % 5 == 0;
        reasons.Text = isOnFive ? Facts.Hands(time) : "";
        thing.Object.X = isOnFive ? BesideReasons : 0;
    }

    /// <summary>Of a true statement it is the reason: what a digital clock would show, or what the digits on one mean.</summary>
    public override string Fact(ResponseQuestion_CorrectCollector_New question)
    {
        var reading = Facts.About(time, question.question ?? "");
        return reading != question.question ? GameSetting.GetLocalizedString(reading)
            : clock_Analog.Object.Active ? CollectorRules.Digits(time)
            : GameSetting.GetLocalizedString(Facts.MeaningOfMinutes(time));
    }

    public override IEnumerator<Wait> RunIn()
    {
        yield return thing.Object.FadeTo(1, FadeTime);
        if (clock_Analog.Object.Active)
            yield return Object.Count(0, 1, spinTime, TurnHands, Ease.Out);
        else
            for (var flash = 0; flash < randomTimes; flash++)
            {
                ShowDigits(new(GameRandom.Range(0, 25), GameRandom.Range(0, 60)));
                yield return FlashTime;
            }
        ShowAtOnce();
    }

    public override IEnumerator<Wait> RunOut(bool isRight)
    {
        yield return thing.Object.FadeTo(0, FadeTime);
    }

    public override void ShowAtOnce()
    {
        thing.Faded(1);
        TurnHands(1);
        ShowDigits(time);
    }

    private void TurnHands(float part)
    {
        clock_Analog.hourHand.Turned(time.HourAngle * part);
        clock_Analog.minuteHand.Turned(CollectorRules.MinuteSpin(time) * part);
    }

    private void ShowDigits(ClockTime shown) => clock_Digital.label.Text = CollectorRules.Digits(shown);
}
