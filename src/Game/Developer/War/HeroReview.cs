using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Looks a hero over who has had time to rest: whatever happened to him must have left him as he was.</summary>
internal static class HeroReview
{
    private const float Opaque = .99f;

    /// <summary>Some powers want an enemy near by, or the end of what their hero is doing: they have some seconds.</summary>
    private const int LongestWait = 20;

    public static List<string> Run(IReadOnlyList<HeroSquadBehaviour> squads)
    {
        var harm = squads.SelectMany(FindHarm).ToList();
        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!;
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
        var (unit, health) = (hero.Get<TargetableBehaviour>()!, hero.GetHealthComponent()!);
        if (!hero.ActiveInScene || !health.IsAlive())
        {
            yield return Tell("is not on the field");
            yield break;
        }
        var sprite = hero.GetInChildren<Sprite>(includeInactive: true)!;
        if (!sprite.Object.ActiveInScene || !sprite.Visible || sprite.Color.A < Opaque) yield return Tell("is invisible");
        if (!unit.CanBeTarget || health.invulnerable) yield return Tell("is untouchable");
        if (!unit.CanAttack) yield return Tell("can't attack");
        if (!unit.CanReceiveModifier) yield return Tell("bears no modifiers");
        if (!unit.IsSelectable()) yield return Tell("can't be selected");

        string Tell(string harm) => $"{hero.Name} {harm}";
    }
}
