using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>No one can die, so that rocket towers never run out of targets.</summary>
internal sealed class BugTowerRocketMissileSceneController : BaseTestSceneScript
{
    private const float Health = 10_000_000, Armour = 90;

    protected override void OnStart()
    {
        base.OnStart();
        var all = new List<HealthBehaviour>();
        SceneObject.FindAll(all);
        foreach (var health in all)
        {
            health.initHealth = Health;
            health.SetToMax();
            if (health.armor != null) health.armor.armor.value = Armour;
        }
    }
}
