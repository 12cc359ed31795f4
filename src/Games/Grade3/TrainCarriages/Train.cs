using Tolvik.Engine;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>An engine and the carriages behind it. Its object stands on the rails below the engine's middle.</summary>
public sealed class Train : Behaviour
{
    /// <summary>From the middle of one carriage to the next.</summary>
    public const int Pitch = 212;

    /// <summary>Carriages beside the engine that fit on the stage at full size.</summary>
    private const int MostAtFullSize = 4;

    private const float Stage = 1080, Margin = 10;

    /// <summary>The way in which the train drives: -1 is left, 1 is right.</summary>
    public int heading;

    public List<Carriage_P208> carriages = [];

    /// <summary>Where it halts.</summary>
    [NotCopied] public float Halt { get; private set; }

    [NotCopied] public IReadOnlyList<Carriage_P208> Shown { get; private set; } = [];

    /// <summary>So many carriages, with the engine's nose at the edge of the stage.</summary>
    public void PutTogether(int count)
    {
        Shown = carriages[..count];
        foreach (var (i, carriage) in carriages.Index())
            carriage.Object.Active = i < count;
        var scale = Math.Min(1, (MostAtFullSize + 1f) / (count + 1));
        Object.LocalScale = new(scale, scale, 1);
        Halt = heading * (Stage / 2 - Margin - scale * Pitch / 2);
    }

    /// <summary>Moves the train to the middle, for a picture.</summary>
    public void Centre() => this.At(heading * Shown.Count * Pitch * Object.LocalScale.X / 2, Object.Y);

    public Tween Drive(float from, float to, float seconds, Func<float, float> ease)
    {
        this.At(from, Object.Y);
        return Object.MoveTo(to, Object.Y, seconds, ease);
    }
}
