using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DigitSwap;

/// <summary>A digit of the question. It answers a tap, but stays where it is.</summary>
public sealed class Cell_VozivizEvere : Behaviour, IClicked
{
    public DigitSheet sheet;
    public Label label;

    public void OnClick()
    {
        if (sheet.IsLocked)
            return;
        label.Object.Pop(0.8f);
        RandomTScaleScript.ShowHandNow();
    }
}
