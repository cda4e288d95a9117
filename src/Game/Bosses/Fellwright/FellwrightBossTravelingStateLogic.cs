namespace Quellmarch.Bosses;

/// <summary>The boss on its way to the next place. It regenerates.</summary>
public sealed class FellwrightBossTravelingStateLogic(FellwrightBossControllerImplementation controller) : FellwrightBossStateLogic(controller)
{
    private float maxHealth, regenPerSecond;

    public void Configure(float maxHealth, float regenPerSecond) => (this.maxHealth, this.regenPerSecond) = (maxHealth, regenPerSecond);

    public override void Step(float dt) => Heal(regenPerSecond, maxHealth, dt);
}
