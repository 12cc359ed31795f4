using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>One square of the dig site: sand over a rock.</summary>
public sealed class P26_SandGridScript : Behaviour
{
    private const float ClearingTime = 1 / 3f, ReturningTime = 0.2f, DarkeningTime = 1;

    public Sprite sandTop, rockBottom;

    /// <summary>Marks a square that the child has counted.</summary>
    public Sprite light;

    /// <summary>Stands in the hole that is left.</summary>
    public Label number;

    [NotCopied] public bool isFossilUnderneth;

    [NotCopied] public bool isOpenSand { get; private set; }

    public void SetUpSandGridData(Picture rock)
    {
        rockBottom.Picture = rock;
        sandTop.Object.FillTo(1, 0);
        sandTop.Object.ColorTo(Color.White, 0);
        isFossilUnderneth = isOpenSand = light.Object.Active = number.Object.Active = false;
    }

    /// <summary>False where the sand is gone already.</summary>
    public bool OnClickSandGrid()
    {
        if (isOpenSand)
            return false;
        isOpenSand = true;
        sandTop.Object.FillTo(0, ClearingTime);
        return true;
    }

    public void Light(bool isOn)
    {
        if (!isFossilUnderneth || number.Object.Active || light.Object.Active == isOn)
            return;
        light.Object.Active = isOn;
        light.Object.Pop();
        Feel.Hear("tick");
    }

    /// <summary>What was here has been lifted out, as the first, second or a later square.</summary>
    public void ChangeGridToBlack(int count)
    {
        light.Object.Hide();
        number.Text = $"{count}";
        number.Object.Show();
        number.Object.Pop();
        sandTop.Object.FillTo(1, ReturningTime);
        sandTop.Object.ColorTo(0x4A3A5C, DarkeningTime);
    }
}
