using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The solved picture: the item lies between both measures.</summary>
public sealed class TwiceMeasured : Behaviour
{
    private const float Room = 800, Gap = 18;

    /// <summary>Up to so many things are all drawn in one size: two phones are shorter than four.</summary>
    private const int Few = 5;

    public Ruler[] rulers = [];
    public Sprite item;

    /// <summary>How far the child's lengths would reach; none where only what is right is shown.</summary>
    public AnswerReach[] reaches = [];

    /// <summary>Of the item: below 1 where there is little room.</summary>
    public float thickness = 1;

    /// <param name="entered">The child's lengths.</param>
    public void Show(JunkLengths lengths, Junk kind, int[] entered)
    {
        var length = lengths.First * lengths.FirstUnit.Size;
        var scale = lengths.ScaleOn(Room, Few);
        var farthest = length;
        if (reaches.Length > 0)
        {
            // Beyond twice the item's length, an arrow tells that the answer goes on.
            farthest = MathF.Max(length, MathF.Max(entered[0] * lengths.FirstUnit.Size, entered[1] * lengths.SecondUnit.Size));
            scale = MathF.Min(scale, Room / MathF.Min(farthest, 2 * length));
        }
        var zero = -(lengths.FirstUnit.Thing is null ? Room : MathF.Min(Room, farthest * scale)) / 2;
        item.Become(kind.Picture((int)(length * scale)));
        item.Height = (int)(item.Height * thickness);
        item.Object.X = zero + length * scale / 2;
        Lay(0, lengths.First, lengths.FirstUnit);
        Lay(1, lengths.Second, lengths.SecondUnit);

        void Lay(int index, int count, JunkUnit unit)
        {
            var (ruler, size, side) = (rulers[index], unit.Size * scale, index == 1 ? 1 : -1);
            // Numbers stand on a ruler, but beyond things.
            float thick = RulerArt.Height, toReach = 58;
            if (unit.Thing is { } thing)
            {
                ruler.Show(thing, size, count, side);
                (thick, toReach) = (RulerArt.HeightOf(thing, size), 96);
            }
            else
                ruler.Show(RulerScale.OfLength(Room, size, unit.Name) with
                {
                    LiesAbove = index == 1, Answer = count, MeetsFeet = lengths.HasFeet,
                }, 0);
            var edge = item.Height / 2f + Gap;
            ruler.picture.At(zero + ruler.picture.Width / 2f, side * (edge + thick / 2));
            if (reaches.Length == 0)
                return;
            reaches[index].Object.Y = side * (edge + thick + toReach);
            reaches[index].Object.Active = entered[index] != count;
            reaches[index].Show(unit.Tell(entered[index]), zero, entered[index] * size);
        }
    }
}
