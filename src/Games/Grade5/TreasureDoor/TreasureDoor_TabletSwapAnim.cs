using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade5.TreasureDoor;

/// <summary>
/// A place in the row, whose tablet can be chosen. The second one that is chosen changes places with the first: at once for the
/// game, so that no tap is lost, while the child still sees the two slide.
/// </summary>
public sealed class TreasureDoor_TabletSwapAnim : Behaviour, IPressed
{
    public const float ThinkingTime = 0.25f, SwapTime = 0.35f;

    private const float Lift = 20;

    public GameManager_P211 gameManager;
    public DoorTablet tablet;

    public BoxCollider touchArea;
    public Sprite mark;

    private Routine? arrival;
    private bool wasJustChosen;

    /// <param name="slot">The width of the tablet's room, which takes the touches.</param>
    public void Lay(char sign, Vector2 place, float slot, int width, int height)
    {
        const int ring = 20, margin = 40;
        Object.LocalPosition = new(place, 0);
        touchArea.Size = new(slot, height + margin);
        tablet.height = height;
        tablet.Show(sign, width);
        mark.Picture = Look.Frame(width + ring, tablet.height + ring);
        mark.UseNaturalSize();
        Mark(false);
    }

    public void OnPress(bool isPressed)
    {
        if (isPressed)
            SwapSetUp();
    }

    /// <summary>Who taps twice for once doesn't choose the tablet that is about to come.</summary>
    public void SwapSetUp()
    {
        if (gameManager.IsOpen && !wasJustChosen)
            gameManager.Choose(this);
    }

    public void Mark(bool isChosen)
    {
        mark.Object.Active = isChosen;
        if (arrival is not { Running: true })
            Settle();
    }

    public void SwapWith(TreasureDoor_TabletSwapAnim other)
    {
        var (sign, place) = (tablet.Sign, tablet.Object.Position);
        Receive(other.tablet.Sign, other.tablet.Object.Position);
        other.Receive(sign, place);
    }

    private void Receive(char sign, Vector3 from)
    {
        tablet.Show(sign, tablet.face.Width);
        tablet.Object.MoveToWorld(from, 0);
        arrival?.Stop();
        arrival = StartRoutine(RunArrival());
    }

    private IEnumerator<Wait> RunArrival()
    {
        wasJustChosen = true;
        yield return ThinkingTime;
        wasJustChosen = false;
        mark.Object.Hide();
        yield return tablet.Object.MoveTo(0, 0, SwapTime, Ease.InOut);
        Settle();
    }

    private void Settle() => tablet.Object.LocalPosition = new(0, mark.Object.Active ? Lift : 0, 0);
}
