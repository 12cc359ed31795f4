using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>An orange, or a net of them, that falls into the box. A tap takes it out again; one that misses the box vanishes on the belt.</summary>
public sealed class P48_LoadScript : Behaviour, IClicked, IContacted
{
    public const string Tag = "One", VanishesAt = "Ten";

    private const float Tiny = 0.1f, BigSize = 1.28f, SmallSize = 1.03f;

    public OrangeGame game;
    public Sprite fruits;
    public Label massLabelObject;

    [NotCopied] public int LoadMass { get; private set; }

    [NotCopied] public bool IsLeaving { get; private set; }

    /// <summary>Its mass is always told in grams, also where the button says "2 kg".</summary>
    public void SetUpLoadObject(int mass, bool isBig)
    {
        const float growing = 0.2f;
        LoadMass = mass;
        fruits.Picture = PackingArt.Fruits(mass);
        massLabelObject.Text = Quantity.Shown($"{mass}g");
        Object.LocalScale = new(Tiny);
        Object.ScaleTo(isBig ? BigSize : SmallSize, growing);
    }

    public void DestroyLoadObject()
    {
        const float shrinking = 0.3f, gone = 0.4f;
        if (IsLeaving)
            return;
        IsLeaving = true;
        Object.ScaleTo(Tiny, shrinking);
        After(gone, Object.Destroy);
    }

    public void OnClick() => game.OnClickLoadObject(this);

    public void OnContactBegin(Collider own, Collider other)
    {
        if (other.Object.Tag == VanishesAt)
            DestroyLoadObject();
    }
}
