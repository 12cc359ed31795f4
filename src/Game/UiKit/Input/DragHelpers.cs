using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Lets an object be looked at from all sides.</summary>
public sealed class RotateObjectWithDrag : Behaviour, IDragged
{
    public float rotSpeed = 20;

    public void OnDrag(Vector2 moved)
    {
        var turn = moved / 20 * rotSpeed * (MathF.PI / 180);
        Object.WorldTurn = Quaternion.CreateFromAxisAngle(Vector3.UnitX, turn.Y) * Quaternion.CreateFromAxisAngle(Vector3.UnitY, -turn.X) * Object.WorldTurn;
    }
}

/// <summary>Lifts a panel while the field on its own object is written in, so that what covers the lower screen doesn't hide it.</summary>
public sealed class MovePanelOnSelectedInput : Behaviour, ISelected
{
    public SceneObject target;
    public float _moveUpDistance;
    [NotCopied] public Vector3 targetOriPos;

    protected override void Start() => targetOriPos = target.LocalPosition;

    public void OnSelect(bool isSelected)
    {
        if (isSelected)
            GameLog.Debug("selecting :" + Name);
        target.MoveTo(targetOriPos + new Vector3(0, isSelected ? _moveUpDistance : 0, 0), 1);
    }
}
