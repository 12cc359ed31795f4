using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Startup;

namespace Tolvik.Screens.Accounts;

// What stands on a form. Each is placed by the middle of its control, with its caption above.
public abstract partial class AccountDesign
{
    /// <summary>From one field to the next.</summary>
    protected const int FieldPitch = 250;

    private const int FieldHeight = 140, CaptionLift = 105;

    protected FormField Field(string name, string caption, float y, int limit = AccountRules.LongestName)
    {
        var field = Part<FormField>(name, 0, y);
        using var _ = Inside(field);
        field.caption = FieldCaption(caption, 0);
        field.warning = Text("warning", "* cannot be empty", 220, CaptionLift, Caption with
        {
            Size = 38, Align = TextAlign.Right, Color = Tint.Red.Lower,
        }, 360).Hidden();
        field.input = InputField("input", 0, 0, "", FieldWidth, FieldHeight);
        field.input.Limit = limit;
        field.input.Changed.Add(field.warning.Object.Hide);
        field.input.Changed.Add(() => FontAssetBundleManager.BringLettersFor(field.input.Value));
        return field;
    }

    protected FormField EmailField(string name, float y) => Field(name, "Email", y, AccountRules.LongestEmail);

    /// <summary>With an eye that shows it.</summary>
    protected FormField PasswordField(string name, string caption, float y)
    {
        var field = Field(name, caption, y, AccountRules.LongestPassword);
        (field.input.IsPassword, field.input.Room) = (true, field.input.Room with { X = field.input.Room.X - 100 });
        using var _ = Inside(field.input);
        field.eye = Sprite("eye", FormField.EyeFor(isShown: false), FieldWidth / 2 - 80);
        field.eye.Object.Add<BoxCollider>().Size = new(FieldHeight, FieldHeight);
        field.eye.Object.Add<EventTrigger>().Clicked.Add(field.TogglePassword);
        return field;
    }

    protected PopupList Choice(string name, string caption, float y, IReadOnlyList<string> items, string prompt)
    {
        FieldCaption(caption, y);
        return PopupList(name, 0, y, items, prompt, FieldWidth, FieldHeight);
    }

    /// <summary>A box to tick, and its words, which can be pressed too.</summary>
    protected Toggle Tick(string name, string text, float x, float y, int width = FieldWidth)
    {
        const int size = 96;
        var toggle = Toggle(name, x + (size - width) / 2f, y, "", size);
        toggle.Object.Get<Sprite>().ResizesCollider = false;
        var area = toggle.Object.Get<BoxCollider>();
        (area.Size, area.Center) = (new(width, size), new((width - size) / 2f, 0));
        using (Inside(toggle))
            Text("label", text, width / 2f + 10, 0, Caption with { Size = 40, Weight = 500 }, width - size - 20, size);
        return toggle;
    }

    /// <summary>Words to press, for what few will want.</summary>
    protected Button Link(string name, string text, float x, float y, int width = 600)
    {
        var words = Text(name, text, x, y, Letters.Body with { Size = 44, Weight = 600, Color = Tint.Indigo.Lower }, width, 100);
        Touchable(words);
        return AddButton(words.Object);
    }

    /// <summary>A button that shows the country, and the list that it opens over the form.</summary>
    protected CustomDropdownList CountryChoice(float y)
    {
        const int height = 1320, row = 110, width = 740;
        var look = Look.Button(Tint.White);
        FieldCaption("Country", y);
        var button = Button("country", 0, y, look, CustomDropdownList.Unchosen, FieldWidth, FieldHeight);
        var shown = button.Caption!.Get<Label>();
        (shown.Style, shown.Width) = (new() { Size = 56, Color = Tint.White.Ink, Markup = false }, FieldWidth - 220);
        using (Inside(button))
            Sprite("arrow", Look.Sign(Icon.Down, 56, Tint.White.Ink), (FieldWidth - FieldHeight) / 2f, look.Lift(FieldWidth, FieldHeight));

        var depth = (Here.FindInParents<Panel>()?.Depth ?? 0) + 2;
        var list = Panel("countries", depth).Hidden().Object.Add<CustomDropdownList>();
        list.lblSelectedText = shown;
        button.Calls(list.toggle);
        Keyboard(list, null, list.close);
        using var _ = Inside(list);
        Veil().Object.Add<EventTrigger>().Clicked.Add(list.close);
        using var __ = Inside(PopsIn(Card("card", 0, 0, 900, height + 80)));
        Touchable(Here.Get<Sprite>());
        list._scrollview = ScrollView("view", -40, 4, width, height);
        list._scrollview.Object.Get<Panel>().Depth = depth + 1;
        list._scrollview.VerticalBar = ScrollBar("bar", 390, 4, height - 60);
        using (Inside(list._scrollview))
            list._grid = Grid("grid", 0, (height - row) / 2f, width, row, perLine: 1);
        var item = Text("item", "", 0, 0, Letters.Body with { Align = TextAlign.Left, Markup = false }, width - 40, row).Hidden();
        Touchable(item);
        item.Object.Add<DropdownlistLabelScript>().lblItem = item;
        list.dropdownListItemPrefab = item.Object;
        return list;
    }

    private Label FieldCaption(string caption, float y) => Text("caption", caption, -180, y + CaptionLift, Caption, 440);
}
