using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Kindergarten.CountingSnake;
using Tolvik.Games.Kindergarten.RailFixer;
using Tolvik.Screens.Menus;
using static Tolvik.Screens.Menus.Quest_Prototype_QV;

namespace Tolvik.Games.Tests.Menu;

/// <summary>The quest map and its games, through the real controls and the real service.</summary>
public class QuestTests
{
    [Fact]
    public async Task The_quest_leads_from_the_story_to_level_4_and_out()
    {
        await using var open = await OpenGame.Open(QuestScenes.Intro);
        var stage = open.Stage;
        stage.Until(() => Is(QuestScenes.Map), "the map").Until(() => Map().isAbleGaming, "the end of the greeting");
        Assert.False(stage.Find<Quest_Prototype_QV>().exitTriggerButtonObject.Active);
        for (var level = 1; level <= 4; level++)
        {
            Assert.Equal((level, level - 1, level > 1), (currentUserLevel, currentGamePlayed, currentIsUnlockNewZone));
            // Two games are open at first, and one more with each quest.
            Assert.Equal(level + 1, Map().gameNodeScriptList.Count(node => !node.isLocked));
            stage.Tap("buttons/quest").Seconds(0.5f).Tap("alarm/clock").Seconds(0.5f).Tap("accept").Until(() => Is(QuestScenes.Game), "the quest");
            if (level == 1)
            {
                new Playthrough(stage).PlayRounds(4);
                var game = stage.Find<BoardGame>();
                var ahead = game.snakeScriptObject.Direction;
                ((IHand)stage).Swipe(game.field.Object, new(ahead.X * 200, ahead.Y * 200)).Until(() => !game.IsOpen, "the last answer");
            }
            else
            {
                new Playthrough(stage).ReachQuestion();
                stage.Find<BoardGame>().OnClickFastEndButton();
            }
            var page = stage.Find<ResultPage_Prototype_QV>();
            if (level < 4)
            {
                // The chest can be tapped once it stands.
                stage.Until(() => page.treasurePanel.LocalScale.X > 0.9f, "the saucer").Tap("treasure/chest").Seconds(0.2f);
                Assert.Equal(1, page.chestParent.Alpha);
                stage.Until(() => page.fingerSpriteObject.LocalScale.X > 0.9f, "the chest").Tap("treasure/chest");
            }
            stage.Until(() => page.okButton.LocalScale.X > 0.9f, "the way on");
            Assert.Equal($"{Math.Min(level + 1, 4)}", page.levelText.Text);
            stage.Tap("ok").Until(() => Is(QuestScenes.Map), "the map").Seconds(4);
        }

        // The clouds are gone, and a gift lies at the path's end.
        for (var drags = 0; drags < 3; drags++)
            stage.Drag(new Vector2(0, 500), new Vector2(0, -700)).Seconds(0.2f);
        Assert.Equal((false, Navigator.Far), (Map().zoneCoverPanel.Active, Map().draggedMapObject.Y));
        stage.Tap("gift/station").Until(() => !Map().isMoving, "the gift").Seconds(0.2f).Tap("open/open").Until(() => Is(QuestScenes.Daily), "the daily quest");
        stage.Seconds(2).Tap("chest").Seconds(3).Tap("ok").Until(() => Is(QuestScenes.Map), "the map").Seconds(4);
        stage.Tap("fly").Seconds(0.5f).Tap("home").Until(() => Is(GameSetting.SceneOfMenu), "the menu");
        Assert.Empty(stage.Errors);

        bool Is(string scene) => stage.SceneName == scene;
        Navigator Map() => stage.Find<Navigator>();
    }

    [Fact]
    public async Task A_game_on_the_path_opens_and_gives_the_child_back()
    {
        await using var open = await OpenGame.Open(QuestScenes.Map);
        var stage = open.Stage;
        var map = stage.Find<Navigator>();
        stage.Until(() => map.isAbleGaming, "the end of the greeting");
        var (passed, next, locked) = (map.gameNodeScriptList[0], map.gameNodeScriptList[1], map.gameNodeScriptList[2]);
        // What the first sign opens leaves the next one free.
        stage.Tap(passed.containerObject!).Until(() => !map.isMoving, "the first game").Seconds(0.5f).Tap(next.containerObject!).Seconds(0.2f);
        Assert.True(map.isMoving);
        stage.Until(() => !map.isMoving, "the end of the walk").Seconds(0.5f);
        Assert.Equal((next.pathIndex, next.pathIndex), (map.currentLocationIndex, currentCharLocationIndex));
        Assert.Equal((0, 1), (passed.gameDescriptionPanel!.LocalScale.X, next.gameDescriptionPanel!.LocalScale.X));

        stage.Tap(next.playButtonObject!).Until(() => stage.SceneName == next.linkedGameSceneName, "the game");
        new Playthrough(stage).ReachQuestion();
        stage.Tap("pause").Seconds(1).Tap("menu").Until(() => stage.SceneName == QuestScenes.Map, "the map").Seconds(1.5f);
        // The child stands where it was, and may play again at once.
        map = stage.Find<Navigator>();
        Assert.Equal((next.pathIndex, true), (map.currentLocationIndex, map.isAbleGaming));
        Assert.Equal(1, map.gameNodeScriptList[1].playButtonObject!.LocalScale.X);

        // A locked game opens without a play button, and there is nothing beyond the path.
        map.MoveToSelectedGame(map.gameNodeScriptList[2].pathIndex);
        stage.Until(() => !map.isMoving, "the locked game").Seconds(0.5f);
        Assert.Equal((1, 0), (map.gameNodeScriptList[2].gameDescriptionPanel!.LocalScale.X, map.gameNodeScriptList[2].playButtonObject!.LocalScale.X));
        map.MoveToSelectedGame(999);
        stage.Until(() => !map.isMoving, "the path's end");
        Assert.Equal(map.pathNodeScriptList.Length - 1, map.currentLocationIndex);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task A_game_that_the_map_has_not_opened_finds_the_way_there()
    {
        await using var open = await OpenGame.Open("P285_RailFixer_Proto");
        open.Stage.Seconds(1).Find<RailGame>().callscene();
        open.Stage.Until(() => open.Stage.SceneName == QuestScenes.Map, "the map").Seconds(1);
        Assert.Empty(open.Stage.Errors);
    }
}
