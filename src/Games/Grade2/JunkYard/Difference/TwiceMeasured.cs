using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The solved picture: the item lies between both measures.</summary>
public sealed class TwiceMeasured : Behaviour
{
    private const float Room = 780, Enlarged = 2.2f;

    public Ruler[] rulers = [];
    public Sprite item;

    /// <summary>Of the item: below 1 where there is little room.</summary>
    public float thickness = 1;

    public void Show(JunkLengths lengths, Junk kind)
    {
        var length = MathF.Min(Room, lengths.Length * Enlarged);
        item.Become(kind.Picture((int)length));
        item.Height = (int)(item.Height * thickness);
        Lay(rulers[0], lengths.First, lengths.FirstUnit);
        Lay(rulers[1], lengths.Second, lengths.SecondUnit);

        void Lay(Ruler ruler, int count, JunkUnit unit)
        {
            if (unit.Thing is { } thing)
                ruler.Show(thing, length / count, count);
            else
                ruler.Show(new(count, length / count, unit.Name)
                {
                    LiesAbove = ruler == rulers[1], EndsAtAnswer = true, MeetsFeet = lengths.HasFeet,
                }, 0);
        }
    }
}
