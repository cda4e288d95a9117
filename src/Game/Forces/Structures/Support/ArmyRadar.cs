using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>An extension of a refinery. See <see cref="ArmyRadarTowerRangeMultiplierScript"/> for its effect on the towers there.</summary>
public sealed partial class ArmyRadar : Component, RangeProvider, IConfigurationReceiver
{
    /// <summary>Its own vision range.</summary>
    [PerUse, Setting("ranges?.minRange")] public float minRange = 50;

    /// <summary>The range that it reports to others.</summary>
    [PerUse, Setting("ranges?.maxRange")] public float maxRange = 300;

    private TargetableBehaviour? targetable;
    private RangeMultiplier? rangeMultiplier;

    public float MaxRange { get => maxRange; set => maxRange = value; }

    public float GetEffectiveRange() => maxRange * (rangeMultiplier == null ? 1 : rangeMultiplier.rangeMultiplier);

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        SetVision();
    }

    protected override void OnCreate()
    {
        rangeMultiplier = Get<RangeMultiplier>();
        targetable = Get<TargetableBehaviour>();
    }

    protected override void OnStart() => SetVision();

    private void SetVision()
    {
        if (targetable != null) targetable.visionRange = minRange;
    }
}
