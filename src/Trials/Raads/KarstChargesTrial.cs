using Quellmarch.Battlefield;
using Quellmarch.Bosses;

namespace Quellmarch.Developer;

/// <summary>The part of Karst's AI that his charges need: he appears, calls them until they have killed him, and comes back.</summary>
internal sealed class KarstChargesTrial : Component, RaadBossStage
{
    private const float Absence = 4; // seconds

    public RaadBossModel model = null!;

    /// <summary>The unit that he aims at.</summary>
    public TargetableBehaviour rarozira = null!;

    private HealthBehaviour health = null!;
    private RaadBossPowersActionBehaviour powers = null!;

    public TargetableBehaviour Rarozira => rarozira;

    protected override void OnStart()
    {
        health = Get<HealthBehaviour>()!;
        powers = Get<RaadBossPowersActionBehaviour>()!;
        health.EventDeath.Add(OnBossDeath);
        powers.OnBossDeath(); // until he is there
        model.Configure(1);
        model.Spawn(powers.OnBossStart);
    }

    private void OnBossDeath(HealthBehaviour dead)
    {
        powers.OnBossDeath();
        model.Death(() => Work.Call(this, Absence, Return));
    }

    private void Return()
    {
        health.SetToMax();
        model.Respawn(powers.Activate);
    }
}
