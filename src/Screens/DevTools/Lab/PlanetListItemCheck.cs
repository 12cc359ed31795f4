using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Lab;

[Tool("Tool.Planets", "Planet listings", "Type a planet's number, or step from one to the next")]
sealed class PlanetsScene : ToolScene
{
    protected override void BuildTrial()
    {
        var check = Part<PlanetListItemCheck>("check");
        check.imageSpriteExistence = Sprite("planet", Look.Dot(8), 0, 420, 520, 520);
        check.objectSceneExistence = Sprite("exists", Look.Right(150), 300, 250).Object;
        Card("card", 0, -95, 1000, 460);
        check.textGameResult = Text("result", "", 0, -90, Letters.Body with { Size = 42 }, 920, 380);
        check.inputFieldGameID = Field("Planet", "", InputKind.Digits);
        check.inputFieldGameID.Changed.Add(check.AutoCheckGame);
        Control("Search", check.CheckGame, Look.Go);
        Control("-1", () => check.QuickValueChange(-1));
        Control("+1", () => check.QuickValueChange(1));
    }
}

/// <summary>Looks a game up in the planet listings and shows its scene and its planet.</summary>
sealed class PlanetListItemCheck : Behaviour
{
    private const string Good = "[1F9D4C]", Bad = "[D8392B]", End = "[-]";

    [NotCopied]
    public List<PlanetListing> listPlanetListing = [];

    public InputField inputFieldGameID;
    public Label textGameResult;
    public SceneObject objectSceneExistence;
    public Sprite imageSpriteExistence;

    private int Typed => int.TryParse(inputFieldGameID.Value, NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? id : -1;

    protected override void Start()
    {
        listPlanetListing.AddRange(PlanetCatalog.Listings);
        textGameResult.Text = "Input a three-digit number below to search the game of that ID. The search will begin if one of the following is met:\n"
            + " - The third digit is typed in the value.\n - Return/Enter key was pressed.\n - The button below the input field was clicked/tapped.";
        ShowNothing();
    }

    protected override void Update()
    {
        if (Keys.Pressed(Key.Enter))
            CheckGame();
    }

    public void AutoCheckGame()
    {
        if (inputFieldGameID.Value.Length > 2)
            CheckGame();
    }

    public void QuickValueChange(int modifier)
    {
        if (Typed is var id and >= 0 && id + modifier >= 0)
            inputFieldGameID.Value = (id + modifier).ToString(CultureInfo.InvariantCulture);
    }

    public void CheckGame()
    {
        var id = Typed;
        if (id < 0)
        {
            textGameResult.Text = $"Oh no! {Bad}The game ID you have input is not valid.{End}";
            GameLog.Warning("WARNING: Invalid ID number in input field. It must be a non-negative whole number.");
            return;
        }
        if (listPlanetListing.SelectMany(static listing => listing.listPlanetData).FirstOrDefault(planet => planet.planetID == id) is not { } found)
        {
            textGameResult.Text = $"Oh no! {Bad}The game ID you have input does not link to a game in the lists.{End}";
            ShowNothing();
            GameLog.Debug($"Game ID {id} does not exist.");
            return;
        }
        GameLog.Debug($"ID: {id} | Scene Name: {found.planetSceneName} | Sprite Name:{found.planetSpriteFileName}");
        objectSceneExistence.Show();
        var hasPlanet = PlanetCatalog.Find(id.ToString(CultureInfo.InvariantCulture)) is { Emblem.Length: > 0 } planet && Resources.Picture(planet.Emblem) is not null;
        imageSpriteExistence.Picture = hasPlanet ? PlanetArt.Of(found.planetSpriteFileName, 520) : Look.Sign(Icon.Help, 520, Tint.Grey.Upper);
        imageSpriteExistence.Alpha = 1;
        textGameResult.Text = $"Game ID: {id}\nScene Name: {Marked(found.planetSceneName, SceneLoader.CanLoad(found.planetSceneName))}"
            + $"\nSprite Name: {Marked(found.planetSpriteFileName, hasPlanet)}";
    }

    private static string Marked(string name, bool isThere) => (isThere ? Good : Bad) + name + End;

    private void ShowNothing()
    {
        objectSceneExistence.Hide();
        imageSpriteExistence.Alpha = 0;
    }
}
