using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

/// <summary>Any reply of the service may carry a command that changes who the game plays as.</summary>
public sealed class ServerCommandHandler : Behaviour
{
    public class JsonResponseRaw
    {
        public JsonCMD? cmd { get; set; }
    }

    public class JsonCMD
    {
        public string? name { get; set; }
        public JsonParam? param { get; set; }
    }

    public class JsonParam
    {
        public string? student_id_from { get; set; }
        public string? student_id_to { get; set; }

        /// <summary>The new anonymous code, after a profile was deleted.</summary>
        public string? student_id { get; set; }
        public string? game_code { get; set; }
    }

    private static readonly KeptOne<ServerCommandHandler> _instance = new(() => Templates.Make<ServerCommandHandler>("Prefabs/ServerCommandHandler")!);

    public static ServerCommandHandler Instance => _instance.Value;

    /// <summary>Of the last command read.</summary>
    public JsonParam? currentJsonParam { get; private set; }

    protected override void OnCreated() => _instance.Keep(this);

    /// <summary>
    /// Carries out the command in a reply, if there is one. True when that took over the flow; otherwise the caller's
    /// flow goes on with <paramref name="onCommandRequiringActionComplete"/>.
    /// </summary>
    public bool HandleServerCommand(string wwwText, Action? onCommandRequiringActionComplete)
    {
        GameLog.Debug("[ HandleServerCommand ]");
        var takesOver = Obey(CommandIn(wwwText));
        if (!takesOver)
            onCommandRequiringActionComplete?.Invoke();
        return takesOver;
    }

    /// <summary>The kindergarten edition has no codes to type; its start takes over the new player.</summary>
    public static void GoToConfirmationCodeScene(GameMessageBox messageBox) =>
        SceneTransition.Instance.LoadScene(Installation.IsKindergarten ? GameSetting.SceneOfStart : "ConfirmationCode");

    /// <summary>One that can't be read is none: whoever waits for the reply must go on.</summary>
    private static JsonCMD? CommandIn(string reply)
    {
        if (!reply.Contains("\"cmd\":", StringComparison.Ordinal))
            return null;
        GameLog.Debug("Handling CMD...");
        try
        {
            return GameJson.Read<JsonResponseRaw>(reply)?.cmd;
        }
        catch (JsonException exception)
        {
            GameLog.Warning("A command of the service can't be read: " + exception.Message);
            return null;
        }
    }

    private bool Obey(JsonCMD? command)
    {
        if (command?.name is not { } name)
            return false;
        GameLog.Debug("_jsonCmd.name = " + name);
        currentJsonParam = command.param;
        switch (name)
        {
            case "replace_student_id" when command.param is { student_id_from: { Length: > 0 } old, student_id_to: { Length: > 0 } given }:
                GameUtilTolv.updatePlayerProfileGameCode(old, given);
                GameLog.Debug("Changing GameCode");
                UserProfileManager.SetCurrentLoggedInGameCode(given);
                StoredSettings.Commit();
                return false;
            case "handle_deleted_student_id" when command.param is { student_id: { Length: > 0 } given }:
                StartAnew(given);
                return true;
            default:
                return false;
        }
    }

    private static void StartAnew(string gameCode)
    {
        GameLog.Debug("Handle CMD of \"handle_deleted_student_id\"");
        // A second reply may tell the same, when the guest already plays.
        if (UserProfileManager.GetCurrentLoggedInGameCode() is var deleted && deleted != gameCode)
        {
            LoginNews.Deleted.Add(deleted);
            LoginNews.Deleted.Add(UserProfileManager.ProofOf(deleted) ?? deleted);
        }
        GameUtilTolv.PlayAsGuest(gameCode);
        StoredSettings.Delete("AvatarID");
        StoredSettings.Commit();
        TolvikGameUtility.ShowGameMessageBox(
            "Player Profile Lost",
            "Oops! It looks like your profile has been deleted by your parent/teacher. We have generated a new player profile for you. "
            + "You can use this new profile to play.",
            needToLocalize: true, GoToConfirmationCodeScene);
    }
}

[Template("Prefabs/ServerCommandHandler")]
sealed class ServerCommandHandlerTemplate : TemplateDesign
{
    protected override void Build() => Here.Add<ServerCommandHandler>();
}
