using System.Numerics;
using System.Reflection;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

public static class MyStringHelper
{
    public static string ReverseString(string text)
    {
        var letters = text.ToCharArray();
        Array.Reverse(letters);
        return new(letters);
    }
}

public static class MathHelper
{
    public static Vector3 GetPointAtRandomAngleInCircle(Vector3 centre, float radius)
    {
        var (sin, cos) = MathF.SinCos(GameRandom.Value * MathF.Tau);
        return new(centre.X + sin * radius, centre.Y + cos * radius, centre.Z);
    }

    /// <summary>The decimal digits, the highest first. Those of a negative number are negative.</summary>
    public static int[] IntToIntArray(int number)
    {
        var digits = IntToIntArrayInReverse(number);
        Array.Reverse(digits);
        return digits;
    }

    public static int[] IntToIntArrayInReverse(int number)
    {
        var digits = new List<int>();
        do
        {
            digits.Add(number % 10);
            number /= 10;
        }
        while (number != 0);
        return [.. digits];
    }
}

public static class FileHelper
{
    /// <summary>Files that lie in the folder itself and whose extension contains the given one; all for "".</summary>
    public static long GetNumberOfFilesInFolder(string folder, string extension) =>
        Directory.EnumerateFiles(folder).LongCount(file => Path.GetExtension(file).Contains(extension, StringComparison.OrdinalIgnoreCase));
}

public static class GameObjectHelper
{
    public static void SetActiveRecursively(SceneObject thing, bool active)
    {
        thing.Active = active;
        foreach (var child in thing.Children.ToArray())
            SetActiveRecursively(child, active);
    }

    /// <summary>Gives another object a component of the same kind, with the values of the public fields; private state starts anew.</summary>
    public static T CopyComponent<T>(T original, SceneObject destination) where T : Component
    {
        var kind = original.GetType();
        var copy = (T)typeof(SceneObject).GetMethod(nameof(SceneObject.Add), 1, [])!.MakeGenericMethod(kind).Invoke(destination, null)!;
        foreach (var field in kind.GetFields(BindingFlags.Instance | BindingFlags.Public))
            field.SetValue(copy, field.GetValue(original));
        return copy;
    }

    public static void SetLayerRecursively(SceneObject thing, string layer)
    {
        thing.Layer = layer;
        foreach (var child in thing.Children)
            SetLayerRecursively(child, layer);
    }
}

/// <summary>Tweens that are played together carry the same group number.</summary>
public static class TweenGroupHelper
{
    public static void PlayTweenGroup(SceneObject thing, int group, bool includeChildren)
    {
        foreach (var tween in Tweens(thing, group, includeChildren))
            tween.Forward();
    }

    public static void ResetTweenGroup(SceneObject thing, int group, bool includeChildren)
    {
        foreach (var tween in Tweens(thing, group, includeChildren))
            tween.Reset();
    }

    private static Tween[] Tweens(SceneObject thing, int group, bool includeChildren) =>
        [.. (includeChildren ? thing.AllInChildren<Tween>() : thing.All<Tween>()).Where(tween => tween.Group == group)];
}

public static class TweenFill2DSprite
{
    /// <summary>Fills a sprite from what it shows now.</summary>
    public static Tween Begin(SceneObject thing, float duration, float fill) => thing.FillTo(fill, duration);
}

/// <summary>Lets an animation event or a control call something elsewhere in its tree, named by one text.</summary>
public sealed class MessageSender : Behaviour
{
    /// <param name="parameter">"root/Panel/Button,Show": a path from the top of this object's tree, and a method.</param>
    public void SendMessageToTarget(string parameter)
    {
        if (parameter.Split(',') is not [var path, var method])
        {
            GameLog.Warning(Name + "'s MessageSender.SendMessage(): The format of the parameter string is not correct.");
            return;
        }
        var root = Object.Root;
        var target = path is "root" or "root/" ? root : path.StartsWith("root/", StringComparison.Ordinal) ? root.Find(path[5..]) : null;
        var shown = path.Replace("root", root.Name, StringComparison.Ordinal);
        if (target is null)
            GameLog.Warning($"{Name}'s MessageSender.SendMessage(): The Message Receiver Object cannot be found at the path of \"{shown}\".");
        else if (!target.Send(method))
            GameLog.Warning($"{Name}'s MessageSender.SendMessage(): The Message Receiver Object at \"{shown}\" does not have the method of \"{method}\".");
    }
}

public static class CoroutineExceptionHandler
{
    /// <summary>Runs a routine and tells how it ended: by an error, or well.</summary>
    public static Routine StartCoroutine(Behaviour owner, IEnumerator<Wait> routine, Action<Exception> onException, Action onDone) =>
        owner.StartRoutine(Guard(routine, onException, onDone));

    private static IEnumerator<Wait> Guard(IEnumerator<Wait> routine, Action<Exception> onException, Action onDone)
    {
        while (true)
        {
            try
            {
                if (!routine.MoveNext())
                {
                    onDone();
                    yield break;
                }
            }
            catch (Exception exception)
            {
                onException(exception);
                yield break;
            }
            yield return routine.Current;
        }
    }
}
