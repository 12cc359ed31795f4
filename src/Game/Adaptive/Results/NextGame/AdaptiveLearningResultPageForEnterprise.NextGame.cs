using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

// The third page: a game to go on with, one after the other, and the ways out.
public sealed partial class AdaptiveLearningResultPageForEnterprise
{
    /// <summary>Seconds that each game on offer stays.</summary>
    public float nextPageInterval = 5;

    public SceneObject nextGamePageObject, nextGameBlockerObject, nextGameAnimatorObject, loadingPageObject;
    public Sprite nextGamePlanetImage;
    public Label nextGameMessageLabel, nextGameNameLabel;

    /// <summary>Shown in place of a game when there is none to offer.</summary>
    public Label textBodyMessageLabel;
    public Sprite textBodySprite;
    public SceneObject textBodyTwoObject, spaceHolderObject;

    public SceneObject playButton, playButtonTwo, restartButton, homeButton, homeButtonTwo, homeButtonThree, playlistButton, playlistButtonTwo;

    public SceneObject pageIndicator, pageIndicatorPointer;

    /// <summary>A dot for each game on offer.</summary>
    public SceneObject[] pageIndicatorPages = [];
    public Sprite nextPageTimerSprite;

    [NotCopied] public RecommendedPlanetInfo? currentRecommendedPlanetInfo;
    [NotCopied] public RecommendedPlanetInfo[] planetInfoArrayForShowingNextRecommendedGames = [];
    [NotCopied] public int pageIndexForShowingNextRecommendedGames;

    public IEnumerator<Wait> RunShowingNextPage()
    {
        nextGamePageObject.Show();
        nextGameBlockerObject.ScaleTo(1, 0.1f, Ease.In);
        yield return 0.1f;
        var cards = ChooseCards();
        if (!resultData.isPassed)
            OfferRetry(cards[0]);
        else if (cards.Length == 0)
            OfferMenu();
        else
            OfferGames(cards);
        nextGameAnimatorObject.Show();
    }

    /// <summary>Shows the games on offer in turn, over and over.</summary>
    public IEnumerator<Wait> RunShowingNextRecommendedGames(RecommendedPlanetInfo[] planetInfoArray)
    {
        yield return Wait.While(GameMessageBox.HasMessageBox);
        planetInfoArrayForShowingNextRecommendedGames = planetInfoArray;
        if (DataManager.isPlayingAssignedGameFromPlaylist)
        {
            ShowCard(planetInfoArray[0], "Next Game");
            HidePages();
            yield break;
        }
        PlaceDots(planetInfoArray.Length);
        while (true)
        {
            var index = pageIndexForShowingNextRecommendedGames;
            ShowCard(planetInfoArray[index], "Next Up");
            pageIndicatorPointer.LocalPosition = pageIndicatorPages[index].LocalPosition;
            if (planetInfoArray.Length == 1)
            {
                nextPageTimerSprite.Object.Hide();
                pageIndicatorPointer.Hide();
                yield break;
            }
            pageIndexForShowingNextRecommendedGames = (index + 1) % planetInfoArray.Length;
            for (var elapsed = 0f; elapsed < nextPageInterval; elapsed += GameClock.FrameTime)
            {
                nextPageTimerSprite.FillAmount = 1 - elapsed / nextPageInterval;
                yield return Wait.Frame;
            }
        }
    }

    private void OfferRetry(RecommendedPlanetInfo card)
    {
        ShowCard(card, "Retry");
        restartButton.Hide();
        playButton.LocalPosition = new(-150, -367, 0);
        homeButton.LocalPosition = new(250, -364, 0);
        HidePages();
    }

    private void OfferMenu()
    {
        foreach (var part in (SceneObject[])[homeButton, playButton, playButtonTwo, nextPageTimerSprite.Object, pageIndicatorPointer, .. pageIndicatorPages,
            spaceHolderObject, nextGamePlanetImage.Object, nextGameNameLabel.Object, nextGameMessageLabel.Object])
            part.Hide();
        if (DataManager.isPlayingAssignedGameFromPlaylist)
        {
            restartButton.Hide();
            homeButtonThree.Show();
        }
        else
        {
            restartButton.LocalPosition = new(-250, -364, 0);
            homeButtonTwo.Show();
        }
        textBodySprite.Enabled = false;
        textBodyTwoObject.Show();
        textBodyMessageLabel.Text = GameSetting.GetLocalizedString("Return to Main Menu");
        textBodyMessageLabel.Object.Show();
    }

    private void OfferGames(RecommendedPlanetInfo[] cards)
    {
        if (DataManager.isPlayingAssignedGameFromPlaylist)
        {
            restartButton.Hide();
            playlistButton.Show();
        }
        pageIndexForShowingNextRecommendedGames = 0;
        StartRoutine(RunShowingNextRecommendedGames(cards));
    }

    private void ShowCard(RecommendedPlanetInfo card, string message)
    {
        currentRecommendedPlanetInfo = card;
        nextGamePlanetImage.Picture = PlanetArt.Of(card.planetSpriteFileName, nextGamePlanetImage.Width);
        nextGameMessageLabel.Text = GameSetting.GetLocalizedString(message);
        nextGameNameLabel.ShowTerm(PlanetEntry.TermOf(card.planetName, $"{card.planetID}"));
    }

    private void HidePages()
    {
        pageIndicator.Hide();
        nextPageTimerSprite.Object.Hide();
    }

    private void PlaceDots(int count)
    {
        for (var i = 0; i < pageIndicatorPages.Length; i++)
        {
            var dot = pageIndicatorPages[i];
            dot.Active = i < count;
            // Three stand where the page has them.
            if (count < 3)
                dot.X = count == 1 ? 0 : i * 80 - 40;
        }
        pageIndicator.Show();
    }
}
