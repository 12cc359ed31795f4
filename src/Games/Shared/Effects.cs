using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public static class Effects
{
    /// <summary>Plays particles or a motion that start when their object is shown, also when it is shown already.</summary>
    public static void Replay(this SceneObject effect)
    {
        effect.Hide();
        effect.Show();
    }
}
