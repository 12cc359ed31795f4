using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>One point of a sea chart: what stands there is found by its coordinate.</summary>
public sealed class CoordinatePoint_RuzodededoZuzodi : Behaviour
{
    [Copied]
    private Vector2 _point;

    public void SetPointCoordinate(Vector2 point) => _point = point;

    public Vector2 GetPointCoordinate() => _point;
}

/// <summary>One point on a building's grid.</summary>
public sealed class Point_ZevadeReridodERO : Behaviour
{
    public Vector2 coordinate;
}
