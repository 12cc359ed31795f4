using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Pages;

[Tool("Tool.Animals", "Five animals", "Tap one: it stays alone until you bring the others back")]
sealed class AnimalsScene : ToolScene
{
    protected override void BuildTrial()
    {
        var game = Part<AnimalGameScript>("game");
        Backdrop(Backdrops.Meadow(3));
        (string Picture, int X, int Y, Action Tap)[] animals =
        [
            ("lion", -270, 420, game.OnClickButton1), ("elephant", 250, 440, game.OnClickButton2), ("monkey", 0, 90, game.OnClickButton3),
            ("crocodile", -280, -240, game.OnClickButton4), ("flamingo", 290, -230, game.OnClickButton5),
        ];
        game.amberSpriteObject = [.. animals.Select(animal => Image(animal.Picture, animal.Picture, animal.X, animal.Y, 330).Object)];
        game.hiddenButtonObject = [.. animals.Select((animal, i) => Area(i + 1, animal.X, animal.Y, animal.Tap))];
        Control("All animals", game.OnClickReturnButton, Look.Go);
    }

    private SceneObject Area(int number, int x, int y, Action tap)
    {
        var area = Part<EventTrigger>($"area {number}", x, y);
        area.Object.Add<BoxCollider>().Size = new(350, 340);
        area.Clicked.Add(tap);
        return area.Object;
    }
}

/// <summary>Pictures, each with an unseen area that is tapped.</summary>
sealed class AnimalGameScript : Behaviour
{
    public SceneObject[] amberSpriteObject = [], hiddenButtonObject = [];

    public void OnClickButton1() => ShowAlone(1);

    public void OnClickButton2() => ShowAlone(2);

    public void OnClickButton3() => ShowAlone(3);

    public void OnClickButton4() => ShowAlone(4);

    public void OnClickButton5() => ShowAlone(5);

    public void OnClickReturnButton() => ShowEach(static _ => true, canTap: true);

    protected override void Start() => OnClickReturnButton();

    private void ShowAlone(int number) => ShowEach(
        i =>
        {
            GameLog.Debug($"Click button {number}");
            return i == number - 1;
        },
        canTap: false);

    private void ShowEach(Func<int, bool> isShown, bool canTap)
    {
        for (var i = 0; i < amberSpriteObject.Length; i++)
        {
            amberSpriteObject[i].Active = isShown(i);
            hiddenButtonObject[i].Get<BoxCollider>().Enabled = canTap;
        }
    }
}
