using Tolvik.Engine;

namespace Tolvik.Game.Adaptive;

// The hearts, and the red flash when one is lost.
public sealed partial class AdaptiveLearningGUI
{
    public Sprite healthHolder;
    public SceneObject healthHolderPos, adaptiveLearningHeartPos, adaptiveLearningHeartContainer;

    /// <summary>The heart that is copied for each life; "Heart_In" and "HeartOut" bring it and take it.</summary>
    public Animator adaptiveLearningHeartRef;
    public ParticleSystem recoverParticle;

    /// <summary>Covers the stage in red.</summary>
    public Sprite damageEffectSprite;
    public float delayToShowDamageEffect = 0.2f;
    public float damageEffectBlinkingInterval = 1;
    public int damageEffectBlinkingAmount = 2;
    public float damageEffectBlinkingMaxRed = 0.7f;

    /// <summary>One heart for each life that the child may have.</summary>
    [NotCopied] public Animator[] healthAnimatorArray = [];

    private IEnumerator<Wait> RunShowingHearts()
    {
        healthAnimatorArray = new Animator[Adaptive.maximumNumberOfLives];
        for (var i = 0; i < healthAnimatorArray.Length; i++)
        {
            var heart = adaptiveLearningHeartRef.Object.Copy(adaptiveLearningHeartContainer);
            heart.Position = adaptiveLearningHeartPos.Position;
            heart.LocalPosition += new System.Numerics.Vector3(HeartGap * i, 0, 0);
            healthAnimatorArray[i] = heart.Get<Animator>();
            heart.Active = i < Adaptive.startingNumberOfLives;
            if (!heart.Active)
                continue;
            healthAnimatorArray[i].Play("Heart_In");
            yield return lifeShowingDelay;
        }
    }

    /// <param name="numberOfLives">With the new one.</param>
    public void ShowGainingLife(int numberOfLives)
    {
        if (healthAnimatorArray.ElementAtOrDefault(numberOfLives - 1) is { } heart)
        {
            heart.Object.Show();
            heart.Play("Heart_In");
        }
        recoverParticle.Object.Position = progressBarCharacter.Position;
        recoverParticle.Play();
    }

    /// <param name="numberOfLives">Those that are left.</param>
    public void ShowLosingLife(int numberOfLives)
    {
        StartRoutine(RunDamageFlash());
        healthAnimatorArray.ElementAtOrDefault(numberOfLives)?.Play("HeartOut");
    }

    private IEnumerator<Wait> RunDamageFlash()
    {
        yield return delayToShowDamageEffect;
        damageEffectSprite.Object.Show();
        var speed = damageEffectBlinkingMaxRed * 2 / damageEffectBlinkingInterval;
        var red = 0f;
        for (var i = 0; i < damageEffectBlinkingAmount; i++)
        {
            for (; red < damageEffectBlinkingMaxRed; red += speed * GameClock.FrameTime)
                yield return Redden();
            for (; red > 0; red -= speed * GameClock.FrameTime)
                yield return Redden();
        }
        damageEffectSprite.Object.Hide();

        Wait Redden()
        {
            damageEffectSprite.Alpha = red;
            return Wait.Frame;
        }
    }
}
