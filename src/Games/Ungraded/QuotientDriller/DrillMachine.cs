using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.QuotientDriller;

/// <summary>
/// Four drills side by side, which bear the dividend as it is written: the quotient above it, the divisor before it. Below each lies
/// a block of rock, with the product that is cut out of it and then with the rest.
/// </summary>
public sealed class DrillMachine : Behaviour
{
    /// <summary>Heights of a drill: at work, drawn up into the machine, gone into the ground, and fallen into the treasure room.</summary>
    public const float Ready = 30, Raised = 350, DugIn = -590, Fallen = -2208;

    /// <summary>Where the last drills stand while the remainder is asked for.</summary>
    public const float Lowered = -150;

    public const string Idle = "New State", Shooting = "SubmitAnim", BrickIn = "BrickIn", BrickBreak = "BrickBreak", LastBreak = "LastBreak";

    private const float MoveTime = 1;

    private static readonly Color Out = 0x1F2850;

    /// <summary>The colours of the battery's bars, in the order in which they go out.</summary>
    private static readonly Color[] Lit = [0x4DF08C, 0xFFD24D, 0xFF7A5E];

    public SceneObject[] drills = [];
    public Label[] drillLabels = [], subDrills = [], answerLabels = [];
    public Sprite[] dirt = [];
    public Label[] dirtLabels = [];
    public Label Divisorlabel;

    /// <summary>The box with the chosen digit. It stands in the place that is asked for.</summary>
    public SceneObject InputBox;
    public Vector3 remainderPlace;

    /// <summary>The battery's nine bars, of which each mistake puts out three.</summary>
    public Sprite[] healthbar = [];
    public Animator BrickAnim, LaserAnim, shake;
    public SceneObject laser;

    private LongDivision sum = new(1001, 2);

    public void SetUp(LongDivision division)
    {
        sum = division;
        Divisorlabel.Text = $"{sum.Divisor}";
        for (var column = 0; column < LongDivision.Columns; column++)
        {
            drills[column].MoveTo(drills[column].X, Ready, 0);
            subDrills[column].Text = drillLabels[column].Text = $"{sum.Given(column)}";
            subDrills[column].Object.Hide();
            answerLabels[column].Text = "";
        }
        LaserAnim.Play(Idle);
        BrickAnim.Play(BrickIn, 0);
        ShowHealth(DrillerManager.MostHealth);
        Ask(0);
    }

    /// <summary>The selector comes to this column, whose block is still whole. What the last one left over stands before it.</summary>
    public void Ask(int column)
    {
        answerLabels[column].ShowSum("?");
        PlaceBox(new(drills[column].X, answerLabels[column].Object.Y, 0));
        for (var i = 0; i < LongDivision.Columns; i++)
        {
            var isLeftOver = i == column - 1 && sum.Rest(i) > 0;
            ShowDirt(i, i == column ? "" : isLeftOver ? $"{sum.Rest(i)}" : null);
            if (column > 0)
                Move(i, i == column || isLeftOver ? Ready : Raised);
        }
    }

    public void ShowHealth(int health)
    {
        foreach (var (i, bar) in healthbar.Index())
            bar.Color = i / 3 < DrillerManager.MostHealth - health ? Out : Lit[i / 3];
    }

    public void ShowAnswer(int column) => answerLabels[column].Text = $"{sum.Digit(column)}";

    public void Shoot(int column)
    {
        laser.X = drills[column].X;
        LaserAnim.Play(Shooting, 0);
    }

    /// <summary>Writes the product that is cut out on one block, or on two if it has two digits.</summary>
    public void ShowProduct(int column)
    {
        var product = sum.Product(column);
        ShowDirt(column, $"{product % 10}");
        if (column > 0)
            ShowDirt(column - 1, product > 9 ? $"{product / 10}" : null);
    }

    /// <summary>The drills of this column go down, and the others out of their way.</summary>
    public void Dig(int column)
    {
        LaserAnim.Play(Idle);
        for (var i = 0; i < LongDivision.Columns; i++)
            Move(i, i == column || i == column - 1 && sum.Product(column) > 9 ? DugIn : Raised);
    }

    /// <summary>The product is taken away from what the drills bore.</summary>
    public void Break(int column)
    {
        BrickAnim.Play(BrickBreak);
        for (var i = 0; i <= column; i++)
            drillLabels[i].Text = i == column ? $"{sum.Rest(i)}" : "0";
        for (var i = 0; i < LongDivision.Columns; i++)
        {
            ShowDirt(i, null);
            subDrills[i].Object.Show();
        }
    }

    public void AskRemainder() => PlaceBox(remainderPlace);

    /// <summary>It doesn't slide: on its way it would lie over digits that are right.</summary>
    private void PlaceBox(Vector3 place)
    {
        InputBox.LocalPosition = place;
        InputBox.Show();
        InputBox.Pop();
    }

    /// <summary>After the ones the drills keep what the last column was about, and the child works out what is left over.</summary>
    public void Sink(float height)
    {
        foreach (var column in Enumerable.Range(0, LongDivision.Columns))
            ShowDirt(column, null);
        Move(LongDivision.Columns - 1, height);
        if (sum.Rest(LongDivision.Columns - 2) > 0)
            Move(LongDivision.Columns - 2, height);
    }

    /// <summary>The drills that fall into the treasure room carry what is left of the number, not the column that they began with.</summary>
    public void ShowRemainder()
    {
        drillLabels[LongDivision.Columns - 2].Text = "";
        drillLabels[LongDivision.Columns - 1].Text = $"{sum.Remainder}";
    }

    private void Move(int column, float height) => drills[column].MoveTo(drills[column].X, height, MoveTime, Ease.InOut);

    /// <param name="text">Null puts the block away.</param>
    private void ShowDirt(int column, string? text)
    {
        dirt[column].Object.Active = text is not null;
        dirtLabels[column].Text = text ?? "";
    }
}
