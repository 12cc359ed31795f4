using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>
/// Two numbers on one number line, each with a flag. The smaller one's flag points to the left and the other one's to the right, so
/// neither covers the other, however near they are.
/// </summary>
public sealed class FlaggedLine : Behaviour
{
    public const int FlagWidth = 176;

    public NumberLine line;

    /// <summary>Each of these holds the left and the right side's.</summary>
    public SceneObject[] flags = [], cloths = [];
    public Label[] values = [];

    /// <param name="scale">Holds both numbers.</param>
    /// <param name="numberEvery">Every so many marks bear a number.</param>
    public void Show(LineScale scale, (Fraction Value, string Text) left, (Fraction Value, string Text) right, int numberEvery = 1)
    {
        line.Show(scale, numberEvery, value => value.ToDecimal());
        var way = left.Value <= right.Value ? -1 : 1;
        Place(0, left, way);
        Place(1, right, -way);

        void Place(int i, (Fraction Value, string Text) number, int way)
        {
            flags[i].X = (scale.ShareOf(number.Value) - 0.5f) * line.length;
            cloths[i].X = way * FlagWidth / 2f;
            values[i].ShowSum(number.Text);
        }
    }
}
