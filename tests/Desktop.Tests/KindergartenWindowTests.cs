using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Screens.Menus;
using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

public class KindergartenWindowTests
{
    [Fact]
    public void From_an_empty_folder_to_the_first_piece_and_the_second_lock() => RealWindow.Play(null, window =>
    {
        IHand hand = window;
        IHand Tap(string name) => hand.Tap(window.Find(name)).Seconds(0.7f);
        void Reach(string scene) => hand.Until(() => SceneLoader.ActiveName == scene && !SceneTransitionV4.IsCovering, scene).Seconds(1.5f);

        Reach(GameSetting.SCENE_OF_KINDERGARTEN_TITLE);
        Tap("en-us").Seconds(1).Tap(Finder.First<TitleMenuV4>()!.inputName.input.Object).Type("mia");
        Tap("start").Seconds(1).Type($"{Finder.First<TitleMenuV4>()!.intWindowParentGateAnswer}").Key(Key.Enter).Seconds(4);
        hand.Tap(Finder.First<TitleMenuV4>()!.inputEmail.input.Object).Type("ana@example.org").Key(Key.Enter).Until(() => window.Shows("Thank you!"), "the service's answer").Seconds(0.5f);
        Tap("go on");
        Tap("girl");
        Tap("go").Until(() => window.Shows("Five spaceships flew among the stars."), "the story");
        Tap("skip story").Until(static () => SystemMenuV4.mManager is { allowPlayerControl: true }, "the flight").Seconds(2);

        var planet = KindergartenPlanets.All[0];
        hand.Tap(SystemMenuV4.mManager!.listPlanetSelectable[0].Object).Seconds(4);
        Tap("enter");
        Reach(planet.SceneName);
        // The map shows its whole road first.
        hand.Seconds(9);
        Tap("1").Until(static () => Finder.First<GameManager_KPlanet1>()!.PanelStageDetail.IsOpen, "the stage's panel").Seconds(0.7f).Tap(Finder.First<PanelStageDetailScript>()!.btnPlay);
        Reach(KindergartenPlanet.SceneOf(planet.Games[0])!);
        var played = new Playthrough(hand).Play();
        Assert.True(played is { IsPassed: true, IsStored: true }, $"{played}");

        var page = Finder.First<AdaptiveLearningResultPage>()!;
        Tap("box").Until(() => page.PanelDetailResultPage.Active, "the points").Seconds(0.5f).Until(() => page.buttons[1].Enabled, "the way back").Seconds(1);
        Tap("back");
        Reach(planet.SceneName);
        hand.Seconds(1);
        Assert.Equal((1, false), (AdaptiveLearningManager.GetNumberOfGamesPassed(), Finder.First<GameManager_KPlanet1>()!.GetStageData("2").imgLock.Active));
        Assert.Empty(window.Errors);
    }, folder => File.WriteAllText(folder.File("installation.json"), """{ "edition": "kindergarten" }"""), pace: 4);
}
