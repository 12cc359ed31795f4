using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>The glass between the frames. Its egg becomes a monster if it is given the right number of cells, else only a blob.</summary>
public sealed class Incubator : Behaviour
{
    public const string Waiting = "Egg_Idle", Charging = "Egg_Charge", Evolved = "Monster_Evolve", Failed = "Monster_EvolveFailed";

    public Animator motion;
    public Sprite egg, monster;

    /// <summary>Tells how many cells it was given.</summary>
    public Label total;

    public SceneObject confetti, smoke;

    public int Kind { get; private set; }

    /// <param name="number">Each egg differs from the one before.</param>
    public void LayEgg(int number)
    {
        Kind = number % MonsterArt.Kinds;
        (egg.Picture, total.Text) = (MonsterArt.Egg(Kind), "");
        monster.Object.Active = confetti.Active = smoke.Active = false;
        egg.Object.Pop(0.5f);
        motion.Play(Waiting);
    }

    public void Charge(int cells)
    {
        total.ShowSum(cells);
        total.Object.Pop(1.4f);
        motion.Play(Charging);
    }

    public void Hatch(bool isRight)
    {
        monster.Picture = isRight ? MonsterArt.Monster(Kind) : MonsterArt.Blob(Kind);
        monster.Object.Show();
        (isRight ? confetti : smoke).Show();
        motion.Play(isRight ? Evolved : Failed);
    }
}
