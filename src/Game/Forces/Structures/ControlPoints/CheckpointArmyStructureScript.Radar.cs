using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

// The player can add a single radar.
public sealed partial class CheckpointArmyStructureScript : RangeProvider
{
    public Template? armyRadarTemplate;

    /// <summary>Relative to the refinery.</summary>
    public Vector3 radarOffset = new(-45, 15, 0);

    private PoolableGameObjectStructReference armyRadarInstance;
    [Setting("checkpointStructure?.radarRangeMultiplier")] private float radarRangeMultiplier = 1;
    [Setting("checkpointStructure?.radarVisionMultiplier")] private float radarVisionMultiplier = 1;
    [Setting("checkpointStructure?.radarRefineryVisionMultiplier")] private float radarRefineryVisionMultiplier = 1;

    private ArmyRadar? Radar => armyRadarInstance.Reference is { } radar ? radar.Get<ArmyRadar>() : null;

    /// <summary>0, because a refinery has no attack.</summary>
    public float GetEffectiveRange() => 0;

    /// <summary>Replaces an existing radar.</summary>
    public SceneObject? CreateArmyRadar()
    {
        RemoveArmyRadar();
        var radar = armyRadarTemplate == null ? null : PoolManager.Spawn(armyRadarTemplate);
        if (radar == null) return null;
        radar.Transform.Place((Transform.Position + radarOffset) with { Z = 0 });
        radar.Get<TargetableBehaviour>()?.ChangePlayer(targetable!.playerName);
        radar.Get<ArmyRadarTowerRangeMultiplierScript>()?.Configure(this, radarRangeMultiplier, radarVisionMultiplier, radarRefineryVisionMultiplier);
        armyRadarInstance.Reference = radar;
        return radar;
    }

    public void RemoveArmyRadar()
    {
        if (armyRadarInstance.Reference is { } radar) PoolManager.ReturnToPoolOrDestroy(radar);
        armyRadarInstance.Reference = null;
    }

    public void SetMaxRange(float range)
    {
        if (Radar is { Exists: true } radar) radar.MaxRange = range;
    }

    public float GetArmyRadarMaxRange() => Radar is { Exists: true } radar ? radar.MaxRange : 0;

    public int GetArmyRadarCurrentLevel() => Radar == null ? 0 : 1;

    public int GetArmyRadarMaxLevel() => 1;
}
