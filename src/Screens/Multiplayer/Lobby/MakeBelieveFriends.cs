using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Multiplayer;

/// <summary>
/// Friends of whom nobody else hears: each request is accepted after three seconds, and the friend stays until the menu is left.
/// For trying the screens out.
/// </summary>
public sealed class MakeBelieveFriends : Behaviour
{
    private const string NoName = "ID";
    private const float Acceptance = 3, ShortestPause = 0.1f, LongestPause = 0.8f;
    private const int MostTries = 1000, FirstDepth = 2;

    public MultiplayerMenu menu;

    /// <summary>Asks for a name, says that the request is sent, and that it was accepted.</summary>
    public MenuPanel panel;
    public InputField inputfriend;
    public ScaleTween confirm;

    /// <summary>Where they stand, and how large that place is.</summary>
    public SceneObject zivorero_Parent;
    public int maxWidth, maxHeight;

    /// <summary>Each new one looks like one of these.</summary>
    public FriendFigure[] list_Zivorero;

    private bool isAccepted = true;
    private string lastnameinput = "";

    /// <summary>From the back to the front.</summary>
    public List<FriendFigure> friendlist { get; } = [];

    public void Button_FriendOpen1()
    {
        confirm.Reset();
        menu.Locked(panel.Open());
    }

    public void Input_OnChange() => confirm.Forward();

    public void Button_FriendOpen2()
    {
        if (menu.isAnimating)
            return;
        (lastnameinput, isAccepted) = (inputfriend.Value, false);
        menu.Locked(panel.Turn(1));
    }

    public void Button_FriendClose() => menu.Locked(Closing());

    private IEnumerator<Wait> Closing()
    {
        yield return Wait.For(panel.Close());
        inputfriend.Value = NoName;
        if (isAccepted)
            yield break;
        yield return Acceptance;
        menu.Play("pop");
        Wake(AddFriend(lastnameinput));
        isAccepted = true;
        yield return Wait.For(panel.Open(2));
    }

    /// <summary>On a free spot, if one is found.</summary>
    public FriendFigure AddFriend(string name)
    {
        var template = GameRandom.Pick(list_Zivorero);
        var friend = template.Object.Copy(zivorero_Parent).Get<FriendFigure>();
        friend.label.Text = name;
        var room = new Vector2(480, 620) * 1.25f * template.Object.LocalScale.X;
        for (var tries = 0; tries < MostTries; tries++)
        {
            friend.Object.LocalPosition = new(Somewhere(maxWidth), Somewhere(maxHeight), 0);
            if (!friendlist.Exists(other => Overlap(friend.Object.LocalPosition, other.Object.LocalPosition, room)))
                break;
        }
        friend.Object.Show();
        friendlist.Add(friend);
        friendlist.Sort(static (one, other) => other.Object.Y.CompareTo(one.Object.Y));
        foreach (var (i, figure) in friendlist.Index())
            figure.panel.Depth = FirstDepth + i;
        return friend;
    }

    /// <summary>They don't all breathe at once.</summary>
    public IEnumerator<Wait> WakeAll()
    {
        foreach (var friend in friendlist.ToArray())
        {
            Wake(friend);
            yield return GameRandom.Range(ShortestPause, LongestPause);
        }
    }

    private static void Wake(FriendFigure friend) => friend.zivorero.figure.Enabled = true;

    private static float Somewhere(int size) => GameRandom.Range(-size / 2f, size / 2f);

    private static bool Overlap(Vector3 one, Vector3 other, Vector2 room) =>
        MathF.Abs(one.X - other.X) < room.X && MathF.Abs(one.Y - other.Y) < room.Y;
}

public sealed class FriendFigure : Behaviour
{
    public Panel panel;
    public Label label;
    public TolvikMulti_ZivoreroParts zivorero;
}
