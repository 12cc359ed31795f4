using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Input;

[Scene("Test.Controls")]
public sealed class ControlScene : SceneDesign
{
    protected override void Build()
    {
        var counter = Part<Counter>("counter");
        InputField("name", 0, 820, "Your name").Calls(() => counter.Note("submit"));
        InputField("secret", 0, 660, "Password").IsPassword = true;
        TextBox("letter", 0, 460, "Dear teacher", 760, 220);
        Toggle("parent", -400, 260, "Parent").Calls(() => counter.Note("parent")).Group = 1;
        Toggle("teacher", 60, 260, "Teacher").Calls(() => counter.Note("teacher")).Group = 1;
        Slider("volume", 0, 120).Calls(() => counter.Note("volume"));
        PopupList("grade", 0, -30, ["Kindergarten", "Grade 1", "Grade 2", "Grade 3", "Grade 4", "Grade 5", "Grade 6"]).Calls(() => counter.Note("grade"));

        var list = ScrollView("list", 0, -500, 800, 600);
        list.VerticalBar = ScrollBar("bar", 440, -500, 600);
        using (Inside(list))
        using (Inside(Grid("rows", 0, 230, 800, 140, 1)))
            for (var i = 1; i <= 10; i++)
                Button($"row {i}", 0, 0, Look.Tile(i), $"Row {i}", 760, 130).Calls(() => counter.Note("row"));
    }
}

