using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

/// <summary>The shield that a refinery sells.</summary>
public sealed class ShieldModifierTests
{
    private readonly ShieldModifierConfiguration configuration = new()
    {
        shieldHitpoints = 300, reloadShieldCooldown = 2, regenPerSeconds = 300, invulnerableTime = 1, level = 0,
    };

    private readonly HealthBehaviour health;
    private readonly ShieldModifier shield;

    public ShieldModifierTests()
    {
        _ = new Field();
        health = Field.AddUnit(Players.PLAYER_0, 0, 0).health!;
        health.initHealth = health.currentHealth = 1000;
        shield = health.Object.AddComponentIfNotExist<ModifiersBehaviour>().AddModifier<ShieldModifier>("shield");
        shield.Configure(null, configuration);
        GameLoop.RunSeconds(0.1);
    }

    [Fact]
    public void It_takes_every_blow_until_it_breaks_and_comes_back()
    {
        Hit(5000);
        Assert.Equal((1000f, 0f), (health.currentHealth, shield.CurrentDamageRecieved)); // the new one isn't worn
        GameLoop.RunSeconds(1);
        Hit(200);
        Hit(250);
        Assert.Equal((1000f, false), (health.currentHealth, shield.IsActivated));
        Hit(100);
        Assert.Equal(900, health.currentHealth);
        GameLoop.RunSeconds(2.8);
        Hit(100);
        Assert.Equal((800f, false), (health.currentHealth, shield.IsActivated));
        GameLoop.RunSeconds(0.4);
        Assert.True(shield.IsActivated);
    }

    [Fact]
    public void Only_a_higher_level_renews_it()
    {
        GameLoop.RunSeconds(1);
        Hit(200);
        shield.Reconfigure(configuration);
        Assert.Equal(200, shield.CurrentDamageRecieved);
        shield.Reconfigure(configuration with { level = 1 });
        Assert.Equal(0, shield.CurrentDamageRecieved);
    }

    private void Hit(float damage) => health.doDamage(new DamageData { damage = damage });
}
