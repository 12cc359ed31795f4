namespace Tolvik.Game.Contract;

// What the ghost race and its service tell each other. All values are texts unless said otherwise.

public sealed class JsonResponsePMulti01
{
    public string? status;
    public ResponseDataPMulti01? data;
}

public sealed class ResponseDataPMulti01
{
    public ResponsePlanetPMulti01 planet = new();
    public ResponseStatusPMulti01 status = new();
    public ResponsePlanetTopScorePMulti01[] planet_top_score = [];
    public ResponseQuestionsPMulti01? questions;
}

/// <summary>The race is no planet, so it has no id.</summary>
public sealed class ResponsePlanetPMulti01
{
    public string id = "", name = "Multiplayer", description = "", parameters = "", question_count = $"{RaceQuestions.Count}";
    public ResponseBadgesPMulti01 badges = new();
}

public sealed class ResponseBadgesPMulti01
{
    public string speed = "", accuracy = "", score_mul_base = "1", score_mul_accuracy = "1", score_mul_speed = "1";
}

public sealed class ResponseStatusPMulti01
{
    public string star = "0", difficulty = "1", top_score = "0";
}

public sealed class ResponsePlanetTopScorePMulti01
{
    public string nickname1 = "", nickname2 = "", avatar = "", score = "0";
}

public sealed class ResponseQuestionsPMulti01
{
    /// <summary>The child; there is one.</summary>
    public ResponsePlayerPMulti01[] player = [];
    public ResponseOpponentPMulti01[] opponent = [];
}

public sealed class ResponsePlayerPMulti01
{
    public string level = "1", exp = "0", top_score = "0";
    public ResponsePlayerPMulti01Question[] question = [];
}

public sealed class ResponsePlayerPMulti01Question
{
    public string id = "", question = "", question_option1 = "", question_option2 = "", question_option3 = "", question_option4 = "", answer = "";

    /// <summary>"1" to "3".</summary>
    public string difficulty = "1";
    public QuestionSubjectPMulti01[] subject = [new()];

    internal string[] Options => [question_option1, question_option2, question_option3, question_option4];
}

public sealed class QuestionSubjectPMulti01
{
    public string subject_code = "0", name = "", description = "";
}

/// <summary>A race that somebody has run before.</summary>
public sealed class ResponseOpponentPMulti01
{
    /// <summary><see cref="RaceRobots.Id"/> for a robot's.</summary>
    public string play_id = "";
    public string level = "1", score = "0";
    public ResponseOpponentPMulti01GhostData[] ghost_data = [];
}

public sealed class ResponseOpponentPMulti01GhostData
{
    public string answer = "", answer_option = "1";

    /// <summary>"1" for a right answer.</summary>
    public string correct = "0";

    /// <summary>Seconds from the start of play.</summary>
    public string complete_time = "0";
    public string difficulty = "1";
}

/// <summary>A recording as a ghost reads it.</summary>
public sealed class MultiplayerUserData2
{
    public GhostData[] ghostData = [];
}

public sealed class GhostData
{
    public string answer = "", answer_option = "", complete_time = "0", correct = "0";
    public int difficulty;
}

public sealed class JsonResultPMulti01
{
    public string score = "0";

    /// <summary>"True" when the child's team won.</summary>
    public string status = "False";
    public string level = "1", experience = "0";
    public AnswerPMulti01[] answers = [];
}

public sealed class AnswerPMulti01
{
    public string question_id = "", answer = "", answer_option = "";
    public bool correct;
    public string complete_time = "", difficulty = "";
}
