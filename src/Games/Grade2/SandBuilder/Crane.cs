using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>A plate that hangs from a crane by two ropes, below a scale that tells the load only when it is asked.</summary>
public sealed class Crane : Behaviour
{
    public const float Travel = 0.5f;

    /// <summary>The plate's upper side, and where its ropes are tied, from the middle of the hanging assembly.</summary>
    public const float PlateY = -130, RopeX = 440;

    /// <summary>Out of sight.</summary>
    public const float HighUp = 1500;

    private const float Dip = 10, Drop = 100, BucketRoom = 236, PlateRoom = 920;
    private const float DipTime = 0.1f, DropTime = 0.3f, SlackAngle = 33;
    private const string Unknown = "?";

    /// <summary>Ropes, plate and load. The scale and its chain stay where they are when these give way.</summary>
    public SceneObject plateObject;
    public SceneObject leftRope, rightRope;
    public P02_OptionScript_107[] loadedOptions = [];
    public Label reading;

    /// <summary>A scene without one has a crane that takes its load silently.</summary>
    public AudioClip? putOptionAudio;
    public AudioClip? hookInAudio, plateFallDownAudio;

    private int count;

    public void Clear()
    {
        count = 0;
        reading.Text = Unknown;
        foreach (var option in loadedOptions)
            option.ResetOptionObject();
    }

    /// <summary>Out of sight, empty and whole again.</summary>
    public void Park()
    {
        StopAllRoutines();
        Clear();
        Object.MoveTo(0, HighUp, 0);
        plateObject.MoveTo(Vector3.Zero, 0);
        leftRope.TurnTo(0, 0);
        rightRope.TurnTo(0, 0);
    }

    /// <summary>A bucket like this one lands beside the others, and all move up.</summary>
    public void Load(P02_OptionScript_107 card)
    {
        var option = loadedOptions[count++];
        option.SetUpOption(card.optionIntValue, card.spriteID);
        var size = MathF.Min(1, PlateRoom / (count * BucketRoom));
        foreach (var (i, loaded) in loadedOptions[..count].Index())
        {
            var (x, y) = ((i - (count - 1) / 2f) * BucketRoom * size, PlateY + P02_OptionScript_107.Height / 2f * size);
            if (loaded == option)
                loaded.SetPlace(x, y, size);
            else
                loaded.GlideTo(x, y, size);
        }
        option.PutOptionOnScreen();
        StartRoutine(StartPlateBouncingAnimation());
    }

    /// <summary>The others stay where they are until the next one lands: a second tap shall not take one of them, too.</summary>
    public void Unload(P02_OptionScript_107 option)
    {
        option.ResetOptionObject();
        loadedOptions = [.. loadedOptions.Except([option]), option];
        count--;
    }

    public void Weigh(long total) => reading.Text = Thousands.Write($"{total}");

    public void EaseIn()
    {
        Feel.Hear(hookInAudio);
        Object.MoveTo(Vector3.Zero, Travel, Ease.BounceIn);
    }

    public void EaseOut()
    {
        Feel.Hear(hookInAudio);
        Object.MoveTo(0, HighUp, Travel, Ease.BounceOut);
    }

    /// <summary>Takes away what a mistake has left, without a sound.</summary>
    public void Retire() => Object.MoveTo(0, HighUp, Travel, Ease.In);

    public void FallDown() => StartRoutine(StartPlateFallDownAnimation());

    private IEnumerator<Wait> StartPlateBouncingAnimation()
    {
        Feel.Hear(putOptionAudio);
        yield return plateObject.MoveTo(0, -Dip, DipTime);
        plateObject.MoveTo(Vector3.Zero, DipTime);
    }

    private IEnumerator<Wait> StartPlateFallDownAnimation()
    {
        leftRope.TurnTo(-SlackAngle, DropTime, Ease.In);
        rightRope.TurnTo(SlackAngle, DropTime, Ease.In);
        plateObject.MoveTo(0, -Drop, DropTime, Ease.BounceIn);
        yield return 0.1f;
        Feel.Hear(plateFallDownAudio);
    }
}
