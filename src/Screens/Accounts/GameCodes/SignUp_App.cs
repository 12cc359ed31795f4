using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>An adult makes an account for the present player in three steps: a question, the form, the game code.</summary>
public sealed class SignUp_App : Behaviour
{
    private const int ShakeSteps = 18;
    private const float ShrinkSeconds = 0.15f;

    public string api_URL = "game/sign-up";
    public JsonResponseSignUpGet? jsonXgameCode;
    public SceneObject[] array_Panel;
    public int panel_Int, questionInt;
    public SceneObject? start;
    public SceneObject container, object_ToShake, object_ToSpin;
    public AudioClip? audio_CheckboxChanged, audio_LabelSelected, fail;
    public Label label_Question, label_Incorrect, label_Error, label_Code;
    public InputField label_Answer, label_First, label_Email, label_Password, label_PasswordConfirm;
    public Toggle checkbox_Parent1, checkbox_Parent2, checkbox_Adult;
    public bool bool_Parent, bool_Adult, shakeBool;
    public float float_Shake = 14;
    public string[] string_VerificationQuestions =
    [
        "What's the result of 12 x 13?", "What's the result of 14 x 11?", "What's the result of 15 x 12?",
        "What's the result of 16 x 11?", "What's the result of 13 x 15?",
    ];
    public string[] string_VerificationAnswers = ["156", "154", "180", "176", "195"];

    private bool IsSendable => label_Password.Value == label_PasswordConfirm.Value
        && label_Password.Value.Length >= AccountRules.ShortestPassword && bool_Adult;

    private string Flaw =>
        label_First.Value == "" || label_Email.Value == "" || label_Password.Value == "" ? "Please Fill In All The Fields."
        : label_PasswordConfirm.Value == "" ? "Please Confirm Password."
        : label_PasswordConfirm.Value != label_Password.Value ? "Password and Confirm Password Do Not Match."
        : label_Password.Value.Length < AccountRules.ShortestPassword ? "You Need At Least 6 Characters For Your Password."
        : "Please Inform An Adult To Sign You Up.";

    public static bool CheckForInternetConnection() => GameSetting.isOnline;

    public void Container_Enable()
    {
        container.Show();
        container.ScaleTo(Vector3.One, 0);
        start?.Hide();
        Label_Reset();
        ShowStep(0);
    }

    /// <summary>Closes the form, and drops whatever is still under way.</summary>
    public void Container_Disable()
    {
        StopAllRoutines();
        object_ToSpin.Hide();
        EndShake();
        start?.Show();
        StartRoutine(RunShrinking());
    }

    public void Panel_Next() => ShowStep(panel_Int + 1);

    public void Panel_Back()
    {
        Label_Reset();
        ShowStep(panel_Int + array_Panel.Length - 1);
    }

    public void Label_Reset()
    {
        questionInt = GameRandom.Range(0, string_VerificationQuestions.Length);
        label_Question.ShowTerm(string_VerificationQuestions[questionInt]);
        foreach (var field in (InputField[])[label_Answer, label_First, label_Email, label_Password, label_PasswordConfirm])
            field.Value = "";
        label_Error.Text = "";
        label_Incorrect.Object.Hide();
        (checkbox_Parent1.IsOn, checkbox_Parent2.IsOn, checkbox_Adult.IsOn) = (true, false, false);
    }

    public void Check_ParentQuestion()
    {
        if (label_Answer.Value == string_VerificationAnswers[questionInt])
        {
            Panel_Next();
            return;
        }
        label_Answer.Value = "";
        label_Answer.Select();
        label_Incorrect.Object.Show();
        if (shakeBool)
            return;
        Play(fail);
        StartRoutine(Anim_ObjectShake());
    }

    public void Check_SignUp()
    {
        Pointer.Selected = null;
        label_Error.Text = "";
        if (!IsSendable)
        {
            label_Error.ShowTerm(Flaw);
            return;
        }
        object_ToSpin.Show();
        StartRoutine(GameCodeRequests.SignUp(api_URL, label_Email.Value, label_First.Value, label_Password.Value, bool_Parent).RunPlainly(GameCode_Get));
    }

