using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

// A hand shows that more topics lie to the side: once a visit, until the child has swiped.
public sealed partial class UserInformationWindow
{
    /// <summary>Seconds without a touch. The way into a game is shown first.</summary>
    private const float SwipeHintBegins = 6, SwipeHintEnds = 8.5f;

    private static readonly Shared<string?> Swiper = new(() => null);

    public SceneObject animButtonGradeSwipe;

    private bool hasHintedAtSwiping;

    private void HintAtSwiping()
    {
        var isDue = time is > SwipeHintBegins and < SwipeHintEnds && planetManager.IsReady
            && !isWebGl && Swiper.Value != Map?.profile?.username && subsystemInt < list_CurrentSubsystem.Count - 1 && !IsCovered;
        animButtonGradeSwipe.Active = isDue && (animButtonGradeSwipe.Active || !hasHintedAtSwiping);
        hasHintedAtSwiping |= isDue;
    }
}
