using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>Two zivoreros whose legs grow.</summary>
public sealed class HeightPair : Pair
{
    public const int Unstretched = 480;
    private const float Tallest = 900, AboveHead = 58;

    public override Lineup Draw(int greater, int level, Random random) => Lineup.Heights(greater, level, random);

    public override void Pose(float part)
    {
        foreach (var (side, target) in Targets.Index())
        {
            var figure = target.parent.figure.Object.Get<Sprite>();
            var height = (int)float.Lerp(Unstretched, Lineup[side].Amount * Tallest, part);
            (figure.Height, figure.Pivot) = (height, new(0.5f, Cast.Soles * Unstretched / height));
            var shoulder = CastArt.Shoulder(Unstretched);
            target.arm.At(shoulder.X, shoulder.Y + height - Unstretched);
        }
        guide.At(0, Lineup.Less.Amount * Tallest - Cast.Soles * Unstretched - AboveHead);
    }

    protected override IEnumerator<Wait> Enter() => Replay();
}
