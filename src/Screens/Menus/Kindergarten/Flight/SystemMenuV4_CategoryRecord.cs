using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;

namespace Tolvik.Screens.Menus;

/// <summary>One game on the page of records.</summary>
public sealed class SystemMenuV4_CategoryRecord : Behaviour
{
    private static readonly Color NotPlayed = new(0.2f, 0.2f, 0.2f);

    /// <summary>The planet's id.</summary>
    public int categoryID;

    // Translation keys.
    public string categoryName = "", categoryDesc = "";

    /// <summary>What the game is about, and how much of its skill is learnt.</summary>
    public Sprite[] spriteCollectibles = [];

    /// <summary>One for each number of stars.</summary>
    public Sprite[] spriteStars = [];

    [NotCopied] public int obtainedStars;
    [NotCopied] public float skillRating, gameClearTime;
    [NotCopied] public bool isPassed;
    [NotCopied] public AdaptiveLearningManager.AdaptiveLearningResult? result;

    protected override void OnCreated()
    {
        foreach (var stars in spriteStars)
            stars.Object.Hide();
    }

    public void TappedMe() => SystemMenuV4.mManager?.PanelRecordsOpenCategoryProgress(this);

    public void RefreshIconSprites()
    {
        result = AdaptiveLearningManager.LoadAdaptiveLearningResultData(categoryID.ToString(CultureInfo.InvariantCulture));
        if (result is not null)
            (gameClearTime, obtainedStars, isPassed, skillRating) = (result.totalTime, result.numberOfStarsObtained, result.isPassed, result.skillPercentage);
        var isLit = obtainedStars > 0;
        Object.Get<Sprite>().Color = spriteCollectibles[0].Color = isLit ? Color.White : NotPlayed;
        spriteCollectibles[1].FillAmount = isLit ? skillRating : 0;
        for (var i = 0; i < spriteStars.Length; i++)
            spriteStars[i].Object.Active = i == obtainedStars - 1;
    }
}

/// <summary>How one game went, on a card over the records.</summary>
public sealed class SystemMenuV4_CategoryProgress : Behaviour
{
    public Sprite spriteCurrentCategory, spriteSkillRating, spriteStarBar;
    public Label labelCurrentCategoryName, labelCurrentCategoryDescription, labelCurrentCategoryClearTime, labelSkillRatingPercentage;
    public SceneObject[] widgetCurrentCategoryStars = [];
    public AdaptiveLearningResultProgressGraph graphPlayerRecordsCategory;

    public void Open(SystemMenuV4_CategoryRecord category)
    {
        Object.Show();
        spriteCurrentCategory.Picture = category.spriteCollectibles[0].Picture;
        labelCurrentCategoryName.ShowTerm(category.categoryName);
        labelCurrentCategoryDescription.ShowTerm(category.categoryDesc);
        labelCurrentCategoryClearTime.Text = Written(category.gameClearTime);
        labelSkillRatingPercentage.Text = MathF.Round(category.skillRating * 100).ToString(CultureInfo.InvariantCulture) + "%";
        spriteSkillRating.FillAmount = category.skillRating;
        for (var i = 0; i < widgetCurrentCategoryStars.Length; i++)
            widgetCurrentCategoryStars[i].Active = i < category.obtainedStars;
        // It reaches from the first star to the last that is lit.
        spriteStarBar.FillAmount = (category.obtainedStars - 1) * 0.25f;
        StartRoutine(graphPlayerRecordsCategory.RunGraphAnimation(category.result));
    }

    /// <summary>Minutes, seconds and hundredths.</summary>
    public static string Written(float seconds) => $"{(int)(seconds / 60):D2}:{(int)(seconds % 60):D2}:{(int)(seconds * 100 % 100):D2}";
}
