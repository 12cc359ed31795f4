using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.GameSetting;

namespace Tolvik.Screens.Accounts;

/// <summary>Moves an account out of the old database. The service tells no progress, so the bar only creeps.</summary>
public sealed class Migration : Behaviour
{
    private const float Step = 0.015f, NeverReached = 0.98f;
    private const int BarDepth = 950;

    public SceneObject panelMigration, panelMigrationSuccess, panelHTTPLoading;
    public Label lblMigrationTitle, lblMigrationMsg, lblMigrationBtnText;
    public float fakeLoadingPercentage;

    private AccountRequest<JsonResponse_GeneralMessage>? request;

    public void Offer(AccountRequest<JsonResponse_GeneralMessage> move)
    {
        request = move;
        panelMigration.Show();
    }

    public void clickedMigration()
    {
        if (request is null || Templates.Make<LoadingProgressBar>("Prefabs/LoadingProgressBar", Object) is not { } bar)
            return;
        panelMigration.Hide();
        bar.Object.Get<Panel>().Depth = BarDepth;
        bar.SetHeaderLabel(GetLocalizedString("Loading"));
        bar.SetDescriptionLabel(GetLocalizedString("Please be patient as the magic happens for about a couple of minutes."));
        var creeping = StartRoutine(fakeLoadingProgress(bar));
        request.Send(this, answer =>
        {
            creeping.Stop();
            bar.Object.Destroy();
            OnCompleteCallback_Migration(answer.Succeeded);
        }, panelHTTPLoading);
    }

    private void OnCompleteCallback_Migration(bool hasMoved)
    {
        if (hasMoved)
        {
            panelMigrationSuccess.Show();
            return;
        }
        lblMigrationTitle.ShowTerm("Migration Failed");
        lblMigrationMsg.ShowTerm("Oops! There was a problem during data migration. Please try again!");
        lblMigrationBtnText.ShowTerm("Retry");
        panelMigration.Show();
    }

    private IEnumerator<Wait> fakeLoadingProgress(LoadingProgressBar bar)
    {
        while (true)
        {
            yield return 1f;
            fakeLoadingPercentage += Step;
            if (fakeLoadingPercentage < NeverReached)
                bar.SetProgress(fakeLoadingPercentage);
        }
    }
}
