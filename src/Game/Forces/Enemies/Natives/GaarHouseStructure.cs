using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Enemies;

/// <summary>A house of the Gaar that holds a barrier. When it burns down, its ruin stays and the barrier disappears.</summary>
public sealed class GaarHouseStructure : Component
{
    public TargetableBehaviour targetable = null!;
    public GaarHouseStructureModel model = null!;
    public SceneObject? barrier;

    // How the house looks in the fog.
    [Authored] private FogLastViewConfiguratorScript? _fogLastView;
    [Authored, NameOf("sprite")] private string _deathFogSprite = "";

    private bool isDestroyed;

    protected override void OnStart()
    {
        if (targetable.health != null) targetable.health.EventDeath.Add(OnDeath);
    }

    protected override void OnDestroy()
    {
        if (targetable != null && targetable.health != null) targetable.health.EventDeath.Remove(OnDeath);
    }

    private void OnDeath(HealthBehaviour health)
    {
        if (isDestroyed) return;
        isDestroyed = true;
        model.Explode(targetable.unitSize);
        targetable.CanBeTarget = false;
        targetable.CanReceiveModifier = false;
        if (barrier != null) barrier.SetActive(false);
        targetable.visionRange = 0;
        if (_fogLastView != null) _fogLastView.SetSpriteName(_deathFogSprite);
    }
}
