using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Prototypes;

[Tool("Tool.FoodBar", "Food bar", "Prepare the bar, cut it, and drag over its pieces")]
sealed class FoodBarScene : ToolScene
{
    private const int MostTicks = 11;

    protected override void BuildTrial()
    {
        var bar = Part<DedodiduRuzivuController>("bar", 0, 170);
        bar.Object.LocalScale = new(1.3f);
        using (Inside(bar))
        {
            const int width = DedodiduRuzivuController.Width, height = DedodiduRuzivuController.Height;
            Sprite("food", Look.Rounded(width, height, 24)).Tinted(0xE9A24B);
            bar.foodHighlight = Strip("highlight", -width / 2f, 0, Tint.Yellow.Lower, left: true);
            bar.foodCover = Strip("cover", width / 2f, 0, Tint.Night.Lower, left: false);
            bar.foodCollider = Part<BoxCollider>("touch area", -width / 2f);
            (bar.scaleParent, bar.lineParent) = (Marks("ticks", MostTicks, 0xB0FFFFFF, 8), Marks("cuts", DedodiduRuzivuController.MostCuts, 0xC23A7E, 12));
        }
        bar.numeratorLabel = Text("numerator", "", 0, 560, Letters.Number, 300);
        Sprite("stroke", Look.Rounded(170, 12, 6), 0, 490);
        bar.denominatorLabel = Text("denominator", "", 0, 420, Letters.Number, 300);
        bar.question = Field("Question", "3/4");
        bar.answer = Field("One piece", "1/4");
        bar.slideInput = Field("Cuts", "2", InputKind.Digits);
        Control("Prepare", bar.GenerateScale, Look.Go);
        Control("Cut", bar.DivideFood, Look.Go);
        Control("Forget", bar.ClearList, Look.Orange);
        bar.GenerateScale();
    }

    private Sprite Strip(string name, float x, int width, Color color, bool left)
    {
        var strip = Sprite(name, Look.Rectangle(8, DedodiduRuzivuController.Height), x, 0, Math.Max(1, width), DedodiduRuzivuController.Height).Tinted(color);
        strip.Pivot = new(left ? 0 : 1, 0.5f);
        return strip;
    }

    private SceneObject Marks(string name, int count, Color color, int width)
    {
        var marks = Group(name);
        using var _ = Inside(marks);
        for (var i = 0; i < count; i++)
            Sprite($"{name} {i + 1}", Look.Rectangle(8, 8), 0, 0, width, DedodiduRuzivuController.Height).Tinted(color).Hidden();
        return marks;
    }
}

/// <summary>A bar of food shows a fraction of itself and is cut into pieces; dragging counts them from the left.</summary>
sealed class DedodiduRuzivuController : Behaviour
{
    public const int Width = 680, Height = 121, MostCuts = 8;

    /// <summary>The touch area begins this far left of the bar, so that a drag can go back to no piece.</summary>
    private const int Margin = 100;

    public SceneObject lineParent, scaleParent;
    public Sprite foodCover, foodHighlight;
    public BoxCollider foodCollider;
    public InputField question, answer, slideInput;
    public Label numeratorLabel, denominatorLabel;

    [NotCopied]
    public int foodPieces;

    [NotCopied]
    public float foodPiecesLength;

    private List<SceneObject> lineList = [], scaleList = [];

    /// <summary>The denominator of the question for which the bar was prepared.</summary>
    private int wholeParts;

    public static int GetNumerator(string question) => Part(question, 0);

    public static int GetDenominator(string question) => Part(question, 1);

    public void GenerateScale()
    {
        var (parts, all) = (GetNumerator(question.Value), GetDenominator(question.Value));
        if (all < 1 || parts < 0 || parts > all || all - 1 > scaleParent.ChildCount)
        {
            GameLog.Warning($"\"{question.Value}\" is no part of this bar");
            return;
        }
        scaleList = Marks(scaleParent);
        var step = Width / (float)all;
        Place(scaleList, all - 1, step);
        foodCover.Width = (all - parts) * (int)step;
        foodCover.Object.Active = parts < all;
        foodCollider.Size = new(Width - CoverWidth + Margin, Height);
        foodCollider.Center = new(foodCollider.Size.X / 2 - Margin, 0);
        wholeParts = all;
        // Pieces of the last bar don't fit this one.
        (foodPieces, foodPiecesLength) = (0, 0);
        Marks(lineParent);
        Show(0, 0, all);
    }

    public void DivideFood()
    {
        if (scaleList.Count == 0)
        {
            GameLog.Debug("Belum scale lagi bro");
            return;
        }
        var cuts = (int)ToolScene.Number(slideInput);
        if (cuts > MostCuts)
        {
            GameLog.Debug("maximum liao");
            slideInput.Value = $"{cuts = MostCuts}";
        }
        lineList = Marks(lineParent);
        if (cuts < 1)
        {
            GameLog.Debug("ehh havent slice la");
            return;
        }
        foodPieces = cuts + 1;
        foodPiecesLength = (Width - CoverWidth) / (float)foodPieces;
        Place(lineList, cuts, foodPiecesLength);
    }

    public void ClearList()
    {
        lineList.Clear();
        scaleList.Clear();
    }

    /// <summary>Counts the pieces up to the finger. Before the first cut there are none to count.</summary>
    protected override void Update()
    {
        if (!Pointer.Held() || foodPieces == 0 || !Physics.At(Pointer.World).Contains(foodCollider))
            return;
        var x = Pointer.In(foodCollider.Object).X;
        if (x < 0)
        {
            Show(2, 0, wholeParts);
            return;
        }
        if (GetNumerator(answer.Value) < 0 || GetDenominator(answer.Value) < 1)
        {
            if (Pointer.Pressed())
                GameLog.Warning($"\"{answer.Value}\" is no fraction");
            return;
        }
        var chosen = Math.Min((int)(x / foodPiecesLength) + 1, foodPieces);
        GameLog.Debug($"{chosen}");
        Show((int)(foodPiecesLength * chosen), chosen * GetNumerator(answer.Value), GetDenominator(answer.Value));
    }

    private int CoverWidth => foodCover.Object.Active ? foodCover.Width : 0;

    private void Show(int highlighted, int numerator, int denominator)
    {
        foodHighlight.Width = Math.Max(1, highlighted);
        foodHighlight.Object.Active = highlighted > 0;
        (numeratorLabel.Text, denominatorLabel.Text) = ($"{numerator}", $"{denominator}");
    }

    private static List<SceneObject> Marks(SceneObject parent)
    {
        List<SceneObject> marks = [.. parent.Children];
        marks.ForEach(static mark => mark.Hide());
        return marks;
    }

    private static void Place(List<SceneObject> marks, int count, float step)
    {
        for (var i = 0; i < count; i++)
        {
            marks[i].LocalPosition = new(step * (i + 1) - Width / 2f, 0, 0);
            marks[i].Show();
        }
    }

    /// <summary>−1 where there is no such number.</summary>
    private static int Part(string fraction, int index) =>
        fraction.Split('/') is { Length: > 1 } parts && int.TryParse(parts[index], NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : -1;
}
