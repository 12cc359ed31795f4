using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;

namespace Tolvik.Screens.Menus;

// What the child has won: stars and pieces game by game, the ships, and their puzzles.
public sealed partial class SystemMenuV4
{
    private const int MostStars = 5, GamesOfShip = 5, Pull = 100, ShipWidth = 500;

    /// <summary>How quickly the strip of ships slides to its place.</summary>
    private const float ShipSlide = 24;

    public SceneObject objectPanelPlayerRecords;
    public SceneObject[] objectPanelPlayerRecordsTab = [];
    public Label labelPlayerRecordsStars, labelPlayerRecordsJigsawPieces;

    // The three planets.
    public SystemMenuV4_CategoryRecord[] listPlayerRecordsCategory1 = [], listPlayerRecordsCategory2 = [], listPlayerRecordsCategory3 = [];
    public Label labelPlayerRecordsCategory1Stars, labelPlayerRecordsCategory2Stars, labelPlayerRecordsCategory3Stars;
    public Label labelPlayerRecordsCategory1JigsawPieces, labelPlayerRecordsCategory2JigsawPieces, labelPlayerRecordsCategory3JigsawPieces;

    public SystemMenuV4_CategoryProgress objectPanelPlayerRecordsCategoryProgressDisplay;

    /// <summary>Translation keys, by type of ship.</summary>
    public string[] stringPlayerShipName = ["Default"];
    public Label labelPlayerShipName;

    /// <summary>The ship before, the one in the middle, and the next.</summary>
    public Sprite[] objectPanelPlayerRecordsShipType = [];
    public Picture[] spritePlayerShipList = [];
    public SceneObject panelScrollViewPlayerShip, panelScrollViewPlayerShipLock;

    /// <summary>Shown for a locked ship, and for one that can be flown.</summary>
    public SceneObject[] objectPlayerShipUseButton = [];

    /// <summary>In space and on the large map, one for each type.</summary>
    public SceneObject[] objectPlayerShipType = [], objectMapIconPlayerShipType = [];

    public SceneObject panelJigsawPuzzlePieces, panelJigsawPuzzlePiecesScrollView, objectJigsawPuzzleButtonBack;

    /// <summary>Grows when the puzzle is looked at closely.</summary>
    public SceneObject jigsawPuzzleBoard;
    public int intJigsawPuzzlePiecesPagesMaximum = Spaceships.Count;
    public float floatJigsawPuzzlePiecesScrollViewPerObjectPositionHori = 1000, floatJigsawPuzzlePiecesScrollViewLerpRate = 16, floatJigsawPuzzlePiecesZoomSize = 0.6f;

    /// <summary>In the order in which they are won.</summary>
    public Sprite[] spriteJigsawPuzzlePiecesList = [];
    public Label labelJigzawPuzzleName;

    [NotCopied] public bool tappedScreenDisplayJigsaw;

    [NotCopied] private Routine? zoom;

    public void PanelRecordsOpen()
    {
        if (CheckIfWindowIsOpen() || enteringPlanet)
            return;
        Open(objectPanelPlayerRecords);
        PlaySound(clipButtonAdvance);
        PanelRecordsChangeShipInWindow();
        StartRoutine(RunFilling());

        IEnumerator<Wait> RunFilling()
        {
            // Only what is shown refreshes itself.
            yield return Wait.Frame;
            ShowTotals();
        }
    }

    /// <summary>The ship in the window becomes the player's.</summary>
    public void PanelRecordsClose()
    {
        PanelRecordsChangeActualShip();
        objectPanelPlayerRecords.Hide();
        PlaySound(clipButtonAdvance);
    }

    public void PanelRecordsCloseNoShipChange()
    {
        playerShipType = Data.playerShipType;
        PanelRecordsChangeShipInWindow();
        objectPanelPlayerRecords.Hide();
        PlaySound(clipButtonBack);
    }

    public void PanelRecordsSwitchTab(int tab)
    {
        for (var i = 0; i < objectPanelPlayerRecordsTab.Length; i++)
            objectPanelPlayerRecordsTab[i].Active = i == tab;
    }

    public void PanelRecordsSwitchTab0() => SwitchTab(0, "OpenProfileDashboard");

    public void PanelRecordsSwitchTab1() => SwitchTab(1, "OpenShipSelection");

    public void PanelRecordsSwitchTab2() => SwitchTab(2, "OpenUnopenableScreen");

