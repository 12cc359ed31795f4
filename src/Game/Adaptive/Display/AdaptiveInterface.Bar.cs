using Tolvik.Engine;

namespace Tolvik.Game.Adaptive;

// The upper 200 units of the stage: the way to the cup, below it hearts and stars, and the buttons at the right.
sealed partial class AdaptiveInterface
{
    private const float BarLeft = -516, UpperRow = 906, LowerRow = 814, ButtonRow = 866;

    private void Bar()
    {
        Hearts();
        Progress();
        (display.pauseButton, display.pauseButtonPos) = Button("pause", 460, ButtonRow, Icon.Pause, null, display.ClickToPauseGame);
        (display.hintButton, display.hintButtonPos) = Button("instruction", 320, ButtonRow, Icon.Help, Tint.Blue, display.ClickToShowInstruction);
        // While a hint is offered, it lies over the instruction: the bar has no room for a third button.
        (display.hintButtonTwo, display.hintButtonTwoPos) = Button("hint", 320, ButtonRow, Icon.Hint, Tint.Orange, display.ClickToShowHint);
        (display.debugButton, display.debugButtonPos) = Button("debug", 460, ButtonRow - Finger, Icon.Settings, Tint.Grey, display.ClickDebugButton);
    }

    private (SceneObject Button, SceneObject Place) Button(string name, float x, float y, Icon icon, Tint? tint, Action click)
    {
        var button = IconButton(name, x, y, icon, 124, tint).Calls(click).Object;
        button.Get<Sprite>().ResizesCollider = false;
        button.Get<BoxCollider>().Size = new(Finger);
        return (button, Group(name + " place", x, y));
    }

    private void Hearts()
    {
        display.healthHolderPos = Group("lives place", BarLeft, LowerRow);
        display.healthHolder = Sprite("lives", Look.Pill(380, 84), BarLeft, LowerRow);
        display.healthHolder.Pivot = new(0, 0.5f);
        using (Inside(display.healthHolder))
        {
            display.adaptiveLearningHeartPos = Group("first heart", 60);
            display.adaptiveLearningHeartContainer = Group("hearts");
            using (Inside(Sprite("heart", Look.HeartEmpty(60)).Deep(1).Hidden()))
            {
                // A lost heart leaves its outline.
                var full = Sprite("full", Look.Heart(62)).Deep(2);
                display.adaptiveLearningHeartRef = Here.Animated();
                display.adaptiveLearningHeartRef.State("Heart_In", clip => clip.On(full).PopIn()).State("HeartOut", clip => clip.On(full).Jump(46).PopOut(0.2f, 0.4f));
            }
            display.recoverParticle = Part<ParticleSystem>("recover").Hearts().Deep(6);
            (display.recoverParticle.PlaysOnEnabled, display.recoverParticle.Loops) = (false, false);
        }
    }

    private void Progress()
    {
        // The bar stops at a height of 948 within its rail.
        using (Inside(Group("rail", 0, UpperRow - 948)))
            display.progressBarObject = Group("progress", 0, 1160).Hidden();
        using (Inside(display.progressBarObject))
        {
            Sprite("track", Look.Bar(720, 52), BarLeft + 360);
            display.barSprite = Stretch("bar", BarLeft + 6);
            display.colorBarSprite = Stretch("stretch", 0).Hidden();
            Image("goal", "trophy", 196, 2, 84).Deep(3);
            (display.progressBarStartPoint, display.progressBarEndPoint) = (Group("start", BarLeft + 42), Group("end", 180));
            using (Inside(display.progressBarCharacter = Sprite("rider", Look.Round(Tint.Indigo).Up(86, 86)).Deep(4).Object))
                display.progressBarCharacterSprite = Sprite("avatar", null, 0, 3, 66, 66).Deep(5);
            Stars();
        }
        (display.colorForLevelZero, display.colorForLevelOne, display.colorForLevelTwo) = (0x8FD6FF, 0x6FE3C0, 0x9BE86B);
        (display.colorForLevelThree, display.colorForLevelFour, display.colorForLevelFive) = (0xFFE15A, 0xFFB14A, 0xFF8AC0);
    }

    private Sprite Stretch(string name, float x)
    {
        var bar = Sprite(name, Look.BarFill(100, 40, Tint.White), x).Deep(2);
        bar.Pivot = new(0, 0.5f);
        return bar;
    }

    /// <summary>They hang below the bar, and come and go with it.</summary>
    private void Stars()
    {
        using (Inside(display.starContainer = Group("stars", 58, LowerRow - UpperRow).Hidden()))
            (display.starForLevelZero, display.starForLevelOne, display.starForLevelTwo, display.starForLevelThree, display.starForLevelFour,
                display.starForLevelFive) = (Stars(0), Stars(1), Stars(2), Stars(3), Stars(4), Stars(5));
        using (Inside(display.practiceModeStarContainer = Group("practice stars", 58, LowerRow - UpperRow).Hidden()))
            (display.practiceModeStarForLevelZero, display.practiceModeStarForLevelOne, display.practiceModeStarForLevelTwo,
                display.practiceModeStarForLevelThree, display.practiceModeStarForLevelFour, display.practiceModeStarForLevelFive) =
                (Stars(0), Stars(1), Stars(2), Stars(3), Stars(4), Stars(5));
    }

    private SceneObject Stars(int count)
    {
        using (Inside(PopsIn(Sprite($"{count} stars", Look.Pill(360, 84)).Hidden())))
        {
            for (var i = 0; i < AdaptiveStanding.MostStars; i++)
                Sprite($"star {i + 1}", i < count ? Look.Star(64) : Look.StarEmpty(58), (i - 2) * 64, 2).Deep(1);
            return Here;
        }
    }
}
