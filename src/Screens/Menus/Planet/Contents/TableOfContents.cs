using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>The parts and measures of the table of contents. The menu works them.</summary>
public sealed class TableOfContents : Behaviour
{
    public SceneObject panelTableOfContents;

    /// <summary>Shown only while the table is open.</summary>
    public SceneObject panelTableOfContentsButton;

    public Vector3 panelTableOfContentsHidePosition;
    public ScrollView panelTableOfContentsScrollView;
    public float panelTableOfContentsLerpRate = 12, panelTableOfContentsPageWidth = 800, panelTableOfContentsPageSwitchThreshold = 20;

    public UIButtonToggleList tocButtonToggleListRef;
    public SceneObject kssrButtonObject, ccssTocContainer, kssrTocContainer, pageArrows, emptyNotice;
    public ObjectEnablerWithinRange tocObjectEnablerWithinRange;

    public SceneObject panelTableOfContentsTopicDetails, topicDetailsVeil;
    public Label labelTableOfContentsTopicDetailsHeader, labelTableOfContentsTopicDetailsBody;
    public string labelTableOfContentsTopicDetailsBodyEmptyDescReplace = "No description available.";
    public ScrollView scrollViewTopicDetailItem;
    public SceneObject parentTopicDetailItem;

    /// <summary>From one row to the next.</summary>
    public Vector3 topicDetailItemOtherPos = new(0, -100, 0);
}

/// <summary>A layout's page: the topics of one grade.</summary>
public sealed class TableOfContentsPage : Behaviour
{
    public Label labelGrade;

    /// <summary>Hidden, at the first topic's place; the topics are copies of it.</summary>
    public TableOfContents_DisplayTopicDetails topicPrefab;

    public float topicStep;
    public int gradeNumber;

    /// <param name="topics">Each code with the texts of its planets' rows.</param>
    public void SetUp(int grade, IEnumerable<IGrouping<string, string>> topics)
    {
        (gradeNumber, Object.Name) = (grade, "page " + PlanetTree.NameOfGrade(grade));
        labelGrade.Text = PlanetTree.TitleOfGrade(grade);
        foreach (var (i, topic) in topics.OrderBy(topic => Curriculum.OrderOf(topic.Key)).Index())
        {
            var button = topicPrefab.Object.Copy().Get<TableOfContents_DisplayTopicDetails>();
            button.Object.LocalPosition -= Vector3.UnitY * i * topicStep;
            button.SetUp(topic.Key, [.. topic]);
            button.Object.Show();
        }
    }
}

/// <summary>A topic's button on a page.</summary>
public sealed class TableOfContents_DisplayTopicDetails : Behaviour
{
    public Label labelButton, labelStrand, labelCount;
    public TopicIconChange icon;
    public string textHeader = "Code", textBody = "Description";

    /// <summary>For each planet: id, name, the strip's position, system, subsystem and place on the ring, with "|" between.</summary>
    public string[] listTopicLink = [];

    /// <summary>Their planets are listed too while they are active.</summary>
    public TableOfContents_DisplayTopicDetails[] listTopicLinkOther = [];

    public void SetUp(string code, string[] planets)
    {
        var strand = Curriculum.StrandOf(code);
        (Object.Name, textHeader, textBody, listTopicLink) = (code, code, Curriculum.DescriptionOf(code), planets);
        labelButton.ShowTerm(code);
        labelStrand.ShowTerm(strand.Name);
        labelCount.Text = $"{planets.Length}";
        icon.ChangeTopicType(strand.Picture);
    }

    public void DisplayInfo() => UserInformationWindow.mUserInfo?.TableOfContents_OpenTopicDetails(textHeader, textBody,
        [.. listTopicLink, .. listTopicLinkOther.Where(other => other.Object.Active).SelectMany(other => other.listTopicLink)]);
}

/// <summary>A planet's row in a topic's details.</summary>
public sealed class TableOfContents_TopicChangeOnTap : Behaviour
{
    public float scrollViewPos = 0.5f;
    public int systemNumber, subsystemNumber, planetNumber, planetID = -1;
    public Label labelPlanetName, labelSkill;
    public Sprite spriteRenderer, badge;

    /// <param name="item">One of <see cref="TableOfContents_DisplayTopicDetails.listTopicLink"/>.</param>
    public void SetUp(string item, Func<int, string> skillOf)
    {
        var fields = item.Split('|');
        (planetID, scrollViewPos) = (int.Parse(fields[0]), float.Parse(fields[2], System.Globalization.CultureInfo.InvariantCulture));
        (systemNumber, subsystemNumber, planetNumber) = (int.Parse(fields[3]), int.Parse(fields[4]), int.Parse(fields[5]));
        Object.Name = $"row {planetID}";
        spriteRenderer.Picture = PlanetRing.GetPlanetSprite(planetID, spriteRenderer.Width);
        badge.Picture = MenuArt.Badge((PlanetGroup)subsystemNumber, badge.Width);
        labelPlanetName.ShowTerm(fields[1]);
        labelSkill.ShowTerm(skillOf(planetID));
        labelPlanetName.Shorten();
        labelSkill.Shorten();
    }

    public void UserChangeTopic() =>
        UserInformationWindow.mUserInfo?.TableOfContents_TopicSelected(scrollViewPos, systemNumber, subsystemNumber, planetNumber, planetID);
}