    public void Checkbox_ParentTeacher() => bool_Parent = checkbox_Parent1.IsOn;

    public void Checkbox_Adult() => bool_Adult = checkbox_Adult.IsOn;

    public void Audio_Checkbox() => Play(audio_CheckboxChanged);

    public void Audio_LabelSelected() => Play(audio_LabelSelected);

    public void Scene_AfterSignUp() => SceneLoader.Load(GameUtilTolv.SceneSystemMenu);

    /// <summary>A spare guest for whoever plays next on this device. The player stays the same.</summary>
    public void getNewAnonymousCode() => StartRoutine(GameCodeRequests.VersionedGuest("game/student-id/anonymous").RunPlainly(answer =>
    {
        if (answer.NewCode() is not { } code)
        {
            GameLog.Debug("getGameCode get Error: " + answer.Status);
            return;
        }
        GameUtilTolv.AddGuestProfile(code, "Tolviens");
        GameUtilTolv.movePlayerProfileToTop(code);
        StoredSettings.Commit();
    }));

    public void profileTransfer(string currentGameCode, string enterGameCode) =>
        StartRoutine(GameCodeRequests.LooseTransfer(currentGameCode, enterGameCode).RunPlainly(answer =>
        {
            if (!answer.Succeeded)
            {
                GameLog.Debug("postProfileTransfer post Error: " + answer.Status);
                return;
            }
            GameUtilTolv.updatePlayerProfileGameCode(currentGameCode, enterGameCode);
            getNewAnonymousCode();
        }));

    private void GameCode_Get(Answer<JsonResponseSignUpGet> answer)
    {
        jsonXgameCode = answer.Reply;
        if (answer is { Succeeded: true, Reply.data: { Length: > 0 } code })
        {
            StartRoutine(RunWelcome(code));
            return;
        }
        object_ToSpin.Hide();
        label_Error.ShowTerm(answer.Message switch
        {
            "invalid email format" => "Invalid Email Format.",
            "email used" => "Email Has Been Used. Please Try Another Email.",
            "" when CheckForInternetConnection() => "Obtaining The Game Code Has Failed. Please Try Again.",
            "" => "Failed To Connect To Server. Make Sure You're Connected To The Internet.",
            var reason => reason,
        });
    }

    private IEnumerator<Wait> RunWelcome(string code)
    {
        SocialSdkManager.Instance?.LogSignUp("Successful Signup", label_Email.Value);
        MobileServicesManager.Instance?.LogSignUp("Successful Signup", label_Email.Value);
        getNewAnonymousCode();
        StoredSettings.SetText("SignUpNote", "1");
        GameCodeRequests.PlayAs(code);
        label_Code.Text = code;
        yield return 1f;
        object_ToSpin.Hide();
        Panel_Next();
    }

    private void ShowStep(int step)
    {
        panel_Int = step % array_Panel.Length;
        foreach (var (i, panel) in array_Panel.Index())
            panel.Active = i == panel_Int;
        array_Panel[panel_Int].Get<SheetKeys>().SelectFirstField();
    }

    private IEnumerator<Wait> Anim_ObjectShake()
    {
        shakeBool = true;
        for (var step = 0; step < ShakeSteps; step++, float_Shake = -float_Shake)
        {
            object_ToShake.X = float_Shake;
            yield return 0.05f;
        }
        EndShake();
    }

    private void EndShake()
    {
        shakeBool = false;
        object_ToShake.X = 0;
    }

    private IEnumerator<Wait> RunShrinking()
    {
        yield return container.ScaleTo(Vector3.Zero, ShrinkSeconds);
        container.Hide();
        Label_Reset();
    }

    private void Play(AudioClip? clip)
    {
        if (clip is not null && container.Active)
            Object.Get<AudioSource>().PlayOneShot(clip);
    }
}
