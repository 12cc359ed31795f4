using System.Reflection;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>
/// Opens one scene or makes one template, lets it run a frame, and names what its author would want to know: each finding in
/// one line, the object first.
/// </summary>
internal static class SceneCheck
{
    /// <summary>The smallest side, in interface units, that a finger of this age meets.</summary>
    private const float SmallestTarget = 96, SmallestInKindergarten = 140;

    /// <summary>States in which things just stand. So they do in the first state of each layer.</summary>
    private static readonly string[] RestStates = ["New State", "Null", "Default", "Idle", "Empty"];

    public static List<string> OfScene(string name, Type type) => Run(name, type, isTemplate: false);

    public static List<string> OfTemplate(string path, Type type) => Run(path, type, isTemplate: true);

    /// <summary>A scene for developers needs their build.</summary>
    public static PlayStage StageFor(string name) => new(settings: new Dictionary<string, string>
    {
        ["development"] = Catalog.Scenes.GetValueOrDefault(name)?.Attribute is ToolAttribute ? "true" : "",
    });

    /// <summary>Puts a scene or a template on the stage and lets it run a frame.</summary>
    public static void Make(PlayStage stage, string name, bool isTemplate)
    {
        // Games are opened for somebody.
        stage.Game.Enter();
        StoredSettings.SetText("X-game-code", "someone");
        if (isTemplate)
        {
            Templates.Make(name, new SceneObject("UI Root").Add<InterfaceRoot>().Object);
            stage.Frames(1);
        }
        else
            stage.Open(name);
    }

    private static List<string> Run(string name, Type type, bool isTemplate)
    {
        using var stage = StageFor(name);
        var found = new List<string>();
        try
        {
            Make(stage, name, isTemplate);
            var everything = Finder.All<Component>(hiddenToo: true).ToList();
            var behaviours = everything.OfType<Behaviour>().Where(static each => each.GetType().Assembly != typeof(Behaviour).Assembly).ToList();
            found.AddRange(behaviours.SelectMany(EmptyFields));
            found.AddRange(Dead(everything, behaviours, isTemplate));
            found.AddRange(Small(everything, IsForKindergarten(type, isTemplate) ? SmallestInKindergarten : SmallestTarget));
            found.AddRange(everything.OfType<Label>().SelectMany(Overflowing));
            found.AddRange(everything.OfType<Animator>().SelectMany(Motionless));
            found.AddRange(everything.OfType<Sprite>().SelectMany(Clinging));
        }
        catch (Exception exception)
        {
            found.Add($"it can't be opened: {exception}");
        }
        found.AddRange(stage.Game.LogEntries.Where(static line => line.Level != LogLevel.Debug).Select(static line => $"the log says: {line.Text}"));
        return found;
    }

    /// <summary>Its own games, and the pages and boxes that the frame lays over every game.</summary>
    private static bool IsForKindergarten(Type type, bool isTemplate) =>
        type.Namespace?.Contains(".Kindergarten") == true
        || isTemplate && type.Namespace is "Tolvik.Game.Framework" or "Tolvik.Game.Adaptive";

    /// <summary>What the scene should have filled: the public fields and properties that a copy takes over and that can't do without a value.</summary>
    private static IEnumerable<string> EmptyFields(Behaviour behaviour)
    {
        foreach (var member in Required.Of(behaviour.GetType()))
        {
            var value = member is FieldInfo field ? field.GetValue(behaviour) : ((PropertyInfo)member).GetValue(behaviour);
            var isMissing = value is null || value is Array items && items.Cast<object?>().Contains(null);
            if (isMissing)
                yield return $"{PathOf(behaviour)}: {behaviour.GetType().Name}.{member.Name} is {(value is null ? "empty" : "filled only in part")}. "
                    + "Let the scene set it, or declare it nullable, or mark it [NotCopied] if code sets it in play";
        }
    }

    /// <summary>
    /// Controls that call nothing. One whose value is read may do without, as long as somebody knows it; so may a template's
    /// button, which whoever makes the copy binds.
    /// </summary>
    private static IEnumerable<string> Dead(List<Component> everything, List<Behaviour> behaviours, bool isTemplate)
    {
        var bars = everything.OfType<ScrollView>().SelectMany(static view => new Component?[] { view.HorizontalBar, view.VerticalBar });
        var known = behaviours.SelectMany(Required.Held).Concat(bars).ToHashSet();
        foreach (var control in everything.OfType<IControl>().Cast<Component>())
        {
            var thing = control.Object;
            var calls = thing.All<IControl>().Any(static each => each.Does.Count > 0 || each is InputField { Changed.Count: > 0 });
            var isHeard = behaviours.Any(each => each.Object == thing && each is IClicked or IDragged or IDropTarget
                || each.Object == thing && each is IPressed && each.GetType().Namespace?.Contains(".UiKit") != true);
            var isRead = (isTemplate || control is not (Button or EventTrigger) || thing.Has<PopupList>())
                && thing.Components.Any(known.Contains);
            if (!calls && !isHeard && !isRead && thing.Find<IControl>() == control)
                yield return $"{PathOf(control)}: this {control.GetType().Name} calls nothing";
        }
    }

