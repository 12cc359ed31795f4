using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>
/// Three aliens carry the signs. A tap at the bottom of the stage shoots, wherever it lands there, and hits the alien that is in
/// its light just then.
/// </summary>
public abstract class AlienDuel : DuelGame
{
    private const float Recovery = 0.2f;

    public AlienRing alienmove;
    public Gunner zivorero;

    /// <summary>Smoke and stars around a fight.</summary>
    public SceneObject smokes;

    /// <summary>Both sides worked out, once the child has answered: what the places are worth, and what they come to.</summary>
    public Label worths, proof;

    /// <summary>Below these: where both values lie.</summary>
    public FlaggedLine line;

    private float recovering;

    protected SignAlien? Taken => Chosen is { } sign ? alienmove.aliens[(int)sign] : null;

    private IEnumerable<SignAlien> Others => alienmove.aliens.Where(alien => alien != Taken);

    public void Shoot()
    {
        if (!IsOpen || recovering > 0)
            return;
        recovering = Recovery;
        var alien = alienmove.InSight;
        zivorero.Shoot(alien);
        PlaySound("squirt");
        if (alien is not null)
            Answering(alien.sign);
    }

    protected sealed override IEnumerator<Wait> BringIn(TwoSidesQuestion question)
    {
        smokes.Hide();
        worths.Text = proof.Text = "";
        zivorero.Ready();
        alienmove.Ride();
        recovering = 0;
        yield return Wait.For(base.BringIn(question));
    }

    protected sealed override void Update()
    {
        recovering -= GameClock.FrameTime;
        alienmove.awaited = IsOpen && IsTutorial ? Duel.Answer : null;
    }

    protected sealed override IEnumerator<Wait> ShowOutcome(TwoSidesQuestion question, bool isRight)
    {
        const float thrown = 0.2f, untilTheOthersAct = 0.8f;
        alienmove.Stop();
        Taken!.TakeDown();
        if (isRight)
        {
            PlaySound(winningSoundClip);
            foreach (var alien in Others)
                alien.TakeFright();
        }
        yield return thrown;
        Taken.Recover();
        yield return untilTheOthersAct;
        yield return Wait.For(isRight ? RunFlight() : RunFight());
    }

    private IEnumerator<Wait> RunFlight()
    {
        const float untilTheyAreGone = 0.5f, untilCard = 1.5f;
        PlaySound("alien-flee");
        foreach (var alien in Others)
            alien.Flee();
        zivorero.Cheer();
        Taken!.MakeRoom();
        After(untilTheyAreGone, Compare);
        yield return untilCard;
    }

    private IEnumerator<Wait> RunFight()
    {
        const float untilTheyMeet = 0.7f, untilCard = 1;
        PlaySound("monster");
        Taken!.MakeRoom();
        foreach (var (alien, at) in Others.Zip([new Vector2(-230, -700), new Vector2(230, -700)]))
            alien.Attack(at);
        PlaySound(losingSoundClip);
        zivorero.Panic();
        yield return untilTheyMeet;
        PlaySound("tickle");
        smokes.Replay();
        zivorero.Object.Hide();
        foreach (var alien in Others)
            alien.Object.Hide();
        Compare();
        yield return untilCard;
    }

    private void Compare()
    {
        if (Duel.Solve() is not var (left, right))
            return;
        var (one, other) = (Duel.Left.Counts?.Sum ?? left, Duel.Right.Counts?.Sum ?? right);
        var hasWorths = (one, other) != (left, right);
        worths.Text = hasWorths ? Compared(one, other) : "";
        (proof.Object.Y, proof.Height) = hasWorths ? (148, 120) : (196, 154);
        proof.Text = Compared(left, right);
        line.Show(Duel);

        string Compared(string left, string right) => string.Join('\u00A0',
            DuelBars.LeftTint.Ink.Write(Sums.Write(left)), Duel.Answer.Sign(), DuelBars.RightTint.Ink.Write(Sums.Write(right)));
    }
}

/// <summary>The adaptive build shows the alien with the right sign between the two sides.</summary>
public sealed class GameManager_P265_AL : AlienDuel
{
    protected override Duel Read(TwoSidesQuestion question) => Duel.ReadNumbers(question.ReadFlat(), CurrentLevel);

    protected override void FillPanel(CorrectAnswerDisplay panel, TwoSidesQuestion question)
    {
        base.FillPanel(panel, question);
        var (left, right) = Duel.Solve() ?? ("", "");
        panel.corrAnsUi_qLabel().Text = $"{Said(Duel.Left, left)} {Localiser.Translate(Duel.Answer.Words())} {Said(Duel.Right, right)}";

        // 8.80 as it was asked, but 2.56 for 1 one 14 tenths 16 hundredths.
        static string Said(Side side, string value) => Sums.Write(value != "" && side.Counts is not null ? value : side.Text);
    }
}

/// <summary>The player's own Zivorero with a squirter.</summary>
public sealed class Gunner : Behaviour
{
    public Game.Contract.TolvikMulti_ZivoreroParts figure;
    public Sprite gun;
    public Drop shot;
    public SceneObject sweat;

    /// <summary>Carries figure and gun.</summary>
    public Animator jump;

    public void Ready()
    {
        Object.Show();
        sweat.Hide();
        gun.Animated().Play("Held");
        figure.figure.Play(Game.Contract.TolvikMulti_ZivoreroParts.Idle);
    }

    /// <summary>The drop flies to the alien in the light. Where none is, it flies straight up.</summary>
    public void Shoot(SignAlien? alien)
    {
        const int muzzle = 330, range = 420;
        jump.Play("Recoil", 0);
        shot.Fly(AboveGun(muzzle), alien?.Object.Position ?? AboveGun(muzzle + range));

        Vector3 AboveGun(int y) => Object.ToWorld(new(gun.Object.X, y, 0));
    }

    public void Cheer() => figure.figure.Play(Game.Contract.TolvikMulti_ZivoreroParts.Joy);

    /// <summary>Drops the squirter.</summary>
    public void Panic()
    {
        sweat.Show();
        gun.Animated().Play("Dropped");
        jump.Play("Tremble", 0);
    }
}
