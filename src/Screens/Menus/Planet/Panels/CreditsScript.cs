using System.Text.RegularExpressions;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>Whose work is in the game. The names roll by, and the panel closes by itself.</summary>
public sealed class CreditsScript : Behaviour
{
    private const float ShownFor = 30;

    public ScalingPanel creditsPanel;
    public PositionTween labelsParent;

    /// <summary>Written as they stand, in every language.</summary>
    public List<(Label Label, string Text)> names = [];

    private Routine? showing;

    public void OnClickCreditsButton()
    {
        showing?.Stop();
        showing = StartRoutine(StartOnCreditsPanelAnimation());
    }

    public void OnClickCancelButton()
    {
        showing?.Stop();
        labelsParent.Stop();
        creditsPanel.Close();
    }

    private IEnumerator<Wait> StartOnCreditsPanelAnimation()
    {
        foreach (var (label, text) in names)
            label.Text = text;
        creditsPanel.Open();
        labelsParent.Restart();
        yield return ShownFor;
        OnClickCancelButton();
    }
}

/// <summary>Each notice that is packed with the game, a page to each.</summary>
public sealed partial class LicenceNotices : Behaviour
{
    public ScrollView view;
    public Label words, number;

    private int page;

    public void Open()
    {
        Object.Get<ScalingPanel>().Open();
        Turn(-page);
    }

    public void Turn(int pages)
    {
        var names = Resources.Names("licences");
        if (names.Count == 0)
            return;
        page = (page + pages + names.Count) % names.Count;
        number.Text = $"{page + 1} / {names.Count}";
        var text = Rule().Replace(Resources.Text(names[page])!.ReplaceLineEndings("\n"), "");
        words.Text = BreakInParagraph().Replace(text, " ");
        view.ShowStart();
    }

    [GeneratedRegex(@"-{10,}\n")]
    private static partial Regex Rule();

    [GeneratedRegex(@"(?<=\S) *\n *(?=\S)")]
    private static partial Regex BreakInParagraph();
}
