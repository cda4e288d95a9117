using Quellmarch.Army;
using Quellmarch.Combat;
using Quellmarch.Heroes;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>One of a hero's powers. He only uses his weapons if the power itself prepares them.</summary>
internal sealed class HeroPowerAttacker(Template squad, Template hero, int number) : Attacker($"{hero.Name} {number + 1}")
{
    private readonly SquadAttacker squad = new(squad, hero);

    public override Arrival Bring(ArmyPlayerController player, Vector2 place)
    {
        var unit = squad.Bring(player, place).Unit!;
        foreach (var component in unit.Components) Silence(component);
        var powers = new List<InvokeHeroPowerScript>();
        unit.GetAll(powers);
        powers[number].heroSpecial.Recharge();
        return new(null, 0, () =>
        {
            if (powers[number].CanInvoke()) powers[number].InvokeSpecial(Vector2.Zero);
        });
    }

    private static void Silence(Component component)
    {
        if (component is HeroDrDiradDroneControllerBehaviour) return; // his powers need the drones
        if (component is GenericAbilityBase ability) ability.SetEnabled(false);
        if (component is RangeAttackBehaviour attack) attack.SetFindTarget(false);
        if (component is ReloadableActionBehaviour or GenericAbilityBase or ChaseTargetActionScript) component.Enabled = false;
    }
}
