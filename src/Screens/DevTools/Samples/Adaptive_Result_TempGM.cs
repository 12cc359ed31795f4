/*
 * Lays out a result page and plays it with stars and skill typed in by a developer.
 * ResultDemoScene builds the pieces and hands them to Adaptive_Result_TempGM, which animates them.
 * There Begin, run at the start and by the Again button, clears the last run and starts animDemo:
 * the stars light up one by one, the skill bar fills, and the treasure box drops in. Opening the
 * box is a separate path, started by its own button, that ends with the spaceship panel. The
 * animation states are found by name, so both classes must use the same strings.
 */
using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;

namespace Tolvik.Screens.DevTools.Samples;

[Tool("Tool.Result", "Result page", "Choose stars and skill, and play it again")]
sealed class ResultDemoScene : ToolScene
{
    protected override void BuildTrial()
    {
        const int stars = 5;
        var demo = Part<Adaptive_Result_TempGM>("demo");
        demo.lblStageComplete = Text("complete", "Stage completed", 0, 650, Letters.Golden with { Size = 84 }, 900).Object;
        (demo.stars, demo.stars_On) = (new SceneObject[stars], new SceneObject[stars]);
        // The slots form a shallow arch: slot 1 is at (-390, 434), slot 3 at (0, 490) and slot 5
        // at (390, 434).
        for (var i = 0; i < stars; i++)
        {
            using (Inside(demo.stars[i] = Group($"slot {i + 1}", (i - 2) * 195, 490 - Math.Abs(i - 2) * 28)))
            {
                Sprite("empty", Look.Star(160)).Tinted(0x40FFFFFF);
                // The lit star lies in the same slot as the empty one, so a pulse of the slot
                // moves both.
                demo.stars_On[i] = PopsIn(Sprite("lit", Look.Star(160))).Hidden().Object;
            }
        }
        (demo.starBar, demo.progressBarStar) = Gauge("star bar", 320, 860);
        using (Inside(Card("skill board", 0, 150, 900, 220)))
        {
            // Here is the card that was just entered, so this must stay inside the using block.
            demo.skillBoard = Here;
            Text("skill", "Skill", -270, 45, Letters.Heading, 300);
            demo.lblSkillPercentage = Text("percentage", "", 280, 45, Letters.Value, 240);
            demo.progressBarSkill = Gauge("skill bar", -45, 800).Filling;
        }
        demo.panelTreasure = Box(demo);
        demo.panelUnlockedSpaceship = Unlocked();
        demo.PanelDetailResultPage = Details();
        (demo.s_starArr, demo.s_skillProgress) = ([.. Enumerable.Repeat(Resources.Sound("star")!, stars)], Resources.Sound("tick"));
        (demo.s_starProgress, demo.s_excelence) = (Resources.Sound("tick"), Resources.Sound("cheer"));
        demo.starField = Field("Stars", "4", InputKind.Digits);
        demo.fromField = Field("Skill before, %", "25", InputKind.Digits);
        demo.toField = Field("Skill after, %", "75", InputKind.Digits);
        Control("Again", demo.Begin, Look.Go);
        Control("Open treasure", demo.openTreasure, Look.Orange);
        Control("Details", demo.showResultScore);
    }

    /// <summary>
    /// Returns the bar's object, on which a count can run, and the filling, whose FillAmount goes
    /// from 0 to 1. The filling is 12 smaller than the bar both ways, which leaves a rim.
    /// </summary>
    private (SceneObject Bar, Sprite Filling) Gauge(string name, float y, int width)
    {
        var bar = Sprite(name, Look.Bar(width, 56), 0, y);
        using var _ = Inside(bar);
        return (bar.Object, Sprite("filling", Look.BarFill(width - 12, 44)).Filled(FillKind.Right, 0));
    }

    /// <summary>
    /// The light has to exist before the clips are built, because the opening clip takes demo.light
    /// as its target.
    /// </summary>
    private Animator Box(Adaptive_Result_TempGM demo)
    {
        var box = Sprite("treasure", QuestArt.ClosedChest(270), 0, -130).Hidden();
        using (Inside(box))
            demo.light = Sprite("light", Look.Glow(520)).Faded(0);
        // Delivery drops the box from 900 above its place within 0.7, then squashes it to 0.9 and
        // back. In the opening clip the light is full from 0.5 to 4.5 and gone at 5, which
        // demoUnlocked relies on.
        return box.Animated()
            .State("TreasureGiftDelivery", clip => clip.Offset((0, 0, 900), (0.7f, 0, 0)).Scale((0.7f, 1.15f), (0.9f, 1))).Then("Idle")
            .State("Idle", clip => clip.Breathe()).Loop()
            .State("BoxOpenUp LootBoxOpenUp", clip => clip.Wobble().On(demo.light).Alpha((0, 0), (0.5f, 1), (4.5f, 1), (5, 0))).Then("Idle");
    }

    private SceneObject Unlocked()
    {
        using var _ = Inside(PopsIn(Card("new spaceship", 0, 130, 820, 820, Tint.Indigo)).Hidden());
        Text("title", "A new spaceship!", 0, 310, Letters.Light with { Size = 72 }, 740);
        Image("ship", "ufo", 0, -20, 460);
        // Here is evaluated now, while the card is the current parent, so the button hides this
        // panel and no other.
        Button("close ship", 0, -320, Look.Go, "OK", 320, 120).Calls(Here.Hide);
        return Here;
    }

