using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>The child's Zivorero, who brings the empty jar and hopes to carry it home full.</summary>
public sealed class ReredidoZezov_MainCharAnim : Behaviour
{
    public const string Idle = "MainChar_Idle", Succeed = "MainChar_Succeed", Failed = "MainChar_Failed";

    /// <summary>Places along its path.</summary>
    public const float Outside = 1000, AtJarDown = -170, AtJarUp = -190, Waiting = -440;

    public StarCountingGame gameManager;
    public TolvikMulti_ZivoreroParts parts;
    public Animator acting;
    public CaughtStars carried;

    /// <summary>Puts it out of sight, with an empty jar.</summary>
    public void GoBack()
    {
        Object.MoveTo(-Outside, 0, 0);
        acting.Play(Idle);
        Carry(stars: 0);
    }

    public IEnumerator<Wait> WalkTo(float x, float seconds)
    {
        parts.figure.Play(TolvikMulti_ZivoreroParts.Walk);
        yield return Object.MoveTo(x, 0, seconds, Ease.InOut);
        parts.figure.Play(TolvikMulti_ZivoreroParts.Idle);
    }

    public void Answer(bool isRight)
    {
        acting.Play(isRight ? Succeed : Failed);
        if (isRight)
            parts.figure.Play(TolvikMulti_ZivoreroParts.Joy);
    }

    public void Anim_JarDown()
    {
        carried.Object.Hide();
        gameManager.jar.Object.Show();
        gameManager.PlaySound(StarSounds.PutJar);
    }

    public void Anim_JarUp()
    {
        Carry(gameManager.Stars.Length);
        gameManager.PlaySound(StarSounds.PutJar);
    }

    private void Carry(int stars)
    {
        gameManager.jar.Object.Hide();
        carried.Hold(stars, of: stars);
        carried.Object.Show();
    }
}
