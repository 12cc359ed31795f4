using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>
/// What this installation is told from outside, by the names that its settings file uses. What isn't set is empty: the
/// game then sends nothing there and opens nothing.
/// </summary>
public static class Installation
{
    private static readonly Shared<Secrets> Kept = new(() => Secrets.LoadOrMakeUp(Path.Combine(DataFiles.Folder, Secrets.FileName)));

    /// <summary>Where ordinary calls go; it ends in "/developers/api/".</summary>
    public static string ServiceRoot => Setting("service_root");

    /// <summary>The second try of signing in and up.</summary>
    public static string ProcessingRoot => Setting("processing_root");

    /// <summary>The last try of signing in and up, and the second of the user map.</summary>
    public static string BackupRoot => Setting("backup_root");

    /// <summary>An older service that the first games still ask.</summary>
    public static string StagingRoot => Setting("staging_root");

    public static string ContentAddress => Setting("content_address");

    /// <summary>Where a delivery network has the same content; the plain content address where there is none.</summary>
    public static string ContentNetworkAddress => Setting("content_network_address") is { Length: > 0 } address ? address : ContentAddress;

    public static string GeolocationAddress => Setting("geolocation_address");
    public static string FreeGeolocationAddress => Setting("geolocation_free_address");
    public static string GeolocationKey => Setting("geolocation_key");

    /// <summary>A JSON file that names a bundle with other menu data for the cinema.</summary>
    public static string LessonMenuAddress => Setting("lesson_menu_address");

    public static string AnnouncementFile => Setting("announcement_file");
    public static string SupportEmail => Setting("support_email");
    public static string HomePage => Setting("home_page");
    public static string StorePage => Setting("store_page");
    public static string FeedbackPage => Setting("feedback_page");
    public static string DashboardPage => Setting("dashboard_page");
    public static string SharingPage => Setting("sharing_page");
    public static string PrivacyPage => Setting("privacy_page");
    public static string TermsPage => Setting("terms_page");

    /// <summary>Three letters that a service may want in the header "MoreA" before it moves an old account.</summary>
    public static string MigrationHeader => Setting("migration_header");

    /// <summary>Grades whose games don't come with the program but are downloaded when a child opens one: "K 1 6".</summary>
    public static string LeftOutGrades => Setting("left_out_grades");

    /// <summary>Which login the game has; empty for the one with cards.</summary>
    public static string Edition => Setting("edition");

    /// <summary>The edition without a login, in which a child flies from planet to planet.</summary>
    public static bool IsKindergarten => Edition == "kindergarten";

    /// <summary>Who plays behind the login's test button, at a public service and at one for development.</summary>
    public static string TestGameCode => Setting("test_game_code");
    public static string DevelopmentTestGameCode => Setting("development_test_game_code");

    /// <summary>Shows skip buttons, consoles and debug panels.</summary>
    public static bool IsDevelopment => Setting("development") == "true";

    /// <summary>Opens the developers' consoles. It stands in the secrets file.</summary>
    public static string ConsolePassword => ToolSecrets("abcdefghjkmnpqrstuvwxyz23456789", 12, "console_password")[0];

    /// <summary>Hands out the questions of an event's kiosk and keeps its players' results.</summary>
    public static string EventService => Setting("event_service");

    /// <summary>A service on the kiosk's own network that does the same, until the kiosk's operator names another address.</summary>
    public static string QuizServer => Setting("quiz_server");

    /// <summary>Lets a kiosk's operator change its settings; while it is empty, nobody can.</summary>
    public static string EventPassword => Setting("event_password");

    /// <summary>The public web site, whose version a developer can ask for.</summary>
    public static string Website => Setting("website");

    /// <summary>What the developers' web test downloads; the local notice's small picture unless it is set.</summary>
    public static string SamplePicture =>
        Setting("sample_picture") is { Length: > 0 } address ? address : ContentAddress + "hub_announcement/v1/en-us/thumbnail_image.jpg";

    /// <summary>What it opens in the browser.</summary>
    public static string SamplePage => Setting("sample_page");

    /// <summary>Keys and codes that only the game and its service know.</summary>
    public static Secrets Secrets => Kept.Value;

    /// <summary>What a developer's tool keeps beside them, made at random from these characters.</summary>
    public static string[] ToolSecrets(string characters, int length, params string[] names) =>
        Engine.Secrets.Further(Path.Combine(DataFiles.Folder, Secrets.FileName), characters, length, names);

    /// <summary>Signs results: that of the service which the game has joined, else its own.</summary>
    public static string SigningKey => Setting("signing_key") is { Length: > 0 } key ? key : Secrets.SigningKey;

    private static string Setting(string name) => RunningGame.Current.Options.Settings.GetValueOrDefault(name, "");
}
