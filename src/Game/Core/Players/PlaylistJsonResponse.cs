namespace Tolvik.Game.Core;

/// <summary>The games that a teacher has set.</summary>
public class PlaylistJsonResponse
{
    public int has_seen { get; set; }
    public Playlist[]? playlists { get; set; }

    public class Playlist
    {
        public int id { get; set; }
        public string? name { get; set; }
        public string? status { get; set; }
        public string? due_date { get; set; }
        public PlaylistSyllabus? syllabus { get; set; }
        public PlaylistGame[]? games { get; set; }
    }

    public class PlaylistSyllabus
    {
        public int id { get; set; }
        public string? short_name { get; set; }
        public string? long_name { get; set; }
    }

    public class PlaylistGame
    {
        /// <summary>The planet's id.</summary>
        public int id { get; set; }

        /// <summary>"k" for kindergarten, else a number.</summary>
        public string? grade { get; set; }
        public string[]? code { get; set; }
        public int system_id { get; set; }
        public int subsystem_id { get; set; }
        public int is_completed { get; set; }
        public int stars { get; set; }
    }
}
