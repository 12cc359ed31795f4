using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>A sweet worth ten. Showing it shoots it from the pipe to its place on the tray; from there it can be fed to the monster.</summary>
public sealed class Lingo : Behaviour
{
    public GameManager_P218_2 manager;
    public Vector2 place;

    /// <summary>The crumbs where it was eaten.</summary>
    public SceneObject lingoparticle;

    /// <summary>It has come to rest on the tray and wasn't eaten.</summary>
    [NotCopied] public bool IsCounted { get; set; }

    private Collider lingocoll => Object.Get<BoxCollider>();

    public void PutBack()
    {
        IsCounted = lingocoll.Enabled = false;
        Object.Hide();
        Object.MoveTo(place.X, place.Y, 0);
    }

    public void Eaten()
    {
        lingoparticle.Position = Object.Position;
        lingoparticle.Replay();
        PutBack();
    }

    public void OnPickedUp()
    {
        Object.Find<PositionTween>()?.Stop();
        manager.PlaySound("pick-up");
        manager.Tempt(true);
    }

    public void OnRelease()
    {
        if (manager.TakesMoves && Physics.At(Object.Position).Contains(manager.outputlingocoll))
        {
            manager.removefood(this);
            return;
        }
        Object.MoveTo(place.X, place.Y, 0.2f, Ease.Out);
        manager.PlaySound("drop");
        manager.Tempt(false);
    }

    protected override void Update() => lingocoll.Enabled = IsCounted && manager.TakesMoves;
}
