using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>A fish as it is seen, around its number.</summary>
public sealed class FishPicture : Behaviour
{
    public Sprite body;
    public Label label;

    public void Show(int number, int lane)
    {
        var size = FishSize.Of(number, lane);
        body.Become(FishArt.Fish(size, lane));
        body.Pivot = new(FishArt.NumberAt, 0.5f);
        label.At(0, size.LabelY);
        (label.FontSize, label.Width, label.Height, label.Text) = (size.Font, size.Font * 5 / 4, size.Font * 5 / 4, $"{number}");
    }

    /// <summary>A caught fish is seen in front of all others.</summary>
    public void Raise(bool isCaught) => body.Depth = label.Depth = isCaught ? 1 : 0;

    public void Face(int heading) => body.Object.LocalScale = new(-heading, 1, 1);
}
