using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

// The buttons of a pause menu. What ends the game does so at once, so it is small and lies far from the way on.
public abstract partial class GameDesign
{
    /// <summary>Large and alone, with a sign for those who don't read yet.</summary>
    private protected Button GoOnButton(string name, float y)
    {
        const int width = 740, height = 280;
        var button = Button(name, 0, y, Look.Go, "", width, height);
        using (Inside(button))
        using (Inside(button.Caption = Group("caption", 0, Look.Go.Lift(width, height))))
        {
            Sprite("sign", Look.Sign(Icon.Play, 150), -230, 0);
            Text("word", "GO ON", 80, 0, Look.Go.Letters(110), 440);
        }
        return button;
    }

    /// <summary>A wide button with a sign before its word, for a child who can't read yet.</summary>
    private protected Button SignButton(string name, float y, ButtonLook look, Icon icon, string caption)
    {
        const int width = 700, height = 160;
        var button = Button(name, 0, y, look, caption, width, height);
        var word = button.Caption!.Get<Label>();
        word.At(56, word.Object.Y).Width = 470;
        word.FontSize = 68;
        using (Inside(word))
            Sprite("sign", Look.Sign(icon, 92), -306, 0);
        return button;
    }

    /// <summary>At the foot of the menu's sheet.</summary>
    private protected Button SmallChoice(string name, float x, Icon icon, Tint tint, string word)
    {
        var button = IconButton(name, x, -310, icon, Finger, tint);
        using (Inside(button))
            Text("word", word, 0, -112, Letters.Body with { Size = 40 }, 260);
        return button;
    }
}
