using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Screens.Startup;

namespace Tolvik.Screens.Lessons;

// The list of quizzes, and joining one by its code.
public sealed partial class _QuizControl
{
    public const int PlanetSize = 300;

    /// <summary>From the middle of a section's heading to the end of the lines at its sides.</summary>
    private const int HeadingReach = 300;

    public float quizItemHeight = 150;
    public Panel panelScrollViewListQuiz;
    public QuizItem sampleQuizItem;
    public Label sampleQuizCategory;
    public InputField inputQuizCode;
    public SceneObject objectQuizListEmptyIndication;

    /// <summary>Where keys come up on the screen, they would cover the code field: it is lifted while a code is typed.</summary>
    public bool hasKeysOnScreen;
    public PositionTween tweenPosCodeFieldSelect;
    public bool isCodeFieldDeselected;

    /// <summary>Headings and rows, as they were built.</summary>
    public readonly List<SceneObject> listObjectQuizItem = [];

    private IEnumerable<QuizItem> Rows => listObjectQuizItem.Select(thing => thing.Find<QuizItem>()).OfType<QuizItem>();

    public void TappedButtonQuizListConnect()
    {
        var code = inputQuizCode.Value.Trim();
        PlaySound(code == "" ? clipBack : clipButton);
        if (code == "")
        {
            TolvikGameUtility.ShowGameMessageBox("ERROR", "Please enter the quiz code in the field above the button.", true);
            return;
        }
        loadingPage.Show();
        GetGuestQuiz(code);
    }

    public IEnumerator<Wait> MoveListUpTemporarily()
    {
        if (!hasKeysOnScreen)
            yield break;
        // Before the lift, so that a field which is left at once comes down too.
        isCodeFieldDeselected = false;
        tweenPosCodeFieldSelect.Forward();
        yield return tweenPosCodeFieldSelect.Duration + 0.01f;
        yield return Wait.Until(() => isCodeFieldDeselected);
        tweenPosCodeFieldSelect.Reverse();
    }

    public void CodeFieldDeselect() => isCodeFieldDeselected = true;

    /// <summary>Return confirms a code while the list is shown, and leads on from a description.</summary>
    public void PressedReturn()
    {
        if (IsShown(tweenScaleQuizList))
            TappedButtonQuizListConnect();
        else if (IsShown(tweenScaleQuizInfo))
            TappedQuizInfoNext();
    }

    private void __GetMultiplayerQuiz(JsonQuiz reply)
    {
        Kept.sQuizInfoGuest = reply;
        loadingPage.Hide();
        buttonBack.Show();
        BuildList();
        if (Kept.isMenuEnteredFromQuizGame)
        {
            Kept.isMenuEnteredFromQuizGame = false;
            // It may have ended while the child played.
            if (Rows.FirstOrDefault(row => row.quizItemInfo.quiz_id == Current.quiz_id) is { } row)
                Kept.quizItemCurrent = new(row.quizItemInfo, row.isExpired);
            FillHeader();
            RefreshScorePage();
        }
        else
            Open(tweenScaleQuizList);
    }

    private void _GetGuestQuiz(string code, JsonQuiz reply)
    {
        Kept.sQuizInfoGuest = reply;
        loadingPage.Hide();
        if (reply.data?.active_quiz is [{ } quiz, ..])
            AddRow(quiz with { code = code }, isExpired: false, order: -1, rowsDown: 1);
        if (Rows.FirstOrDefault(row => string.Equals(row.Name, code, StringComparison.OrdinalIgnoreCase)) is { } found)
            TappedQuizItem(found);
        else
            TolvikGameUtility.ShowGameMessageBox("ERROR", "The code you have entered is not valid.", true);
    }

    private void BuildList()
    {
        listObjectQuizItem.ForEach(thing => thing.Destroy());
        listObjectQuizItem.Clear();
        var active = Kept.sQuizListItemActive = [.. Kept.Lists.SelectMany(list => list.active_quiz ?? []).OfType<QuizListItem>()];
        var inactive = Kept.sQuizListItemInactive = [.. Kept.Lists.SelectMany(list => list.expired_quiz ?? []).OfType<QuizListItem>()];
        objectQuizListEmptyIndication.Active = active is [] && inactive is [];
        AddSection("= ACTIVE =", "On Going", active, isExpired: false, rowsDown: 0);
        AddSection("= INACTIVE =", "Expired", inactive, isExpired: true, rowsDown: active is [] ? 0 : active.Length + 1);
        After(0.1f, () => panelScrollViewListQuiz.Object.SpringTo(new(0, panelScrollViewListQuiz.ClipSize.Y / 3, 0), 8));
    }

    private void AddSection(string name, string term, QuizListItem[] quizzes, bool isExpired, int rowsDown)
    {
        if (quizzes is [])
            return;
        var heading = AddToList(sampleQuizCategory, name, rowsDown);
        heading.ShowTerm(term);
        heading.Object.Show();
        foreach (var line in heading.Object.AllInChildren<Sprite>(hiddenToo: true))
            line.Width = Math.Max(0, HeadingReach - heading.Width / 2);
        foreach (var (i, quiz) in quizzes.Index())
            AddRow(quiz, isExpired, i, rowsDown + i + 0.6f).Object.Show();
    }

    private QuizItem AddRow(QuizListItem quiz, bool isExpired, int order, float rowsDown)
    {
        var row = AddToList(sampleQuizItem, quiz.code ?? "", rowsDown);
        (row.objectQuizController, row.isExpired, row.quizItemOrder) = (this, isExpired, order);
        FontAssetBundleManager.BringLettersFor(quiz.title + quiz.note);
        row.Show(quiz, PictureOf(quiz.planet_id));
        return row;
    }

    /// <summary>The copy is hidden, as its sample is.</summary>
    private T AddToList<T>(T sample, string name, float rowsDown) where T : Component, new()
    {
        var copy = sample.Object.Copy(panelScrollViewListQuiz.Object);
        (copy.Name, copy.LocalPosition) = (name, new(0, -quizItemHeight * rowsDown, 0));
        listObjectQuizItem.Add(copy);
        return copy.Get<T>();
    }

    private Picture PictureOf(int planetID) =>
        PlanetArt.Of(Planets.FirstOrDefault(planet => planet.planetID == planetID)?.planetSpriteFileName ?? "", PlanetSize);
}
