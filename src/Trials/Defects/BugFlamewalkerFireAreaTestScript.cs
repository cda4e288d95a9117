using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// A bug: fire that burned on after its Flamewalker had left still named him as its source, although his object was already in use for
/// someone else.
/// </summary>
internal sealed class BugFlamewalkerFireAreaTestScript : BugTestCaseScript
{
    private const float Half = 0.5f;
    private const float Reach = 200; // normally set by his squad

    public Template fellplagueTemplate = null!, mechaFlamewalkerTemplate = null!;

    private SceneObject? fellplagueObject, mechaFlamewalkerObject;

    /// <summary>The hits after he had left.</summary>
    public int LateBlows { get; private set; }

    public override void Run()
    {
        if (fellplagueObject != null) fellplagueObject.GetHealthComponent()!.EventDamageReceived.Remove(OnDamage);
        Release(fellplagueObject);
        Release(mechaFlamewalkerObject);
        fellplagueObject = TrialField.Bring(fellplagueTemplate, new Vector2(50, 0))!;
        fellplagueObject.GetHealthComponent()!.EventDamageReceived.Add(OnDamage);
        mechaFlamewalkerObject = TrialField.Bring(mechaFlamewalkerTemplate, new Vector2(-50, 0))!;
        mechaFlamewalkerObject.Get<RangeAttackBehaviour>()!.range.maxRange = Reach;
    }

    private static void Release(SceneObject? o)
    {
        if (o != null && o.ActiveSelf) PoolManager.ReturnToPoolOrDestroy(o);
    }

    private void OnDamage(HealthBehaviour health, DamageData damage)
    {
        if (mechaFlamewalkerObject == null) return;
        if (mechaFlamewalkerObject.ActiveSelf)
        {
            if (health.GetFactor() < Half) PoolManager.ReturnToPoolOrDestroy(mechaFlamewalkerObject);
            return;
        }
        LateBlows++;
        Expect(damage.Source != mechaFlamewalkerObject, "Damage source shouldnt be pooled object mecha");
    }
}
