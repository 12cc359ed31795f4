using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade5.MineralRefinery;

/// <summary>Waits beside the board, digs at it, and makes room.</summary>
public sealed class Excavator : Behaviour
{
    public const string Waiting = "Idle", Digging = "Excavator2";

    private const float DriveTime = 0.5f;

    public Animator excaanim;
    public ParticleSystem excavateparticle;

    public void Park()
    {
        Object.MoveTo(0, 0, DriveTime, Ease.Out);
        excaanim.Play(Waiting);
    }

    public void Dig()
    {
        excaanim.Play(Digging, 0);
        excavateparticle.Object.Replay();
    }

    public void Leave() => Object.MoveTo(RefineryGame.Outside, 0, DriveTime, Ease.In);
}

/// <summary>Melts the cubes that fall into it, and gives a bar for the right ones.</summary>
public sealed class Refinery : Behaviour
{
    public const string Waiting = "New State", Succeeding = "RefinerySuccess", Failing = "RefineryFail";

    public Animator refineryanim;

    /// <summary>Where the cubes fall in.</summary>
    public SceneObject mouth;
    public ParticleSystem smoke;

    public void Rest() => refineryanim.Play(Waiting, 0);

    public Vector2 MouthOn(MineralBoard board)
    {
        var place = board.Object.ToLocal(mouth.Position);
        return new(place.X, place.Y);
    }

    public Wait Work(bool isRight)
    {
        refineryanim.Play(isRight ? Succeeding : Failing, 0);
        if (!isRight)
            smoke.Object.Replay();
        return isRight ? 1.5f : 1.2f;
    }
}
