using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>A broken dish that is repaired with a click. Once the refinery has been destroyed, the dish becomes a target.</summary>
internal sealed class TestSatcomSceneScript : TouchBehaviour
{
    [NameOf("object")] private const string Dish = "ArmyStructureSatcom", Refinery = "ArmyCheckpointStructure";

    private ArmyStructureSatcomScript armySatcom = null!;

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch)
    {
        if (armySatcom.Repair()) armySatcom.MakeNotTargetable();
    }

    public override bool SwallowTouches() => false;

    protected override void OnStart()
    {
        armySatcom = SceneObject.Find(Dish)!.Get<ArmyStructureSatcomScript>()!;
        armySatcom.SetBroken();
        SceneObject.Find(Refinery)!.Get<HealthBehaviour>()!.EventDeath.Add(OnRefineryDeath);
    }

    private void OnRefineryDeath(HealthBehaviour refinery)
    {
        refinery.EventDeath.Remove(OnRefineryDeath);
        armySatcom.MakeTargetable();
    }
}
