using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>What the older adaptive build shows of its course: hearts, the progress bar, the level's trophies and a caption.</summary>
public sealed class CourseDisplay : Behaviour
{
    public const int HeartGap = 65, MostHearts = 10, BarLength = 505, BarStart = -255;

    private const float StartDelay = 0.5f, ComingInTime = 0.5f, InBetween = 0.1f, LifeShowingDelay = 0.3f, EndDelay = 0.2f;
    private const float HeartOutTime = 1, StepTime = 0.5f, Aside = 250;

    private static readonly IReadOnlyList<Tint> LevelTints = [Tint.Blue, Tint.Teal, Tint.Yellow, Tint.Orange, Tint.Pink];

    public Sprite healthHolder, barSprite, trophySprite;
    public Sprite[] hearts = [];
    public SceneObject progressBarObject, progressBarCharacter, levelUpgradeParticle, recoverParticle;
    public Label levelShowingLabel;
    public Animator damageEffect;

    /// <summary>The laboratory grows with the level: the first boxes are unpacked, then come the tools and two visitors.</summary>
    public SceneObject[] firstBoxes = [], scienceTables = [], tanks = [], alienObjects = [];
    public SceneObject trophyShining;

    private int livesInHeart;
    private Tint levelTint = LevelTints[0];
    private Vector3? hintButtonTwoPos;

    public IEnumerator<Wait> RunComingIn(int lives, int mostLives, bool countsHalves)
    {
        var ui = UiManager_Tolvik.Instance!;
        ui.progressBarPanel.Object.Hide();
        ui.userScoreLabel.Object.Parent!.Hide();
        livesInHeart = countsHalves ? 2 : 1;
        healthHolder.Width = Math.Min(mostLives / livesInHeart, MostHearts) * HeartGap + 55;
        ShowScenery(1);
        var pause = ui.guiPanel.FindInChildren<PauseButtonScript>()!.Object;
        (SceneObject Thing, Vector3 From)[] pieces =
        [
            (healthHolder.Object, new(-Aside - healthHolder.Width, 0, 0)), (pause, new(Aside, 0, 0)),
            (ui.GetGuiPanel()!.hintButtonOneObject, new(2 * Aside, 0, 0)), (progressBarObject, new(0, Aside, 0)),
        ];
        foreach (var (thing, _) in pieces)
            thing.Hide();
        yield return StartDelay;
        foreach (var (thing, from) in pieces)
        {
            var home = thing.LocalPosition;
            thing.LocalPosition = home + from;
            thing.Show();
            thing.MoveTo(home, ComingInTime, Ease.BounceIn);
            yield return ComingInTime + InBetween;
        }
        for (var shown = livesInHeart; shown <= lives; shown += livesInHeart)
        {
            ShowLives(shown);
            yield return LifeShowingDelay;
        }
        ShowLives(lives);
        yield return EndDelay;
    }

    public void ShowLevel(int level)
    {
        Announce(GameSetting.GetLocalizedString($"LEVEL {level}"), Tint.Orange);
        ShowScenery(level);
    }

    /// <summary>It slides in over the first hint button, and out again.</summary>
    public void ShowHintButtonTwo(bool isOffered)
    {
        var button = UiManager_Tolvik.Instance!.GetGuiPanel()!.hintButtonTwoObject;
        var home = hintButtonTwoPos ??= button.LocalPosition;
        var aside = home + new Vector3(2 * Aside, 0, 0);
        if (isOffered)
        {
            button.LocalPosition = aside;
            button.Show();
            button.MoveTo(home, ComingInTime, Ease.BounceIn);
        }
        else if (button.Active)
            button.MoveTo(aside, ComingInTime, Ease.BounceOut).Finished.AddOnce(button.Hide);
    }

    /// <summary>The bar so far keeps its colour, and a new stretch begins under the walker.</summary>
    public void CreateNewProgressBar()
    {
        barSprite = barSprite.Object.Copy(barSprite.Object.Parent).Get<Sprite>();
        barSprite.At(progressBarCharacter.X, 0).Tinted(levelTint.Lower);
    }

    public void Announce(string text, Tint tint)
    {
        (levelShowingLabel.Text, levelShowingLabel.Style) = (text, Look.Tile(tint).Letters(120));
        // A new style makes the caption opaque, and it would stay so after its motion.
        levelShowingLabel.Alpha = 0;
        levelShowingLabel.Object.Get<Animator>().Play("TransitionText_In", 0);
    }

    public void ShowProgress(float progress)
    {
        progressBarCharacter.MoveTo(progress * BarLength + BarStart, 0, StepTime, Ease.InOut);
        progressBarCharacter.Pop(1.5f);
    }

    /// <summary>A whole heart goes, and half of it may come back. The last half goes without a wait.</summary>
    public IEnumerator<Wait> MinusLife(int lives)
    {
        damageEffect.Play("Blink", 0);
        Feel.Hear("heart-lost");
        ShowLives(lives - lives % livesInHeart);
        if (lives % livesInHeart == livesInHeart - 1)
            yield return HeartOutTime;
        ShowLives(lives);
    }

    public void GainLife(int lives)
    {
        ShowLives(lives);
        recoverParticle.Replay();
    }

    protected override void Update() =>
        barSprite.Width = Math.Max(1, (int)MathF.Round(progressBarCharacter.X - barSprite.Object.X));

    private void ShowLives(int lives)
    {
        foreach (var (i, heart) in hearts.Index())
        {
            var left = lives - i * livesInHeart;
            heart.Object.ScaleTo(left > 0 ? 1 : 0, LifeShowingDelay, left > 0 ? Ease.BackOut : Ease.In);
            if (left > 0)
                heart.Picture = left < livesInHeart ? HalfHeart : Look.Heart(HeartGap);
        }
    }

    private static Picture HalfHeart => Look.Paint("half heart", HeartGap, HeartGap, canvas =>
        canvas.Clay(Brush.Path("M33 17C22 0 2 8 4 26C6 40 20 50 33 60Z"), Tint.Red.Lower));

    private void ShowScenery(int level)
    {
        levelTint = LevelTints[level - 1];
        barSprite.Tinted(levelTint.Lower);
        trophySprite.Tinted(levelTint.Upper);
        Appear(level == 1, firstBoxes);
        Appear(level >= 2, scienceTables);
        Appear(level >= 3, tanks);
        Appear(level >= 4, alienObjects[0]);
        Appear(level >= 5, alienObjects[1], trophyShining);
    }

    private static void Appear(bool isShown, params SceneObject[] things)
    {
        foreach (var thing in things)
        {
            thing.Hide();
            thing.Active = isShown;
        }
    }
}
