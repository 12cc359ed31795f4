using Tolvik.Engine;

namespace Tolvik.Screens.Multiplayer;

/// <summary>A sheet over a veil, or several sheets that take turns.</summary>
public sealed class MenuPanel : Behaviour
{
    public MultiplayerMenu menu;
    public AlphaTween fade;
    public ScaleTween[] sheets;

    [NotCopied] private int open;

    public IEnumerator<Wait> Open(int sheet = 0)
    {
        open = sheet;
        foreach (var other in sheets)
            other.Reset();
        Object.Show();
        menu.Play("open");
        yield return fade.Restart();
        yield return sheets[open].Forward();
    }

    public IEnumerator<Wait> Turn(int sheet)
    {
        yield return sheets[open].Reverse();
        yield return sheets[open = sheet].Forward();
    }

    public IEnumerator<Wait> Close()
    {
        yield return sheets[open].Reverse();
        yield return fade.Reverse();
        Object.Hide();
    }
}
