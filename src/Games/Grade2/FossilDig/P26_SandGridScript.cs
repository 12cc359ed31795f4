using Tolvik.Engine;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>One square of the dig site: sand over a rock.</summary>
public sealed class P26_SandGridScript : Behaviour
{
    private const float ClearingTime = 1 / 3f, ReturningTime = 0.2f, DarkeningTime = 1;

    public Sprite sandTop, rockBottom;

    [NotCopied] public bool isFossilUnderneth;

    [NotCopied] public bool isOpenSand { get; private set; }

    public void SetUpSandGridData(Picture rock)
    {
        rockBottom.Picture = rock;
        sandTop.Object.FillTo(1, 0);
        sandTop.Object.ColorTo(Color.White, 0);
        isFossilUnderneth = isOpenSand = false;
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

    /// <summary>What was here has been lifted out.</summary>
    public void ChangeGridToBlack()
    {
        sandTop.Object.FillTo(1, ReturningTime);
        sandTop.Object.ColorTo(0x4A3A5C, DarkeningTime);
    }
}
