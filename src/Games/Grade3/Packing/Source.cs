using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>One of the two places from which a container is filled, always by the same amount, with its button.</summary>
public class Source : Behaviour
{
    public Button button;

    /// <summary>On the button.</summary>
    public Label label;

    /// <summary>On the button of a chute: the orange or the net that it drops.</summary>
    public Sprite? fruits;

    /// <summary>Swells as it gives.</summary>
    public SceneObject tube;

    /// <summary>Millilitres or grams.</summary>
    [NotCopied] public int Gives { get; private set; }

    /// <summary>How often it gave since the container was last emptied.</summary>
    [NotCopied] public int Times { get; set; }

    /// <summary>What it gives, as the record has it, or "?".</summary>
    [NotCopied] public string Says { get; private set; } = "";

    public void SetUp(int gives, string says)
    {
        (Gives, Times, Says, label.Text) = (gives, 0, says, Quantity.Shown(says));
        fruits?.Picture = PackingArt.Fruits(gives, hasTag: false);
    }

    public void Swell() => tube.Pop();
}
