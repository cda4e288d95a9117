using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Notifies all components of a hero, and of the objects that belong to him, when he comes and goes. Other units don't have such
/// components.
/// </summary>
public static class HeroEventsNotifier
{
    // A listener can cause a further hero to come, so each call uses its own part of the list.
    private static readonly List<HeroEvents> listeners = [];

    public static void NotifiyHeroDeployEvent(SceneObject? hero) => Notify(hero, static listener => listener.OnHeroDeploy());

    public static void NotifiyHeroDeployCompletedEvent(SceneObject? hero) => Notify(hero, static listener => listener.OnHeroDeployCompleted());

    public static void NotifiyHeroRecallEvent(SceneObject? hero) => Notify(hero, static listener => listener.OnHeroRecall());

    private static void Notify(SceneObject? hero, Action<HeroEvents> tell)
    {
        if (hero == null) return;
        var first = listeners.Count;
        hero.GetAllInChildren(listeners, includeInactive: true);
        var end = listeners.Count;
        try
        {
            for (var i = first; i < end; i++) tell(listeners[i]);
        }
        finally { listeners.RemoveRange(first, listeners.Count - first); }
    }
}
