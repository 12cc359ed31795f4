namespace Tolvik.Engine;

public abstract partial class Composer
{
    /// <summary>A painted button with its writing. What it does follows with <see cref="Binding.Calls(Button, Action)"/>.</summary>
    protected Button Button(string name, float x, float y, ButtonLook look, string caption = "", int width = 420, int height = 150)
    {
        var button = Pressable(Sprite(name, look.Up(width, height), x, y));
        button.Use(look);
        if (caption.Length > 0)
            using (Inside(button))
                button.Caption = Label("label", caption, 0, look.Lift(width, height), look.Letters(MathF.Round(height * 0.46f)), width - height / 2, height * 3 / 4).Object;
        return button;
    }

    /// <summary>A picture that can be pressed.</summary>
    protected Button Button(string name, float x, float y, Picture? picture, int width = 0, int height = 0) =>
        Pressable(Sprite(name, picture, x, y, width, height));

    private static Button Pressable(Widget face)
    {
        face.ResizesCollider = true;
        face.Object.Add<BoxCollider>().Fit(face);
        return face.Object.Add<Button>();
    }
}

/// <summary>Binds controls to what they do, on the line that places them.</summary>
public static class Binding
{
    /// <summary>Adds a click handler. Arguments are given in a lambda: <c>.Calls(() => game.Pick(3))</c>.</summary>
    public static Button Calls(this Button button, Action handler)
    {
        button.Clicked.Add(handler);
        return button;
    }

    /// <summary>Each click starts these steps as a routine of the behaviour that has them.</summary>
    public static Button Calls(this Button button, Func<IEnumerator<Wait>> steps)
    {
        button.Clicked.Add(steps);
        return button;
    }
}
