using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>The corridor: a spy who wants the crown behind the door, and a guard who is about.</summary>
public sealed class GuardedDoor : Behaviour
{
    /// <summary>States of the spy, besides those of every hero.</summary>
    public const string Character_Enter = "Character_Enter", Character_Succeed = "Character_Succeed";

    /// <summary>States of the guard.</summary>
    public const string Idle = "Idle", Tentacle_Succeed = "Tentacle_Succeed", Tentacle_Failed = "Tentacle_Failed";

    /// <summary>Where the spy works at the panel, and where he comes from.</summary>
    public const float SpyX = -398, SpyFeet = -735, OffStage = -800;

    public const float DoorX = 70, DoorFoot = -380;

    private const float WalkTime = 0.6f, OpeningTime = 0.7f, Ajar = 0.07f;

    public Hero spy;
    public Animator guard;

    /// <summary>They hang at the outer edges of the door.</summary>
    public SceneObject door1, door2;
    public SceneObject alarm, crown, crownOnHead;

    /// <summary>The door is shut again, and the spy comes.</summary>
    public IEnumerator<Wait> Enter()
    {
        foreach (var wing in new[] { door1, door2 })
            wing.ScaleTo(1, 0);
        guard.Object.Hide();
        crownOnHead.Hide();
        crown.Show();
        alarm.Show();
        spy.Object.ScaleTo(1, 0);
        spy.Object.MoveTo(OffStage, SpyFeet, 0);
        spy.figure.Play(Character_Enter);
        yield return spy.Object.MoveTo(SpyX, SpyFeet, WalkTime, Ease.Out);
        spy.figure.Play(Hero.Waiting);
    }

    public IEnumerator<Wait> Open()
    {
        door1.ScaleTo(new Vector3(Ajar, 1, 1), OpeningTime, Ease.InOut);
        yield return door2.ScaleTo(new Vector3(Ajar, 1, 1), OpeningTime, Ease.InOut);
    }

    /// <summary>The spy is through, and has the crown on when the guard comes too late.</summary>
    public IEnumerator<Wait> SlipThrough()
    {
        const float guardAfter = 0.25f, crowned = 0.7f;
        var way = GoTo(DoorX, DoorFoot + 12, 0.82f);
        yield return guardAfter;
        Show(Tentacle_Succeed);
        yield return way;
        crown.Hide();
        crownOnHead.Show();
        spy.Answer(true);
        yield return crowned;
    }

    /// <summary>The door stays shut, and the guard stands before it.</summary>
    public IEnumerator<Wait> GetCaught()
    {
        const float startled = 0.25f;
        yield return GoTo(DoorX - 230, DoorFoot - 120, 0.9f);
        spy.Answer(false);
        Show(Tentacle_Failed);
        yield return startled;
    }

    private Wait GoTo(float x, float feet, float size)
    {
        spy.figure.Play(Character_Succeed);
        spy.Object.ScaleTo(size, WalkTime, Ease.InOut);
        return spy.Object.MoveTo(x, feet, WalkTime, Ease.InOut);
    }

    private void Show(string state)
    {
        guard.Object.Show();
        guard.Play(state);
    }
}
