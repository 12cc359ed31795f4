using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.QuickTools;

[Tool("Tool.QuickDemo", "Quick demo: parents", "Sign a parent up and in, then ask for the profiles")]
sealed class QuickDemoScene : ToolScene
{
    private const int FormDepth = 10, FormWidth = 1040, FieldWidth = 470;

    protected override void BuildTrial()
    {
        var demo = Part<QuickDemoManager>("demo");
        Sprite("disc", Look.Circle(720), 0, 210).Tinted(0x40FFFFFF);
        Image("service", "satellite-dish", 0, 240, 460);
        demo.serverToggle = Toggle("server", -150, -270, "Main server", 110);
        demo.serverToggle.Calls(demo.OnServerToggleChange);
        demo.signInForm = SignIn();
        demo.signUpForm = SignUp();
        demo.blockingObject = LoadingPage(40).Hidden();
        var tool = Part<QuickTool>("tool");
        Control("Sign up", demo.OpenSignUpPanel);
        Control("Sign in", demo.OpenSignInPanel);
        Control("Get profiles", demo.GetAllProfile, Look.Go);
        Control("Quick tools", tool.GoToQuickToolScene, Look.Purple);
    }

    private QuickSignInForm SignIn()
    {
        using var _ = Inside(Form("sign in form", "Sign in", 800));
        var form = Here.Add<QuickSignInForm>();
        using var __ = Inside(Here.Find("sheet")!);
        form.emailLabel = Writing("Email", 0, 130, FormWidth - 100);
        form.passwordLabel = Writing("Password", -240, -60);
        form.passwordLabel.IsPassword = true;
        form.appVersionLabel = Writing("App version", 240, -60);
        (form.closeButton, form.signInButton) = Answers("SIGN IN", -260);
        return form;
    }

    private QuickSignUpForm SignUp()
    {
        using var _ = Inside(Form("sign up form", "Sign up", 1200));
        var form = Here.Add<QuickSignUpForm>();
        using var __ = Inside(Here.Find("sheet")!);
        form.nameLabel = Writing("Name", -240, 330);
        form.emailLabel = Writing("Email", 240, 330);
        form.passwordLabel = Writing("Password", -240, 140);
        form.passwordLabel.IsPassword = true;
        form.countryLabel = Writing("Country", 240, 140);
        form.countryLabel.Value = "Norway";
        form.registerFromLabel = Writing("Registered from", -240, -50);
        form.registerFromLabel.Value = "app";
        form.deviceNameLabel = Writing("Device", 240, -50);
        form.isMarketing = Consent("News by mail", -420);
        form.isAgreeTOSToggle = Consent("Terms of service", 60);
        (form.closeButton, form.signUpButton) = Answers("SIGN UP", -460);
        return form;
    }

    private SceneObject Form(string name, string title, int height)
    {
        var panel = Panel(name, FormDepth, 0, 70).Hidden();
        using var _ = Inside(panel);
        Veil(0.5f);
        using var __ = Inside(Card("sheet", 0, 0, FormWidth, height));
        Touchable(Here.Get<Sprite>());
        Text("title", title, 0, height / 2f - 90, Letters.Heading, 800);
        return panel.Object;
    }

    private InputField Writing(string caption, float x, float y, int width = FieldWidth)
    {
        Text(caption + " caption", caption, x, y + 82, Letters.Body with { Size = 38, Weight = 600, Align = TextAlign.Left }, width - 20);
        return InputField(caption, x, y, "", width, 110);
    }

    private Toggle Consent(string caption, float x)
    {
        Text(caption + " caption", caption, x + 210, -230, Letters.Body with { Size = 40, Align = TextAlign.Left }, 300);
        return Toggle(caption, x, -230, "", 96);
    }

    private (Button Close, Button Submit) Answers(string submit, float y) =>
        (Button("close", -240, y, Look.Blue, "CLOSE", FieldWidth, 140), Button("submit", 240, y, Look.Go, submit, FieldWidth, 140));
}
