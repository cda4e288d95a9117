using Quellmarch.Battlefield;
using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>Shatra among units that can't die, the beam of her ship, and a separate health bar.</summary>
internal sealed class TestShatraSceneController : HeroTrial
{
    private const float Most = 5000, Now = 2500;

    /// <summary>The health of a unit with half its health.</summary>
    public HealthBehaviour health = null!;
    public HealthBarScript healthBar = null!;
    public bool lifebarVisible;
    public Template abductionTemplate = null!;

    public TestShatraSceneController() => heroKey = "hero_shatra";

    protected override void OnStart()
    {
        base.OnStart();
        (health.initHealth, health.currentHealth) = (Most, Now);
        healthBar.Configure(health, Vector3.One, Color.FromHex(0xFF0000), Object.Layer);
        Keys.Released(Key.Alpha3, "the ship's light takes an enemy away", Abduct);
    }

    protected override void OnFrame()
    {
        if (health != null) health.LifebarVisible = lifebarVisible;
    }

    private void Abduct()
    {
        var light = PoolManager.Spawn(abductionTemplate);
        var target = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).DFRandomItem();
        if (light != null && target != null) light.Get<HeroShatraMothershipAbductionLight>()!.Abduct(target);
    }
}
