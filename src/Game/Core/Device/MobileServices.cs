using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>Tells one outside service what is used. Only the names of events travel, never whom they are about.</summary>
public abstract class OutsideAnalytics<T>(string service) : Singleton<T> where T : OutsideAnalytics<T>, new()
{
    /// <summary>Only that somebody signed up: who it was stays here.</summary>
    public void LogSignUp(string name, string attribute1) => LogEvent("Sign up");

    public void LogClosedIntroductionSlides() => LogEvent("Closed Introduction Slides");

    public void LogEvent(string eventName) => Bridges.Report(service, eventName);

    public void LogCategoryEvent(string category, string action, string label) =>
        Bridges.Report(service, category, ("action", action), ("label", label));
}

public sealed class MobileServicesManager() : OutsideAnalytics<MobileServicesManager>("mobile analytics")
{
    public static bool IsMobileServicesEnabled => true;

    public void LogEventAppOpen() => LogEvent("App open");
}

public sealed class SocialSdkManager() : OutsideAnalytics<SocialSdkManager>("social network")
{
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

    public void LogAppActivationEvent() => LogEvent("App activation");
}

/// <summary>On a control: reports each release of it, to the outside services only.</summary>
public sealed class AnalyticsButtonEvent : Behaviour, IPressed
{
    public string category = "";
    public string action = "";
    public string label = "";

    public void OnPress(bool isPressing)
    {
        if (!isPressing)
            TrackTolvEvent.TellOutsideServices(category, action, label);
    }
}