    private SceneObject Details()
    {
        using var _ = Inside(PopsIn(Card("details", 0, 130, 820, 820)).Hidden());
        Text("title", "Your result", 0, 310, Letters.Heading, 740);
        foreach (var (i, (name, icon)) in new[] { ("Lives", Look.Heart(90)), ("Stars", Look.Star(90)), ("Accuracy", Look.Right(90)) }.Index())
        {
            Sprite(name + " icon", icon, -290, 170 - i * 130);
            Text(name, name, -20, 170 - i * 130, Letters.Body, 380);
            Text(name + " value", "…", 280, 170 - i * 130, Letters.Value, 180);
        }
        Button("close details", 0, -320, Look.Go, "OK", 320, 120).Calls(Here.Hide);
        return Here;
    }
}

/// <summary>Plays the adaptive result page with values of one's own.</summary>
sealed class Adaptive_Result_TempGM : Behaviour
{
    /// <summary>
    /// Where the star bar stands before each star; animDemo reads entries i and i + 1.
    /// </summary>
    private static readonly float[] stepProgressStar = [0, 0.2f, 0.4f, 0.6f, 0.8f];

    public SceneObject lblStageComplete, starBar, skillBoard, panelUnlockedSpaceship, PanelDetailResultPage;
    public SceneObject[] stars, stars_On;
    public Sprite progressBarStar, progressBarSkill, light;
    public Label lblSkillPercentage;
    public Animator panelTreasure;
    public AudioClip[] s_starArr;
    public AudioClip? s_skillProgress, s_starProgress, s_excelence;
    public InputField starField, fromField, toField;

    private AudioSource Source => Object.Need<AudioSource>();

    protected override void Start() => Begin();

    public void Begin()
    {
        // This also drops a demoUnlocked that still waits, which would otherwise show the
        // spaceship during the new run.
        StopAllRoutines();
        // A bar that still fills would go on over the new run.
        foreach (var bar in (SceneObject[])[starBar, skillBoard])
            bar.Find<ValueTween>()?.Stop();
        // The run only shows these things, so they must be hidden here for it to start afresh.
        foreach (var thing in (SceneObject[])[.. stars_On, panelTreasure.Object, panelUnlockedSpaceship, PanelDetailResultPage])
            thing.Hide();
        (progressBarStar.FillAmount, progressBarSkill.FillAmount) = (0, 0);
        // Scale zero makes the board invisible until animDemo scales it up to 1.
        skillBoard.LocalScale = default;
        StartRoutine(animDemo());
    }

    public IEnumerator<Wait> animDemo()
    {
        // Limits the typed number to the slots there are: 7 gives 5 stars, and 0 lights none and
        // leaves the bar empty.
        var userStar = Math.Clamp((int)ToolScene.Number(starField), 0, stars.Length);
        yield return 1.5f;
        for (var i = 0; i < userStar; i++)
        {
            // The last star does not move the bar, which also keeps i + 1 inside the table. With 4
            // stars the bar goes 0 to 0.2, 0.4 and 0.6; with 5 it reaches 0.8.
            if (i < userStar - 1)
                starBar.Count(stepProgressStar[i], stepProgressStar[i + 1], 0.5f, UpdateStarBar);
            stars_On[i].Show();
            StartRoutine(stars[i].Pulse(1.3f, 0.4f));
            Source.PlayOneShot(s_starArr[i]);
            yield return 0.5f;
        }
        // Not waited for, so the board grows while its bar already counts.
        skillBoard.ScaleTo(1, 0.4f, Ease.BackOut);
        yield return skillBoard.Count(Part(fromField), Part(toField), 3, UpdateSkillBar);
        onCompleteSkillProgress();
        showDeliveryAnim();

        // Turns percent into a share from 0 to 1: 25 gives 0.25, and 120 gives 1.
        static float Part(InputField field) => Math.Clamp(ToolScene.Number(field) / 100, 0, 1);
    }

    public void UpdateStarBar(float newPercentage)
    {
        progressBarStar.FillAmount = newPercentage;
        Source.PlayOneShot(s_starProgress);
    }

    public void UpdateSkillBar(float newPercentage)
    {
        progressBarSkill.FillAmount = newPercentage;
        // Rounds to whole percent, so 0.254 is shown as 25%.
        lblSkillPercentage.Text = (newPercentage * 100).ToString("F0", CultureInfo.InvariantCulture) + "%";
        Source.PlayOneShot(s_skillProgress);
    }

    public void onCompleteSkillProgress()
    {
        // Cuts off ticks that still sound. It must come before the cheer, which plays on the same
        // source.
        Source.Stop();
        Source.PlayOneShot(s_excelence);
    }

    public void showDeliveryAnim()
    {
        panelTreasure.Object.Show();
        panelTreasure.Play("TreasureGiftDelivery");
    }

    public void openTreasure()
    {
        // The button can be pressed before the delivery, when the box is still hidden.
        panelTreasure.Object.Show();
        panelTreasure.Play("BoxOpenUp LootBoxOpenUp");
        StartRoutine(demoUnlocked());
    }

    public IEnumerator<Wait> demoUnlocked()
    {
        // As long as the light's clip in Box, so the panel comes up when the glow has faded;
        // change both together.
        yield return 5;
        panelUnlockedSpaceship.Show();
    }

    public void showResultScore() => PanelDetailResultPage.Show();
}
