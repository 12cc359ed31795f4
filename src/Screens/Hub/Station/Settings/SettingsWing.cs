using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

[HubWing(order: 0)]
sealed class SettingsWing : HubWing
{
    private const int TabDepth = PopUpDepth + 5, NoticesDepth = TabDepth + 5;
    private const float Dimmed = 0.6f;

    private Hub_Settings settings;

    protected override void Build()
    {
        settings = Part<Hub_Settings>("settings' tabs");
        using (InBar())
            Station.HiddenInTutorial.Add(IconButton("settings", -450, BarY, Icon.Settings, 130).Calls(settings.PopUp_Open).Object);

        // The credits time themselves, also when the pop-up has gone.
        using (Inside(Hub.forPopUps))
            settings.settings_Credits = Credits(TabDepth, NoticesDepth);

        var popUp = PopUp("settings pop-up");
        Keyboard(popUp, null, settings.PopUp_Close);
        using var _ = Inside(settings.popUp = popUp.Object);
        var dim = settings.blocker_TweenAlpha = Veil().Object.Add<AlphaTween>();
        (dim.From, dim.To, dim.Duration) = (0.01f, Dimmed, 0.25f);
        settings.settings_Language = Languages(TabDepth, settings.OnLanguageChanged).Object;
        SoundTab();
        LogOutTab();
        MainTab();
    }

    private void MainTab()
    {
        (string Caption, string Picture, ButtonLook Look, SceneObject Tab)[] rows =
        [
            ("Sound", "headphones", Look.Blue, settings.settings_Audio), ("Language", "globe", Look.Purple, settings.settings_Language),
            ("Credits", "sparkling-heart", Look.Button(Tint.Teal), settings.settings_Credits.creditsPanel.Object),
            ("Change player", "hand-wave", Look.Pink, settings.settings_LogOut),
        ];
        using var _ = Inside(settings.settings_Main = (settings.settings_TweenScale = PopUpSheet(1180)).Object);
        Badge("badge", "gear", 565);
        Spoken(Text("title", "Settings", 0, 380, Letters.Heading, 600));
        IconButton("close", 410, 540, Icon.Close, 140, Tint.Red).Calls(settings.PopUp_Close);
        foreach (var (i, (caption, picture, look, tab)) in rows.Index())
            PictureRow(caption, picture, look).At(0, 200 - i * 196).Calls(() => settings.PopUp_ChangeTab(tab));
    }

    private void SoundTab()
    {
        var tab = Panel("sound tab", TabDepth).Hidden();
        settings.settings_Audio = tab.Object;
        Keyboard(tab, settings.SaveAudio, settings.SaveAudio);
    }

    private void LogOutTab()
    {
        var dialog = Dialog("log-out tab", "Change player", "Your stars and coins are kept.", TabDepth, ("NO", Look.Blue), ("YES", Look.Orange));
        settings.settings_LogOut = dialog.Panel.Hidden().Object;
        dialog.Calls(settings.settings_LogOut.Hide, Travel.GoToLogin);
        Keyboard(dialog.Panel, null, settings.settings_LogOut.Hide);
    }
}
