using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>Drops guns at its children, one after the other: help in the last moment. They are those that the player can drop himself.</summary>
public sealed class ReinforcementGuns : Component
{
    /// <summary>How long they stay.</summary>
    public float duration = 50;

    /// <summary>Shares of what the player's own have, and the damage of one shot; 0 leaves it as it is.</summary>
    public float health = 1, range = 1, damage;

    public void Drop(float delayBetweenTowers)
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

    /// <summary>Also those that the player drops from now on.</summary>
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
