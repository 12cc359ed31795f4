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
    private Action? whenClosed;

    protected override void OnCreated()
    {
        if (panelBase is not null)
            (panelBase.LocalScale, panelBase.LocalPosition) = (Vector3.Zero, Vector3.Zero);
        // Who has tapped the button below twice, slowly, hasn't read the message yet.
        foreach (var area in Object.AllInChildren<BoxCollider>(hiddenToo: true))
            area.IsFinal = true;
    }

    /// <summary>Shows the texts as they stand.</summary>
    /// <param name="then">Follows when the player closes the message.</param>
    public void show(string title, string message, Category catType, Action? then = null)
    {
        whenClosed = then;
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

    /// <summary>Shows a login that nobody has seen yet, to be written down.</summary>
    public void ShowLogin(string username, string password, Action then) => show(
        Localiser.Translate("Your login"),
        Localiser.Translate("You need this login information to play! Write them down so you won't forget!")
            + $"\n{Localiser.Translate("Username")}: {username}\n{Localiser.Translate("Password")}: {password}",
        Category.GOOD, then);

    public void close()
    {
        if (!Object.ActiveInHierarchy || closing is { IsOver: false })
            return;
        closing = StartRoutine(animClose());
        whenClosed?.Invoke();
    }

    private IEnumerator<Wait> animClose()
    {
        panelBase?.ScaleTo(0, PopSeconds, Ease.InOut);
        yield return CloseSeconds;
        Object.Hide();
    }
}
