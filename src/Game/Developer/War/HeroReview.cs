using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Looks a hero over who has had time to rest: whatever happened to him must have left him as he was.</summary>
internal static class HeroReview
{
    private const float Opaque = .99f;

    public static IEnumerable<string> FindHarm(HeroSquadBehaviour squad)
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

        var powers = new List<InvokeHeroPowerScript>();
        hero.GetAll(powers);
        foreach (var power in powers)
        {
            power.heroSpecial.Recharge();
            if (!power.CanInvoke()) yield return Tell($"is deaf to his power {power.configurationKey}");
        }

        string Tell(string harm) => $"{hero.Name} {harm}";
    }
}
