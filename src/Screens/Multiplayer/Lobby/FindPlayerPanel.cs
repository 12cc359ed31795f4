using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Startup;

namespace Tolvik.Screens.Multiplayer;

/// <summary>Two portraits: the child's, and a question mark until somebody comes. The ring around it tells how long it still looks.</summary>
public sealed class FindPlayerPanel : Behaviour
{
    public const string Looking = "Looking for a player...", Found = "You have found a player!", Robot = "A robot plays with you!";

    public MenuPanel panel;
    public Label title, opponentName;
    public TolvikMulti_ZivoreroParts playerzivorero, opponentzivorero;

    /// <summary>Each fades its portrait in: the child's, and the other one.</summary>
    public AlphaTween playerSlot, opponentSlot;
    public SceneObject findplayerloading, robotMarks;
    public Sprite ring;
    public Narrator narrator;

    private Routine? moving;

    public void Open()
    {
        Look();
        playerSlot.Reset();
        Move(RunOpening());
    }

    /// <summary>Closes the panel, even while it still opens.</summary>
    public void Close() => Move(panel.Close());

    /// <summary>Shows that no other player is there, or not any more.</summary>
    public void Look()
    {
        Tell(Looking);
        ring.FillAmount = 1;
        findplayerloading.Show();
        opponentSlot.Reset();
        opponentSlot.Object.Hide();
    }

    public void ShowTimeLeft(float share) => ring.FillAmount = share;

    /// <param name="name">Null for a robot.</param>
    public void Meet(string? name, ZivoreroOutfit outfit)
    {
        opponentzivorero.Wear(outfit);
        robotMarks.Active = name is null;
        if (name is null)
            opponentName.ShowTerm("Robot");
        else
            opponentName.Text = PlayerNames.Shown(name);
        // The duel shows both names.
        FontAssetBundleManager.BringLettersFor(opponentName.Text + Rooms.Me?.Name);
        Tell(name is null ? Robot : Found);
        findplayerloading.Hide();
        ring.FillAmount = 0;
        opponentSlot.Object.Show();
        panel.menu.Play(name is null ? "power-up" : "unlock");
        opponentSlot.Restart();
    }

    private void Tell(string news)
    {
        title.ShowTerm(news);
        narrator.Say(news);
    }

    private IEnumerator<Wait> RunOpening()
    {
        yield return Wait.For(panel.Open());
        yield return playerSlot.Forward();
    }

    private void Move(IEnumerator<Wait> steps)
    {
        StopRoutine(moving);
        moving = panel.menu.StartRoutine(steps);
    }
}
