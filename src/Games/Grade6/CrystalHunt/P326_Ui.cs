using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>Asteroids with the choices, and below them a turret that two buttons turn. What the bolt hits is the answer.</summary>
public sealed class P326_Ui : GameUi<ResponseQuestion_P326, string>
{
    /// <summary>How many degrees the turret turns in a second, and how far it turns to each side.</summary>
    public const float TurnSpeed = 24, Limit = 50;

    private const float TurnSoundEvery = 0.3f, HudEvery = 0.0835f, UntilIdle = 0.5f;
    private const float ChargeTime = 0.75f, UntilEffect = 0.75f, EffectTime = 2;

    /// <summary>In world units.</summary>
    private const float Sight = 2000 / 960f, ExplosionRadius = 500 / 960f, ExplosionForce = 0.1f;

    public P326_StageAnimator stage;
    public Label questionLabel, expressionLabel;

    /// <summary>Takes the expression's place when its terms are counted.</summary>
    public TermRow termRow;
    public P326_Bullet bullet;
    public SceneObject gun, muzzlePoint, dust;
    public SceneObject[] rotateButtons = [];
    public GoButton shootButton;

    /// <summary>One set for three choices, one for four.</summary>
    public P326_Asteroid[] asteroids3 = [], asteroids4 = [];

    private PartQuestion asked = null!;

    /// <summary>What the shot that was fired is about to hit.</summary>
    private P326_Asteroid? target;

    private float untilTurnSound;
    private bool startRotate, rotateRight, wasTurned, isReady;

    /// <summary>Degrees from upright, to the left.</summary>
    [NotCopied] public float Aim { get; private set; }

    [NotCopied] public P326_Asteroid[] currentAsteroids { get; private set; } = [];

    /// <summary>What a shot would hit now.</summary>
    public P326_Asteroid? Aimed => Physics.Ray(muzzlePoint.Position, Up, Sight)?.Collider.Object.Find<P326_Asteroid>();

    /// <summary>The child has aimed at an asteroid. One that lay ahead from the start doesn't count.</summary>
    public bool HasAnswer => wasTurned && Aimed is not null;

    private Vector3 Up => Vector3.TransformNormal(Vector3.UnitY, muzzlePoint.World);

    /// <summary>The buttons want to be held: a tap hardly turns the laser.</summary>
    public Gesture NextGesture() =>
        Gesture.Hold(rotateButtons[0]).Then(Gesture.Hold(rotateButtons[1])) is var turn && wasTurned ? turn.Or(shootButton) : turn;

    public override IEnumerator<Wait> PrepareUI(ResponseQuestion_P326 question)
    {
        asked = PartQuestion.Read(question);
        questionLabel.Text = GameSetting.GetLocalizedString(asked.Asks);
        expressionLabel.ShowSum(asked.Expression);
        expressionLabel.Object.Show();
        termRow.Object.Hide();
        currentAsteroids = asked.Choices.Count == asteroids3.Length ? asteroids3 : asteroids4;
        foreach (var asteroid in asteroids3.Concat(asteroids4))
            asteroid.Object.Active = currentAsteroids.Contains(asteroid);
        foreach (var (asteroid, choice) in currentAsteroids.Zip(GameRandom.Dice.Shuffled(asked.Choices)))
            asteroid.SetData(choice);
        gun.Angle = Aim = 0;
        startRotate = wasTurned = isReady = false;
        stage.PlayIntro();
        yield return Wait.Until(() => isReady);
    }

    public void ShowAsteroids()
    {
        foreach (var asteroid in currentAsteroids)
            asteroid.PlayTransitionIn();
    }

    public void ShowAsteroidHUD()
    {
        isReady = true;
        StartRoutine(AsteroidHUDRoutine());
    }

    public void OnPressRotateLeft() => StartTurning(toRight: false);

    public void OnPressRotateRight() => StartTurning(toRight: true);

    /// <summary>Either button stops it.</summary>
    public void OnReleaseRotate() => startRotate = false;

    public void OnClickShoot() => Lock(Shoot(), then: () =>
    {
        if (bullet.Hit is { } hit)
            onSelectedAnswer.Call(hit.answerId);
        else
            RandomTScaleScript.ShowHandNow();
    });

