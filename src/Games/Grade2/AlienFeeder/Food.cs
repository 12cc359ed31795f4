using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>A food that rides by. A finger that comes down on it sends it to the guest.</summary>
public sealed class Food : Behaviour
{
    public Sprite[] pieces, sticks, plusSigns;

    /// <summary>Holds all of these.</summary>
    public SceneObject contents;

    /// <summary>What it holds, for a guest whose foods are written.</summary>
    public Label label;

    [NotCopied] public string Text { get; private set; } = "";

    /// <summary>On the belt, and not yet chosen.</summary>
    [NotCopied] public bool IsRiding { get; private set; }

    public void Dress(string text, Appetite appetite)
    {
        Text = text;
        label.Text = appetite.IsWritten ? Written(text) : "";
        var helping = appetite.IsWritten ? Helping.None : appetite.Pieces(text);
        contents.LocalScale = new(helping.Scale);
        Helping.Lay(pieces, helping.Pieces);
        Helping.Lay(sticks, helping.Sticks);
        Helping.Lay(plusSigns, helping.PlusSigns);
    }

    /// <summary>A long sum takes two lines.</summary>
    private static string Written(string sum)
    {
        const int inALine = 3;
        var addends = sum.Split('+');
        var half = (addends.Length + 1) / 2;
        return addends.Length <= inALine
            ? Sums.Write(sum)
            : $"{Sums.Write(string.Join('+', addends[..half]))} +\n{Sums.Write(string.Join('+', addends[half..]))}";
    }

    public void Ride(Belt belt, float x, float y)
    {
        IsRiding = true;
        Object.Show();
        (Object.LocalPosition, Object.LocalScale) = (new(x, y, 0), Vector3.One);
        Object.FadeTo(1, 0);
        belt.Carry(Object);
    }

    public void TakeOff(Belt belt)
    {
        IsRiding = false;
        belt.cargo.Remove(Object);
    }
}
