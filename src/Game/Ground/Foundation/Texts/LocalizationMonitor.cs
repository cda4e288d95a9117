namespace Quellmarch.Foundation;

/// <summary>Tells everything that displays a text when the language changes. It outlives its scene, as some texts do.</summary>
public sealed class LocalizationMonitor : Component
{
    public const string LocalizationMonitorId = "~LocalizationMonitor";

    private readonly List<LocalizationObserver> localizationObservers = [];

    public static LocalizationMonitor Instance
    {
        get
        {
            var known = GameObjectExtensions.Find<LocalizationMonitor>(LocalizationMonitorId);
            if (known != null) return known;
            var o = new SceneObject(LocalizationMonitorId);
            o.KeepAcrossScenes();
            return o.Add<LocalizationMonitor>();
        }
    }

    public static void NotifyLocalizationChanged() => Instance.OnLocalizationChanged();

    public void Register(LocalizationObserver observer) => localizationObservers.Add(observer);

    public void Unregister(LocalizationObserver observer) => localizationObservers.Remove(observer);

    public void OnLocalizationChanged()
    {
        // A changed text can create or remove others.
        foreach (var observer in localizationObservers.ToArray())
            if (Exists(observer)) observer.OnLocalizationChanged();
    }
}
