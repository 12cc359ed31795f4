namespace Tolvik.Game.Framework;

// The records in which results leave the game. Their order is the order in which they are signed and sent.
public abstract partial class GameManager_Tolvik
{
    public class JsonResult
    {
        public string? score { get; set; }

        /// <summary>"True" when the game was passed.</summary>
        public string? status { get; set; }
        public string? difficulty { get; set; }
        public JsonBadges? badges { get; set; }
        public List<JsonAnswer>? answers { get; set; }
    }

    public class JsonBadges
    {
        public string? speed { get; set; }
        public string? accuracy { get; set; }
    }

    public class JsonAnswer
    {
        public string? question_id { get; set; }
        public string? answer { get; set; }

        /// <summary>"1" or "0".</summary>
        public string? correct { get; set; }
    }

    public class JsonResultForQuizMode
    {
        public string? score { get; set; }
        public string? quiz_id { get; set; }
        public string? difficulty { get; set; }
        public string? type { get; set; }
        public List<JsonAnswer>? answers { get; set; }
    }
}
