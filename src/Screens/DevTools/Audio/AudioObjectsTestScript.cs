using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Audio;

public enum BasicComponents { INTRODUCTION, PITCH, STEREO_PAN, SPATIAL_BLEND }

public enum ChorusComponents { INTRODUCTION, DRY_MIX, WET_MIX, DELAY, RATE, DEPTH }

public enum DistortionComponents { INTRODUCTION, DISTORTION_LEVEL }

public enum EchoComponents { INTRODUCTION, DELAY, DECAY_RATIO, WET_MIX, DRY_MIX }

public enum LowPassComponents { INTRODUCTION, CUTOFF_FREQUENCY, LOWPASS_RESONANCE }

public enum ReverbComponents
{
    INTRODUCTION, DRY_LEVEL, ROOM, ROOM_HF, ROOM_LF, DECAY_TIME, DECAY_HFRATIO,
    REFLECTIONS_LEVEL, REFLECTIONS_DELAY, REVERB_LEVEL, REVERB_DELAY, HF_REFERENCE, LF_REFERENCE, DIFFUSION, DENSITY,
}

[Tool("Tool.AudioHelp", "Sound terms", "Choose a setting of a filter, and read what it does")]
sealed class AudioHelpScene : ToolScene
{
    protected override void BuildTrial()
    {
        var script = Part<AudioObjectsTestScript>("script");
        using (Inside(Card("help", 0, 520, 1000, 300)))
            script.descriptionLabelClass = Text("description", "", 0, 0, Letters.Body, 900, 250);
        // An open list lies over the log.
        using var _ = Inside(Panel("filters", 60));
        Row<BasicComponents>("Source", 0, script.OnClickBasicComponents, entry => script.currentBasicComponent = entry);
        Row<ChorusComponents>("Chorus", 1, script.OnClickChorusComponents, entry => script.currentChorusComponent = entry);
        Row<DistortionComponents>("Distortion", 2, script.OnClickDistortionComponents, entry => script.currentDistortionComponent = entry);
        Row<EchoComponents>("Echo", 3, script.OnClickEchoComponents, entry => script.currentEchoComponent = entry);
        Row<LowPassComponents>("Low pass", 4, script.OnClickLowPassComponents, entry => script.currentLowPassComponent = entry);
        Row<ReverbComponents>("Reverb", 5, script.OnClickReverbComponents, entry => script.currentReverbComponent = entry);
    }

    private void Row<T>(string caption, int row, Action show, Action<T> choose) where T : struct, Enum
    {
        var y = 270 - row * 160;
        Button(caption, -330, y, Look.Blue, caption, 340, 124).Calls(show);
        var list = PopupList(caption + " setting", 180, y, Enum.GetNames<T>(), Enum.GetNames<T>()[0], 640, 124);
        list.Calls(() =>
        {
            choose(Enum.GetValues<T>()[list.Index]);
            show();
        });
    }
}

/// <summary>Explains the settings of a sound's source and of six filters.</summary>
public sealed class AudioObjectsTestScript : Behaviour
{
    private static readonly string[] Basic =
    [
        "A component that play audio clips and basic controls for 2D and 3D effects",
        "Change in pitch either slowdown or speed up, default is 1",
        "Change between Left (negative) to Right (positive) ear",
        "Change between 2D and 3D world audio effect",
    ];

    private static readonly string[] Chorus =
    [
        "Takes an audio clip and creating a chorus effect",
        "Original signal as output",
        "Volume of different chorus tap, have 3 level, from 0f to 1f, default is 0.5",
        "The LFO (low frequency oscillator) delay in ms. from 0.1 to 100.0, default is 40.0ms",
        "The LFO (low frequency oscillator) modulation rate in Hz, from 0.0 to 20.0, default is 0.8Hz",
        "Chorus modulation depth 0f to 1f, default is 0.03",
    ];

    private static readonly string[] Distortion =
    [
        "Takes an audio clip and distort it or creating a low quality radio transmission effect",
        "Distortion from 0f to 1f, default is 0.5",
    ];

    private static readonly string[] Echo =
    [
        "Takes an audio clip and creating echo effect",
        "Echo delay in ms. 10 to 5000, default is 500",
        "Echo decay per delay, from 0f to 1f. 1f mean no decay, 0f mean decay, default is 0.5",
        "Volume of echo to output from 0f to 1f, default is 1f",
        "Volume of original output from 0f to 1f, default is 1f",
    ];

    private static readonly string[] LowPass =
    [
        "A component that remove or cutoff any higher frequency based on setting",
        "Lowpass cutoff Hz from 10.0 to 22000.0, default is 5000.0",
        "Lowpass resonance quality value from 1.0 to 10.0, default is 1.0",
    ];

    private static readonly string[] Reverb =
    [
        "Takes an audio clip and creating reverb effect",
        "original output in mB from -10000f to 0f, default is 0",
        "Room effect level at low frequency in mB from -10000f to 0f, default is 0",
        "Room effect high frequency level ind mB from -10000f to 0f, default is 0",
        "Room effect low frequency level ind mB from -10000f to 0f, default is 0",
        "Reverberation decay time at low frequency in sec, from 0.1 to 20f, default is 1f",
        "From high frequency to low frequency decay time, from 0.1f to 2f, default is 1f",
        "Early reflection level relative to room effect in mB, from -10000f to 1000f, default is -10000f",
        "Early reflection delay time relative to room effect in mB, from -10000f to 2000f, default is 0f",
        "Late reverberation level relative to room effect in mB, from -10000f to 2000f, default is 0f",
        "Late reverberation delay time relative to first reflection in sec, from 0f to 0.1f, default is 0.04f",
        "Reference high frequency in Hz, from 20f to 20000f, default is 5000f",
        "Reference low frequency in Hz, from 20f to 1000f, default is 250f",
        "Reverberation diffusion (echo density) in percent, from 0f to 100f, default is 100f",
        "Reverberation density (modal density) in percent, from 0f to 100f, default is 100f",
    ];

    public BasicComponents currentBasicComponent;
    public ChorusComponents currentChorusComponent;
    public DistortionComponents currentDistortionComponent;
    public EchoComponents currentEchoComponent;
    public LowPassComponents currentLowPassComponent;
    public ReverbComponents currentReverbComponent;
    public Label descriptionLabelClass;

    public void OnClickBasicComponents() => Show(Basic, (int)currentBasicComponent, "basic");

    public void OnClickChorusComponents() => Show(Chorus, (int)currentChorusComponent, "chorus");

    public void OnClickDistortionComponents() => Show(Distortion, (int)currentDistortionComponent, "distortion");

    public void OnClickEchoComponents() => Show(Echo, (int)currentEchoComponent, "echo");

    public void OnClickLowPassComponents() => Show(LowPass, (int)currentLowPassComponent, "low pass");

    public void OnClickReverbComponents() => Show(Reverb, (int)currentReverbComponent, "reverb");

    protected override void Start() => OnClickBasicComponents();

    private void Show(string[] help, int entry, string component) =>
        descriptionLabelClass.Text = entry >= 0 && entry < help.Length ? help[entry] : "error input " + component;
}
