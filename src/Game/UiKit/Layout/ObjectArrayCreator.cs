/*
 * Fills this object with evenly spaced copies of a reference object in Start, running along x from
 * a first place that the alignment and the offset decide.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Lays out a row of copies.</summary>
public sealed class ObjectArrayCreator : Behaviour
{
    /// <summary>Where the row lies as seen from this object.</summary>
    public enum AlignmentTypes { LEFT, MIDDLE, RIGHT }

    public SceneObject objectReference;
    public int numberOfObjects;
    public float objectDistance;
    public Vector3 positionOffset;
    public AlignmentTypes alignmentType = AlignmentTypes.RIGHT;

    /// <summary>The copies never move.</summary>
    public bool isStatic = true;

    protected override void Start()
    {
        // One distance is counted for each copy, not for each gap. Four copies 10 apart make 40:
        // without an offset LEFT places them from -40 to -10, RIGHT from 0 to 30.
        var length = objectDistance * numberOfObjects;
        var first = positionOffset - new Vector3(alignmentType switch
        {
            AlignmentTypes.LEFT => length,
            AlignmentTypes.MIDDLE => length * 0.5f,
            _ => 0,
        }, 0, 0);
        // A count of 0 or less makes no copies.
        for (var i = 0; i < numberOfObjects; i++)
        {
            var copy = objectReference.Copy(Object);
            copy.Name = $"{objectReference.Name}_{i}";
            copy.LocalPosition = first + new Vector3(objectDistance * i, 0, 0);
        }
    }
}
