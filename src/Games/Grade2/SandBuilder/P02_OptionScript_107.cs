using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>A bucket of sand with its amount. It lies on the table to be tapped, stands on the plate, or shows a right answer.</summary>
public sealed class P02_OptionScript_107 : Behaviour
{
    public const int Width = 240, Height = 210;

    private const float Popping = 0.2f;

    public Sprite bucket;
    public Label optionValueLabel;

    [NotCopied] public int optionIntValue;

    /// <summary>The rank of its value among the cards that were dealt.</summary>
    [NotCopied] public int spriteID;

    /// <summary>How large it is where it has been put.</summary>
    private float initialOptionScale = 1;

    public void SetUpOption(int value, int rank)
    {
        (optionIntValue, spriteID) = (value, rank);
        bucket.Picture = SandArt.Bucket(rank);
        optionValueLabel.Style = Look.Tile(SandArt.BucketTint(rank)).Letters(optionValueLabel.Style.Size);
        optionValueLabel.Text = Thousands.Write(value);
    }

    public void SetPlace(float x, float y, float scale)
    {
        initialOptionScale = scale;
        Object.LocalPosition = new(x, y, 0);
    }

    /// <summary>Makes room for others.</summary>
    public void GlideTo(float x, float y, float scale)
    {
        initialOptionScale = scale;
        Object.MoveTo(x, y, Popping, Ease.Out);
        Object.ScaleTo(scale, Popping, Ease.Out);
    }

    public Tween PutOptionOnScreen(float seconds = Popping)
    {
        Object.LocalScale = default;
        Object.Show();
        return Object.ScaleTo(initialOptionScale, seconds, Ease.Out);
    }

    public void ResetOptionObject() => Object.Hide();
}