    public void PanelRecordsOpenCategoryProgress(SystemMenuV4_CategoryRecord category)
    {
        PlaySound(clipButtonAdvance);
        objectPanelPlayerRecordsCategoryProgressDisplay.Open(category);
        narrator.Say(category.categoryName);
    }

    public void PanelRecordsCloseCategoryProgress()
    {
        objectPanelPlayerRecordsCategoryProgressDisplay.Object.Hide();
        PlaySound(clipButtonBack);
    }

    /// <summary>The plain ship always; each other with its five pieces.</summary>
    public bool GetUnlockedShip(int id) => id == 0 || totalGamesPassed >= id * GamesOfShip || Data.playerShipTypeUnlock.Contains(id);

    public void ShipUnlock(int id) => Data.playerShipTypeUnlock.Add(id);

    public void PanelRecordsChangeShipPrev() => ChangeShip(-1);

    public void PanelRecordsChangeShipNext() => ChangeShip(1);

    /// <summary>A pull moves the row of ships. A tap brings one from the side; in the middle it does what the button below does.</summary>
    public void PickShip()
    {
        if (Pointer.TapsAgain())
            return;
        var x = Pointer.Position.X;
        var way = WayOfPull != 0 ? WayOfPull : Math.Abs(x) > ShipWidth / 2 ? Math.Sign(x) : 0;
        if (way == 0)
            objectPlayerShipUseButton.Single(button => button.Active).Get<Button>().OnClick();
        else
            ChangeShip(way);
    }

    public void PanelRecordsChangeShipInWindow()
    {
        var isUnlocked = GetUnlockedShip(playerShipType);
        GameLog.Debug($"Ship {playerShipType} is {(isUnlocked ? "unlocked" : "locked")}.");
        panelScrollViewPlayerShipLock.Active = !isUnlocked;
        labelPlayerShipName.ShowTerm(NameOfShip(playerShipType));
        for (var i = 0; i < objectPanelPlayerRecordsShipType.Length; i++)
        {
            var (slot, ship) = (objectPanelPlayerRecordsShipType[i], Around(playerShipType + i - 1));
            slot.Picture = spritePlayerShipList[ship];
            slot.Color = GetUnlockedShip(ship) ? Color.White : Color.Black;
        }
        objectPlayerShipUseButton[0].Active = !isUnlocked;
        objectPlayerShipUseButton[1].Active = isUnlocked;
    }

    public void PanelRecordsChangeActualShip()
    {
        if (GetUnlockedShip(playerShipType))
            Data.playerShipType = playerShipType;
        else
            playerShipType = Data.playerShipType;
        PanelRecordsChangeShipInWindow();
        ShowShip();
        KeepPlace();
    }

    public void PanelJigsawPuzzlePiecesOpen()
    {
        if (enteringPlanet || CheckIfWindowIsOpen())
            return;
        Track("OpenJigsawPuzzleCollection");
        Open(panelJigsawPuzzlePieces);
        PlaySound(clipButtonAdvance);
        for (var i = 0; i < spriteJigsawPuzzlePiecesList.Length; i++)
            spriteJigsawPuzzlePiecesList[i].Object.Active = i < totalGamesPassed;
        Data.jigsawPuzzlePiecesPageCurrent = Math.Clamp(Data.jigsawPuzzlePiecesPageCurrent, 0, intJigsawPuzzlePiecesPagesMaximum - 1);
        ShowPageAt(PageX);
        NamePage();
    }

    public void PanelJigsawPuzzlePiecesClose()
    {
        zoom?.Stop();
        (tappedScreenDisplayJigsaw, jigsawPuzzleBoard.LocalScale) = (false, Vector3.One);
        objectJigsawPuzzleButtonBack.Show();
        panelJigsawPuzzlePieces.Hide();
        PlaySound(clipButtonBack);
    }

    public void PanelJigsawPuzzlePiecesPageNext() => TurnPage(1);

    public void PanelJigsawPuzzlePiecesPagePrev() => TurnPage(-1);

    /// <summary>Shows the puzzle from near, or in its usual size again. A pull leads to the next one.</summary>
    public void PanelJigsawPuzzlePiecesZoom()
    {
        if (WayOfPull != 0)
            TurnPage(WayOfPull);
        if (WayOfPull != 0 || Pointer.TapsAgain())
            return;
        zoom?.Stop();
        zoom = StartRoutine(RunZoom(isIn: !tappedScreenDisplayJigsaw));
        tappedScreenDisplayJigsaw = !tappedScreenDisplayJigsaw;
        PlaySound(clipButtonAdvance);
    }

