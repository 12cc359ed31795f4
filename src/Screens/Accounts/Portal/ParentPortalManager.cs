using Tolvik.Engine;

namespace Tolvik.Screens.Accounts;

/// <summary>The portal as a scene of its own, for a parent who has signed in elsewhere. It leaves the child's sign-in to the login screen.</summary>
public sealed class ParentPortalManager : ParentPortal
{
    protected override FallOver CreateFallsOver => FallOver.Never;

    protected override string TeacherAdvice => "Oops! Teacher account detected! Please create profile thru the web.";

    protected override void Start() => Starting();

    public void selectingProfile(string _name, string _password, string? avatar_ID) => ShowChosen(_name, _password, avatar_ID);

    public override void clickedPlayWithThisProfile()
    {
        StudentSession.HandOver(selectedProfile.username, selectedProfile.password);
        Track("Play from Parent Portal", "clicked");
        backToMainMenu();
    }

    protected override SingleStudentCardScript MakeCard(JsonResponse_StudentGameProfile player)
    {
        var card = Templates.Make<SingleStudentCardScript>("singleStudentCard", gridListOfStudent.Object)!;
        if (player.username is { Length: > 0 })
            card.Object.Add<EventTrigger>().Clicked.Add(() => selectingProfile(card.username, card.password, card.avatarId));
        return card;
    }
}
