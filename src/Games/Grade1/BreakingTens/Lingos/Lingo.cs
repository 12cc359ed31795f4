using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>A biscuit worth ten. Showing it shoots it from the pipe to its place on the tray, from where it can be fed.</summary>
public sealed class Lingo : CarriedPiece
{
    public GameManager_P218_2 manager;
    public Vector2 place;

    /// <summary>The crumbs where it was eaten.</summary>
    public SceneObject lingoparticle;

    /// <summary>What stays of it on the tray: a struck out shape where it was taken away, a biscuit where it was left.</summary>
    public SceneObject taken, left;

    /// <summary>It has come to rest on the tray and wasn't eaten.</summary>
    [NotCopied] public bool IsCounted { get; set; }

    protected override bool MayMove => base.MayMove && IsCounted && manager.TakesMoves;

    public void PutBack()
    {
        IsCounted = false;
        taken.Hide();
        left.Hide();
        Object.Hide();
        GoHome(atOnce: true);
    }

    public void Eaten(bool isTakenAway)
    {
        lingoparticle.Position = Object.Position;
        lingoparticle.Replay();
        PutBack();
        taken.Active = isTakenAway;
    }

    protected override void OnLifted()
    {
        Object.SwellTo(new(Feel.Swollen));
        manager.Tempt(true);
    }

    protected override void OnCarried() { }

    protected override void OnLetGo(bool byChild)
    {
        if (byChild && Physics.At(Object.Position).Contains(manager.outputlingocoll))
        {
            manager.removefood(this);
            return;
        }
        GoHome(atOnce: false);
        manager.PlaySound("drop");
        manager.Tempt(false);
    }

    private void GoHome(bool atOnce)
    {
        Object.GlideTo(new(place, 0), atOnce);
        Object.SwellTo(Vector3.One, atOnce);
    }
}
