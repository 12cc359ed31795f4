using System.Reflection;

namespace Tolvik.Engine;

/// <summary>
/// Everything active in the loaded scenes, listed by what a frame does with it, in scene order, depth first. Changes only
/// mark the lists as old; they are made anew before the next phase of a frame, so a phase never loses its place.
/// </summary>
internal sealed class Tree(RunningGame game)
{
    private bool old = true;
    private bool orderOld = true;
    private int sequence;

    public readonly List<Behaviour> Updates = [];
    public readonly List<Behaviour> LateUpdates = [];
    public readonly List<Behaviour> PhysicsUpdates = [];
    public readonly List<Behaviour> Behaviours = [];
    public readonly List<Tween> Tweens = [];
    public readonly List<Animator> Animators = [];
    public readonly List<Widget> Widgets = [];
    public readonly List<ParticleSystem> Particles = [];
    public readonly List<Collider> Colliders = [];

    /// <summary>The colliders that meet others.</summary>
    public readonly List<Collider> Tangibles = [];
    public readonly List<Body> Bodies = [];
    public readonly List<Camera> Cameras = [];
    public readonly List<Layout> Layouts = [];
    public readonly List<AudioSource> Sources = [];

    /// <summary>What the finder has found since the last change, by kind and whether hidden ones count.</summary>
    public readonly Dictionary<(Type, bool), object?> Firsts = [];

    /// <summary>Above 0 while a scene or a copy is being made: nothing in it comes to life yet.</summary>
    public int Held { get; set; }

    public void Changed()
    {
        old = true;
        Firsts.Clear();
    }

    /// <summary>A depth changed, but nothing came or went.</summary>
    public void OrderChanged() => orderOld = true;

    public void Refresh()
    {
        if (old)
            List();
    }

    /// <summary>Widgets from back to front.</summary>
    public List<Widget> InDrawingOrder()
    {
        Refresh();
        if (orderOld)
        {
            // Sequences are unique, so the order doesn't depend on the sort being stable.
            foreach (var widget in Widgets)
                widget.Order = DrawOrder.Of(widget.Place, CameraFor(widget.Object.Layer), widget.Depth);
            Widgets.Sort(static (a, b) => a.Order.CompareTo(b.Order));
            orderOld = false;
        }
        return Widgets;
    }

    /// <summary>The index of the camera that draws a layer: the one that names it, else the first that names none; −1 for the fixed one.</summary>
    public int CameraFor(string layer)
    {
        var open = -1;
        for (var i = 0; i < Cameras.Count; i++)
            if (Cameras[i].Layers is not { } layers)
                open = open < 0 ? i : open;
            else if (layers.Contains(layer))
                return i;
        return open;
    }

    /// <summary>How the camera that draws a layer sees the world.</summary>
    public View ViewOf(string layer) => CameraFor(layer) is var camera and >= 0 ? Cameras[camera].View : View.Fixed;

    private void List()
    {
        old = false;
        orderOld = true;
        sequence = 0;
        Updates.Clear();
        LateUpdates.Clear();
        PhysicsUpdates.Clear();
        Behaviours.Clear();
        Tweens.Clear();
        Animators.Clear();
        Widgets.Clear();
        Particles.Clear();
        Colliders.Clear();
        Tangibles.Clear();
        Bodies.Clear();
        Cameras.Clear();
        Layouts.Clear();
        Sources.Clear();
        foreach (var scene in game.Scenes.Loaded)
            for (var i = 0; i < scene.RootList.Count; i++)
                Visit(scene.RootList[i], default);
        // Sorted by hand, since there are few, and those of equal order must keep their places.
        for (var i = 1; i < Cameras.Count; i++)
            for (var j = i; j > 0 && Cameras[j - 1].Order > Cameras[j].Order; j--)
                (Cameras[j - 1], Cameras[j]) = (Cameras[j], Cameras[j - 1]);
    }

