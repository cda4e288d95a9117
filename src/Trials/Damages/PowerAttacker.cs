using Quellmarch.Army;
using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>One of the player's powers, called where the enemy is.</summary>
internal sealed class PowerAttacker(InappConfigurationData power) : Attacker(power.powerTemplate.Name)
{
    public override float Near => 0;

    public override Arrival Bring(ArmyPlayerController player, Vector2 place)
    {
        new PowerControllerBase(power).InvokeSpecial(place);
        return new(null, 0);
    }
}
