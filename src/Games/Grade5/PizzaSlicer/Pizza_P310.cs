using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.PizzaSlicer;

/// <summary>A pizza that is cut into one more slice at each tap, up to six, and is whole again after that.</summary>
public sealed class Pizza_P310 : Behaviour, ILockable
{
    public SliceDisc disc;

    /// <summary>Carries plate and pizza, and swells to call a child who waits.</summary>
    public SceneObject dish;

    public Sprite plate;

    /// <summary>How many slices the pizza is cut into.</summary>
    public int divisor = 1;

    private bool isPreCut, isLocked;

    /// <summary>Comes cut from the kitchen, and no tap changes it.</summary>
    public bool IsPreCut
    {
        get => isPreCut;
        set
        {
            isPreCut = value;
            plate.Picture = SlicerArt.Plate(value);
            IsLocked = isLocked;
        }
    }

    public bool IsLocked
    {
        get => isLocked;
        set
        {
            isLocked = value;
            disc.IsLocked = value || isPreCut;
        }
    }

    public int Next => divisor % PizzaShare.MostSlices + 1;

    public void Cut(int slices)
    {
        divisor = slices;
        disc.face = SlicerArt.Face(slices);
        disc.Cut(slices);
    }

    public void Reset()
    {
        Cut(1);
        IsPreCut = false;
        Object.Hide();
    }
}
