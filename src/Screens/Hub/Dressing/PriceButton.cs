using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

static class PriceButton
{
    /// <summary>Green for who has the coins, else grey. It answers a tap either way.</summary>
    public static void ShowPayable(this Button button, bool isPayable)
    {
        var look = isPayable ? Look.Go : Look.Grey;
        button.Use(look);
        foreach (var label in button.Object.AllInChildren<Label>(hiddenToo: true))
            label.Style = look.Letters(label.Style.Size);
    }
}
