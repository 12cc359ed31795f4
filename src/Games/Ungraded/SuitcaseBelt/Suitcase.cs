using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.SuitcaseBelt;

/// <summary>A piece of luggage with a number on it. Each time it is packed anew it is another one.</summary>
public sealed class Suitcase : Behaviour
{
    public Sprite face;
    public Label number;

    public void Show(string value)
    {
        face.Picture = LuggageArt.Suitcase(GameRandom.Pick(LuggageArt.Colors), GameRandom.Pick(LuggageArt.Kinds));
        number.ShowSum(value);
    }

    public void ShowAs(Suitcase other)
    {
        face.Picture = other.face.Picture;
        number.Text = other.number.Text;
    }
}

/// <summary>The whole sum in suitcases, and below each what is packed in it.</summary>
public sealed record SolvedSum(Suitcase First, Suitcase Second, Suitcase Result, Label Sign, Sprite[] Packed)
{
    public void ShowAs(Suitcase first, Suitcase second, Suitcase result, LuggageSum sum)
    {
        First.ShowAs(first);
        Second.ShowAs(second);
        Result.ShowAs(result);
        Sign.ShowSum(sum.Sign);
        foreach (var (packed, number) in Packed.Zip([sum.First, sum.Second, sum.Result]))
            packed.Picture = LuggageArt.TensAndOnes(number);
    }
}
