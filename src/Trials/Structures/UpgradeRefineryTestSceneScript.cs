using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Starts to construct all buildings again and again.</summary>
internal sealed class UpgradeRefineryTestSceneScript : Component
{
    private readonly List<StructureBuildingAction> buildings = [];

    protected override void OnStart() => TrialKeys.Of(this).Held(Key.Alpha1, "everything is built", Build);

    private void Build()
    {
        buildings.Clear();
        SceneObject.FindAll(buildings);
        foreach (var building in buildings) building.Build();
    }
}
