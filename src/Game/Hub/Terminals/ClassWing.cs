/*
 * Builds the terminal, the classroom pop-up and the message window, and wires all three to one
 * Hub_JoinClass. Build makes that component first, since the other methods hook its handlers to
 * their controls and fill its fields. The scopes of each method close when it returns, so the
 * message window is not a child of the classroom.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Hub;

/// <summary>The class terminal below the notice board, and the classroom that it shows.</summary>
[HubWing(order: 21)]
sealed class ClassWing : HubWing
{
    protected override void Build()
    {
        var join = Part<Hub_JoinClass>("join class");
        Terminal(join);
        Classroom(join);
        Message(join);
    }

    private void Terminal(Hub_JoinClass join)
    {
        using var _ = Inside(Travel.obj_JoinAClassTerminal);
        var terminal = Sprite("terminal", TerminalArt.Terminal(), 0, 215);
        Touchable(terminal);
        terminal.Object.Add<EventTrigger>().Clicked.Add(join.PopUp_Open);
        using var __ = Inside(terminal);
        Bobs(Image("sign", "school", 0, 155, 120));
        Text("caption", "My class", 0, 68, Letters.Light with { Size = 42 }, 220);
    }

    private void Classroom(Hub_JoinClass join)
    {
        var panel = PopUp("classroom");
        // The keyboard gets the same two actions as the JOIN and close buttons below, so a change
        // to one has to be made to the other.
        Keyboard(panel, join.ClassQuizSubmit, join.PopUp_Close);
        using var _ = Inside(join.popUp = panel.Object);
        Backdrop(Backdrops.Classroom());
        Blocker("blocker");
        Sprite("teacher", Animals.Owl.Feeling(Mood.Happy, 480), -150, -560).Animated().State("Idle", clip => clip.Breathe()).Loop();
        Image("backpack", "backpack", 180, -670, 240);
        using var __ = Inside(Sprite("sheet", Look.Dialog(940, 900, Tint.Teal), 0, 220));
        Badge("badge", "school", 440, Tint.Teal);
        IconButton("close classroom", 410, 410, Icon.Close, 140, Tint.Red).Calls(join.PopUp_Close);
        Text("title", "Join your class", 0, 260, Letters.Heading, 660);
        Text("advice", "Type the class code from your teacher.", 0, 135, Letters.Body, 780, 130);
        join.inputClassCode = InputField("class code", 0, -35, "Class code", 620, 140);
        Button("join", 0, -260, Look.Go, "JOIN").Calls(join.ClassQuizSubmit);
    }

    /// <summary>An answer comes while the view is dark.</summary>
    private void Message(Hub_JoinClass join)
    {
        // One above WipeDepth, so that the dark wipe doesn't cover the answer.
        var window = join.windowMessage = PopUp("class message", WipeDepth + 1).Object.Add<IndividualWindow>();
        // Both keyboard actions close the window, since it offers nothing to choose.
        Keyboard(window, window.CloseWindow, window.CloseWindow);
        using var _ = Inside(window);
        Veil();
        var sheet = PopUpSheet(760, Tint.Teal);
        window.arrayTweener = [sheet];
        using var __ = Inside(sheet);
        Badge("badge", "school", 355, Tint.Teal);
        // Title and words start blank, and join keeps both labels so that the answer can be
        // written into them.
        join.labelWindowMessageHeader = Text("title", "", 0, 160, Letters.Heading, 780);
        join.labelWindowMessageBody = Text("words", "", 0, 10, Letters.Body, 740, 150);
        Button("OK", 0, -205, Look.Orange, "OK").Calls(window.CloseWindow);
    }
}
