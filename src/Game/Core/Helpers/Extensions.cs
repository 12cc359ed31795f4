using System.Globalization;
using System.Numerics;
using Tolvik.Engine;

namespace Mirell.Extension
{
    public static class ExtensionFunction
    {
        public static float Abs(this float value) => MathF.Abs(value);
        public static Vector2 Abs(this Vector2 value) => Vector2.Abs(value);
        public static Vector3 Abs(this Vector3 value) => Vector3.Abs(value);

        /// <summary>Stands for "no point".</summary>
        public static Vector2 Infinity(this Vector2 _) => new(float.PositiveInfinity);

        public static bool IsInfinity(this Vector2 point) => point == new Vector2(float.PositiveInfinity);

        /// <summary>Removes each item that is in the list already.</summary>
        public static void DistinctSelf<T>(this List<T> list)
        {
            var met = new HashSet<T>();
            list.RemoveAll(item => !met.Add(item));
        }

        public static void Shuffle<T>(this List<T> list)
        {
            for (var i = 0; i < list.Count; i++)
            {
                var j = GameRandom.Range(i, list.Count);
                (list[i], list[j]) = (list[j], list[i]);
            }
        }
    }

    public static class DebugExtension
    {
        public static void ConditionLog(this string message, bool enable)
        {
            if (enable)
                GameLog.Debug(message);
        }
    }
}

namespace Mirell.GameObjectExtensions
{
    public static class MRLGameObjectExtensions
    {
        /// <summary>Does nothing to what is missing or gone.</summary>
        public static void SetActive_MRL(this SceneObject? thing, bool active)
        {
            if (thing.Exists())
                thing.Active = active;
        }
    }
}

namespace Mirell.SystemActionExtensions
{
    public static class MRLSystemActionExtensions
    {
        public static void Execute(this Action? call) => call?.Invoke();
        public static void Execute<A>(this Action<A>? call, A a) => call?.Invoke(a);
        public static void Execute<A, B>(this Action<A, B>? call, A a, B b) => call?.Invoke(a, b);
        public static void Execute<A, B, C>(this Action<A, B, C>? call, A a, B b, C c) => call?.Invoke(a, b, c);
        public static void Execute<A, B, C, D>(this Action<A, B, C, D>? call, A a, B b, C c, D d) => call?.Invoke(a, b, c, d);
    }
}

namespace Mirell.StringExtensions
{
    public static class MRLStringExtensions
    {
        public static bool IsNullOrWhiteSpace(this string? text) => string.IsNullOrWhiteSpace(text);
        public static float ToFloat(this string text) => float.Parse(text, CultureInfo.InvariantCulture);
        public static int ToInt(this string text) => int.Parse(text, CultureInfo.InvariantCulture);
        public static string UppercaseFirst(this string? text) => string.IsNullOrEmpty(text) ? "" : char.ToUpperInvariant(text[0]) + text[1..];
    }
}

namespace QK.Extensions
{
    public static class ShuffleExtension
    {
        public static void Shuffle<T>(this IList<T> list)
        {
            for (var n = list.Count; n > 1;)
            {
                var k = GameRandom.Range(0, n--);
                (list[k], list[n]) = (list[n], list[k]);
            }
        }

        public static string Shuffle(this string text)
        {
            var letters = text.ToCharArray();
            letters.Shuffle();
            return new(letters);
        }
    }
}
