using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.WakeTheRobot;

/// <summary>Where two batteries stand large, in front of all, while charge goes from one to the other.</summary>
public sealed class TransferStage : Behaviour
{
    public const float TimePerPart = 0.7f;

    private const float GiverX = -330, TakerX = 319, Y = 81, Dark = 0.576f;

    public Sprite darkbg;

    /// <summary>Between the two, in front of the machine.</summary>
    public Sprite blackcover;

    /// <summary>One part of charge on its way.</summary>
    public SceneObject unit;

    public void Open(BatteryChargeAndTransfer from, BatteryChargeAndTransfer to)
    {
        foreach (var (cover, alpha) in new[] { (darkbg, Dark), (blackcover, 1) })
        {
            cover.Object.Show();
            cover.Object.FadeTo(alpha, 1);
        }
        from.ComeForward(Object, GiverX, Y);
        to.ComeForward(Object, TakerX, Y);
        Feel.Hear("whoosh");
    }

    public void Send(BatteryChargeAndTransfer from, BatteryChargeAndTransfer to)
    {
        const float flies = 0.4f, chargeY = Y + 120;
        from.Add(-1);
        unit.Show();
        unit.MoveTo(GiverX, chargeY, 0);
        unit.MoveTo(TakerX, chargeY, flies, Ease.InOut);
        After(flies, () =>
        {
            unit.Hide();
            to.Add(1);
        });
    }

    public void Close(BatteryChargeAndTransfer from, BatteryChargeAndTransfer to)
    {
        from.GoBack();
        to.GoBack();
        foreach (var cover in new[] { darkbg, blackcover })
        {
            cover.Object.FadeTo(0, BatteryChargeAndTransfer.MoveTime);
            After(BatteryChargeAndTransfer.MoveTime, cover.Object.Hide);
        }
    }
}
