using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>The message of the account screens: a title, a text and one of three signs.</summary>
public sealed class PanelGeneralMessageScript : Behaviour
{
    public enum Category { GOOD, WARNING, NOCONNECTION }

    private const float PopSeconds = 0.25f, CloseSeconds = 0.33f;

    /// <summary>In the order of <see cref="Category"/>.</summary>
    public List<SceneObject> iconTypes = [];
    public Label lblTitle, lblMessage;
    public SceneObject? panelBase;

    private Routine? closing;

    protected override void OnCreated()
    {
        if (panelBase is not null)
            (panelBase.LocalScale, panelBase.LocalPosition) = (Vector3.Zero, Vector3.Zero);
    }

    /// <summary>Shows the texts as they stand.</summary>
    public void show(string title, string message, Category catType)
    {
        closing?.Stop();
        Object.Show();
        Object.LocalPosition = Vector3.Zero;
        panelBase?.ScaleTo(1, PopSeconds, Ease.InOut);
        (lblTitle.Text, lblMessage.Text) = (title, message);
        for (var i = 0; i < iconTypes.Count; i++)
            iconTypes[i].Active = i == (int)catType;
    }

    /// <summary>Shows English texts in the player's language.</summary>
    public void Tell(string title, string message, Category category) =>
        show(GameSetting.GetLocalizedString(title), GameSetting.GetLocalizedString(message), category);

    /// <inheritdoc cref="Tell"/>
    public void Warn(string title, string message) => Tell(title, message, Category.WARNING);

    public void close()
    {
        if (Object.ActiveInHierarchy && closing is not { IsOver: false })
            closing = StartRoutine(animClose());
    }

    private IEnumerator<Wait> animClose()
    {
        panelBase?.ScaleTo(0, PopSeconds, Ease.InOut);
        yield return CloseSeconds;
        Object.Hide();
    }
}
