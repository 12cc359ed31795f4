using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.PirateGrid;

/// <summary>A treasure's bubble, a monster, or a thing that lies in the way. Each question has copies of its own.</summary>
public sealed class SeaObject_RuzodededoZuzodi : Behaviour
{
    public const string Idle = "Idle", Attack = "Attack";

    public const float AttackTime = 0.6f;

    /// <summary>How the ship fares there.</summary>
    public PointType pointType;

    /// <summary>Only what lives has a state besides its rest.</summary>
    public Animator? objectAnimator;

    [NotCopied] public Cell CurrentCoordinate { get; private set; }

    private string? loop;

    public SeaObject_RuzodededoZuzodi CopyTo(SceneObject sea, Cell point, CellLayout layout)
    {
        var copy = Object.Copy(sea).Get<SeaObject_RuzodededoZuzodi>();
        (copy.CurrentCoordinate, copy.Object.LocalPosition) = (point, new(layout.PlaceOf(point), 0));
        copy.Object.Show();
        return copy;
    }

    /// <summary>A bubble sounds while the ship is one point away.</summary>
    public void Hear(Cell ship, int index)
    {
        var isNear = SeaMap.AreNear(ship, CurrentCoordinate);
        if (isNear == loop is not null || SoundManager_Tolvik.Instance is not { } sounds)
            return;
        if (isNear)
            sounds.PlaySoundEffectInLoop(loop = $"{index}", Resources.Sound("bubbles"), 1);
        else
        {
            sounds.StopSoundEffectInLoop(loop!);
            loop = null;
        }
    }
}