    private static IEnumerable<string> Small(List<Component> everything, float smallest)
    {
        foreach (var thing in everything.Where(static each => each is IControl or DragPiece or DragItem or IClicked).Select(static each => each.Object).Distinct())
        {
            if (thing.Find<Collider>() is not { } area)
                continue;
            var (width, height) = area switch
            {
                BoxCollider box => (box.Size.X + 2 * box.Reach, box.Size.Y + 2 * box.Reach),
                CircleCollider circle => (circle.Radius * 2, circle.Radius * 2),
                _ => ((area as CapsuleCollider)!.Size.X, ((CapsuleCollider)area).Size.Y),
            };
            var scale = ScaleAtRest(thing);
            if (Math.Min(width, height) * scale < smallest - 0.5f)
                yield return $"{PathOf(area)}: too small for a finger, {width * scale:0} × {height * scale:0} units where {smallest} are needed";
        }
    }

    /// <summary>As large as it will be once it has popped in.</summary>
    private static float ScaleAtRest(SceneObject thing)
    {
        var scale = 1f;
        for (var here = thing; here is not null && !here.Has<InterfaceRoot>(); here = here.Parent)
            if (here.Find<ScaleTween>() is { } tween)
                scale *= Math.Max(MathF.Abs(tween.From.X), MathF.Abs(tween.To.X)) is > 0 and var largest ? largest : 1;
            else if (here.LocalScale.X != 0)
                scale *= MathF.Abs(here.LocalScale.X);
        return scale;
    }

    private static IEnumerable<string> Overflowing(Label label)
    {
        if (label.Text.Length == 0)
            yield break;
        if (label.Overflows)
            yield return $"{PathOf(label)}: \"{label.Text}\" doesn't fit its label of {label.Width} × {label.Height}";
        else if (label.Object.Parent?.Find<Sprite>() is { } card && SticksOut(label, card.LocalArea))
            yield return $"{PathOf(label)}: \"{label.Text}\" is {label.Width} × {label.Height} and sticks out of {card.Name}, which is {card.Width} × {card.Height}";
    }

    /// <summary>Words whose middle lies on a card belong on it whole; others stand beside or below it.</summary>
    private static bool SticksOut(Label label, Area card)
    {
        var (place, scale, area) = (label.Object.LocalPosition, label.Object.LocalScale, label.LocalArea);
        var words = new Area(place.X + area.Left * scale.X, place.Y + area.Bottom * scale.Y, place.X + area.Right * scale.X, place.Y + area.Top * scale.Y);
        return label.Object.Angle == 0 && card.Contains((words.Left + words.Right) / 2, (words.Bottom + words.Top) / 2)
            && card.Cut(words) is var shown && (shown.Width < words.Width - 2 || shown.Height < words.Height - 2);
    }

    private static IEnumerable<string> Motionless(Animator animator)
    {
        foreach (var state in animator.MissingStates)
            yield return $"{PathOf(animator)}: there is no state {state} to go on with";
        foreach (var layer in animator.States.GroupBy(static state => state.Layer))
            foreach (var state in layer.Skip(1).Where(static state => state.Clip.IsEmpty && !RestStates.Contains(state.Name)))
                yield return $"{PathOf(animator)}: nothing moves in the state {state.Name}";
    }

    /// <summary>
    /// Scenes share painted pictures. The lines that paint one see all variables of the method they stand in, so a first scene
    /// could stay in memory as long as others show its picture.
    /// </summary>
    private static IEnumerable<string> Clinging(Sprite sprite)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var (open, seen) = (new Stack<object?>(), new HashSet<object>(ReferenceEqualityComparer.Instance));
        foreach (var field in sprite.Picture?.GetType().GetFields(own) ?? [])
            open.Push(field.GetValue(sprite.Picture) as Delegate);
        while (open.TryPop(out var held))
            if (held is SceneObject or Component or SceneDesign)
                yield return $"{PathOf(sprite)}: what paints \"{sprite.Picture!.Name}\" holds on to the scene. Paint it in a static method";
            else if (held is Delegate call)
                open.Push(call.Target);
            else if (held?.GetType().Name.Contains("DisplayClass") == true && seen.Add(held))
                foreach (var variable in held.GetType().GetFields(own))
                    open.Push(variable.GetValue(held));
    }

    private static string PathOf(Component part) => LayoutCheck.PathOf(part.Object);
}
