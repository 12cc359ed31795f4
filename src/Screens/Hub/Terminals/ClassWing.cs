using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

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
        Keyboard(panel, join.ClassQuizSubmit, join.PopUp_Close);
        using var _ = Inside(join.popUp = panel.Object);
        Backdrop(Backdrops.Classroom());
        Blocker("blocker");
        Chalkboard(join);
        Sprite("teacher", ClassroomArt.Teacher.Feeling(Mood.Happy, 560), -220, -520).Animated().State("Idle", clip => clip.Breathe()).Loop();
        using var __ = Inside(Sprite("desk", ClassroomArt.Desk(), 220, -660));
        Image("books", "books", -80, 215, 200);
        Image("apple", "apple", 115, 185, 130);
    }

    private void Chalkboard(Hub_JoinClass join)
    {
        Sprite("chalkboard", ClassroomArt.Chalkboard(), 0, 230);
        IconButton("close classroom", 430, 750, Icon.Close, 140, Tint.Red).Calls(join.PopUp_Close);
        Spoken(Text("title", "Join your class", 0, 630, Letters.Heading with { Size = 92, Color = 0xFFE070 }, 700));
        Text("advice", "Type the class code from your teacher.", 0, 490, Letters.Body with { Size = 56, Color = 0xFFFAF0 }, 750, 150);
        join.inputClassCode = InputField("class code", 0, 305, Hub_JoinClass.Placeholder, 620, 150);
        Button("join", 0, 105, Look.Go, "JOIN").Calls(join.ClassQuizSubmit);
    }

    /// <summary>An answer comes while the view is dark.</summary>
    private void Message(Hub_JoinClass join)
    {
        var window = join.windowMessage = PopUp("class message", WipeDepth + 1).Object.Add<IndividualWindow>();
        Keyboard(window, window.CloseWindow, window.CloseWindow);
        using var _ = Inside(window);
        Veil();
        var sheet = PopUpSheet(760, Tint.Teal);
        window.arrayTweener = [sheet];
        join.confetti = Part<ParticleSystem>("confetti", 0, 400).Confetti().Hidden().Object;
        using var __ = Inside(sheet);
        join.teacher = Sprite("teacher", ClassroomArt.Teacher.Feeling(Mood.Surprised, ClassroomArt.MessengerHeight), 0, 450);
        join.labelWindowMessageHeader = Text("title", "", 0, 150, Letters.Heading, 780);
        join.labelWindowMessageBody = Text("words", "", 0, 0, Letters.Body, 740, 150);
        Button("OK", 0, -205, Look.Orange, "OK").Calls(window.CloseWindow);
    }
}
