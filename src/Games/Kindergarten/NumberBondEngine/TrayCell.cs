using System.Numerics;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

/// <summary>A cell on the tray. Wherever it is let go it glides home; what it carries then is the game's to say.</summary>
public sealed class TrayCell : CarriedPiece
{
    public BondGame game;
    public NumberFace face;
    public Vector3 home;

    private int lifted;

    /// <summary>With another number than it was lifted with, it has done something.</summary>
    protected override bool OnlyDrags => face.Number == lifted;

    protected override void OnLifted()
    {
        lifted = face.Number;
        Object.SwellTo(new(Feel.Swollen));
        game.PlaySoundSlotPower(face);
    }

    protected override void OnCarried() => game.Aim(this);

    protected override void OnLetGo(bool byChild)
    {
        game.Aim(null);
        Object.GlideTo(home);
        Object.SwellTo(Vector3.One);
        if (byChild)
            game.Drop(this);
    }
}
