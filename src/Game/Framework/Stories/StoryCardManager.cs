using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>
/// The card before the first question: a story line for the child's level, and on its back what there is to do. The button
/// on it fades it out.
/// </summary>
public sealed class StoryCardManager : Behaviour
{
    public int difficultyLevel;
    public Label storylbl, storyCard2lblTop, storyCard2lblDown;
    public SceneObject storyPanel;
    public SceneObject? cardObj;
    public SceneObject firstCard, secondCard;

    /// <summary>Each reads its side aloud while that is seen.</summary>
    public SpokenLine? firstCardVoice, secondCardVoice;
    public Sprite firstCard2DSp, secondCard2DSp;

    /// <summary>Two each: the first card's and the second card's.</summary>
    public Picture?[] defaultSpritesArray = new Picture?[2], P06Sprites = new Picture?[2], P183Sprites = new Picture?[2];

    [NotCopied] public bool storyLoaded;
    [NotCopied] public string category = "", label = "", action = "";

    public string[] storiesTxt155 =
    [
        "Before I allow you to travel this path; You must first answer word questions of math.",
        "Good, Zivorero! But this won't get easy; Remember: comprehension is key.",
        "You're doing great, I must say; But answer more questions before going this way.",
        "Always read the questions carefully; don't rush through the questions carelessly.",
        "You're almost there, don't throw in the towel! Prove to us that you're as wise as an owl!",
    ];

    public string[] storiesTxt104 =
    [
        "My riddles are easy, don't be alarmed; Answer my questions and I will be charmed.",
        "You are intelligent, that I can see; Answer more questions and prove it to me.",
        "Very good, but this is not the end; You need to answer more questions, my friend.",
        "I'm impressed, you're almost done; But now it's only getting more fun!",
        "This is the last section of my word games; Let's see if you can truly reach your aims.",
    ];

    public string[] storiesTxt183 =
    [
        "Hey, kid! You gotta lend us a hand here! Please help us adjust to the ratio!",
        "One of our kitchen crew made a mess of the orders; help us fix them!",
        "We're introducing triple-filler burgers now, and we need your help to make them!",
        "Aargh, one of our crew is messing up the burgers again! Please, help us!",
        "Our crew just can't focus. Help us with the proportions, please.",
    ];

    /// <param name="in_difficulty">1 to 5.</param>
    public void SetStoryCardVariables(int in_difficulty, string in_planetID, Picture?[] in_spriteArray, string[] in_storyTextArray,
        string in_storyTutorialText, int in_storyTutorialSpriteIndex, string in_analyticCategory, string in_analyticLabel)
    {
        if (in_spriteArray.Length > 0)
            SetPictures(in_spriteArray[0], in_spriteArray[in_storyTutorialSpriteIndex]);
        else
        {
            GameLog.Debug("Error, no story sprite!!");
            SetPictures(defaultSpritesArray[0], defaultSpritesArray[1]);
        }
        var story = in_storyTextArray[in_difficulty - 1];
        GameLog.Debug($"storyLineSelected: {story} && in_storyTutorialText: {in_storyTutorialText}");
        var (storyTerm, tutorialTerm) = (GameSetting.GetLocalizedString(story), GameSetting.GetLocalizedString(in_storyTutorialText));
        GameLog.Debug($"localizedStoryLine: {storyTerm} && localizedTutorialLine: {tutorialTerm}");
        var isTranslated = storyTerm.Length > 0 && tutorialTerm.Length > 0;
        GameLog.Debug(isTranslated ? "putting text~~" : "error, story localization is null");
        storylbl.Text = isTranslated ? storyTerm : story;
        storyCard2lblDown.Text = isTranslated ? tutorialTerm : in_storyTutorialText;
        firstCardVoice?.line = story;
        secondCardVoice?.line = in_storyTutorialText;
        (category, label) = (in_analyticCategory, in_analyticLabel);
        ShowStory();
    }

    /// <summary>The stories that the card brings itself.</summary>
    public void StartStory(int diffLvl, string Planet_id)
    {
        (var stories, var pictures, storyCard2lblTop.Text, storyCard2lblDown.Text, category, label) = Planet_id switch
        {
            "155" => (storiesTxt155, P06Sprites, "I have 2 bags.Each bag contains 2 fruits: How many fruits do I have?", "Solve the word problem!", "word games   Story", "Play Now - Word Games"),
            "104" => (storiesTxt104, [firstCard2DSp.Picture, secondCard2DSp.Picture], "", "Solve the word problem!", "Game Story", "Play Now - Game"),
            "183" => (storiesTxt183, P183Sprites, "", "Put the accurate amount!", "Ratio Story", "Play Now - Burger Ratio"),
            _ => (storiesTxt183, defaultSpritesArray, "\t", "", "Game Story", "Play Now - Game"),
        };
        storylbl.Text = stories[diffLvl - 1];
        SetPictures(pictures[0], pictures[1]);
        ShowStory();
    }

    private void SetPictures(Picture? first, Picture? second)
    {
        firstCard2DSp.ShowWithin(first, 720, 580);
        secondCard2DSp.ShowWithin(second, 720, 580);
    }

    private void ShowStory()
    {
        storyPanel.Show();
        storyPanel.FadeTo(1, 0.3f);
        firstCard.Show();
        secondCard.Hide();
        storyLoaded = true;
        GameLog.Debug(storylbl.Text);
    }

    public void PlayGameBtn()
    {
        if (storyLoaded)
            StartRoutine(StartGame());
    }

    private IEnumerator<Wait> StartGame()
    {
        storyPanel.FadeTo(0, 0.5f);
        yield return 0.5f;
        postAnalyticsEvent("Play Now");
        storyPanel.Hide();
    }

    public void postAnalyticsEvent(string action) => Bridges.Report("analytics", category, (action, label));
}
