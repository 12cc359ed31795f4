using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>A given plank and the gap beside its end. What is laid into the gap starts at the joint, however long it is.</summary>
public sealed class PairColumn : Behaviour
{
    public const string Standing = "Standing", BridgeBreak = "BridgeBreak";

    private const float Shrinking = 0.25f, OutlineMargin = 10;

    private static readonly Vector3 Shrunk = new(0.55f, 0.5f, 1);

    public Plank given, laid;
    public Sprite gap, outline;
    public Animator bridgeanim;

    private Pair pair;
    private BridgeMeasures measures;

    /// <summary>What lies in the gap; 0 while it is open.</summary>
    [NotCopied] public int Number { get; private set; }

    public bool IsFilled => Number > 0;

    private float Joint => BridgeMeasures.Length / 2 - measures.LengthOf(pair.Top);

    private int TowardsGap => pair.GapIsOnTop ? 1 : -1;

    private float GapLength => measures.LengthOf(pair.Missing);

    public void Show(Pair broken, BridgeMeasures sizes)
    {
        (pair, measures, Number) = (broken, sizes, 0);
        StopAllRoutines();
        given.Show(pair.Given, measures, Joint, -TowardsGap);
        laid.Object.Hide();
        gap.Picture = BridgeArt.Gap(measures.PlankWidth, GapLength);
        outline.Picture = BridgeArt.Outline(measures.PlankWidth + OutlineMargin, GapLength + OutlineMargin);
        gap.UseNaturalSize();
        outline.UseNaturalSize();
        gap.At(0, Joint + TowardsGap * GapLength / 2).Object.Show();
    }

    public void Fill(int number, bool atOnce = false)
    {
        Number = number;
        StopAllRoutines();
        gap.Object.Hide();
        laid.Show(number, measures, Joint, TowardsGap, GapLength);
        laid.Object.LocalScale = Shrunk;
        laid.Object.SwellTo(Vector3.One, atOnce);
    }

    public void Empty()
    {
        if (IsFilled)
            StartRoutine(RunEmptying());
    }

    private IEnumerator<Wait> RunEmptying()
    {
        Number = 0;
        gap.Object.Show();
        yield return laid.Object.ScaleTo(Shrunk, Shrinking);
        laid.Object.Hide();
    }
}
