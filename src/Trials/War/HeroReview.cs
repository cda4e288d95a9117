using Quellmarch.Heroes;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Checks a hero who has had time to rest: whatever happened to him, he must be as he was before.</summary>
internal static class HeroReview
{
    /// <summary>Some powers need an enemy nearby, or have to wait until the hero has finished something, so they get some seconds.</summary>
    private const int LongestWait = 20;

    public static List<string> Run(IReadOnlyList<HeroSquadBehaviour> squads, Template enemy)
    {
        var harm = squads.SelectMany(FindHarm).ToList();
        var deaf = new List<InvokeHeroPowerScript>();
        foreach (var hero in squads.Select(static squad => squad.GetHeroUnit()).OfType<SceneObject>())
        {
            hero.GetHealthComponent()!.SetInvulnerable(true);
            hero.GetAll(deaf);
            PoolManager.Spawn(enemy)!.Transform.Place(hero.Transform.Position + new Vector3(60, 0, 0));
        }
        for (var seconds = 0; seconds < LongestWait && deaf.Count > 0; seconds++)
        {
            GameLoop.RunSeconds(1);
            foreach (var power in deaf) power.heroSpecial.Recharge();
            deaf.RemoveAll(static power => power.CanInvoke());
        }
        harm.AddRange(deaf.Select(static power => $"{power.Object.Name} is deaf to his power {power.configurationKey}"));
        return harm;
    }

    private static IEnumerable<string> FindHarm(HeroSquadBehaviour squad)
    {
        var hero = squad.GetHeroUnit();
        if (hero == null)
        {
            yield return $"A hero has left his squad, which is {(squad.Object.ActiveSelf ? "on the field" : "waiting")}";
            yield break;
        }
        foreach (var harm in UnitReview.FindHarm(hero)) yield return $"{hero.Name} {harm}";
    }
}
