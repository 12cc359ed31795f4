using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>Follows the finger over the machine, and switches a cell each time the finger comes into it.</summary>
public sealed class DaziVedezed_Selector : HandControl
{
    /// <summary>From a cell's middle, as a part of the pitch. The seam beyond it keeps a trembling finger from switching twice.</summary>
    private const float Core = 0.42f;

    public TenFrame[] frames = [];

    /// <summary>Glows under the finger.</summary>
    public SceneObject spot;

    /// <summary>Null where grey cells shake in silence.</summary>
    public string? jiggleSound;

    private DaziVedezed_Cell? touched;

    /// <summary>A tap on a grey cell, the egg or a counter switches nothing.</summary>
    protected override bool OnlyDrags => touched is not { IsGrey: false };

    protected override void OnGrab(Vector2 at)
    {
        // The second half of a double tap finds the cell touched already.
        touched = Pointer.TapsAgain() ? touched : null;
        spot.Show();
        Reach(at, isPress: true);
    }

    protected override void OnMove(Vector2 from, Vector2 to)
    {
        foreach (var place in Strokes.Along(from, to, TenFrame.Layout.Pitch / 10))
            Reach(place, isPress: false);
    }

    protected override void OnLetGo() => spot.Hide();

    private void Reach(Vector2 place, bool isPress)
    {
        spot.LocalPosition = new(place, 0);
        foreach (var frame in frames)
        {
            var inFrame = frame.Object.FromStage(Object.OnStage(place));
            if (TenFrame.Layout.CellAt(inFrame) is not { } at)
                continue;
            var cell = frame.cells[at.Row * CellOrder.Columns + at.Column];
            if (cell == touched)
                return;
            var off = Vector2.Abs(inFrame - TenFrame.Layout.PlaceOf(at));
            touched = isPress || Math.Max(off.X, off.Y) < Core * TenFrame.Layout.Pitch ? cell : null;
            if (touched is not null)
                Enter(frame, cell);
            return;
        }
        touched = null;
    }

    private void Enter(TenFrame frame, DaziVedezed_Cell cell)
    {
        if (!cell.Cell_AnimPlay())
            return;
        if (cell.IsGrey)
        {
            if (jiggleSound is not null)
                Play(jiggleSound);
            return;
        }
        PlayRising(cell.IsLit ? CellSounds.Appear : CellSounds.Disappear, frame.Count);
        frame.ShowCount();
        Changed.Call();
    }
}
