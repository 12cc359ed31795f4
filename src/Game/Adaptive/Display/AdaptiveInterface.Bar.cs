using Tolvik.Engine;

namespace Tolvik.Game.Adaptive;

// The upper 200 units of the stage: the way to the cup, below it hearts and stars, and the buttons at the right.
sealed partial class AdaptiveInterface
{
    private const float UpperRow = 906, LowerRow = 814, StarsX = 42, HintX = 2 * HelpX - PauseX;

    private void Bar()
    {
        using (Inside(display.standingObject = Group("standing", BarLeft, BarButtonsY)))
        using (Inside(Group("in its place", -BarLeft, -BarButtonsY)))
        {
            Hearts();
            Progress();
        }
        (display.pauseButton, display.pauseButtonPos) = WithPlace(PauseButton(), display.ClickToPauseGame);
        (display.hintButton, display.hintButtonPos) = WithPlace(HelpButton("instruction", Icon.Help, Tint.Blue), display.ClickToShowInstruction);
        (display.hintButtonTwo, display.hintButtonTwoPos) = WithPlace(HelpButton("hint", Icon.Hint, Tint.Orange, HintX), display.ClickToShowHint);
        display.hintButtonTwo.Animated().State("Calls", 3, clip => clip.Pulse(0, 0.8f, 1.12f)).Loop();
        var debug = BarButton("debug", PauseX, BarButtonsY - Finger, Icon.Settings, Tint.Grey);
        (display.debugButton, display.debugButtonPos) = WithPlace(debug, display.ClickDebugButton);
    }

    private (SceneObject Button, SceneObject Place) WithPlace(Button button, Action click)
    {
        var place = button.Calls(click).Object.LocalPosition;
        return (button.Object, Group(button.Name + " place", place.X, place.Y));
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
            Sprite("track", Look.Bar(700, 52), BarLeft + 350);
            display.barSprite = Stretch("bar", BarLeft + 6);
            display.colorBarSprite = Stretch("stretch", 0).Hidden();
            Image("goal", "trophy", 174, 2, 84).Deep(3);
            (display.progressBarStartPoint, display.progressBarEndPoint) = (Group("start", BarLeft + 42), Group("end", 160));
            using (Inside(display.progressBarCharacter = Sprite("rider", Look.Round(Tint.Indigo).Up(86, 86)).Deep(4).Object))
                display.progressBarCharacterSprite = Sprite("avatar", null, 0, 3, 84, 84).Deep(5);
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
        using (Inside(display.starContainer = Group("stars", StarsX, LowerRow - UpperRow).Hidden()))
            (display.starForLevelZero, display.starForLevelOne, display.starForLevelTwo, display.starForLevelThree, display.starForLevelFour,
                display.starForLevelFive) = (Stars(0), Stars(1), Stars(2), Stars(3), Stars(4), Stars(5));
        using (Inside(display.practiceModeStarContainer = Group("practice stars", StarsX, LowerRow - UpperRow).Hidden()))
            (display.practiceModeStarForLevelZero, display.practiceModeStarForLevelOne, display.practiceModeStarForLevelTwo,
                display.practiceModeStarForLevelThree, display.practiceModeStarForLevelFour, display.practiceModeStarForLevelFive) =
                (Stars(0), Stars(1), Stars(2), Stars(3), Stars(4), Stars(5));
    }

    private SceneObject Stars(int count)
    {
        using (Inside(PopsIn(Sprite($"{count} stars", Look.Pill(340, 84)).Hidden())))
        {
            for (var i = 0; i < AdaptiveStanding.MostStars; i++)
                Sprite($"star {i + 1}", i < count ? Look.Star(64) : Look.StarEmpty(58), (i - 2) * 62, 2).Deep(1);
            return Here;
        }
    }
}
