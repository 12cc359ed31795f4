using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>Lies under a battery for as long as that rests where it waits.</summary>
sealed class Shadow : Behaviour
{
    public SceneObject shadow;

    protected override void LateUpdate() => shadow.Active = Object.Get<SnapPiece>() is { IsCarried: false, Slot: null };

    protected override void OnDisabled()
    {
        if (shadow.Exists())
            shadow.Hide();
    }
}