    public override IEnumerator<Wait> ShowResult(bool isCorrect)
    {
        var hit = bullet.Hit!;
        var place = hit.Object.Position;
        hit.PlayHit();
        stage.PlayExplosionAt(place);
        PushOthers(hit, place);
        yield return UntilEffect;
        stage.hero.Answer(isCorrect);
        if (isCorrect)
            StartRoutine(stage.RunCrystal(place));
        else
        {
            dust.Position = place;
            dust.Replay();
        }
        ShowWhy(hit);
        yield return EffectTime;
    }

    /// <summary>
    /// Colours in the expression what the question is about: the number that was hit, the parts that the operation joins, or each term.
    /// Above it, in place of the question, stands what that means, and where a wrong moon was hit, what it stood for. All stays until the
    /// next question.
    /// </summary>
    private void ShowWhy(P326_Asteroid hit)
    {
        const float counts = 0.35f;
        var answered = asked.AnsweredBy(hit.answerId);
        if (asked.AsksForTerms)
        {
            expressionLabel.Object.Hide();
            termRow.Show(asked.Expression, counts);
        }
        else
            expressionLabel.Text = Paint(answered.Solved);
        expressionLabel.Object.Pop(Feel.SlightlySwollen);
        if (hit.answerId != asked.Answer && asked.Explain(hit.answerId) is { Look: not "" } wrong)
            hit.PlayExplain(wrong.Name, wrong.Look);
        if (answered.Reason == "")
            return;
        questionLabel.Text = PartQuestion.IsNumber(answered.Answer) ? Paint(answered.Reason)
            : Localiser.Translate("{0}: {1}", PartQuestion.TextOf(answered.Answer), answered.Reason);
        questionLabel.Object.Pop(Feel.SlightlySwollen);

        // Orange is the colour of the right answer.
        string Paint(string text) => answered.Answer == asked.Answer ? text : text.Replace("[orange]", "[pink]");
    }

    protected override void Update()
    {
        if (!startRotate)
            return;
        var before = Aim;
        Aim = Math.Clamp(Aim + (rotateRight ? -TurnSpeed : TurnSpeed) * GameClock.FrameTime, -Limit, Limit);
        gun.Angle = Aim;
        untilTurnSound -= GameClock.FrameTime;
        // Against the stop it is silent.
        if (untilTurnSound > 0 || Aim == before)
            return;
        untilTurnSound = TurnSoundEvery;
        Feel.Hear("gear");
    }

    private void StartTurning(bool toRight)
    {
        if (startRotate)
            return;
        (startRotate, wasTurned, rotateRight, untilTurnSound) = (true, true, toRight, 0);
    }

    private IEnumerator<Wait> AsteroidHUDRoutine()
    {
        foreach (var asteroid in currentAsteroids)
        {
            Feel.Hear("beep");
            asteroid.PlayShowHUD();
            yield return HudEvery;
        }
        yield return UntilIdle;
        foreach (var asteroid in currentAsteroids.Where(asteroid => asteroid != target))
            asteroid.PlayIdle();
    }

    private IEnumerator<Wait> Shoot()
    {
        target = Aimed;
        target?.PlayWillHit();
        stage.PlayChargeShot();
        Feel.Hear("scan");
        yield return ChargeTime;
        stage.PlayShoot();
        Feel.Hear("laser");
        bullet.Fire();
        yield return Wait.While(() => bullet.Object.Active);
        if (bullet.Hit is null)
            target?.PlayIdle();
        target = null;
    }

    private void PushOthers(P326_Asteroid hit, Vector3 place)
    {
        var near = Physics.Within(place, ExplosionRadius).Select(collider => collider.Object.Find<P326_Asteroid>());
        foreach (var other in near.OfType<P326_Asteroid>())
        {
            var way = other.Object.Position - place;
            if (other != hit && way.Length() is > 0 and var distance)
                other.rb.Kick(new Vector2(way.X, way.Y) / distance * ExplosionForce * Math.Max(0, 1 - distance / ExplosionRadius));
        }
    }
}
