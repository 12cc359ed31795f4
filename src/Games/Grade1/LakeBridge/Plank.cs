using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>A face with a number on it, as wide as it is needed: a step of the bridge, or a holoboard.</summary>
public sealed class Plank : Behaviour
{
    public const int Height = 200, BoardWidth = 220;

    private const int LetterSize = 104;

    private static readonly TextStyle Carved = Letters.Heading with { Size = LetterSize };
    private static readonly float[] ShortBridge = [-225, -12.5f, 200], LongBridge = [-254, -129, -4, 120, 244];

    public Sprite face;
    public Label number;

    /// <summary>A holoboard's colour.</summary>
    public Tint tint = Tint.Blue;

    /// <summary>What it reads, as the rules know it; empty on an open space.</summary>
    [NotCopied] public string Text { get; private set; } = "";

    [NotCopied] public int Width { get; set; } = BoardWidth;

    /// <summary>Takes place and width of a bridge's step, or hides where the bridge has no such step.</summary>
    public void Stand(Bridge bridge, int step)
    {
        Object.Active = step < bridge.Steps.Count;
        if (!Object.Active)
            return;
        Object.X = (bridge.IsShort ? ShortBridge : LongBridge)[step];
        Width = bridge.IsShort ? 206 : !bridge.IsSum ? 118 : step % 2 == 0 ? 170 : 72;
    }

    public void ShowGiven(string text) => Show(text, BridgeArt.Step(Width), Carved);

    public void ShowBoard(string text, Tint color) => Show(text, Look.Tile(color).Up(Width, Height), Look.Tile(color).Letters(LetterSize));

    public void ShowCorrected(string text) => Show(text, BridgeArt.Step(Width), Carved with { Color = 0xFF0000 });

    public void ShowSpace()
    {
        Show("?", BridgeArt.Space(Width), Carved);
        Text = "";
    }

    private void Show(string text, Picture picture, TextStyle style)
    {
        face.Become(picture);
        (number.Style, number.Width) = (style, Width - (text.Length < 3 ? 30 : 20));
        number.ShowSum(Text = text);
    }
}
