using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Tells everything on a hero, and on what belongs to him, of his coming and going. Units that aren't heroes don't care.</summary>
public static class HeroEventsNotifier
{
    // Who hears of it may let another hero come: each call uses its own part of the list.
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
