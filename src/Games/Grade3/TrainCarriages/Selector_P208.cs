using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>
/// A frame that a finger draws around people. Each who comes in sounds a little higher. Letting go sends them off; a tap is a
/// frame around one.
/// </summary>
public sealed class Selector_P208 : HandControl
{
    public const int Thickness = 10;
    private const float HighestPitch = 2;

    public CarriageGame manager;
    public SceneObject frame;
    public Sprite pane;

    /// <summary>Upper, lower, left and right.</summary>
    public Sprite[] edges = [];

    /// <summary>The sound's pitch before the first one, and how much it rises for each.</summary>
    public float firstPitch = 1, pitchStep = 0.25f;

    /// <summary>In the order in which they came into the frame.</summary>
    private readonly List<Passenger> chosen = [];

    private Vector2 start;
    private float pitch;

    public IReadOnlyList<Passenger> Chosen => chosen;

    protected override void OnGrab(Vector2 at)
    {
        (start, pitch) = (at, firstPitch);
        frame.Show();
        Span(at);
    }

    protected override void OnMove(Vector2 from, Vector2 to) => Span(to);

    protected override void OnLift(Vector2 at, bool isTap)
    {
        // A frame has to meet somebody's body. A tap may also meet an ear or a foot.
        if (isTap && chosen.Count == 0 && manager.platform.Waiting.FirstOrDefault(person => person.IsTapped(Object, at)) is { } tapped)
            Toggle(tapped);
        Passenger[] people = [.. chosen];
        chosen.Clear();
        manager.SendAboard(people);
    }

    /// <summary>These people were chosen but not sent, because a pause ended the move.</summary>
    protected override void OnLetGo()
    {
        frame.Hide();
        foreach (var person in chosen)
            person.halo.Hide();
        chosen.Clear();
    }

    private void Span(Vector2 end)
    {
        var (low, high) = (Vector2.Min(start, end), Vector2.Max(start, end));
        var (middle, size) = ((low + high) / 2, high - low);
        frame.LocalPosition = new(middle, 0);
        (pane.Width, pane.Height) = ((int)size.X, (int)size.Y);
        foreach (var (i, edge) in edges.Index())
            if (i < 2)
                edge.At(0, size.Y * (0.5f - i)).Width = (int)size.X + Thickness;
            else
                edge.At(size.X * (i - 2.5f), 0).Height = (int)size.Y + Thickness;
        foreach (var person in manager.platform.Waiting)
            if (person.IsWithin(Object, low, high) != person.IsChosen)
                Toggle(person);
    }

    private void Toggle(Passenger person)
    {
        person.halo.Active = !person.IsChosen;
        if (person.IsChosen)
            chosen.Add(person);
        else
            chosen.Remove(person);
        pitch = person.IsChosen ? Math.Min(HighestPitch, pitch + pitchStep) : Math.Max(1, pitch - pitchStep);
        Play("tick", pitch);
    }
}
