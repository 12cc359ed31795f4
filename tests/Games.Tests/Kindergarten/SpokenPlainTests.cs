using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Tests.Kindergarten;

/// <summary>Plain builds whose task a small child couldn't read.</summary>
public class SpokenPlainTests
{
    [Theory]
    [InlineData("P278", """{"difficulty":"1","answer":"5","question_param_1":"3","question_param_2":"2"}""", "HowManyShapesAreThereInAll")]
    [InlineData("P280", """{"difficulty":"3","question":"Twelve","answer":"12"}""", "LightThisMany 12")]
    [InlineData("P287", """
        {"question_1":"Star,in front of,couch","question_2":"Heart,next to,window","question_3":"Circle,behind,couch",
         "answer_option_1":"ST,13","answer_option_2":"H,12","answer_option_3":"C,17",
         "wrong_answer_1":"ST,14","wrong_answer_2":"H,18","wrong_answer_3":"C,20"}
        """, "FindThe Star InFront The Couch DragItToThisKid")]
    [InlineData("P289", """{"question":"It has 4 corners.","answer_option_1":"S","answer_option_2":"T","answer_option_3":"C"}""", "CustomerWants AShapeWith4Corners")]
    [InlineData("P275", """{"difficulty":"1","question":"3"}""", "CountTheStars")]
    [InlineData("P502", """{"difficulty":"1","question":"T"}""", "CollectAll Triangles")]
    [InlineData("P503", """{"difficulty":"1","question":"T"}""", "CollectAll Triangles")]
    [InlineData("P504", """{"difficulty":"1","question":"4","answer_option_1":"4","answer_option_2":"3"}""", "TheNumberOfRidersIs 4")]
    [InlineData("P279", """{"difficulty":"1","question":"6","answer":">"}""", "6 IsMoreThan")]
    [InlineData("P281", """{"question":"High five the shorter alien","answer":"0"}""", "HighFiveTheShorterAlien")]
    [InlineData("P284", """{"difficulty":"1"}""", "FindPairsThatMake10")]
    [InlineData("P286", """{"question_param_1":"2","question_param_2":"Add 3","answer":"5"}""", "Add 3 Apples")]
    [InlineData("P299", """{"answer":"3","question_param_1":"2","question_param_2":"4"}""", "HowMany[A-Z][a-z]+[A-Z][a-z]+")]
    [InlineData("P300", """{"question":"4","question_modifier":"1"}""", "CountOnFrom 4")]
    [InlineData("P282", """
        {"question":"3","question_multiplier_1":"2","question_multiplier_2":"0","question_row_1":"4","question_row_2":"1","answer":"5"}
        """, "HowDoWeMake 3")]
    [InlineData("P285", """{"question":"7,1+6,2+5,3+4"}""", "HowDoWeMake 7")]
    [InlineData("P288", """
        {"difficulty":"1","question":"Show the correct sign!","answers":{"answer":">"},
         "questions":{"left_question_1":"4","left_question_2":"","right_question_1":"2","right_question_2":""}}
        """, "ShowTheCorrectSign")]
    [InlineData("P290", """{"answer":"height","question_param_1":"Make B as short as A","question_param_2":"1,2"}""", "MakeBAsShortAsA")]
    [InlineData("P501", """{"question":"3+1","answer":"4","option_type":"one","option_generate":"10"}""", "CollectThisMany 3 Plus 1")]
    [InlineData("P343", """{"difficulty":"5","question":"7,8,9,10"}""", "TapTheNumbersSmallestFirst")]
    [InlineData("P202", """
        {"question":"Which has the least number of parts?","answer":"A","question_param_1":"1","question_param_2":"2","question_param_3":"3"}
        """, "CatchAllTheParts")]
    [InlineData("P112", """
        {"difficulty":"1","question":"2 Pentagons",
         "questions":{"angle3":3,"angle4":3,"angle5":3,"angle6":0},"answers":{"angle3":0,"angle4":0,"angle5":2,"angle6":0}}
        """, "2 Pentagons")]
    public async Task Every_question_is_read_also_after_a_step_of_the_tutorial_and_after_a_mistake(string scene, string record, string lines)
    {
        await using var open = await OpenGame.Open(scene, $"[{record},{record},{record}]");
        var (stage, narrator) = (open.Stage, open.Stage.Find<Narrator>());
        string Read()
        {
            stage.Seconds(0.1f);
            Assert.True(narrator.IsAnybodySpeaking);
            stage.Until(() => !narrator.IsAnybodySpeaking, "the end of the task");
            return string.Join(' ', stage.Game.Heard.Where(name => name.StartsWith("VoiceOver", StringComparison.Ordinal)).Select(name => name.Split('_')[^1]));
        }

        new Playthrough(stage) { WithTutorial = true }.ReachQuestion();
        var step = Read();
        stage.Seconds(0.5f);
        Assert.NotEqual(step, Read());
        new Playthrough(stage)
        {
            Rightly = _ => false,
            OnMoment = moment =>
            {
                if (moment.StartsWith("question", StringComparison.Ordinal))
                    Assert.Matches(lines + "$", Read());
            },
        }.PlayRounds(2);
        Assert.Empty(stage.Errors);
    }
}
