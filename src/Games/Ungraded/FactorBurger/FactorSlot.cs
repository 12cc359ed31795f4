using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.FactorBurger;

/// <summary>A place on a box. It tells the factor pair of a coin that has dropped in, and warns of a wrong one.</summary>
public sealed class FactorSlot : Behaviour
{
    public const string Rest = "Rest", Shake = "Shake";

    public Animator container;
    public Sprite face;
    public Label slotLabel;
    public SceneObject warningObject;

    /// <summary>Empty while the slot is free.</summary>
    [NotCopied] public string Pair { get; private set; } = "";

    public void Write(string pair, bool isWrong = false)
    {
        Pair = pair;
        slotLabel.ShowSum(pair);
        face.Alpha = pair == "" ? 0.4f : 1;
        warningObject.Active = isWrong;
        container.Play(isWrong ? Shake : Rest, 0);
    }

    /// <summary>Colours this factor in the pair.</summary>
    public void PointOut(string factor) =>
        slotLabel.ShowSum(string.Join(" x ", Pair.Split(" x ").Select(each => each == factor ? "?" : each)), factor);
}
