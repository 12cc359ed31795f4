using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Menus;

// A topic's planets, and the jump to one of them.
public sealed partial class UserInformationWindow
{
    private const float DetailsScaleRate = 8, SingleGradeScrollPosition = -375;

    public bool panelTableOfContentsTopicDetailsDisplay;
    public List<TableOfContents_TopicChangeOnTap> listTopicDetailItem = [];

    private float panelTableOfContentsTopicDetailsScale;

    public void TableOfContents_OpenTopicDetails(string header, string body, IReadOnlyList<string> items)
    {
        if (panelTableOfContentsTopicDetailsDisplay || !displayTableOfContents)
            return;
        panelTableOfContentsTopicDetailsDisplay = true;
        contents.labelTableOfContentsTopicDetailsHeader.ShowTerm(header);
        contents.labelTableOfContentsTopicDetailsBody.ShowTerm(
            body.Length > 0 ? body : contents.labelTableOfContentsTopicDetailsBodyEmptyDescReplace);
        listTopicDetailItem.ForEach(row => row.Object.DestroyNow());
        listTopicDetailItem = [.. items.Select(MakeRow)];
        // The list measures its rows, which it can't while they are shrunk to nothing.
        contents.panelTableOfContentsTopicDetails.LocalScale = new(1);
        contents.scrollViewTopicDetailItem.ShowStart();
        ScaleTopicDetails();
    }

    public void TableOfContents_CloseTopicDetails() => panelTableOfContentsTopicDetailsDisplay = false;

    /// <summary>Brings a planet to the front: by its id where the map has it, else by the three numbers.</summary>
    public void TableOfContents_TopicSelected(float scrollViewPos, int systemNumber, int subsystemNumber, int planetNumber, int planetID)
    {
        TableOfContents_CloseTopicDetails();
        HideTableOfContents();
        mSystemMenuButtonTray.ForceClose();
        if (listTableOfContentsShortcut.Select(entry => entry.Split('|')).FirstOrDefault(fields => fields[0] == $"{planetID}") is { } shortcut)
            (systemNumber, subsystemNumber, planetNumber) = (int.Parse(shortcut[1]), int.Parse(shortcut[2]), int.Parse(shortcut[3]));
        if ((systemNumber, subsystemNumber) == (-1, -1))
            (displayingPlanets, planetManager.planetInformationList) = (true, []);
        else if (BoxOf(systemNumber) is not { } box || Listed(systemNumber, subsystemNumber).Count == 0)
            DisplayMessage("The planet you have requested is not available right now.", "ERROR", false);
        else
        {
            // Closed first, so that the group which is open already is brought to the middle like any other.
            ClosePlanets();
            CreateTopicList(box.gradeNumber);
            ScrollToHere(scrollViewPos);
            SubsystemSelected(systemNumber, subsystemNumber, doNotPlaySound: true, useAutoscroll: true);
            planetManager.JumpTo(planetNumber);
        }
    }

    private TableOfContents_TopicChangeOnTap MakeRow(string item, int number)
    {
        var row = Templates.Make<TableOfContents_TopicChangeOnTap>(ContentsRowTemplate.Path, contents.parentTopicDetailItem)!;
        row.Object.LocalPosition = contents.topicDetailItemOtherPos * number;
        row.SetUp(item, id => Map!.Planets().FirstOrDefault(planet => planet.planet_id == $"{id}")?.description ?? "");
        if (isSingleGrade)
            row.scrollViewPos = SingleGradeScrollPosition;
        return row;
    }

    private void ScaleTopicDetails()
    {
        var (panel, isOpen) = (contents.panelTableOfContentsTopicDetails, panelTableOfContentsTopicDetailsDisplay);
        var scale = Kit.MoveTowards(panelTableOfContentsTopicDetailsScale, isOpen ? 1 : 0, DetailsScaleRate * GameClock.FrameTime);
        (panelTableOfContentsTopicDetailsScale, panel.LocalScale) = (scale, new(scale));
        (panel.Active, contents.topicDetailsVeil.Active) = (scale > 0, isOpen);
    }
}