public sealed class ControlTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Controls");

    private string Notes
    {
        get
        {
            var notes = stage.Find<Counter>().notes;
            var text = string.Join(" ", notes);
            notes.Clear();
            return text;
        }
    }

    private T Get<T>(string name) where T : Component => stage.Find(name).Find<T>()!;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_field_takes_what_is_typed_at_the_caret()
    {
        var field = Get<InputField>("name");
        stage.Type("x").Tap("name").Type("Moa").Key(Key.Left).Key(Key.Backspace).Type("i").Key(Key.Home).Key(Key.Delete).Type("m");
        Assert.Equal(("mia", "mia"), (field.Value, field.Label!.Text));

        // A press beside the first letter puts the caret there.
        stage.Tap(stage.PlaceOf(field.Label.Object) - new Vector2(field.Label.Width / 2 - 4, 0)).Type("A");
        Assert.Equal("Amia", field.Value);
        stage.Key(Key.Enter);
        Assert.Equal("submit", Notes);

        // A disabled button takes nothing away from it.
        Get<Button>("row 1").Enabled = false;
        Assert.True(stage.Tap("row 1").Find("name").Get<InputField>().IsSelected);
        stage.Tap("parent").Type("z");
        Assert.Equal((false, "Amia"), (field.IsSelected, field.Value));
    }

    [Fact]
    public void A_field_keeps_to_its_kind_and_limit_and_hides_a_password_without_losing_it()
    {
        var changes = 0;
        var field = Get<InputField>("secret");
        field.Changed.Add(() => changes++);
        (field.Kind, field.Limit) = (InputKind.Digits, 4);
        stage.Tap("name").Key(Key.Tab).Type("1a2345\n6");
        Assert.Equal(("1234", "••••", 4), (field.Value, field.Label!.Text, changes));
        field.IsPassword = false;
        Assert.Equal("1234", field.Label.Text);
        field.Value = "7";
        field.Value = "7";
        Assert.Equal(5, changes);
        field.Object.Hide();
        field.Object.Show();
        Assert.False(field.IsSelected);
    }

    [Fact]
    public void A_long_line_shows_the_part_around_the_caret_and_a_box_shows_every_line()
    {
        var field = Get<InputField>("name");
        stage.Tap("name");
        field.Value = "Once upon a time there was a very long name without an end";
        Assert.EndsWith("without an end", field.Label!.Text);
        Assert.InRange(field.Label.Width, 100, field.Room.X);
        stage.Key(Key.Home);
        Assert.StartsWith("Once upon", field.Label.Text);

        var letter = Get<InputField>("letter");
        stage.Tap("letter").Type("a").Key(Key.Enter).Type("b");
        Assert.Equal(("a\nb", 2), (letter.Value, letter.Label!.LineCount));
        letter.Value = string.Concat(Enumerable.Repeat("many words ", 40));
        Assert.InRange(letter.Label.Height, 100, letter.Room.Y);
    }

    [Fact]
    public void In_a_group_one_toggle_is_on()
    {
        var (parent, teacher) = (Get<Toggle>("parent"), Get<Toggle>("teacher"));
        stage.Tap("parent").Tap("parent");
        Assert.Equal(("parent", true, true), (Notes, parent.IsOn, parent.Mark!.Active));
        teacher.IsOn = true;
        Assert.Equal(("parent teacher", false), (Notes, parent.IsOn));
    }

    [Fact]
    public void A_slider_follows_the_finger_and_calls_only_for_a_new_value()
    {
        var slider = Get<Slider>("volume");
        Assert.Contains("volume/thumb", Assert.Throws<InvalidOperationException>(() => stage.Find("thumb")).Message);
        stage.Press(stage.Find("volume/thumb")).MoveTo(new(0, 300)).MoveTo(new(0, -300)).Release();
        Assert.Equal(0.5f, slider.Value, 0.01f);
        Assert.Equal(0, stage.PlaceOf(slider.Thumb!).X, 1f);
        stage.MoveTo(new(900, 120)).Tap(new Vector2(340, 120));
        Assert.Equal(1, slider.Value, 0.02f);
        _ = Notes;
        (slider.Steps, slider.Value) = (3, 0.6f);
        slider.Value = 0.4f;
        Assert.Equal(("volume", 0.5f), (Notes, slider.Value));
    }

    [Fact]
    public void A_list_of_choices_opens_in_front_and_closes_on_a_choice_or_beside_it()
    {
        var grade = Get<PopupList>("grade");
        stage.Tap("grade").Tap(new Vector2(-400, 260));
        Assert.Equal(("", false), (Notes, grade.IsOpen));
        stage.Tap("grade").Tap("Grade 3");
        Assert.Equal(("grade", "Grade 3", 3, false), (Notes, grade.Value, grade.Index, grade.IsOpen));
        Assert.True(stage.Shows("Grade 3"));

        // A long list gets lower rows and leaves its control in sight.
        grade.Items = [.. Enumerable.Range(4, 9).Select(age => $"{age}")];
        stage.Tap("grade");
        Assert.True(stage.PlaceOf(stage.Find("4")).Y < stage.PlaceOf(stage.Find("grade")).Y - 130);
    }

    [Fact]
    public void A_dragged_list_scrolls_inside_its_window_and_picks_nothing()
    {
        var list = Get<ScrollView>("list");
        var (start, panel) = (list.Object.Y, list.Object.Get<Panel>());
        var seen = new List<bool>();
        list.DragEnded.Add(() => seen.Add(list.IsDragging));
        Get<Button>("row 2").Object.Add<EventTrigger>().Released.Add(() => seen.Add(list.IsDragging));

        stage.Find("row 2").Add<ChosenByDrag>();
        stage.Press(stage.Find("row 2")).MoveTo(new(0, -100), 0.3f).Release();
        Assert.Equal([true, false], seen);
        stage.Seconds(2);
        Assert.Equal("", Notes);
        Assert.InRange(list.Object.Y, start + 200, start + 1000);
        Assert.Equal(start, list.Object.Y + panel.ClipOffset.Y, 0.01f);

        // Beyond its end it comes back.
        for (var i = 0; i < 6; i++)
            stage.Drag(new Vector2(0, -700), new Vector2(0, -300));
        stage.Seconds(2);
        Assert.Equal(start + 795, list.Object.Y, 1f);
        Assert.Equal(1, list.VerticalBar!.Value, 0.01f);
        stage.Tap("row 10");
        Assert.Equal("row", Notes);

        list.VerticalBar.Value = 0;
        stage.Frames(2);
        Assert.Equal(start, list.Object.Y, 6f);
        stage.Game.Frame(new() { Mouse = new(0, -500), Wheel = -3 });
        stage.Seconds(1);
        Assert.InRange(list.Object.Y, start + 200, start + 600);
    }

    [Fact]
    public void Copies_of_controls_work_on_their_own()
    {
        stage.Press(stage.Find("grade"));
        foreach (var name in (string[])["name", "parent", "volume", "grade", "list"])
        {
            var original = stage.Find(name);
            var copy = original.Copy();
            original.Hide();
            Assert.True(copy.ActiveInHierarchy);
        }
        stage.Release().MoveTo(new(900, 0));
        Assert.Equal(ButtonState.Normal, Get<Button>("grade").State);
        stage.Tap("name").Type("Mia").Tap("parent").Tap(new Vector2(0, 120)).Tap("grade").Tap("Grade 2").Drag(new Vector2(0, -700), new Vector2(0, -600));
        Assert.Equal(("Mia", true, "Grade 2"), (Get<InputField>("name").Value, Get<Toggle>("parent").IsOn, Get<PopupList>("grade").Value));
        Assert.Equal("parent volume grade", Notes);
        Assert.True(Get<ScrollView>("list").Object.Y > -450);
        Assert.Empty(stage.Errors);
    }
}
