/*
 * Plays each listed scene and checks that the narrator speaks the task, both after a step of the
 * tutorial and in rounds that are answered wrongly. Each case gives a scene, one record and a
 * pattern for the end of what is heard, built from the last parts of the voice clips' names. The
 * local Read waits for speech and turns it into such a text. One Playthrough leads through the
 * tutorial's beginning, and a second on the same stage plays on and calls Read whenever a question
 * comes up.
 */
using System.Text.RegularExpressions;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Tests.Kindergarten;

/// <summary>Plain builds whose task a small child couldn't read.</summary>
public class SpokenPlainTests
{
    /// <param name="isReadAfterStep">Not where the tutorial's step says the task itself, or is only a hand.</param>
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
    [InlineData("P501", """{"question":"3+1","answer":"4","option_type":"one","option_generate":"10"}""", "MakeThisNumber 3 Plus 1")]
    [InlineData("P343", """{"difficulty":"5","question":"7,8,9,10"}""", "TapTheNumbersSmallestFirst")]
    [InlineData("P202", """
        {"question":"Which has the least number of parts?","answer":"A","question_param_1":"1","question_param_2":"2","question_param_3":"3"}
        """, "CatchAllTheParts")]
    [InlineData("P112", """
        {"difficulty":"1","question":"2 Pentagons",
         "questions":{"angle3":3,"angle4":3,"angle5":3,"angle6":0},"answers":{"angle3":0,"angle4":0,"angle5":2,"angle6":0}}
        """, "2 Pentagons")]
    [InlineData("P103", """
        {"question":"4","answer":"1+3","answer_option_1":"1","answer_option_2":"3","answer_option_3":"6"}
        """, "TheNumberOfRidersIs 4")]
    [InlineData("P196", """{"question":"2 + 2 = ?","answer":"4"}""", "GoTo 2")]
    [InlineData("P200", """{"difficulty":"1","question":"7+11=?","answer":"18"}""", "MakeA10")]
    [InlineData("P119", """
        {"question":"2+8=10","answer":"2+8=10","param_1":"2","param_2":"+","param_3":"8","param_4":"=","param_5":"10","hexagon_path":"i"}
        """, "MakeATrueEquation")]
    [InlineData("P110", """
        {"question":"47+41=88","color_1":"Y","number_1":"4","color_2":"Y","number_2":"7","color_3":"R","number_3":"4",
         "color_4":"R","number_4":"1","color_5":"O","number_5":"8","color_6":"O","number_6":"8"}
        """, "WhichBallsAreMissing")]
    [InlineData("P242", """{"question":"4-1=?,?+1=4","answer":"3"}""", "FindTheMissingNumber")]
    [InlineData("P114", """
        {"question":"10 ? 5","answer":">","questions":{"left_question_1":"10","right_question_1":"5"},"answers":{"answer":">"}}
        """, "WhichSignFits")]
    [InlineData("P220", """{"question":"1+3","answer":"4","question_option_1":"1+3","question_option_2":"4"}""", "MakeBothSidesEqual")]
    [InlineData("P218", """
        {"question":"50 - 10 = ?","answer":"40","question_option_1":"50","question_option_2":"10"}
        """, "ParkCarsToMakeTheNumber")]
    [InlineData("P203", """
        {"question":"? , 10 , ?","answer":"9,10,11","question_option_1":"9","question_option_2":"10","question_option_3":"11"}
        """, "CountByOnes")]
    [InlineData("P111", """{"question":"This is a Triangle","answer":"TRUE","question_object_1":"15"}""", "ThisIsATriangle TrueOrFalse")]
    [InlineData("P213", """
        {"question_1":"Identify the Longest Object","question_shapes":"3","answer_option_1":"3"}
        """, "TapTheTallestOne", false)]
    [InlineData("P215", """{"question":"How far do I need to drop?","answer":"3"}""", "HowFarDoINeedToDrop")]
    [InlineData("P194", """{"difficulty":"1","question":"R","answer":"Rectangle"}""", "Pack[A-Za-z]+OfThisShape Rectangle")]
    [InlineData("P207", """
        {"question_param_1":"One half","question_option":"4","answer_1":"2","answer_2":"0","answer_3":"0"}
        """, "OneHalf With[A-Z][a-z]+")]
    [InlineData("P129", """
        {"question":"4","answer":"4","option_from":"0","ruler_type":"2","option_until_total":"10"}
        """, "FlyToTheNumber 4", false)]
    [InlineData("P214", """
        {"answer":">","questions":{"left_question_1":"946","right_question_1":"846"},"answers":{"answer":">"}}
        """, "WhichSignFitsFlyToIt", false)]
    [InlineData("P197", """
        {"question":"? , 92 , ? , 88 , 86","answer":"86,88,90,92,94","question_option_1":"86","question_option_2":"88",
         "question_option_3":"90","question_option_4":"92","question_option_5":"94"}
        """, "FindTheMissingNumbers")]
    [InlineData("P201", """
        {"question":"13+16","answer":"29","question_option_1":"13","question_option_2":"16"}
        """, "TapTheRobotToSplitIt", false)]
    [InlineData("P107", """
        {"question":"390","answer":"110+280","answer_option_1":"280","answer_option_2":"110","answer_option_3":"160"}
        """, "Make 390")]
    [InlineData("P262", """
        {"question":"Solve this equation!","answer":"37","question_number1":"30","question_operator":"+","question_number2":"7"}
        """, "WhichSuitcaseIsMissing")]
    [InlineData("P204", """{"difficulty":"1","question":"Feed me odd numbers!"}""", "FeedMeOddNumbers")]
    [InlineData("P120", """
        {"answer":"2","option_rows":2,"option_columns":3,"option_boxes":3,"option_product":6}
        """, "MakeAFlyForEachNest")]
    [InlineData("P210", """
        {"question":"2","answer":"2","question_object_1":"2","question_object_2":"0","question_object_3":"0","question_param_1":"v"}
        """, "WipeTheSandAway")]
    [InlineData("P125", """{"question":"$0.55","answer":"0.55","option_coin":"1","option_bill":"0"}""", "PayExactly 55 Cents")]
    [InlineData("P309", """
        {"question":"What is the total number of","answer":"6","used_object_1":"6","used_object_2":"7","question_type":"Null"}
        """, "HowMany [A-Z][a-z]+")]
    [InlineData("P227_First", """
        {"question":"Pick the correct junk by estimating the length","answer":"3","answer_option":"2"}
        """, "FindThePieceOfThisLength 3 Centimeters")]
    public async Task Every_question_is_read_also_after_a_step_of_the_tutorial_and_after_a_mistake(
        string scene, string record, string lines, bool isReadAfterStep = true)
    {
        // The same record is given three times, so one pattern fits whichever question is up,
        // including the one after a mistake.
        await using var open = await OpenGame.Open(scene, $"[{record},{record},{record}]");
        var (stage, narrator) = (open.Stage, open.Stage.Find<Narrator>());
        // Listens to the speech that is due now and returns it as words. It moves the stage's time
        // forward, so the game goes on while it listens, and each call belongs to the moment at
        // which it is made.
        string Read()
        {
            // The narrator gets a moment to start. Asking at once could find silence although the
            // task is about to be spoken.
            stage.Seconds(0.1f);
            // Between praise and task lies a breath.
            if (!narrator.IsAnybodySpeaking)
                stage.Seconds(0.5f);
            // Silence has to fail here. Otherwise the wait below would end at once and the text
            // would be made without a task having been spoken.
            Assert.True(narrator.IsAnybodySpeaking);
            // A task may consist of several clips, such as LightThisMany and then 12. Waiting for
            // the end gets all of them, so that the last word heard is the last word of the task.
            stage.Until(() => !narrator.IsAnybodySpeaking, "the end of the task");
            // Only voice clips count, so music and other sounds can't disturb the text. Of each
            // name just the part after the last underscore is kept: a name that begins with
            // VoiceOver and ends in _Add becomes "Add", and the clips Add, 3 and Apples become
            // "Add 3 Apples".
            return string.Join(' ', stage.Game.Heard.Where(name => name.StartsWith("VoiceOver", StringComparison.Ordinal)).Select(name => name.Split('_')[^1]));
        }

        // The tutorial is switched on for this Playthrough alone. It stops at the question without
        // answering, which leaves the stage where the first speech can be heard.
        new Playthrough(stage) { WithTutorial = true }.ReachQuestion();
        if (isReadAfterStep)
        {
            var step = Read();
            stage.Seconds(0.5f);
            // This only shows that something other than the step's own words follows. Whether it
            // is the right task is checked against the pattern in the rounds below, so a scene
            // skipped here still has its task checked.
            Assert.NotEqual(step, Read());
        }
        // This second Playthrough goes on from where the stage stands. Its handler runs in the
        // middle of the play, so the time that Read spends passes before the round is answered.
        new Playthrough(stage)
        {
            // Each round is answered wrongly, so the second question is one that comes after a
            // mistake.
            Rightly = _ => false,
            OnMoment = moment =>
            {
                // Other moments needn't have any speech, and Read would fail on their silence.
                if (!moment.StartsWith("question", StringComparison.Ordinal))
                    return;
                // The pattern is a regular expression tied to the end only. Other words may stand
                // before the task, but none after it. Cases with a random noun use character
                // classes: HowMany [A-Z][a-z]+ takes any single capitalised word after HowMany.
                var heard = Read();
                // Praise for the tutorial may come first.
                if (!Regex.IsMatch(heard, lines + "$"))
                {
                    // The pause lets the task begin after what was heard first. There is just one
                    // more try, so a task that still doesn't come fails in the assertion below.
                    stage.Seconds(0.5f);
                    heard = Read();
                }
                // The second check is needed even when the first has matched nothing, since
                // IsMatch only decides whether to listen again, while this one fails the test and
                // shows the text that was heard.
                Assert.Matches(lines + "$", heard);
            },
        }.PlayRounds(2);
        // A scene can say the right words and still log errors on the way, so the whole run, from
        // the tutorial to the second round, must have left none.
        Assert.Empty(stage.Errors);
    }
}
