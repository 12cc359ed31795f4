using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>
/// A monster holds up the three signs, and a cowboy with a water pistol has five shots to hit the right one. Every tap is a shot.
/// </summary>
public abstract class ExpressionDuel : DuelGame
{
    public const int Shots = 5;

    /// <summary>From the last shot that missed to the empty answer.</summary>
    private const float UntilEmptyAnswer = 0.5f;

    public TentacleMonster monster;
    public Cowboy cowboy;

    /// <summary>Burns until the monster is beaten.</summary>
    public SceneObject backgroundfire;

    private float emptySeconds;

    /// <summary>Shots left. It falls below 0 for who goes on with an empty pistol.</summary>
    [NotCopied] public int AmmoCount { get; private set; } = Shots;

    private void Shoot()
    {
        if (!IsOpen)
            return;
        Load(AmmoCount - 1);
        cowboy.Shoot(Pointer.In(cowboy.boom.Object.Parent!));
    }

    /// <summary>The signs show where to aim.</summary>
    public void Miss()
    {
        Shoot();
        foreach (var tentacle in monster.tentacles)
            tentacle.face.Object.Pop();
    }

    /// <summary>Many a child draws the pistol to the sign.</summary>
    public void DrawOnto(ShotArea? area)
    {
        if (Array.Find(monster.tentacles, tentacle => tentacle.target == area) is { } aimedAt)
            Hit(aimedAt.sign);
    }

    public void Hit(Relation sign)
    {
        Shoot();
        Answering(sign);
    }

    public void HitEye(MonsterEye eye)
    {
        Shoot();
        if (AmmoCount >= 0)
            eye.Close();
    }

    protected sealed override IEnumerator<Wait> BringIn(TwoSidesQuestion question)
    {
        Load(Shots);
        emptySeconds = 0;
        cowboy.Stand();
        backgroundfire.ScaleTo(1, 0);
        yield return Wait.For(base.BringIn(question));
        yield return monster.Rise();
    }

    protected sealed override void Update()
    {
        // Who still draws the pistol to a sign may hit it with the last shot.
        if (!IsOpen || AmmoCount > 0 || !Pointer.LiesStill)
            return;
        emptySeconds += GameClock.FrameTime;
        if (emptySeconds >= UntilEmptyAnswer)
            Answering(null);
    }

    protected sealed override IEnumerator<Wait> ShowOutcome(TwoSidesQuestion question, bool isRight) =>
        isRight ? RunVictory() : RunDefeat();

    /// <summary>Shows how both sides are worked out, where the board has room for it.</summary>
    protected virtual void ShowWorking() { }

    /// <summary>What the monster does when it has won, beside laughing.</summary>
    protected virtual void Reveal() { }

    protected void WorkOut() => board.WorkOut(Duel);

    private IEnumerator<Wait> RunVictory()
    {
        const float untilMonsterSinks = 1, untilHeadIsBelowSteps = 0.55f, untilHeadIsBelowBars = 0.95f, untilCard = 1.5f;
        PlaySound(winningSoundClip);
        PlaySound("splash");
        monster.LoseTargets();
        yield return untilMonsterSinks;
        monster.Sink();
        After(untilHeadIsBelowSteps, WorkOut);
        After(untilHeadIsBelowBars, () => board.bars?.Show(Duel));
        PlaySound("bubbles");
        cowboy.hero.Answer(isRight: true);
        yield return untilCard;
        backgroundfire.ScaleTo(0, 3);
        if (board.bars is not null)
            KeepInSight();
    }

    private IEnumerator<Wait> RunDefeat()
    {
        const float untilSmash = 0.4f, untilSplash = 0.4f, untilCard = 1;
        cowboy.sweat.Show();
        yield return untilSmash;
        monster.Smash();
        yield return untilSplash;
        PlaySound(losingSoundClip);
        PlaySound("splash");
        cowboy.GetWet();
        ShowWorking();
        yield return untilCard;
        Reveal();
    }

    private void Load(int shots)
    {
        AmmoCount = shots;
        cowboy.ShowShots(shots);
    }
}

/// <summary>The adaptive build works the sides out on a panel, which goes by itself.</summary>
public sealed class GameManager_P256_AL : ExpressionDuel
{
    protected override Duel Read(TwoSidesQuestion question) => Duel.ReadProducts(question.ReadFlat());

    /// <summary>Whoever reads slowly begins here and goes on at the panel.</summary>
    protected override void ShowWorking()
    {
        monster.Duck();
        After(TentacleMonster.DuckingTime, WorkOut);
    }
}