    /// <summary>1 to the next, -1 to the one before, 0 after a tap.</summary>
    private int WayOfPull => Math.Abs(Pointer.Stroke.X) > Pull ? -Math.Sign(Pointer.Stroke.X) : 0;

    private float PageX => -floatJigsawPuzzlePiecesScrollViewPerObjectPositionHori * Data.jigsawPuzzlePiecesPageCurrent;

    private void SwitchTab(int tab, string action)
    {
        PlaySound(clipButtonAdvance);
        PanelRecordsSwitchTab(tab);
        Track(action);
    }

    private void ShowTotals()
    {
        var pieces = spriteJigsawPuzzlePiecesList.Length;
        var stars = ShowCategory(listPlayerRecordsCategory1, labelPlayerRecordsCategory1Stars, labelPlayerRecordsCategory1JigsawPieces)
            + ShowCategory(listPlayerRecordsCategory2, labelPlayerRecordsCategory2Stars, labelPlayerRecordsCategory2JigsawPieces)
            + ShowCategory(listPlayerRecordsCategory3, labelPlayerRecordsCategory3Stars, labelPlayerRecordsCategory3JigsawPieces);
        labelPlayerRecordsStars.Text = $"{stars}/{pieces * MostStars}";
        labelPlayerRecordsJigsawPieces.Text = $"{totalGamesPassed}/{pieces}";
    }

    /// <summary>
    /// Shows a planet's share of stars and pieces, and returns its stars. Each game that was passed brings one piece.
    /// </summary>
    private static int ShowCategory(SystemMenuV4_CategoryRecord[] records, Label starsShown, Label piecesShown)
    {
        foreach (var record in records)
            record.RefreshIconSprites();
        var stars = records.Sum(record => record.obtainedStars);
        starsShown.Text = $"{stars * 100 / Math.Max(1, records.Length * MostStars)}%";
        piecesShown.Text = $"{records.Count(record => record.isPassed) * 100 / Math.Max(1, records.Length)}%";
        return stars;
    }

    private string NameOfShip(int type) => GetUnlockedShip(type) ? stringPlayerShipName[type] : "?";

    private int Around(int type) => (type + objectPlayerShipType.Length) % objectPlayerShipType.Length;

    private void ChangeShip(int way)
    {
        playerShipType = Around(playerShipType + way);
        PlaySound(clipButtonAdvance);
        PanelRecordsChangeShipInWindow();
        // The strip slides in from the side.
        panelScrollViewPlayerShip.LocalPosition = objectPanelPlayerRecordsShipType[1 + way].Object.LocalPosition;
        if (GetUnlockedShip(playerShipType))
            narrator.Say(NameOfShip(playerShipType));
    }

    private void ShowShip()
    {
        for (var i = 0; i < objectPlayerShipType.Length; i++)
            objectPlayerShipType[i].Active = objectMapIconPlayerShipType[i].Active = i == playerShipType;
    }

    private void SlidePanels(float step)
    {
        if (objectPanelPlayerRecords.Active)
            panelScrollViewPlayerShip.LocalPosition = Kit.Lerp(panelScrollViewPlayerShip.LocalPosition, Vector3.Zero, step * ShipSlide);
        if (panelJigsawPuzzlePieces.Active)
            ShowPageAt(Kit.Lerp(panelJigsawPuzzlePiecesScrollView.X, PageX, step * floatJigsawPuzzlePiecesScrollViewLerpRate));
    }

    private void TurnPage(int pages)
    {
        var most = intJigsawPuzzlePiecesPagesMaximum;
        Data.jigsawPuzzlePiecesPageCurrent = (Data.jigsawPuzzlePiecesPageCurrent + pages + most) % most;
        PlaySound(clipButtonAdvance);
        NamePage();
    }

    private void ShowPageAt(float x)
    {
        panelJigsawPuzzlePiecesScrollView.LocalPosition = new(x, 0, 0);
        panelJigsawPuzzlePiecesScrollView.Get<Panel>().ClipOffset = new(-x, 0);
    }

    private void NamePage() => labelJigzawPuzzleName.ShowTerm(NameOfShip(Data.jigsawPuzzlePiecesPageCurrent + 1));

    private IEnumerator<Wait> RunZoom(bool isIn)
    {
        if (isIn)
            objectJigsawPuzzleButtonBack.Hide();
        var (near, seconds) = (1 / floatJigsawPuzzlePiecesZoomSize, 0.2f);
        yield return jigsawPuzzleBoard.ScaleTo(isIn ? near : 1, seconds);
        objectJigsawPuzzleButtonBack.Active = !isIn;
    }
}
