using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>Shows how long the rows will still stand.</summary>
public sealed class RowGauge : Behaviour
{
    public Tween tweenPositionOrganizeTimer;
    public Sprite spriteOrganizeTimerGauge;
    public Color spriteOrganizeTimerGaugeColor1 = Tint.Green.Upper;
    public Color spriteOrganizeTimerGaugeColor2 = Tint.Yellow.Lower;
    public Color spriteOrganizeTimerGaugeColor3 = Tint.Red.Lower;

    public void Slide(bool isIn) => Object.FadeTo(isIn ? 1 : 0, tweenPositionOrganizeTimer.Play(backward: !isIn).Duration);

    public void Show(float left) => (spriteOrganizeTimerGauge.FillAmount, spriteOrganizeTimerGauge.Color) = (Math.Max(0, left), left switch
    {
        > 0.66f => spriteOrganizeTimerGaugeColor1,
        < 0.33f => spriteOrganizeTimerGaugeColor3,
        _ => spriteOrganizeTimerGaugeColor2,
    });
}
