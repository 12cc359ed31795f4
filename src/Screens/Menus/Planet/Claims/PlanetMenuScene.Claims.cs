using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

partial class PlanetMenuScene
{
    private void Claims()
    {
        CoinsArriveAt(Menu, Menu.labelUserInfo4.Object.Parent!.Find("sign")!);
        var badge = Menu.practiceModeBadgeObject;
        Touchable(badge.Get<Sprite>());
        AddButton(badge).Calls(Menu.ClickToShowPracticeModeInformation);
        var pop = badge.Add<ScaleTween>();
        (pop.From, pop.To, pop.Duration, pop.Method, pop.Enabled) = (new(0.3f), new(1), 0.8f, Ease.BackOut, false);
        Menu.tweenerPracticeModePopup = pop;
        PracticePopUps(Menu, DialogDepth);
        QuizNotice();
        ClassCodeWindow();
    }

    /// <summary>On the corner of a button: how many quizzes wait.</summary>
    private void QuizMarker(float x, float y)
    {
        using var _ = Inside(Sprite("unplayed", Look.Circle(72), x, y).Tinted(Tint.Red.Lower).Hidden());
        Menu.objectQuizButtonUnplayed.Add(Here);
        Menu.labelQuizButtonUnplayedQuantity.Add(Text("number", "", 0, 0, Letters.Light with { Size = 46 }, 60, 60));
    }

    private void QuizNotice()
    {
        var plain = Letters.Heading with { Markup = false };
        var panel = Panel("quiz reward", DialogDepth + 2).Hidden();
        Keyboard(panel, Menu.CloseQuizNotification, Menu.CloseQuizNotification);
        using var _ = Inside(Menu.panelQuizNotification = panel.Object);
        Veil();
        using (Inside(Sheet("Sheet", 0, 0, 940, 1200)))
        {
            Badge("badge", "trophy", 620);
            Menu.labelQuizNotificationHeader = Text("quiz", "", 0, 415, plain with { Size = 62 }, 780, 160);
            Menu.labelQuizNotificationUserRank = Text("rank", "", 0, 270, plain with { Color = Tint.Orange.Lip }, 780, 100);
            Menu.spriteUserProfile.Add(Sprite("friend", null, -265, 60, 230, 230));
            using (Inside(Card("bubble", 125, 60, 490, 170, Tint.Cream)))
                Menu.labelQuizNotificationZivoreroSpeech = Text("remark", "", 0, 6, Letters.Heading, 430, 110);
            Menu.labelQuizNotificationRewardValue = Counter("won", "", 0, -180, 400, Resources.Picture("coin"), 140);
            Menu.groupQuizNotificationReward = Menu.labelQuizNotificationRewardValue.Object.Parent!;
            Menu.labelQuizNotificationNoReward = Text("nothing won", "No coins this time.", 0, -180, Letters.Body, 780);
            Button("take reward", 0, -420, Look.Orange, "OK").Calls(Menu.CloseQuizNotification);
        }
        var confetti = Part<ParticleSystem>("confetti", 0, 500).Confetti();
        confetti.PlaysOnEnabled = false;
        Menu.listQuizNotificationParticle = [confetti];
    }

    /// <summary>Below the loading page, which covers it while the service is asked.</summary>
    private void ClassCodeWindow()
    {
        var window = Menu.panelClassCode = Panel("class code", LoadingPageDepth - 2).Hidden().Object.Add<IndividualWindow>();
        Keyboard(window, Menu.ClassQuizSubmit, null);
        using var _ = Inside(window);
        Veil();
        using var __ = Inside(Sheet("Sheet", 0, 100, 940, 880));
        Badge("badge", "school", 460);
        IconButton("close class code", 410, 390, Icon.Close, 140, Tint.Red).Calls(window.CloseWindow);
        Text("title", "Join your class", 0, 285, Letters.Heading, 660);
        Text("advice", "Type the class code from your teacher.", 0, 155, Letters.Body, 780, 130);
        Menu.inputClassCode = InputField("code", 0, -20, "Class code", 620, 140);
        Menu.inputClassCode.Limit = 2 * ClassCode.Length;
        Button("join", 0, -260, Look.Orange, "JOIN").Calls(Menu.ClassQuizSubmit);
    }
}
