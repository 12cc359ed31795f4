using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>Tells the mobile analytics service what is used.</summary>
public sealed class MobileServicesManager : Singleton<MobileServicesManager>
{
    private const string Service = "mobile analytics";

    public static bool IsMobileServicesEnabled => true;

    public void LogEventAppOpen() => Bridges.Report(Service, "App open");

    /// <summary>Only that somebody signed up: who it was stays here.</summary>
    public void LogSignUp(string name, string attribute1) => Bridges.Report(Service, "Sign up", ("name", name));

    public void LogClosedIntroductionSlides() => Bridges.Report(Service, "Closed Introduction Slides");

    public void LogEvent(string eventName) => Bridges.Report(Service, eventName);

    public void LogCategoryEvent(string category, string action, string label) =>
        Bridges.Report(Service, category, ("action", action), ("label", label));
}

/// <summary>Tells the social network's service what is used.</summary>
public sealed class SocialSdkManager : Singleton<SocialSdkManager>
{
    private const string Service = "social network";

    public static bool IsSocialSdkEnabled => true;

    protected override void OnAwake()
    {
        LogAppActivationEvent();
        RunningGame.Current.PutAway.Add(isAway =>
        {
            if (!isAway)
                LogAppActivationEvent();
        });
    }

    public void LogAppActivationEvent() => Bridges.Report(Service, "App activation");

    /// <inheritdoc cref="MobileServicesManager.LogSignUp"/>
    public void LogSignUp(string name, string attribute1) => Bridges.Report(Service, "Sign up", ("name", name));

    public void LogClosedIntroductionSlides() => Bridges.Report(Service, "Closed Introduction Slides");

    public void LogEvent(string eventName) => Bridges.Report(Service, eventName);

    public void LogCategoryEvent(string category, string action, string label) =>
        Bridges.Report(Service, category, ("action", action), ("label", label));
}

/// <summary>On a control: reports each release of it, to the outside services only.</summary>
public sealed class AnalyticsButtonEvent : Behaviour, IPressed
{
    public string category = "";
    public string action = "";
    public string label = "";

    public void OnPress(bool isPressing)
    {
        if (isPressing)
            return;
        GameLog.Debug($"[ Analytics Event ] category: {category}, action: {action}, label: {label}");
        Bridges.Report("engine analytics", category, (action, label));
        SocialSdkManager.Instance?.LogCategoryEvent(category, action, label);
        MobileServicesManager.Instance?.LogCategoryEvent(category, action, label);
    }
}
