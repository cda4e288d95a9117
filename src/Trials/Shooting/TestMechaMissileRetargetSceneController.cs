using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Units have almost endless health, so that missiles can be observed.</summary>
internal sealed class TestMechaMissileRetargetSceneController : BaseTestSceneScript
{
    private const float Health = 10_000_000, Armour = 90;

    protected override void OnStart()
    {
        base.OnStart();
        var healths = new List<HealthBehaviour>();
        SceneObject.FindAll(healths);
        foreach (var health in healths)
        {
            health.initHealth = Health;
            health.SetToMax();
            if (health.armor != null) health.armor.armor.value = Armour;
        }
    }
}
