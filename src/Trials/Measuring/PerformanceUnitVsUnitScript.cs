using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Two armies that block each other's way.</summary>
internal sealed class PerformanceUnitVsUnitScript : BaseTestSceneScript
{
    public Template unit1template = null!, unit2template = null!;
    public int unit1SpawnCount, unit2SpawnCount;

    /// <summary>Each army appears in the range of its own object.</summary>
    public RegionTrigger unit1SpawnReferenceObject = null!, unit2SpawnReferenceObject = null!;

    protected override void OnStart()
    {
        base.OnStart();
        AudioLoader.LoadCommonSounds();
        UniqueGameObjects.GetGameHud()?.Hide(animate: true);
        FogUtils.ToggleFogTexture();
        Spawn(unit1template, unit1SpawnCount, unit1SpawnReferenceObject);
        Spawn(unit2template, unit2SpawnCount, unit2SpawnReferenceObject);
    }

    private static void Spawn(Template unit, int count, RegionTrigger around)
    {
        for (var i = 0; i < count; i++)
        {
            var place = around.Transform.Position.ToVector2() + Utils.RandomizePositionInCircle(0, around.range);
            unit.Instantiate().Transform.Place(place.ToVector3());
        }
    }
}
