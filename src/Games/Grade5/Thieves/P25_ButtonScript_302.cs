using Tolvik.Engine;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>A thief's button: who he is, once he has been looked at, and his coordinates, as far as they are known.</summary>
public sealed class P25_ButtonScript_302 : Behaviour
{
    public const int Width = 188, Height = 226;

    public HideoutGame gameManagerScript;
    public SceneObject suspectSpriteObject, unrevealSpriteObject;

    /// <summary>In the thief's colour, around the chosen one.</summary>
    public SceneObject aimSpriteObject;
    public Label xLabelObject, yLabelObject;

    private int currentButtonIndex;

    [NotCopied] public bool IsTapOnce { get; private set; }

    /// <summary>All buttons stand in one row. The fewer there are, the larger they are.</summary>
    public void SetUpButton((string X, string Y) shown, int index, int count)
    {
        const float room = 1030, gap = 24;
        var scale = Math.Min(count == 2 ? 1.35f : 1.2f, (room / count - gap) / Width);
        Object.LocalScale = new(scale);
        Object.LocalPosition = new((index - (count - 1) / 2f) * (Width * scale + gap), 0, 0);
        (xLabelObject.Text, yLabelObject.Text, currentButtonIndex) = (shown.X, shown.Y, index);
        unrevealSpriteObject.Show();
        suspectSpriteObject.Hide();
        aimSpriteObject.FadeTo(0, 0);
        IsTapOnce = false;
        Object.Show();
    }

    public void OnClickButton()
    {
        if (!gameManagerScript.IsUnanswered)
            return;
        if (!IsTapOnce)
        {
            IsTapOnce = true;
            unrevealSpriteObject.Hide();
            suspectSpriteObject.Show();
        }
        gameManagerScript.OnClickSuspectButton(currentButtonIndex);
    }

    public void OnOffActivate(bool isOn) => aimSpriteObject.FadeTo(isOn ? 1 : 0, 0.1f);

    public void PlayIconTScale() => StartRoutine(RunIconTScale());

    /// <summary>The face and the cover that hides it swell together.</summary>
    private IEnumerator<Wait> RunIconTScale()
    {
        foreach (var scale in (float[])[1.1f, 1])
        {
            suspectSpriteObject.ScaleTo(scale, 0.3f, Ease.InOut);
            yield return unrevealSpriteObject.ScaleTo(scale, 0.3f, Ease.InOut);
        }
    }
}
