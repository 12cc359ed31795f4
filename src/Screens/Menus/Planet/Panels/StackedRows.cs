using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>Whenever its sheet appears, makes it as high as the rows that it shows and puts them one below the other.</summary>
public sealed class StackedRows : Behaviour
{
    private const int Pitch = 180, Foot = 70;

    /// <summary>Stays on the upper edge.</summary>
    public SceneObject head;
    public int headHeight;
    public SceneObject[] rows;
    public Tint tint;

    protected override void OnEnabled()
    {
        var shown = rows.Where(row => row.Active).ToArray();
        var (sheet, height) = (Object.Get<Sprite>(), headHeight + shown.Length * Pitch + Foot);
        (sheet.Picture, sheet.Height) = (Look.Dialog(sheet.Width, height, tint), height);
        head.LocalPosition = new(0, height / 2f, 0);
        foreach (var (i, row) in shown.Index())
            row.LocalPosition = new(0, height / 2f - headHeight - (i + 0.5f) * Pitch, 0);
    }
}
