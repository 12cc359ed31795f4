using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>What the device keeps of a parent's sign-in.</summary>
public static class ParentSession
{
    /// <summary>The key that the parent's sign-in gave. It opens every child's password.</summary>
    public static KeptText ParentId => KeptText.Secret("X-Parent-Id");

    private static KeptText Role => new("X-Parent-Role");

    /// <summary>The parent of a successful sign-in. Null for a teacher or a reply that names nobody: that is said, and nothing is kept.</summary>
    public static JsonResponse_ParentLoginDataUser? Begin(JsonResponse_ParentLogin reply, PanelGeneralMessageScript messages)
    {
        switch (reply.data?.user)
        {
            case { role: "teacher" }:
                TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.NEW_LOGIN, "Teacher Login", "Detected");
                messages.Warn("Login failed", "If you're a teacher, you will need to sign in via the Web.");
                return null;
            case { id: { Length: > 0 } id } user:
                ParentId.Set(id);
                Role.Set(user.role ?? "");
                TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.NEW_LOGIN, "Parent Login", "Success");
                return user;
            default:
                FailureMessages.ShowStandardError(WWWProcessor.ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE);
                return null;
        }
    }

    public static void End()
    {
        ParentId.Delete();
        Role.Delete();
    }
}
