using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class AmbassadressTests : SceneTest
{
    private readonly HealthBehaviour health;

    public AmbassadressTests()
    {
        Play("ambassadress");
        GameLoop.RunSeconds(0.5);
        health = SceneObject.FindFirst<AmbassadressLifeSaverBehaviour>()!.Get<HealthBehaviour>()!;
    }

    [Fact]
    public void She_survives_one_deadly_blow_in_a_while()
    {
        health.Get<AmbassadressBehaviour>()!.Enabled = false; // no shield
        health.currentHealth = 300;
        Hit(new() { damage = 100000 });
        Assert.Equal(100, health.currentHealth);
        Hit(new() { damage = 100000 });
        Assert.Equal(100, health.currentHealth);
        GameLoop.RunSeconds(11);
        Hit(new() { instakill = true });
        Assert.True(health.IsAlive());
        GameLoop.RunSeconds(3);
        Hit(new() { damage = 100000 });
        Assert.False(health.IsAlive());
    }

    [Fact]
    public void She_shields_herself_again_and_again()
    {
        GameLoop.RunSeconds(2);
        var before = health.currentHealth;
        Hit(new() { damage = 500 });
        Assert.Equal(before, health.currentHealth);
        GameLoop.RunSeconds(11); // it is over, and she needs a while
        Hit(new() { damage = 500 });
        Assert.True(health.currentHealth < before);
        GameLoop.RunSeconds(6);
        before = health.currentHealth;
        Hit(new() { damage = 500 });
        Assert.Equal(before, health.currentHealth);
    }

    private void Hit(DamageData damage) => health.doDamage(damage);
}
