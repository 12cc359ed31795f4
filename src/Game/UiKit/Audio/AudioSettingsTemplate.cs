using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>The panel in which a child sets how loud the game is.</summary>
[Template("Prefabs/AudioSettings")]
sealed class AudioSettingsTemplate : GameDesign
{
    private const int Width = 940, Height = 1340, SwitchWidth = 324, KnobWidth = 184;

    protected override void Build()
    {
        var panel = Here.Add<AudioSettingsUI>();
        using var _ = Inside(Sheet("Sheet", 0, 0, Width, Height));
        Badge("Badge", "headphones", Height / 2f - 25);
        Text("Title", "Sound", 0, 465, Letters.Heading with { Size = 80 }, 700);

        using (Inside(Row("Music", 215)))
        {
            Heading("guitar", "Music");
            var parts = Switch(Icon.Music, Icon.MusicOff);
            (panel.backgroundMusicButtonObject, panel.backgroundMusicButtonLabel) = (parts.Knob, parts.Word);
            (panel.triggerOfBackgroundMusicOn, panel.triggerOfBackgroundMusicOff) = (parts.On, parts.Off);
            (panel.positionOfBackgroundMusicOn, panel.positionOfBackgroundMusicOff) = (parts.PlaceOn, parts.PlaceOff);
            panel.slidePosOfBackgroundMusicOn = panel.slidePosOfBackgroundMusicOff = parts.Middle;
            (panel.BGMSlider, panel.BGMSliderPercentage) = Volume();
        }
        using (Inside(Row("Effects", -155)))
        {
            Heading("loudspeaker", "Sounds and voices");
            var parts = Switch(Icon.Sound, Icon.SoundOff);
            (panel.soundEffectButtonObject, panel.soundEffectButtonLabel) = (parts.Knob, parts.Word);
            (panel.triggerOfSoundEffectOn, panel.triggerOfSoundEffectOff) = (parts.On, parts.Off);
            (panel.positionOfSoundEffectOn, panel.positionOfSoundEffectOff) = (parts.PlaceOn, parts.PlaceOff);
            panel.slidePosOfSoundEffectOn = panel.slidePosOfSoundEffectOff = parts.Middle;
            (panel.SFXSlider, panel.SFXSliderPercentage) = Volume();
        }
        Button("Save", 0, -480, Look.Go, "SAVE", 460, 160).Calls(panel.ClickToSave).Final();
    }

    private Sprite Row(string name, float y) => Sprite(name, Look.Rounded(820, 340, 56), 0, y).Tinted(0xE4E0FB);

    private void Heading(string picture, string text)
    {
        Image("Picture", picture, -330, 75, 104);
        var label = Text("Name", text, -262, 75, Letters.Heading with { Size = 54, Align = TextAlign.Left }, 300, 130);
        label.Pivot = new(0, 0.5f);
    }

    private (SceneObject Knob, Label Word, EventTrigger On, EventTrigger Off, SceneObject PlaceOn, SceneObject PlaceOff, SceneObject Middle) Switch(Icon on, Icon off)
    {
        const float rest = (SwitchWidth - KnobWidth) / 2f;
        using (Inside(Sprite("Switch", Look.Bar(SwitchWidth, 120), 222, 75)))
        {
            Sprite("On sign", Look.Sign(on, 56, Color.White.WithAlpha(0.8f)), 70 - SwitchWidth / 2f);
            Sprite("Off sign", Look.Sign(off, 56, Color.White.WithAlpha(0.8f)), SwitchWidth / 2f - 70);
            var (placeOn, placeOff, middle) = (Group("On place", -rest), Group("Off place", rest), Group("Middle"));
            var (sideOn, sideOff) = (Side("On", -1), Side("Off", 1));
            var knob = Sprite("Knob", Look.Go.Up(KnobWidth, 132), -rest, 4);
            using (Inside(knob))
                return (knob.Object, Text("Word", "ON", 0, Look.Go.Lift(KnobWidth, 132), Look.Go.Letters(54), 150), sideOn, sideOff, placeOn, placeOff, middle);
        }
    }

    private EventTrigger Side(string name, int side)
    {
        var trigger = Part<EventTrigger>(name, side * SwitchWidth / 4f);
        trigger.Object.Add<BoxCollider>().Size = new(SwitchWidth / 2f, 150);
        return trigger;
    }

    private (Slider Slider, Label Percentage) Volume()
    {
        var slider = Slider("Volume", -75, -80, 540, 56);
        // It comes to lie under the finger that has opened the panel.
        slider.Object.Get<BoxCollider>().IsFinal = true;
        return (slider, Text("Percentage", "100", 325, -80, Letters.Value, 120));
    }
}
