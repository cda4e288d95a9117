using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>
/// Drops guns at the positions of its children, one after the other, as last-minute help. They are the same guns that the player can drop.
/// </summary>
public sealed class ReinforcementGuns : Component
{
    /// <summary>How many seconds the guns stay.</summary>
    public float duration = 50;

    /// <summary>
    /// Health and range as a share of those of the player's own guns, and the damage of one shot. With 0 the damage doesn't change.
    /// </summary>
    public float health = 1, range = 1, damage;

    public void SpawnReinforceTowers(float delayBetweenTowers)
    {
        var powers = UniqueGameObjects.GetPowersUI();
        var data = powers == null ? null : powers.GetConfiguration().GetConfiguration(ItemConstants.POWER_TURRET);
        if (data == null)
        {
            Log.Error("There are no guns to drop", this);
            return;
        }
        Strengthen(GameSettings.currentGameSettings.GetConfiguration(data.inappConfigurationKey));
        var power = new PowerControllerBase(data);
        power.SetDuration(duration);
        for (var i = 0; i < Transform.ChildCount; i++)
            Work.Call(this, i * delayBetweenTowers, place => power.InvokeSpecial(place.Position.ToVector2()), Transform.Child(i));
    }

    /// <summary>Also applies to the guns that the player drops from now on.</summary>
    private void Strengthen(Configuration settings)
    {
        Multiply(settings.GetConfiguration("health"), "health", health);
        Multiply(settings.GetConfiguration("range"), "maxRange", range);
        if (damage == 0) return;
        settings.SetValue("damage.minDamage", damage);
        settings.SetValue("damage.maxDamage", damage);
    }

    private static void Multiply(Configuration block, string name, float factor) => block.SetFloat(name, block.GetFloat(name) * factor);
}