    private void Visit(SceneObject here, DrawPlace above)
    {
        if (!here.Active)
            return;
        var place = above with { Sequence = ++sequence };
        if (here.Panel is { } panel)
            place = place with { Panel = panel, PanelSequence = sequence, Group = null };
        if (place.Group is null && here.Find<DragPiece>() is { } piece)
            place = place with { Group = piece, GroupSequence = sequence };
        for (var i = 0; i < here.Components.Count; i++)
            Add(here.Components[i], place);
        for (var i = 0; i < here.ChildCount; i++)
            Visit(here.Children[i], place);
    }

    private void Add(Component component, DrawPlace place)
    {
        switch (component)
        {
            case Tween tween:
                Tweens.Add(tween);
                break;
            case Collider collider:
                collider.Place = place;
                Colliders.Add(collider);
                if (!collider.TouchOnly && game.Physics.Layers.Contains(collider.Object.Layer))
                    Tangibles.Add(collider);
                break;
            case Widget widget:
                widget.Place = place;
                Widgets.Add(widget);
                if (widget is ParticleSystem system)
                    Particles.Add(system);
                break;
            case var _ when !component.IsLive:
                break;
            case Animator animator:
                Animators.Add(animator);
                break;
            case Body body:
                Bodies.Add(body);
                break;
            case Camera camera:
                Cameras.Add(camera);
                break;
            case Layout layout:
                Layouts.Add(layout);
                break;
            case AudioSource source:
                Sources.Add(source);
                break;
            case Behaviour behaviour:
                var handlers = Handlers.Of(behaviour.GetType());
                Behaviours.Add(behaviour);
                if (handlers.Update)
                    Updates.Add(behaviour);
                if (handlers.Late)
                    LateUpdates.Add(behaviour);
                if (handlers.Physics)
                    PhysicsUpdates.Add(behaviour);
                break;
        }
    }

    /// <summary>Which per-frame handlers a type has: the others are never called.</summary>
    private sealed record Handlers(bool Update, bool Late, bool Physics)
    {
        [SameForAllGames]
        private static readonly System.Collections.Concurrent.ConcurrentDictionary<Type, Handlers> Known = new();

        public static Handlers Of(Type type) => Known.GetOrAdd(type, static type =>
            new(Has(type, nameof(Behaviour.Update)), Has(type, nameof(Behaviour.LateUpdate)), Has(type, nameof(Behaviour.PhysicsUpdate))));

        private static bool Has(Type type, string handler) =>
            type.GetMethod(handler, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType != typeof(Behaviour);
    }
}

/// <summary>Where something stands in the tree, as far as drawing and touching ask.</summary>
internal readonly record struct DrawPlace
{
    public Panel? Panel { get; init; }
    public int PanelSequence { get; init; }

    /// <summary>The outermost draggable piece that it belongs to: pieces are drawn as one.</summary>
    public DragPiece? Group { get; init; }
    public int GroupSequence { get; init; }
    public int Sequence { get; init; }
}

/// <summary>The place from back to front: panel depth first, then the depth of the piece, then the widget's own.</summary>
internal readonly record struct DrawOrder(int Camera, int PanelDepth, int PanelSequence, int GroupDepth, int GroupSequence, int Depth, int Sequence)
    : IComparable<DrawOrder>
{
    public static DrawOrder Of(DrawPlace place, int camera, int depth) => place.Group is { } group
        ? new(camera, place.Panel?.Depth ?? 0, place.PanelSequence, group.DrawDepth, place.GroupSequence, depth, place.Sequence)
        : new(camera, place.Panel?.Depth ?? 0, place.PanelSequence, depth, place.Sequence, depth, place.Sequence);

    public int CompareTo(DrawOrder other)
    {
        var order = Camera.CompareTo(other.Camera);
        if (order == 0) order = PanelDepth.CompareTo(other.PanelDepth);
        if (order == 0) order = PanelSequence.CompareTo(other.PanelSequence);
        if (order == 0) order = GroupDepth.CompareTo(other.GroupDepth);
        if (order == 0) order = GroupSequence.CompareTo(other.GroupSequence);
        if (order == 0) order = Depth.CompareTo(other.Depth);
        return order == 0 ? Sequence.CompareTo(other.Sequence) : order;
    }
}
