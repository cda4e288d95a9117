using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Developer.Battlefield;

/// <summary>Reddens with every wound; the dead go.</summary>
internal sealed class HealthPicture : Component
{
    protected override void OnCreate()
    {
        var health = Get<HealthBehaviour>()!;
        health.EventDamageReceived.Add(Redden);
        health.EventDeath.Add(h => PoolManager.ReturnToPoolOrDestroy(h.Object));
    }

    private void Redden(HealthBehaviour health, DamageData damage)
    {
        var rest = Math.Max(health.GetFactor(), 0);
        Get<Sprite>()!.Color = new Color(1, 0.3f + 0.7f * rest, 0.3f + 0.7f * rest, 1);
    }
}
