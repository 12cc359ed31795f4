using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>Two displays with a gap between them, and a gear for each sign that may fill it.</summary>
public sealed class GearRack : Behaviour
{
    public SnapBoard board;
    public SnapSlot slot;
    public Label left, right;

    /// <summary>The pale gear with a "?" in the gap.</summary>
    public SceneObject missingGear;

    /// <summary>In the order of <see cref="Relation"/>.</summary>
    public SignGear[] gears = [];

    /// <summary>The gear in the gap.</summary>
    public SignGear? Chosen => slot.Piece?.Object.Get<SignGear>();

    /// <summary>For a hand that gives nothing away.</summary>
    public Gesture AnyMove => Gesture.Drag(gears.Select(gear => gear.Object), [slot.Object]);

    /// <summary>The chosen sign isn't true here.</summary>
    public void StrikeOut() => Chosen?.slash.Show();

    public void ReturnGears(bool atOnce = false)
    {
        foreach (var gear in gears)
        {
            gear.slash.Hide();
            gear.piece.GoHome(atOnce);
            gear.wheel.TurnTo(0, atOnce ? 0 : 0.1f);
        }
    }
}

public static class GearMoves
{
    /// <summary>Carries the gear with this sign into the gap, or else the one after it.</summary>
    public static IHand Fit(this IHand hand, GearRack rack, string? sign, bool rightly = true)
    {
        var index = Array.FindIndex(rack.gears, gear => gear.relation.Sign() == sign) + (rightly ? 0 : 1);
        return hand.Put(rack.gears[index % rack.gears.Length].piece, rack.slot);
    }
}
