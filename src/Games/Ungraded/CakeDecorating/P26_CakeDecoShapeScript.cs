using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.CakeDecorating;

/// <summary>
/// A decoration that the child drags from the tray onto the cake. Where it has room it sinks into its place and stays, else it flies back.
/// </summary>
public sealed class P26_CakeDecoShapeScript : CarriedPiece
{
    public const string Astray = "Astray";

    private const float FlightTime = 0.1f, Seed = 0.1f;

    public P26_ScriptManager_CakeDeluxe p26ScriptManager;
    public Sprite sprite;
    public BoxCollider finger;
    public Animator motion;

    private Vector2 home;

    [NotCopied] public ShapeType currentShapeType { get; private set; }

    /// <summary>Null on the tray and in the hand.</summary>
    [NotCopied] public Laid? Place { get; private set; }

    /// <summary>In half cells of the cake: the piece's upper left corner, and where that would be if the finger held its middle.</summary>
    public Vector2[] Corners
    {
        get
        {
            var shape = DecoShape.Of(currentShapeType);
            return [.. new[] { Object.LocalPosition, Object.Parent!.ToLocal(Finger) }
                .Select(middle => CakeLayout.HalfCellsTo(middle.AsVector2()) - new Vector2(shape.Width, shape.Height) / 2)];
        }
    }

    protected override bool MayMove => base.MayMove && p26ScriptManager.IsOpen && Place is null;

    /// <param name="smallest">What a finger hits.</param>
    public void PutOptionShapeOnScreen(ShapeType kind, Vector2 place, float smallest)
    {
        LetGo(byChild: false);
        (currentShapeType, Place, home) = (kind, null, place);
        sprite.Become(DecoArt.Piece(kind));
        finger.Size = Vector2.Max(new(sprite.Width, sprite.Height), new(smallest));
        Object.MoveTo(new Vector3(place, 0), 0);
        Object.LocalScale = new(Seed);
        Object.Show();
        Object.ScaleTo(CakeLayout.TrayScale, FlightTime);
    }

    protected override void OnLifted() => Object.ScaleTo(1, FlightTime);

    protected override void OnCarried() => p26ScriptManager.ShowLanding(this);

    protected override void OnLetGo(bool byChild)
    {
        Place = byChild && WasDragged ? p26ScriptManager.Take(this) : null;
        if (byChild)
            Feel.Hear(Place is null ? homeSound : snapSound);
        if (Place is { } place)
        {
            Object.MoveTo(new Vector3(CakeLayout.MiddleOf(place), 0), FlightTime);
            return;
        }
        Object.MoveTo(new Vector3(home, 0), FlightTime);
        Object.ScaleTo(CakeLayout.TrayScale, FlightTime);
    }
}
