using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>A star for each right answer in a row, and a line that joins them. A mistake takes them back one by one.</summary>
public sealed class ProgressionBar_RevisionModule : Behaviour
{
    private static readonly Shared<ProgressionBar_RevisionModule?> Known = new(() => null);

    public ScaleTween[] starArr = [];

    /// <summary>The line that grows from star to star. Its x scale is its length.</summary>
    public ScaleTween progressLine;
    public float progressionBarScaleMultiplier = 80, particlePosMultiplier = 128;
    public ParticleSystem progressParticle;
    public Vector3 particleStartPos = new(-256, 780, 0);

    private float progressionDuration;
    private Vector3 progressionCurrentTo;
    private bool isSetToZero;

    public static ProgressionBar_RevisionModule? Instance => Known.Value ??= Finder.First<ProgressionBar_RevisionModule>();

    /// <param name="currentIndex">The right answers in a row before this one.</param>
    public void UpdateProgressionBar(int currentIndex, bool isCorrect) =>
        StartRoutine(isCorrect ? playCorrectAnim(currentIndex) : playWrongAnim(currentIndex));

    protected override void Start()
    {
        foreach (var star in starArr)
            star.Object.LocalScale = default;
        progressParticle.Object.LocalPosition = particleStartPos;
        (progressionDuration, progressionCurrentTo) = (progressLine.Duration, progressLine.To);
    }

    private IEnumerator<Wait> playCorrectAnim(int index)
    {
        if (index == 0)
        {
            progressLine.Stop();
            StretchLine(0, 1);
            (isSetToZero, progressLine.Duration, progressLine.Object.LocalScale) = (true, progressionDuration, Vector3.One);
            Shine(0);
            yield return starArr[0].Duration;
            yield break;
        }
        if (!isSetToZero)
            progressLine.Reset();
        isSetToZero = false;
        StretchLine(index - 1, index);
        progressLine.Reset().Forward();
        yield return progressLine.Duration;
        Shine(index);
    }

    private IEnumerator<Wait> playWrongAnim(int index)
    {
        if (index <= 1)
        {
            starArr[0].Reverse();
            yield break;
        }
        progressLine.Duration = progressionDuration * (index - 1) - 0.05f * index;
        (progressLine.From, progressLine.To) = (new(0, 1, 1), progressionCurrentTo);
        progressLine.Factor = 1;
        progressLine.Reverse();
        for (var star = index - 1; star >= 0; star--)
        {
            starArr[star].Reverse();
            yield return progressionDuration;
        }
    }

    private void StretchLine(int from, int to)
    {
        progressLine.From = new(progressionBarScaleMultiplier * from, 1, 1);
        progressLine.To = progressionCurrentTo = new(progressionBarScaleMultiplier * to, 1, 1);
    }

    private void Shine(int star)
    {
        starArr[star].Forward();
        progressParticle.Object.LocalPosition = particleStartPos + new Vector3(particlePosMultiplier * star, 0, 0);
        progressParticle.Object.Replay();
    }
}
