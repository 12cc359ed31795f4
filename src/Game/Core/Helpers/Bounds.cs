using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Core
{
    /// <summary>A box in space whose sides lie along the axes.</summary>
    public readonly record struct Bounds(Vector3 Centre, Vector3 Size)
    {
        public Vector3 Extents => Size / 2;

        /// <summary>The smallest box that holds all these points.</summary>
        public static Bounds Around(IEnumerable<Vector3> points)
        {
            var (min, max) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
            foreach (var point in points)
                (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
            return new((min + max) / 2, max - min);
        }
    }
}

namespace Mirell.BoundsExtensions
{
    using Tolvik.Game.Core;

    public static class MRLBoundsExtensions
    {
        /// <summary>The eight corners, x slowest and z fastest; from the box's own centre unless its position is wanted too.</summary>
        public static List<Vector3> GetCorners(this Bounds box, bool includePosition)
        {
            var corners = new List<Vector3>(8);
            for (var x = -1; x <= 1; x += 2)
                for (var y = -1; y <= 1; y += 2)
                    for (var z = -1; z <= 1; z += 2)
                        corners.Add((includePosition ? box.Centre : Vector3.Zero) + new Vector3(x, y, z) * box.Extents);
            return corners;
        }
    }
}

namespace Mirell.VectorExtensions
{
    public static class MRLVectorExtensions
    {
        public static Vector3 Times(this Vector3 a, Vector3 b) => a * b;
    }
}

namespace Mirell.CameraExtensions
{
    using Tolvik.Game.Core;

    public static class MRLCameraExtensions
    {
        /// <summary>This is called for many boxes in every frame, so it has to be quick.</summary>
        public static bool IsVisibleByCamera(this Camera camera, Bounds box)
        {
            var (min, max) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
            for (var corner = 0; corner < 8; corner++)
            {
                var side = new Vector3((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1);
                var seen = camera.ToViewport(box.Centre + side * box.Extents);
                (min, max) = (Vector3.Min(min, seen), Vector3.Max(max, seen));
            }
            return max is { X: >= 0, Y: >= 0 } && min is { X: <= 1, Y: <= 1 };
        }
    }
}

namespace Mirell.TransformExtensions
{
    using Mirell.BoundsExtensions;
    using Tolvik.Game.Core;

    public static class MRLTransformExtensions
    {
        /// <summary>From the object's own units to the world's.</summary>
        public static Bounds TransformBounds(this SceneObject thing, Bounds box)
        {
            var (world, size) = (thing.World, box.Size);
            return new(thing.ToWorld(box.Centre),
                Vector3.Abs(new Vector3(world.M11, world.M12, world.M13) * size.X)
                + Vector3.Abs(new Vector3(world.M21, world.M22, world.M23) * size.Y)
                + Vector3.Abs(new Vector3(world.M31, world.M32, world.M33) * size.Z));
        }

        public static Bounds InverseTransformBounds(this SceneObject thing, Bounds box) =>
            Bounds.Around(box.GetCorners(includePosition: true).Select(thing.ToLocal));
    }
}
