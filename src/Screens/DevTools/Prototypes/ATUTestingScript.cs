using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Prototypes;

[Tool("Tool.FoodSlots", "Food slots", "Divide the tray by difficulty, and put the food on a letter")]
sealed class FoodSlotsScene : ToolScene
{
    private const int Size = 780;

    protected override void BuildTrial()
    {
        var test = Part<ATUTestingScript>("test");
        test.foodTrayWidget = Sprite("tray", Look.Tray(Size, Size), 0, 210);
        test.testingFoodSpriteObject = Sprite("food", Look.Dot(8));
        test.testingFoodSpriteObject.Pivot = new(0, 1);
        test.foodSlotsParent = Group("slots");
        test.foodPointPrefab = Sprite("point", Look.Dot(36)).Hidden().Object;
        using (Inside(test.foodPointPrefab))
            Text("letter", "", 46, -46, Letters.Light, 80);
        test.foodSprite = [.. new[] { "apple", "carrot", "banana", "strawberry", "cookie", "cheese", "egg", "pear" }.Select(Resources.Picture)];
        test.difficulty = Field("Difficulty", "1", InputKind.Digits);
        test.letter = Field("Slot", "A", InputKind.LettersAndDigits);
        Control("Divide", test.Divide, Look.Go);
        Control("Put food there", test.PutFood, Look.Go);
    }
}

/// <summary>
/// Divides a tray into slots. A letter always means the same row and column, whatever the grid's size: five letters to a row.
/// </summary>
sealed class ATUTestingScript : Behaviour
{
    private const string Marker = "FoodSlot", Failure = "Error in return food slot ID";

    public Sprite foodTrayWidget, testingFoodSpriteObject;
    public SceneObject foodPointPrefab, foodSlotsParent;
    public Picture?[] foodSprite;
    public InputField difficulty, letter;

    [NotCopied]
    public float unitBaseX, unitBaseY, leftPointX, rightPointX, bottomPointY, topPointY;

    protected override void Start()
    {
        CreatePositionIDPoint(1);
        testingFoodSpriteObject.Picture = foodSprite[1];
        testingFoodSpriteObject.Height = (int)unitBaseY - 12;
        testingFoodSpriteObject.Width = (int)(3 * unitBaseX);
        testingFoodSpriteObject.Object.LocalPosition = ReturnFoodSlotPosition("A");
    }

    public void Divide()
    {
        foreach (var marker in foodSlotsParent.Children.ToArray())
            marker.Destroy();
        CreatePositionIDPoint((int)ToolScene.Number(difficulty));
    }

    public void PutFood() => testingFoodSpriteObject.Object.LocalPosition = ReturnFoodSlotPosition(letter.Value);

    public void CreatePositionIDPoint(int in_difficulty)
    {
        var (middle, tray) = (foodTrayWidget.Object.LocalPosition, foodTrayWidget);
        (leftPointX, rightPointX) = (middle.X - tray.Width / 2f, middle.X + tray.Width / 2f);
        (bottomPointY, topPointY) = (middle.Y - tray.Height / 2f, middle.Y + tray.Height / 2f);
        if (in_difficulty is < 1 or > 5)
            return;
        var size = Math.Min(in_difficulty + 2, 5);
        GameLog.Debug($"create food slot {size}X{size} with difficulty : {in_difficulty}");
        (unitBaseX, unitBaseY) = (tray.Width / (float)size, tray.Height / (float)size);
        for (var column = 0; column < size; column++)
            for (var row = 0; row < size; row++)
            {
                var id = ReturnFoodSlotIDFromInt(5 * row + column);
                var marker = foodPointPrefab.Copy(foodSlotsParent);
                marker.LocalPosition = new(leftPointX + column * unitBaseX, topPointY - row * unitBaseY, 0);
                marker.LocalScale = Vector3.One;
                marker.Name = Marker + id;
                marker.FindInChildren<Label>(hiddenToo: true)!.Text = id;
                marker.Show();
            }
    }

    public static string ReturnFoodSlotIDFromInt(int in_int)
    {
        if (in_int is >= 0 and < 25)
            return ((char)('A' + in_int)).ToString();
        GameLog.Debug(Failure);
        return " ";
    }

    /// <summary>The place of a letter's slot. If this grid has no such slot, it is the place of the first one.</summary>
    public Vector3 ReturnFoodSlotPosition(string in_foodSlotID)
    {
        GameLog.Debug("inside return food slot position for food slot ID : " + in_foodSlotID);
        if (Find(in_foodSlotID) is { } slot)
            return slot.LocalPosition;
        GameLog.Debug(Failure);
        return Find("A")?.LocalPosition ?? default;
    }

    /// <summary>Of two markers of one name, the newest counts.</summary>
    private SceneObject? Find(string id) => foodSlotsParent.Children.LastOrDefault(marker => marker.Name == Marker + id);
}
