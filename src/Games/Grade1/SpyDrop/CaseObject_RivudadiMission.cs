using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>The unit of length, which a child drags along the measuring line.</summary>
public sealed class CaseObject_RivudadiMission : Behaviour
{
    public Sprite spriteRenderer;

    /// <summary>Switched off, the case can't be picked up.</summary>
    public Collider collision;

    [NotCopied] public Vector3 startPosition;

    public bool IsHeld => Object.Get<DragPiece>().IsHeld;

    public bool WasDragged => Object.Get<DragPiece>().WasDragged;

    protected override void OnCreated()
    {
        startPosition = Object.LocalPosition;
        GameLog.Debug($"{Name}: {startPosition}");
    }

    public void ReturnToStartPosition()
    {
        Object.LocalPosition = startPosition;
        collision.Enabled = true;
        spriteRenderer.At(0, 0).Tinted(Color.White);
    }
}
